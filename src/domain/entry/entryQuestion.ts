import { botQuestionnaireSteps, type ChallengeAnswers } from "../services/botChallenge";

/** The entry questionnaire asks the same questions as the bot questionnaire, worded for learning. */
export type EntryAnswers = Omit<ChallengeAnswers, "bot" | "botManual" | "viewedExplanation">;
export type EntryQuestionId = keyof EntryAnswers;

/** Options are told apart by their place, so that answers mean the same in every wording. */
export function entryQuestion(
  id: EntryQuestionId,
  { title, subtitle, legend = title }: { title: string; subtitle: string; legend?: string },
  labels: readonly string[],
) {
  const icons = id === "start" ? ["✦", "🌱"] : (botQuestionnaireSteps[id].icons ?? []);
  return {
    title,
    subtitle,
    legend,
    options: labels.map((label, index) => ({ id: `${id}:${index}`, label, icon: icons[index] ?? "" })),
  };
}
