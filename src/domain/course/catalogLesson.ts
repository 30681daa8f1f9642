import { areDistinct, haveDistinctIds } from "../base/distinct";
import { lowerCaseUuid, slug } from "../base/ids";
import {
  either,
  filledText,
  flag,
  integer,
  list,
  oneOf,
  optional,
  record,
  text,
  where,
  type Clean,
  type Schema,
} from "../base/schema";
import { lessonVisualizations } from "./lessonVisualizations";

/** Course content is shared by everything on the page, so nobody changes it in place. */
export type Frozen<T> = T extends readonly (infer Item)[]
  ? readonly Frozen<Item>[]
  : T extends object
    ? { readonly [K in keyof T]: Frozen<T[K]> }
    : T;

/** A lesson as authored. Learners study the `Lesson` made of it. */
export type CatalogLesson = Frozen<Clean<typeof lessonMembers>>;
export type LessonPage = CatalogLesson["pages"][number];
export type MatchingPair = NonNullable<CatalogLesson["matching"]>[number];
export type LessonStep = NonNullable<CatalogLesson["steps"]>[number];
export type ChapterMark = NonNullable<CatalogLesson["chapters"]>[number];

const shortSlug = slug(100);
const absent: Schema<undefined> = () => undefined;

const lessonPage = where(
  record({
    id: optional(shortSlug),
    heading: text(),
    body: text(),
    bodyFormat: optional(oneOf("paragraph", "bullet-list", "ordered-list", "callout")),
    pageType: optional(text()),
    visualHint: optional(text()),
    interactionHint: optional(text()),
    imageDataUrl: optional(where(text(0, 360_000), isImageDataUrl)),
    imageAlt: optional(text()),
    mediaId: optional(lowerCaseUuid),
    visualization: optional(oneOf(...lessonVisualizations.map((entry) => entry.id))),
  }),
  ({ imageDataUrl, imageAlt = "", mediaId }) =>
    imageDataUrl === undefined ? mediaId === undefined : imageAlt.trim() !== "",
);

const question = where(
  record({
    id: text(),
    prompt: text(),
    /** Absent means `single`. */
    kind: optional(oneOf("single", "multi")),
    choices: list(text(), 8, 2),
    /** A draft may leave it empty. */
    answer: either(text(), list(text())),
    explanation: text(),
  }),
  ({ kind, choices, answer }) =>
    typeof answer === "string"
      ? kind !== "multi" && (answer === "" || choices.includes(answer))
      : kind === "multi" && areDistinct(answer) && answer.every((choice) => choices.includes(choice)),
);

/** `index` counts within the lesson's pages or questions; the matching step stands for all pairs. */
const lessonStep = either(
  record({ type: oneOf("page", "question"), index: integer(0) }),
  record({ type: oneOf("matching"), index: optional(absent) }),
);

const lessonMembers = record({
  id: slug(),
  title: text(),
  dayLabel: text(),
  paperRewardEligible: optional(flag),
  requiresCompletedLessonIds: optional(where(list(slug()), areDistinct)),
  pages: where(list(lessonPage, 100), (pages) => areDistinct(pages.flatMap((page) => page.id ?? []))),
  questions: where(list(question, 100), haveDistinctIds),
  matching: optional(list(record({ label: text(), answer: text() }), 100)),
  /** Absent means all pages, then all questions, then the matching exercise. */
  steps: optional(list(lessonStep, 201)),
  chapters: optional(
    where(list(record({ id: shortSlug, title: filledText(), startStep: integer() })), haveDistinctIds),
  ),
});

export const catalogLesson = where(lessonMembers, (lesson) => stepsCoverLesson(lesson) && chaptersCoverSteps(lesson));

export function isValidCatalogLesson(value: unknown): value is CatalogLesson {
  return catalogLesson(value) !== undefined;
}

function isImageDataUrl(value: string): boolean {
  return /^data:image\/(?:jpeg|png|webp);base64,[A-Za-z0-9+/]+={0,2}$/.test(value);
}

/** Every page, every question and the matching exercise has exactly one step. */
function stepsCoverLesson({ steps, pages, questions, matching = [] }: CatalogLesson): boolean {
  if (steps === undefined) return true;
  const places = steps.map(({ type, index = 0 }) => `${type} ${index}`);
  const counts = { page: pages.length, question: questions.length, matching: Math.min(matching.length, 1) };
  return (
    areDistinct(places) &&
    steps.every(({ type, index = 0 }) => index < counts[type]) &&
    steps.length === counts.page + counts.question + counts.matching
  );
}

function chaptersCoverSteps({ chapters, steps, pages, questions, matching = [] }: CatalogLesson): boolean {
  if (chapters === undefined) return true;
  const stepCount = steps?.length ?? pages.length + questions.length + Math.min(matching.length, 1);
  const starts = chapters.map((chapter) => chapter.startStep);
  return starts[0] === 0 && starts.every((start, index) => start < (starts[index + 1] ?? stepCount));
}
