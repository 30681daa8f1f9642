/*
 * Derives the outline of the options course from its course days, so that titles and goals are
 * written in one place.
 */
import { optionsCourseId } from "../../domain/course/optionsCourse";
import { optionsCourseDays } from "../optionsCourse/days";
import type { CourseOutline } from "./courseOutline";

const evidence =
  "每天的主题来自用户提供的课程规划，没有可对照的原始目录。题目、目标和课文由本 App 自行编写，未经第三方核验。";
const safetyBoundary = "标的是虚构的，模型数字只供练习；不给买卖建议，不下真实订单。";
const practiceBoundary = "只做纸面练习和本机记录；不连接券商，模拟盈亏不代表真实收益。";

/**
 * Days are numbered by their place in the list, so reordering the list renumbers them. The
 * boundary changes after index 20: day 21 has the first text, day 22 the second.
 */
export const optionsEducation: CourseOutline = {
  courseId: optionsCourseId,
  sourceTrack: "用户提供的期权投教课程规划（非 Tarnel 核验内容）",
  days: optionsCourseDays.map(({ title, goal }, index) => ({
    day: index + 1,
    observedTitles: [],
    proposedTitle: title,
    learningGoal: `${goal}。`,
    evidence,
    safetyBoundary: index < 21 ? safetyBoundary : practiceBoundary,
  })),
};
