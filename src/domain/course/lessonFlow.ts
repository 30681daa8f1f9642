import type { ChapterMark, LessonStep } from "./catalogLesson";
import type { Lesson } from "./lesson";
import type { SavedLessonPosition } from "./lessonAnswers";

/** Consecutive steps that belong together: `startIndex` is the first of them, `endIndex` the step after the last. */
export interface LessonChapter {
  readonly id: string;
  readonly title: string;
  readonly index: number;
  readonly startIndex: number;
  readonly endIndex: number;
}

export function lessonSteps(lesson: Pick<Lesson, "steps" | "pages" | "questions" | "matching">): LessonStep[] {
  return lesson.steps ? [...lesson.steps] : defaultStepOrder(lesson);
}

function defaultStepOrder(lesson: Pick<Lesson, "pages" | "questions" | "matching">): LessonStep[] {
  return [
    ...lesson.pages.map((_, index) => ({ type: "page" as const, index })),
    ...lesson.questions.map((_, index) => ({ type: "question" as const, index })),
    ...(lesson.matching.length > 0 ? [{ type: "matching" as const }] : []),
  ];
}

/**
 * Names a step by its content, so that a saved position finds it again after pages were added or moved. Stored records
 * and other devices compare these texts letter by letter.
 */
export function stepIdentity(
  lesson: Pick<Lesson, "pages"> & { readonly questions: readonly { readonly id: string }[] },
  step: LessonStep,
): string | undefined {
  if (step.type === "matching") return JSON.stringify(["matching"]);
  if (step.type === "question") {
    const question = lesson.questions[step.index];
    return question && JSON.stringify(["question", question.id]);
  }
  const page = lesson.pages[step.index];
  return page && (page.id ? JSON.stringify(["page-id", page.id]) : headingIdentity(page));
}

export function stepIdentityAt(lesson: Lesson, stepIndex: number): string | undefined {
  const step = lessonSteps(lesson)[stepIndex];
  return step && stepIdentity(lesson, step);
}

/** An identity that fits two steps picks neither. */
export function findStepByIdentity(lesson: Lesson, identity: string): number | undefined {
  const matches = lessonSteps(lesson).flatMap((step, index) => (hasIdentity(lesson, step, identity) ? [index] : []));
  return matches.length === 1 ? matches[0] : undefined;
}

/**
 * The identity to save a place under. Without one the place counts by its index, which is all there is to go by when other
 * steps are named the same: two pages may share a heading.
 */
export function savedIdentityAt(lesson: Lesson, stepIndex: number): string | undefined {
  const identity = stepIdentityAt(lesson, stepIndex);
  return identity !== undefined && findStepByIdentity(lesson, identity) === stepIndex ? identity : undefined;
}

export function resolveResumeStep(
  lesson: Lesson,
  position: Pick<SavedLessonPosition, "pageIndex" | "stepIdentity" | "flowVersion"> | undefined,
): number | undefined {
  if (!position) return undefined;
  const steps = lessonSteps(lesson);
  if (steps.length === 0) return 0;
  if (position.stepIdentity !== undefined) return findStepByIdentity(lesson, position.stepIdentity) ?? 0;
  const savedIndex = Number.isInteger(position.pageIndex) ? position.pageIndex : 0;
  const sameOrder = lesson.flowVersion === undefined || position.flowVersion === lesson.flowVersion;
  return sameOrder ? clampIndex(savedIndex, steps) : moveFromDefaultOrder(lesson, steps, savedIndex);
}

export function listLessonChapters(lesson: Lesson): LessonChapter[] {
  return buildLessonChapters(lesson.pages, lessonSteps(lesson), lesson.chapters);
}

/** Without marks of its own a lesson has one chapter a page, which takes the questions that follow the page. */
function buildLessonChapters(
  pages: Lesson["pages"],
  steps: readonly LessonStep[],
  marks: readonly ChapterMark[] = pageMarks(pages, steps),
): LessonChapter[] {
  return marks.map(({ id, title, startStep }, index) => ({
    id,
    title,
    index,
    startIndex: index === 0 ? 0 : startStep,
    endIndex: marks[index + 1]?.startStep ?? steps.length,
  }));
}

function pageMarks(pages: Lesson["pages"], steps: readonly LessonStep[]): ChapterMark[] {
  return steps.flatMap((step, startStep) => {
    const page = step.type === "page" ? pages[step.index] : undefined;
    return page ? [{ id: `page-${step.index}`, title: page.heading, startStep }] : [];
  });
}

/** Positions saved before a page got its id know the page by its heading. */
function hasIdentity(lesson: Lesson, step: LessonStep, identity: string): boolean {
  if (stepIdentity(lesson, step) === identity) return true;
  const page = step.type === "page" ? lesson.pages[step.index] : undefined;
  return page !== undefined && headingIdentity(page) === identity;
}

function headingIdentity(page: Lesson["pages"][number]): string {
  return JSON.stringify(["page", page.heading]);
}

/** Positions of another flow version count in the default order. */
function moveFromDefaultOrder(lesson: Lesson, steps: readonly LessonStep[], savedIndex: number): number {
  const order = defaultStepOrder(lesson);
  const saved = order[clampIndex(savedIndex, order)];
  if (!saved) return 0;
  const index = steps.findIndex((step) => step.type === saved.type && step.index === saved.index);
  return index === -1 ? clampIndex(savedIndex, steps) : index;
}

function clampIndex(index: number, items: readonly unknown[]): number {
  return Math.min(Math.max(index, 0), items.length - 1);
}
