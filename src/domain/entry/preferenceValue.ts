/*
 * Defines the portable form of the answers to both questionnaires and converts journeys and
 * quizzes to it and back. Everything rests on one strict parser that rebuilds a value with sorted
 * answers and options, so comparison is a matter of equal JSON text. The builders, the schemas for
 * stored or received records and the takeover into a journey all go through it. It throws on bad
 * input; the schemas turn that into undefined.
 */
import { areDistinct } from "../base/distinct";
import { timeText } from "../base/instants";
import {
  type Clean,
  either,
  flag,
  integer,
  isPlainRecord,
  list,
  oneOf,
  type PlainRecord,
  record,
  type Schema,
  where,
} from "../base/schema";
import { jsonBytes } from "../base/utf8";
import { normalizeProductName } from "../course/productNames";
import {
  type BotQuestionnaireStep,
  botQuestionnaireSteps,
  type ChallengeAnswers,
  type ChallengeQuiz,
  challengeStepOrder,
  normalizeChallengeQuiz,
} from "../services/botChallenge";
import { botProfileList } from "../services/botPresets";
import {
  type EntryJourney,
  entryQuestionIds,
  entryQuestionOrder,
  isEntryAnswerValid,
  parseEntryJourney,
  pickJourneyContent,
} from "./entryJourney";
import type { EntryAnswers } from "./entryQuestion";
import {
  bundledEntryContentV1,
  parseQuestionnaireContent,
  type QuestionnaireContentSnapshot,
} from "./questionnaireDocument";

/** The answers of the two questionnaires, as they travel between a learner's devices. */
export interface PreferenceValues {
  readonly entry: EntryPreferenceValue;
  readonly challenge: ChallengePreferenceValue;
}
export type PreferenceKind = keyof PreferenceValues;
export type PreferenceValue = PreferenceValues[PreferenceKind];

/**
 * Answers are option indexes, so version 2 carries the wording they refer to. Version 1 has none
 * and is read with the bundled first wording.
 */
export type EntryPreferenceValue =
  | { readonly version: 1; readonly answers: EntryAnswers }
  | {
      readonly version: 2;
      readonly answers: EntryAnswers;
      readonly questionnaireContent: Extract<QuestionnaireContentSnapshot, { schemaVersion: 2 }>;
    };

export interface ChallengePreferenceValue {
  readonly version: 1;
  readonly quiz: ChallengeQuiz;
}

/** The learner backend's record of one kind. */
export type PreferenceHead = Readonly<Clean<typeof preferenceHead>>;

/**
 * The parser for lists of rows takes its limit from this length, so a further kind also raises the
 * number of rows it accepts.
 */
export const preferenceKinds = ["entry", "challenge"] as const;

export function questionnaireKindLabel(kind: string): string {
  return kind === "entry" ? "学习偏好问卷" : "Bot 偏好问卷";
}

/** A clean copy with sorted members and options, so that equal values have equal JSON texts. */
export function parsePreferenceValue<K extends PreferenceKind>(kind: K, value: unknown): PreferenceValues[K];
/**
 * The last refusal is for kinds that come from outside the type system, such as a cast string.
 */
export function parsePreferenceValue(kind: PreferenceKind, value: unknown): PreferenceValue {
  if (!isPlainRecord(value)) refuse();
  if (kind === "challenge") return parseChallengeValue(value);
  if (kind === "entry") return parseEntryValue(value);
  return refuse();
}

/** Two values are the same preference exactly when these texts are equal. */
export function canonicalPreferenceJson(kind: PreferenceKind, value: unknown): string {
  return JSON.stringify(parsePreferenceValue(kind, value));
}

/**
 * Throws when either side is invalid, instead of calling the two different.
 */
export function isSamePreference(kind: PreferenceKind, a: PreferenceValue, b: PreferenceValue): boolean {
  return canonicalPreferenceJson(kind, a) === canonicalPreferenceJson(kind, b);
}

export function hasQuestionnaireAnswers(value: PreferenceValue): boolean {
  return Object.keys("quiz" in value ? value.quiz.answers : value.answers).length > 0;
}

/** A schema for values of one kind, for records that hold them. */
export function preferenceValue<K extends PreferenceKind>(kind: K): Schema<PreferenceValues[K]> {
  // Schemas signal a mismatch with undefined, so the parser's exception must not get through. The
  // message is lost here; callers that want to show it use the parser directly.
  return (value) => {
    try {
      return parsePreferenceValue(kind, value);
    } catch {
      return undefined;
    }
  };
}

