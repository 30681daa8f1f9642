import { readJson } from "../base/readJson";
import { type Clean, conforms, finite, integer, isPlainRecord, oneOf, optional, record } from "../base/schema";
import { entryOf } from "../base/textMap";
import { type BotQuestionnaireStep, botQuestionnaireSteps } from "../services/botChallenge";
import type { EntryAnswers, EntryQuestionId } from "./entryQuestion";
import { entryQuestionnaireV1 } from "./entryQuestionnaireV1";
import {
  bundledEntryContentV1,
  parseQuestionnaireContent,
  type QuestionnaireContentSnapshot,
  type QuestionnaireDocument,
} from "./questionnaireDocument";

/** How far a workspace has come in the entry questionnaire. */
export type EntryJourney = Readonly<Clean<typeof journeyFields>> & {
  /** The wording that the journey is answered against; chosen with the first answer. */
  readonly questionnaireContent?: QuestionnaireContentSnapshot;
};

const journeyFields = record({
  /** 2 for journeys about learning options, 1 for earlier ones about trading. */
  version: oneOf(1, 2),
  /** Raised with every change. */
  revision: integer(0),
  stage: oneOf("quiz", "analysis", "result", "path", "ready", "done"),
  /** Place of the current question in the order for these answers. */
  question: integer(),
  answers: answersSoFar,
  lastSeenAt: finite(0),
  completionMode: optional(oneOf("basic", "account")),
  accountPrompt: optional(oneOf("pending", "dismissed")),
});

/** Each answer is checked once the journey has passed its question. */
function answersSoFar(value: unknown): EntryAnswers | undefined {
  return isPlainRecord(value) ? value : undefined;
}

export const entryQuestionIds = Object.keys(entryQuestionnaireV1.questions) as EntryQuestionId[];

export function defaultEntryJourney(): EntryJourney {
  return { version: 1, revision: 0, stage: "quiz", question: 0, answers: {}, lastSeenAt: 0 };
}

export function parseEntryJourney(stored: string | null): EntryJourney {
  if (stored === null) return defaultEntryJourney();
  const journey = readJson(stored);
  if (!conforms(journeyFields, journey)) throw new Error("引导记录无法读取，原始数据已保留。");
  const { questionnaireContent: given } = journey as EntryJourney;
  const content = given === undefined ? undefined : parseQuestionnaireContent(given);
  if (!fits(journey, content)) throw new Error("问卷容器与语义版本不匹配，原始数据已保留。");
  if (!isComplete(journey)) throw new Error("引导记录不完整，原始数据已保留。");
  return content ? { ...journey, questionnaireContent: content } : journey;
}

/** The wording a journey is answered against. A journey that hasn't begun has none yet and takes the current one. */
export function pickJourneyContent(journey: EntryJourney): QuestionnaireContentSnapshot | undefined {
  if (journey.questionnaireContent) {
    const content = parseQuestionnaireContent(journey.questionnaireContent);
    if (!fits(journey, content)) throw new Error("问卷容器与语义版本不匹配，原始记录已保留。");
    return content;
  }
  if (journey.version === 2) throw new Error("新版问卷缺少语义快照，原始记录已保留。");
  // Journeys from before wordings were kept were all answered against the first one.
  return isEntryBegun(journey) ? bundledEntryContentV1() : undefined;
}

export function isEntryBegun({ question, stage, answers }: EntryJourney): boolean {
  return question > 0 || stage !== "quiz" || Object.keys(answers).length > 0;
}

/** A journey keeps the wording it has. */
export function attachQuestionnaireContent(
  journey: EntryJourney,
  snapshot: QuestionnaireContentSnapshot,
): EntryJourney {
  const questionnaireContent = parseQuestionnaireContent(journey.questionnaireContent ?? snapshot);
  return { ...journey, version: questionnaireContent.schemaVersion, questionnaireContent };
}

/** Only newcomers are asked what holds them back. */
export function entryQuestionOrder(answers: EntryAnswers): EntryQuestionId[] {
  return entryQuestionIds.filter((id) => id !== "barriers" || answers.start === 1);
}

export function hasSeveralAnswers(id: EntryQuestionId): boolean {
  return id !== "start" && botQuestionnaireSteps[id].multi === true;
}

export function isEntryAnswerValid(answers: EntryAnswers, id: string): boolean {
  const answer = entryOf<unknown>(answers, id);
  if (id === "start") return answer === 0 || answer === 1;
  const step = entryOf<BotQuestionnaireStep>(botQuestionnaireSteps, id);
  const option = integer(0, (step?.options?.length ?? 0) - 1);
  if (!step?.multi) return conforms(option, answer);
  return Array.isArray(answer) && answer.length > 0 && answer.every((one) => conforms(option, one));
}

/** Where to begin, told from the answers alone: no test, no rating. */
export function classifyLearningStyle(
  answers: EntryAnswers,
  snapshot?: QuestionnaireContentSnapshot,
): keyof QuestionnaireDocument["styles"] {
  const { skill = 0, finance = 0, goal = [], celebrate, risk, frequency = Infinity } = answers;
  if (snapshot?.schemaVersion === 2) {
    if (skill <= 1 || finance <= 1) return "steady";
    return goal.includes(2) || goal.includes(3) || celebrate === 3 ? "active" : "balanced";
  }
  if (risk === 3) return "steady";
  return risk === 0 && frequency <= 1 ? "active" : "balanced";
}

/** The earlier wording asked for trades a day in this place, which says nothing about minutes. */
export function dailyMinutesFromAnswers(
  { frequency = -1 }: EntryAnswers,
  snapshot?: QuestionnaireContentSnapshot,
): 5 | 10 | 15 | 20 | undefined {
  return snapshot?.schemaVersion === 2 ? ([5, 10, 15, 20] as const)[frequency] : undefined;
}

function fits(journey: { version: 1 | 2 }, content: QuestionnaireContentSnapshot | undefined): boolean {
  return journey.version === (content?.schemaVersion ?? 1);
}

function isComplete({ question, stage, answers, completionMode }: Clean<typeof journeyFields>): boolean {
  const order = entryQuestionOrder(answers);
  const answered = stage === "quiz" ? order.slice(0, question) : order;
  return (
    question >= 0 &&
    question < order.length &&
    answered.every((id) => isEntryAnswerValid(answers, id)) &&
    (stage !== "done" || completionMode !== undefined)
  );
}
