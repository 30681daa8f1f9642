import { areDistinct } from "../base/distinct";
import { isInstantText, timeText } from "../base/instants";
import { integer, isPlainRecord, list, optional, record, text, where } from "../base/schema";
import { cleanEntries, entryOf } from "../base/textMap";
import { jsonBytes } from "../base/utf8";
import type { Lesson, LessonQuestion } from "./lesson";

/** Where a learner left an unfinished lesson. */
export interface SavedLessonPosition {
  /** Index in the lesson's steps; the name is older than steps are. */
  pageIndex: number;
  stepIdentity?: string;
  flowVersion?: number;
  /** Question id → choices not yet checked. */
  answers?: Record<string, string[]>;
  /** Matching label → chosen answer. */
  matching: Record<string, string>;
  updatedAt?: string;
}

/** One checked answer. */
export interface QuizAttempt {
  answer: string[];
  correct: boolean;
  attemptedAt: string;
  /** Fingerprint of the question as it was when answered. */
  questionVersion?: string;
  source?: "imported";
}

/** Lesson id → question id → attempts, oldest first. */
export type QuizAttempts = Record<string, Record<string, QuizAttempt[]>>;

/** How a choice reads. Records name it as the lesson does, and the oldest lessons have these two in English. */
export function choiceText(choice: string): string {
  return choice === "True" ? "正确" : choice === "False" ? "错误" : choice;
}

export const attemptsPerQuestion = 100;
const unloadedBytes = 10_485_760;

const unloadedAttempt = record({
  answer: where(list(text(0, 10_000), 8, 1), areDistinct),
  attemptedAt: timeText,
  questionVersion: optional(text(0, 100_000)),
});

/** Whether a selection is complete enough to be checked. */
export function isValidAnswer({ kind, choices }: LessonQuestion, selection: readonly string[]): boolean {
  if (selection.length === 0 || !areDistinct(selection)) return false;
  if (!selection.every((choice) => choices.includes(choice))) return false;
  if (kind === "multi") return true;
  return selection.length === (kind === "ordering" ? choices.length : 1);
}

export function isCorrectAnswer(question: LessonQuestion, selection: readonly string[]): boolean {
  const answer = [question.answer].flat();
  return (
    isValidAnswer(question, selection) &&
    selection.length === answer.length &&
    selection.every((choice, index) =>
      question.kind === "ordering" ? choice === answer[index] : answer.includes(choice),
    )
  );
}

/** Changes with everything that makes an old answer meaningless, and with nothing else: choices may be shuffled. */
export function questionFingerprint({
  id,
  kind,
  title,
  prompt,
  choices,
  answer,
  riskCritical,
}: LessonQuestion): string {
  const orderedAnswer = typeof answer === "string" || kind === "ordering" ? answer : answer.toSorted();
  return JSON.stringify([1, id, kind, title, prompt, choices.toSorted(), orderedAnswer, riskCritical === true]);
}

export function lessonFingerprint(lesson: Lesson): string {
  const { id, courseId, publication, flowVersion, pages, questions, matching, steps, chapters } = lesson;
  const headings = pages.map((page) => page.heading);
  const fingerprints = questions.map(questionFingerprint);
  // Lessons without chapters and page ids keep the fingerprint they had before there were any.
  const marked = chapters !== undefined || pages.some((page) => page.id);
  const marks = marked ? [chapters, pages.map((page) => page.id)] : [];
  return JSON.stringify([1, id, courseId, publication, flowVersion, headings, fingerprints, matching, steps, ...marks]);
}

/** Equal texts mean that a position hasn't changed in between. */
export function positionFingerprint(position: SavedLessonPosition | undefined): string {
  if (!position) return "null";
  const { pageIndex, stepIdentity, flowVersion, updatedAt, matching, answers = {} } = position;
  return JSON.stringify([
    pageIndex,
    stepIdentity,
    flowVersion,
    updatedAt,
    sortedEntries(matching),
    sortedEntries(answers),
  ]);
}

/** Keeps choices that the exercise offers, wrong ones included. */
export function normalizeMatchingAnswers(lesson: Lesson, value: unknown): Record<string, string> {
  const labels = new Set(lesson.matching.map((pair) => pair.label));
  const answers = new Set<unknown>(lesson.matching.map((pair) => pair.answer));
  return cleanEntries(value, (answer, label) =>
    labels.has(label) && answers.has(answer) ? (answer as string) : undefined,
  );
}

export function normalizeDraftAnswers(lesson: Lesson, value: unknown): Record<string, string[]> {
  return filledById(lesson.questions, (question) => draftSelection(question, memberOf(value, question.id)));
}

