/*
 * Gives the English wording of the options course outline, built from the goals of the English
 * course days. It holds just the translated members; day numbers and titles are not set here.
 */
import type { Translated } from "../../domain/course/writtenCourse";
import { optionsCourseDays } from "../optionsCourse/days.english";
import type { CourseOutline } from "./courseOutline";

const evidence =
  "Each day's topic comes from a course plan supplied by a user; there is no original course list to compare it with. Questions, goals and lessons were written for this app and not checked by anyone else.";
const safetyBoundary =
  "The underlying is made up, and the model's numbers are for practice only. There is no advice to buy or sell, and no real order is placed.";
const practiceBoundary =
  "Only practice on paper and records on this device. No broker is connected, and simulated profit and loss is not real return.";

/**
 * The goal is turned into a sentence with a capital and a full stop. Places 0 to 20, which are
 * days 1 to 21, get the boundary on model numbers; later days get the one on paper practice. The
 * Chinese outline splits at the same place.
 */
export const optionsEducation: Translated<CourseOutline> = {
  sourceTrack: "A course plan supplied by a user (not checked by Strivana)",
  days: optionsCourseDays.map(({ goal = "" }, index) => ({
    learningGoal: `${goal.charAt(0).toUpperCase()}${goal.slice(1)}.`,
    evidence,
    safetyBoundary: index < 21 ? safetyBoundary : practiceBoundary,
  })),
};
