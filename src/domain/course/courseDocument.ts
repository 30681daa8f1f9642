import { areDistinct, haveDistinctIds } from "../base/distinct";
import { slug } from "../base/ids";
import { timeText } from "../base/instants";
import { readJson } from "../base/readJson";
import { filledText, flag, integer, list, oneOf, optional, record, text, where, type Clean } from "../base/schema";
import { catalogLesson, type CatalogLesson, type Frozen } from "./catalogLesson";

/** All authored and published courses travel in this one format: files, caches and published catalogue rows. */
export type CourseContentDocument = Frozen<Clean<typeof courseContentDocument>>;
export type CourseRecord = CourseContentDocument["courses"][number];
export type PublishedCourseVersion = NonNullable<CourseRecord["publishedVersion"]>;
export type CourseSettings = NonNullable<CourseRecord["settings"]>;

/** One course as a published catalogue row carries it. */
export type CourseImportDocument = Frozen<Clean<typeof courseImportDocument>>;

const imageBudget = 600_000;
export const maxCourses = 250;

const lessonList = where(
  list(catalogLesson, 500),
  (lessons) => haveDistinctIds(lessons) && hasValidPrerequisites(lessons) && imageLength(lessons) <= imageBudget,
);

const courseSettings = record({
  visible: flag,
  sortOrder: integer(-10_000, 10_000),
  tags: where(list(filledText(32), 8), areDistinct),
});

const publishedVersion = where(
  record({
    settings: optional(courseSettings),
    version: integer(1),
    /** The course backend it came from; readers compare it with the one they expect. */
    origin: optional(text()),
    publishedAt: text(),
    title: text(),
    subtitle: text(),
    lessons: lessonList,
  }),
  (version) => isCoursePublishReady(version.title, version.lessons),
);

const courseRecord = where(
  record({
    settings: optional(courseSettings),
    id: slug(),
    title: text(),
    subtitle: text(),
    status: oneOf("draft", "published", "archived"),
    updatedAt: text(),
    draftRevision: optional(integer(1)),
    remoteSynced: optional(flag),
    lessons: lessonList,
    publishedVersion: optional(publishedVersion),
  }),
  (course) =>
    course.status !== "published" ||
    course.publishedVersion !== undefined ||
    isCoursePublishReady(course.title, course.lessons),
);

const courseContentDocument = record({
  format: oneOf("tarnel-course-content"),
  version: oneOf(1),
  /** The state of the catalogue that a downloaded cache was built from. */
  catalogSnapshot: optional(record({ origin: text(1, 2048), revision: integer(1), checkedAt: timeText })),
  courses: where(list(courseRecord, maxCourses), haveDistinctIds),
});

const courseImportDocument = record({
  settings: optional(courseSettings),
  schemaVersion: oneOf(1),
  courseId: slug(),
  title: text(),
  subtitle: text(),
  lessons: lessonList,
});

/** Gives the document as it stands in the text, members unknown here included. */
export function parseCourseContent(source: string): CourseContentDocument | undefined {
  try {
    const value = readJson(source);
    return isCourseContent(value) ? value : undefined;
  } catch {
    return undefined;
  }
}

export function isCourseContent(value: unknown): value is CourseContentDocument {
  return courseContentDocument(value) !== undefined;
}

/** A catalogue row is held to the rules of a draft: whether it is complete is checked when it enters a cache. */
export function parseCourseImportDocument(value: unknown): CourseImportDocument | undefined {
  if (courseImportDocument(value) === undefined) return undefined;
  const { courseId, ...course } = value as CourseImportDocument;
  return toCourseImportDocument({ id: courseId, ...course });
}

export function toCourseImportDocument({
  settings,
  id,
  title,
  subtitle,
  lessons,
}: Pick<CourseRecord, "settings" | "id" | "title" | "subtitle" | "lessons">): CourseImportDocument {
  return { ...(settings && { settings }), schemaVersion: 1, courseId: id, title, subtitle, lessons };
}

export function isValidCourseSettings(value: unknown): value is CourseSettings {
  return courseSettings(value) !== undefined;
}

/** Whether nothing is missing that a learner would look for. Drafts may be valid without it. */
export function isCoursePublishReady(title: string, lessons: readonly CatalogLesson[]): boolean {
  return isFilled(title) && lessons.length > 0 && lessons.every(isLessonReady) && hasValidPrerequisites(lessons);
}

function isLessonReady({ title, pages, questions, matching = [] }: CatalogLesson): boolean {
  return (
    isFilled(title) &&
    pages.length > 0 &&
    pages.every((page) => isFilled(page.heading) && isFilled(page.body)) &&
    questions.every(isQuestionReady) &&
    areFilledAndDistinct(matching.map((pair) => pair.label)) &&
    areFilledAndDistinct(matching.map((pair) => pair.answer))
  );
}

function isQuestionReady({ prompt, choices, answer }: CatalogLesson["questions"][number]): boolean {
  const visibleChoices = choices.filter(isFilled);
  return (
    isFilled(prompt) &&
    visibleChoices.length >= 2 &&
    areFilledAndDistinct(visibleChoices) &&
    answer.length > 0 &&
    [answer].flat().every(isFilled)
  );
}

function isFilled(value: string): boolean {
  return value.trim() !== "";
}

function areFilledAndDistinct(texts: readonly string[]): boolean {
  return texts.every(isFilled) && areDistinct(texts.map((entry) => entry.trim()));
}

/** Lessons may only wait for others of their own list, and never for each other in a circle. */
function hasValidPrerequisites(lessons: readonly CatalogLesson[]): boolean {
  const required = new Map(lessons.map((lesson) => [lesson.id, lesson.requiresCompletedLessonIds ?? []]));
  const reachable = new Set<string>();
  const path = new Set<string>();
  const canBeReached = (id: string): boolean => {
    if (reachable.has(id)) return true;
    if (path.has(id)) return false;
    path.add(id);
    const open = required.get(id)?.every(canBeReached) ?? false;
    path.delete(id);
    if (open) reachable.add(id);
    return open;
  };
  return lessons.every((lesson) => canBeReached(lesson.id));
}

function imageLength(lessons: readonly CatalogLesson[]): number {
  return lessons.reduce(
    (total, lesson) => lesson.pages.reduce((sum, page) => sum + (page.imageDataUrl?.length ?? 0), total),
    0,
  );
}
