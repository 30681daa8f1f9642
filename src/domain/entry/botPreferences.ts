import { canonicalJson } from "../base/canonicalJson";
import {
  botPresetFromSetup,
  botQuestionnaireSteps,
  botSetupAnswerKeys,
  type ChallengeAnswers,
  type ChallengeQuiz,
  normalizeChallengeQuiz,
  setChallengeAnswer,
} from "../services/botChallenge";
import { type EntryJourney, pickJourneyContent } from "./entryJourney";
import { buildChallengePreferenceValue } from "./preferenceValue";

export type BotSetupKey = (typeof botSetupAnswerKeys)[number];

/** The preset that the learner picked, or else the one that fits the answers. */
export function chosenBotPreset(answers: ChallengeAnswers): number | undefined {
  return answers.botManual && answers.bot !== undefined ? answers.bot : botPresetFromSetup(answers);
}

/**
 * What the editor begins with. The earlier entry questionnaire asked about trading in the same words, so its answers fill
 * gaps; the one about learning options says nothing about bots.
 */
export function seedBotPreferenceAnswers(entry: EntryJourney, saved: ChallengeQuiz): ChallengeAnswers {
  const given = { ...(isAboutTrading(entry) && entry.answers), ...saved.answers };
  const { barriers: _barriers, ...askedOfAll } = given;
  return normalizeChallengeQuiz({ at: "start", answers: given.start === 1 ? given : askedOfAll }).answers;
}

/** Changes whenever the entry questionnaire does, as far as it concerns the editor. */
export function entryAnswersFingerprint(entry: EntryJourney): string {
  const { version, answers } = entry;
  return canonicalJson({ version, answers, content: contentOf(entry) ?? entry.questionnaireContent });
}

export function setBotPreferenceAnswer(answers: ChallengeAnswers, key: BotSetupKey, value: number): ChallengeAnswers {
  if (!isOption(key, value)) throw new Error("请选择有效的偏好选项。");
  return setChallengeAnswer(answers, key, value);
}

/** What saving the editor's answers stores. A finished questionnaire stays finished, and no other becomes so. */
export function buildBotPreferenceQuiz(saved: ChallengeQuiz, answers: ChallengeAnswers): ChallengeQuiz {
  if (answers.start === undefined) throw new Error("请主动选择交易经历后保存偏好；这不会完成入门问卷。");
  if (!botSetupAnswerKeys.every((key) => isOption(key, answers[key]))) throw new Error("请先补齐三项偏好。");
  const bot = chosenBotPreset(answers);
  if (bot === undefined) throw new Error("请选择一个偏好预设。");
  const at = saved.at === "end" ? "end" : "bots";
  const quiz = { at, answers: { ...answers, bot, botManual: answers.botManual === true } };
  return buildChallengePreferenceValue(normalizeChallengeQuiz(quiz)).quiz;
}

function isAboutTrading(entry: EntryJourney): boolean {
  return entry.version === 1 && contentOf(entry)?.schemaVersion === 1;
}

function contentOf(entry: EntryJourney) {
  try {
    return pickJourneyContent(entry);
  } catch {
    return undefined;
  }
}

function isOption(key: BotSetupKey, value: number | undefined): boolean {
  return value !== undefined && botQuestionnaireSteps[key].options?.[value] !== undefined;
}
