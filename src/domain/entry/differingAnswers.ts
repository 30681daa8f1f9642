/*
 * Compares two stored preference values and reports, in words, the questions on which they differ.
 * Both sides are first turned into maps from question title to chosen labels, so entry answers and
 * bot quizzes can be compared alike.
 */
import { botQuestionnaireSteps } from "../services/botChallenge";
import { botProfileList } from "../services/botPresets";
import { entryQuestionIds } from "./entryJourney";
import { entryQuestionnaireV1 } from "./entryQuestionnaireV1";
import type { PreferenceValue } from "./preferenceValue";

export interface DifferingAnswer {
  readonly question: string;
  /** What each side has chosen, in words; nothing for a question that it left out. */
  readonly chosen: readonly [readonly string[], readonly string[]];
}

/** What two sides answered differently. Two wordings can't be compared: their answers mean other things. */
export function differingAnswers(one: PreferenceValue, other: PreferenceValue): DifferingAnswer[] {
  if (one.version !== other.version) return [];
  const [left, right] = [answersInWords(one), answersInWords(other)];
  // The set joins both sides' titles, so a question that only one side answered is still found,
  // once.
  return [...new Set([...left.keys(), ...right.keys()])]
    .map((question) => ({ question, chosen: [left.get(question) ?? [], right.get(question) ?? []] as const }))
    .filter(({ chosen: [mine, theirs] }) => mine.join() !== theirs.join());
}

function answersInWords(value: PreferenceValue): Map<string, readonly string[]> {
  const { questions } = "questionnaireContent" in value ? value.questionnaireContent.document : entryQuestionnaireV1;
  const answers = "quiz" in value ? value.quiz.answers : value.answers;
  // An answer is one option's index or a list of them; flattening treats both alike, so goal [0,
  // 1] gives two labels.
  const words = new Map(
    entryQuestionIds
      .filter((id) => answers[id] !== undefined)
      .map((id) => [questions[id].title, [answers[id]!].flat().map((option) => questions[id].options[option]!.label)]),
  );
  // Without a preset, index -1 finds no profile and the words stay as they are.
  const preset = "quiz" in value && botProfileList[value.quiz.answers.bot ?? -1];
  return preset ? words.set(botQuestionnaireSteps.bots.title, [preset.name]) : words;
}
