/*
 * Turns the stored course document into what learners get: a flat list of lessons and the cards of
 * the course library. For the list, each course is first checked for status and visibility, then
 * its published version or its own content is chosen, and then its lessons are rewritten with ids
 * that carry the course. Cards use the same choice of content but come from published courses
 * only. Nothing here changes the document.
 */
import type { CatalogLesson } from "./catalogLesson";
import type { CourseContentDocument, CourseRecord, PublishedCourseVersion } from "./courseDocument";
import { lessonSyncVersion, type OptionsCourseReference } from "./courseVersion";
import type { CompleteLesson, CourseCard, LessonPublication, LessonQuestion } from "./lesson";
import { normalizeCourseSubtitle } from "./productNames";

export const generalCourseNote =
  "通过阅读、练习与复盘理解市场知识和风险。内容仅供教育与模拟学习，不构成个性化投资建议；模拟结果不代表真实收益。";

/** The lessons of a document's courses as learners study them, in one list. */
export function flattenCourseLessons(
  document: CourseContentDocument,
  includeDrafts: boolean,
  includeArchivedAndHidden: boolean,
  reference: OptionsCourseReference,
): CompleteLesson[] {
  return document.courses.flatMap((course) => {
    const { id: courseId, status, publishedVersion } = course;
    const isShown = status === "published" || (status === "archived" && includeArchivedAndHidden);
    if (!isShown && !(status === "draft" && includeDrafts)) return [];
    // Drafts show the course's own content, even when an earlier version of it is published.
    const published = isShown ? publishedVersion : undefined;
    const { settings, lessons } = published ?? course;
    // Only an explicit false hides a course; one without settings is visible.
    if (settings?.visible === false && !includeArchivedAndHidden) return [];
    // Taken from the published version for drafts too, so their records share its number. A course
    // never published has none, and the member is left out.
    const syncVersion = publishedVersion && lessonSyncVersion(courseId, publishedVersion, reference);
    return lessons.map((lesson) => ({
      ...(published?.origin && {
        publication: lessonPublication(courseId, published.origin, published.version, lesson),
      }),
      ...(syncVersion !== undefined && { syncVersion }),
      ...flattenLesson(courseId, lesson),
    }));
  });
}

/** What a lesson of a course is known by everywhere else. Two courses can come to the same id, so each is checked. */
export function flatLessonId(courseId: string, lessonId: string): string {
  // Course "a-b" with lesson "c" and course "a" with lesson "b-c" both give "a-b-c".
  return `${courseId}-${lessonId}`;
}

/** The document's visible published courses, in the order their authors chose. */
export function listCatalogCourseCards(document: CourseContentDocument): CourseCard[] {
  // The sort works on a copy and is stable, so courses with equal numbers keep the document's
  // order.
  return document.courses
    .toSorted((a, b) => sortOrder(a) - sortOrder(b))
    .filter((course) => course.status === "published" && shownContent(course).settings?.visible !== false)
    .map((course) => {
      const { title, subtitle, lessons, settings } = shownContent(course);
      return {
        id: course.id,
        title,
        subtitle: normalizeCourseSubtitle(course.id, subtitle),
        totalDays: lessons.length,
        progressUnit: "门课程",
        status: "available",
        tag: settings?.tags[0] ?? "自定义课程",
      };
    });
}

function shownContent(course: CourseRecord): CourseRecord | PublishedCourseVersion {
  return course.publishedVersion ?? course;
}

/**
 * Reads the published version's settings only; a course without them counts as 0, whatever its own
 * settings say.
 */
function sortOrder(course: CourseRecord): number {
  return course.publishedVersion?.settings?.sortOrder ?? 0;
}

function lessonPublication(
  courseId: string,
  origin: string,
  version: number,
  { id: lessonId, questions }: CatalogLesson,
): LessonPublication {
  return { origin, courseId, lessonId, version, questionIds: questions.map((question) => question.id) };
}

/**
 * Optional members are added only when the catalogue has them, so a lesson without steps stays
 * without and falls back to the default order. Prerequisites are prefixed like the id itself, or
 * they would match no flattened lesson.
 */
function flattenLesson(courseId: string, lesson: CatalogLesson): CompleteLesson {
  const { id, title, dayLabel, requiresCompletedLessonIds, steps, chapters, pages, questions, matching = [] } = lesson;
  return {
    id: flatLessonId(courseId, id),
    courseId,
    title,
    dayLabel,
    paperRewardEligible: lesson.paperRewardEligible === true,
    auditLabel: "后台维护内容",
    auditStatus: "partial",
    sourceNote: generalCourseNote,
    ...(requiresCompletedLessonIds && {
      requiresCompletedLessonIds: requiresCompletedLessonIds.map((requiredId) => flatLessonId(courseId, requiredId)),
    }),
    ...(steps && { steps }),
    ...(chapters && { chapters }),
    pages,
    questions: questions.map((question) => flattenQuestion(id, question)),
    matching,
  };
}

function flattenQuestion(lessonId: string, question: CatalogLesson["questions"][number]): LessonQuestion {
  const { prompt, choices, explanation } = question;
  // A single answer and a list both become a list here. Multi questions keep it whole, others take
  // its first entry, or an empty string if there is none.
  const answers = [question.answer].flat();
  return {
    id: `${lessonId}-${question.id}`,
    title: prompt,
    prompt,
    choices,
    explanation,
    ...(question.kind === "multi" ? { kind: "multi", answer: answers } : { kind: "single", answer: answers[0] ?? "" }),
  };
}