/** Keeps what was answered to the questions as they stand now, graded anew. */
export function normalizeQuizAttempts(value: unknown, lessons: readonly Lesson[]): QuizAttempts {
  return filledById(lessons, (lesson) =>
    filledById(lesson.questions, (question) =>
      currentAttempts(question, memberOf(memberOf(value, lesson.id), question.id)),
    ),
  );
}

/**
 * Attempts at lessons whose course isn't loaded can't be graded, so they are carried along as they are. Damaged ones
 * throw, with the sentence for the learner, instead of being dropped unseen.
 */
export function normalizeUnloadedQuizAttempts(value: unknown, lessonIds: ReadonlySet<string>): QuizAttempts {
  let bytes = 0;
  return cleanEntries(value, (questions, lessonId) => {
    if (!lessonIds.has(lessonId)) return undefined;
    if (!isPlainRecord(questions) || Object.keys(questions).length > 500) throw damagedHistory();
    return cleanEntries(questions, (attempts, questionId) => {
      if (questionId.trim() === "" || questionId.length > 240) throw oversizedHistory();
      if (!Array.isArray(attempts) || attempts.length > attemptsPerQuestion) throw oversizedHistory();
      const kept = attempts.map(carryAttempt);
      bytes += jsonBytes(kept);
      if (bytes > unloadedBytes) throw oversizedHistory();
      return kept;
    });
  });
}

export function normalizeLessonProgress(value: unknown): Record<string, SavedLessonPosition> {
  return cleanEntries(value, savedPosition);
}

function savedPosition(value: unknown): SavedLessonPosition | undefined {
  const pageIndex = integer(0)(memberOf(value, "pageIndex"));
  if (pageIndex === undefined) return undefined;
  const stepIdentity = text(0, 10_000)(memberOf(value, "stepIdentity"));
  const flowVersion = integer()(memberOf(value, "flowVersion"));
  const answers = cleanEntries(memberOf(value, "answers"), list(text()));
  const updatedAt = timeText(memberOf(value, "updatedAt"));
  return {
    pageIndex,
    ...(stepIdentity !== undefined && { stepIdentity }),
    ...(flowVersion !== undefined && { flowVersion }),
    ...(Object.keys(answers).length > 0 && { answers }),
    matching: cleanEntries(memberOf(value, "matching"), text()),
    ...(updatedAt !== undefined && { updatedAt }),
  };
}

function draftSelection({ kind, choices }: LessonQuestion, value: unknown): string[] {
  if (!Array.isArray(value)) return [];
  const selection = [...new Set<unknown>(value)].filter((choice) => choices.includes(choice as string)) as string[];
  if (kind === "ordering") return selection.length === new Set(choices).size ? selection : [];
  return kind === "multi" ? selection : selection.slice(0, 1);
}

function currentAttempts(question: LessonQuestion, value: unknown): QuizAttempt[] {
  if (!Array.isArray(value)) return [];
  const questionVersion = questionFingerprint(question);
  return value
    .flatMap((attempt: unknown) => gradeAgain(question, questionVersion, attempt) ?? [])
    .slice(-attemptsPerQuestion);
}

function gradeAgain(question: LessonQuestion, questionVersion: string, attempt: unknown): QuizAttempt | undefined {
  if (!isPlainRecord(attempt) || !isInstantText(attempt.attemptedAt)) return undefined;
  if (attempt.questionVersion !== undefined && attempt.questionVersion !== questionVersion) return undefined;
  const answer = list(text())(attempt.answer);
  if (!answer || !isValidAnswer(question, answer)) return undefined;
  return {
    answer,
    correct: isCorrectAnswer(question, answer),
    attemptedAt: attempt.attemptedAt,
    questionVersion,
    ...(attempt.source === "imported" && { source: "imported" }),
  };
}

function carryAttempt(value: unknown): QuizAttempt {
  const attempt = unloadedAttempt(value);
  if (!attempt) throw damagedHistory();
  const { answer, ...rest } = attempt;
  return { answer, correct: memberOf(value, "correct") === true, ...rest };
}

function damagedHistory(): Error {
  return new Error("未载入课程的答题历史无效，原记录已保留。");
}

function oversizedHistory(): Error {
  return new Error("未载入课程的答题历史超出容量，原记录已保留。");
}

function memberOf(value: unknown, name: string): unknown {
  return isPlainRecord(value) ? entryOf(value, name) : undefined;
}

/** One entry for each record that gives a list or map with something in it. */
function filledById<R extends { readonly id: string }, T extends object>(
  records: readonly R[],
  entry: (record: R) => T,
): Record<string, T> {
  return Object.fromEntries(
    records.map((each) => [each.id, entry(each)] as const).filter(([, filled]) => Object.keys(filled).length > 0),
  );
}

function sortedEntries<T>(map: Readonly<Record<string, T>>): [string, T][] {
  return Object.entries(map).toSorted(([a], [b]) => (a < b ? -1 : 1));
}
