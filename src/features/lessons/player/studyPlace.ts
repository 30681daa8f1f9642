import { entryOf, withEntry } from "../../../domain/base/textMap";
import type { Lesson, LessonQuestion } from "../../../domain/course/lesson";
import { isCorrectAnswer } from "../../../domain/course/lessonAnswers";

/** A step of a lesson, with all that the learner has chosen so far. Another object after every change. */
export interface StudyPlace {
  readonly step: number;
  /** Question id → choices, checked or not. */
  readonly answers: Record<string, string[]>;
  /** Matching label → chosen answer. */
  readonly matching: Record<string, string>;
}

/** What a lesson says to a check, in Chinese: what follows depends on how it begins. */
export interface Verdict {
  readonly isRight: boolean;
  readonly feedback: string;
}

const rightAnswer = "回答正确。";
const rightMatches = "匹配正确。";

export function selectionOf({ answers }: StudyPlace, { id, kind, choices }: LessonQuestion): readonly string[] {
  return entryOf(answers, id) ?? (kind === "ordering" ? choices : []);
}

/** The very same place when nothing changes. */
export function withChoice(place: StudyPlace, question: LessonQuestion, choice: string): StudyPlace {
  const selection = selectionOf(place, question);
  const isChosen = selection.includes(choice);
  if (question.kind !== "multi") return isChosen ? place : withSelection(place, question, [choice]);
  return withSelection(place, question, isChosen ? selection.filter((one) => one !== choice) : [...selection, choice]);
}

/** Moves a row of an ordering exercise past its neighbour. */
export function withMovedRow(place: StudyPlace, question: LessonQuestion, row: number, by: 1 | -1): StudyPlace {
  const order = [...selectionOf(place, question)];
  const [moved, neighbour] = [order[row], order[row + by]];
  if (moved === undefined || neighbour === undefined) return place;
  return withSelection(place, question, order.with(row, neighbour).with(row + by, moved));
}

/** An empty answer takes the pair apart. */
export function withMatch({ matching, ...place }: StudyPlace, label: string, answer: string): StudyPlace {
  const others = Object.fromEntries(Object.entries(matching).filter(([other]) => other !== label));
  return { ...place, matching: answer === "" ? others : withEntry(others, label, answer) };
}

/** In an order that has nothing to do with the labels', or the learner could pair them from top to bottom. */
export function offeredMatches({ matching }: Lesson): string[] {
  const authored = matching.map(({ answer }) => answer);
  const sorted = authored.toSorted();
  return sorted.every((answer, index) => answer === authored[index]) ? sorted.toReversed() : sorted;
}

export function judgeAnswer(question: LessonQuestion, selection: readonly string[]): Verdict {
  const { kind, correctFeedback, incorrectFeedback } = question;
  if (isCorrectAnswer(question, selection))
    return { isRight: true, feedback: rightAnswer + (correctFeedback ?? "继续学习并核对信息来源。") };
  const hint =
    kind === "ordering"
      ? "顺序还不正确。根据“先理解，再构建，再测试，最后应用”的提示调整。"
      : (incorrectFeedback ?? "回答错误。再试一次，回看本课内容后重新作答。");
  return { isRight: false, feedback: hint };
}

export function judgeMatching({ matching: pairs }: Lesson, { matching }: StudyPlace): Verdict {
  const isRight = pairs.every(({ label, answer }) => entryOf(matching, label) === answer);
  return { isRight, feedback: isRight ? rightMatches + "继续学习。" : "再检查每个标签与解释的对应关系。" };
}

/** What the lesson itself says to a right answer, before the words of its author. All other feedback asks for another try. */
export function praiseIn(feedback: string): string {
  return [rightAnswer, rightMatches].find((praise) => feedback.startsWith(praise)) ?? "";
}

function withSelection(place: StudyPlace, { id }: LessonQuestion, selection: readonly string[]): StudyPlace {
  return { ...place, answers: withEntry(place.answers, id, [...selection]) };
}
