import { isPlainOrigin } from "../base/addresses";
import { addressedId, lowerCaseUuid } from "../base/ids";
import { type Clean, either, integer, nullable, oneOf, record, type Schema, text, where } from "../base/schema";

/** The learning space that owns a practice result: this device's guest, or one account at one generation of its records. */
export interface ResultScope {
  projectUrl: string;
  ownerId: string;
  generation: number;
}

export const guestResultScope: ResultScope = { projectUrl: "local", ownerId: "guest", generation: 0 };

export const validateResultScope: Schema<ResultScope> = either(
  record({ projectUrl: oneOf("local"), ownerId: oneOf("guest"), generation: oneOf(0) }),
  record({
    projectUrl: where(text(0, 300), isPlainOrigin),
    ownerId: lowerCaseUuid,
    generation: integer(0),
  }),
);

export function sameResultScope(a: ResultScope, b: ResultScope): boolean {
  return a.projectUrl === b.projectUrl && a.ownerId === b.ownerId && a.generation === b.generation;
}

/** The lesson that a practice belongs to, as it was when the learner linked it. */
export type CourseRef = Clean<typeof courseRef>;

export const courseRef = record({
  lessonId: addressedId(1, 250),
  courseId: text(1, 250),
  title: text(1, 500),
  contentVersion: text(1, 250),
});

export const validateCourseRef = nullable(courseRef);
