/*
 * Joins the built-in lessons and courses with those of the course content into the lists that the
 * app shows or looks things up in. Each list is a function of the content, by default the current
 * one, and is built at most once for each content object. Lists made of other lists pass their
 * content on, so that all parts come from the same state.
 */
import { builtInCourseCards } from "../../content/builtInCourseCards";
import { builtInLessons, firstOptionsCourse } from "../../content/builtInLessons";
import type { CourseContentDocument } from "../../domain/course/courseDocument";
import type { OptionsCourseReference } from "../../domain/course/courseVersion";
import { flattenCourseLessons, listCatalogCourseCards } from "../../domain/course/flattenLessons";
import { type CourseCard, isSelfAuthoredLesson, type Lesson } from "../../domain/course/lesson";
import { settings } from "../../platform/settings/builtSettings";
import { getCourseContent } from "./courseContent";

export const optionsCourseReference: OptionsCourseReference = {
  ...firstOptionsCourse,
  origin: settings.managedCourseOrigin,
};

const offeredBuiltInLessons = builtInLessons.filter((lesson) => !isSelfAuthoredLesson(lesson));

/**
 * Both flags are off here, whereas listAllLessons turns the second one on to include hidden and
 * archived courses.
 */
export const listPublishedLessons = perContent<readonly Lesson[]>((content) =>
  flattenCourseLessons(content, false, false, optionsCourseReference),
);

export const listPublishedCourses = perContent<readonly CourseCard[]>(listCatalogCourseCards);

/** The lessons that learners can open. */
export const listLessons = perContent<readonly Lesson[]>((content) => [
  ...offeredBuiltInLessons,
  ...listPublishedLessons(content),
]);

/** Every lesson that a learner's record may tell of, those of hidden and archived courses included. */
export const listAllLessons = perContent<readonly Lesson[]>((content) => {
  // The first lesson with an id stays, so a built-in one wins over a course lesson with the same
  // id. Set.add returns the set, which counts as true and lets the lesson through.
  const seen = new Set<string>();
  return [...builtInLessons, ...flattenCourseLessons(content, false, true, optionsCourseReference)].filter(
    ({ id }) => !seen.has(id) && seen.add(id),
  );
});

export const listCourses = perContent<readonly CourseCard[]>((content) => [
  ...builtInCourseCards,
  ...listPublishedCourses(content),
]);

/** A list stays the same object until the courses change, so that others can tell at once. */
function perContent<List>(build: (content: CourseContentDocument) => List): (content?: CourseContentDocument) => List {
  // Keyed by the content object itself, so equal courses in a new object are listed anew. The weak
  // keys let old contents and their lists be freed together.
  const lists = new WeakMap<CourseContentDocument, List>();
  return (content = getCourseContent()) => {
    const list = lists.get(content) ?? build(content);
    lists.set(content, list);
    return list;
  };
}