export function buildEntryPreferenceValue(journey: EntryJourney): EntryPreferenceValue {
  const { answers } = journey;
  // The order depends on the answers themselves. Answers to questions that are no longer asked,
  // such as barriers after a change to start 0, are dropped here because the parser would refuse
  // them.
  const asked = entryQuestionOrder(answers).filter((id) => answers[id] !== undefined);
  const value = { answers: Object.fromEntries(asked.map((id) => [id, answers[id]])) };
  const questionnaireContent = pickJourneyContent(journey);
  return parsePreferenceValue(
    "entry",
    questionnaireContent?.schemaVersion === 2
      ? { version: 2, ...value, questionnaireContent }
      : { version: 1, ...value },
  );
}

export function buildChallengePreferenceValue({ at, answers }: ChallengeQuiz): ChallengePreferenceValue {
  // Barriers belong only to start 1; left in for any other start, they would make the parser
  // throw.
  const { barriers: _barriers, ...askedOfAll } = answers;
  return parsePreferenceValue("challenge", {
    version: 1,
    quiz: { at, answers: answers.start === 1 ? answers : askedOfAll },
  });
}

/**
 * Revisions of existing records begin at 1. The upper end is one above the highest revision a
 * queued request may expect, so the save that follows it still fits.
 */
const headOf = <K extends PreferenceKind>(kind: K) =>
  record({
    kind: oneOf(kind),
    revision: integer(1, 999_999_999),
    value: preferenceValue(kind),
    updatedAt: timeText,
  });

/**
 * Built while the module loads, before the answer schemas further down exist. That works because
 * the schema for a value is a closure that reads them only when it is called; parsing a value at
 * this point would fail.
 */
export const preferenceHeads = { entry: headOf("entry"), challenge: headOf("challenge") };
export const preferenceHead = either(preferenceHeads.entry, preferenceHeads.challenge);

export function isValidPreferenceHead(head: unknown): head is PreferenceHead {
  return preferenceHead(head) !== undefined;
}

/** Takes over answers and wording from another device, and goes to the first question that they leave open. */
export function applyEntryPreferenceToJourney(journey: EntryJourney, value: unknown): EntryJourney {
  // Parsing comes first, so a bad value throws before a new journey is put together.
  const received = parsePreferenceValue("entry", value);
  const { version, answers } = received;
  const order = entryQuestionOrder(answers);
  // Gives -1 when nothing is open. The question then becomes the last one and the stage a result,
  // unless the journey was already past the quiz and analysis. With start 1, skill answered and
  // barriers empty, it gives 2 and the stage goes back to the quiz.
  const open = order.findIndex((id) => !isEntryAnswerValid(answers, id));
  const hadResult = journey.stage !== "quiz" && journey.stage !== "analysis";
  const next: EntryJourney = {
    ...journey,
    version,
    answers,
    questionnaireContent: received.version === 2 ? received.questionnaireContent : bundledEntryContentV1(),
    revision: journey.revision + 1,
    question: open < 0 ? order.length - 1 : open,
    stage: open >= 0 ? "quiz" : hadResult ? journey.stage : "result",
  };
  // Goes through the journey's own parser as text, so the result meets the same checks as any
  // journey read that way.
  return parseEntryJourney(JSON.stringify(next));
}

/** One line for lists. */
export function summarizePreferenceValue(value: PreferenceValue): string {
  if (!("quiz" in value)) {
    const count = Object.keys(value.answers).length;
    return value.version === 2 ? `${count} 项期权学习偏好回答` : `${count} 项旧版学习偏好回答`;
  }
  const { at, answers } = value.quiz;
  // The bot and its two marks aren't counted as answers; the bot is shown by name below.
  const { bot, botManual: _botManual, viewedExplanation: _viewedExplanation, ...given } = answers;
  const count = Object.keys(given).length;
  const place = { start: "尚未开始", end: "设置已完成" };
  const position = at === "start" || at === "end" ? place[at] : normalizeProductName(botQuestionnaireSteps[at].title);
  // Without a bot the index is -1, which finds nothing, and the line ends after the position.
  const preset = botProfileList[bot ?? -1];
  return preset ? `${count} 项回答 · ${position} · ${preset.name}` : `${count} 项回答 · ${position}`;
}

/**
 * Both kinds share these schemas, taken from the options of the bot questionnaire. Changing the
 * number of options there changes which stored answers are still accepted.
 */
const entryAnswers: Record<string, Schema<unknown>> = Object.fromEntries(
  entryQuestionIds.map((id) => [id, id === "start" ? integer(0, 1) : optionsOf(botQuestionnaireSteps[id])]),
);
const challengeAnswers = { ...entryAnswers, bot: integer(0, 5), botManual: flag, viewedExplanation: flag };

function optionsOf({ options = [], multi }: BotQuestionnaireStep): Schema<unknown> {
  // Answers are zero-based, so five options allow 0 to 4.
  const option = integer(0, options.length - 1);
  if (!multi) return option;
  const distinct = where(list(option), areDistinct);
  // Sorting makes [3, 0] and [0, 3] the same choice. A refused list stays undefined, and the
  // sorted one is a copy, so the input isn't touched.
  return (value) => distinct(value)?.toSorted((a, b) => a - b);
}

function parseEntryValue(value: PlainRecord): EntryPreferenceValue {
  if (value.version === 1) {
    if (!hasOnly(value, ["version", "answers"])) refuse();
    return { version: 1, answers: parseAnswers(value.answers, entryAnswers) };
  }
  if (value.version !== 2 || !hasOnly(value, ["version", "answers", "questionnaireContent"])) refuse();
  // Measured over the whole value, and before the wording is parsed, so an oversized one is turned
  // away early.
  if (jsonBytes(value) > 128_000) refuse();
  const questionnaireContent = parseQuestionnaireContent(value.questionnaireContent);
  if (questionnaireContent.schemaVersion !== 2) throw new Error("期权学习问卷语义版本无效，原记录保留。");
  return { version: 2, answers: parseAnswers(value.answers, entryAnswers), questionnaireContent };
}

/**
 * Unknown members collect in the rest object, where a single one is enough for a refusal.
 */
function parseChallengeValue({ version, quiz, ...others }: PlainRecord): ChallengePreferenceValue {
  if (version !== 1 || Object.keys(others).length > 0) refuse();
  if (!isPlainRecord(quiz) || !hasOnly(quiz, ["at", "answers"])) refuse();
  const answers = parseAnswers(quiz.answers, challengeAnswers);
  // Only steps that these answers lead to can be found. "intro" with start 0 isn't among them, so
  // the position stays undefined and is refused below.
  const at = (["start", ...challengeStepOrder(answers)] as const).find((step) => step === quiz.at);
  // A position is only good when the questions before it are answered.
  if (at === undefined || normalizeChallengeQuiz({ at, answers }).at !== at) refuse();
  // These two steps need a chosen bot, which the check of the position doesn't settle by itself.
  if ((at === "detail" || at === "end") && answers.bot === undefined) refuse();
  return { version: 1, quiz: { at, answers } };
}

function parseAnswers(value: unknown, schemas: Readonly<Record<string, Schema<unknown>>>): ChallengeAnswers {
  if (!isPlainRecord(value)) refuse();
  // Sorted keys give equal answers equal JSON text, whatever order they arrived in.
  const entries = Object.keys(value)
    .toSorted()
    .map((id) => {
      // The own-member test keeps names such as "__proto__" or "toString" from finding something
      // inherited in place of a schema.
      const answer = Object.hasOwn(schemas, id) ? schemas[id]!(value[id]) : undefined;
      return answer === undefined ? refuse() : [id, answer];
    });
  const answers: ChallengeAnswers = Object.fromEntries(entries);
  // Rules between answers: no answers at all is fine, but any answer needs the first one, barriers
  // need start 1, and the manual mark needs a bot.
  const belongs =
    (entries.length === 0 || answers.start !== undefined) &&
    (answers.barriers === undefined || answers.start === 1) &&
    (answers.botManual === undefined || answers.bot !== undefined);
  return belongs ? answers : refuse();
}

/**
 * Finds surplus names only; a missing member is left to the checks that read it.
 */
function hasOnly(value: PlainRecord, names: readonly string[]): boolean {
  return Object.keys(value).every((name) => names.includes(name));
}

/**
 * The declared never lets TypeScript narrow types after a guard that calls this, so callers need
 * no return.
 */
function refuse(): never {
  throw new Error("问卷或 Bot 偏好格式、版本或步骤无效，原记录保留。");
}
