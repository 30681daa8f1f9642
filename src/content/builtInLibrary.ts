/*
 * Puts all built-in lessons into one ordered list, from single lesson objects and from builders
 * that turn course data into lessons. builtInLessons.data.ts reads the list to make its outlines,
 * so the order here becomes the order of the listed lessons. Lessons come with their full texts,
 * which is why the outlines and their versions can both be derived from this one list.
 */
import type { CompleteLesson } from "../domain/course/lesson";
import { buildMicroLesson } from "../domain/course/microLesson";
import { buildOptionsCourseLessons } from "../domain/course/optionsCourse";
import { buildSupplementLessons } from "../domain/course/supplementCourse";
import { aiTradingQuiz } from "./builtIn/aiTradingQuiz";
import { buySellHoldLesson } from "./builtIn/buySellHoldLesson";
import { firstTradingDayLesson } from "./builtIn/firstTradingDayLesson";
import { investorDecisionsLesson } from "./builtIn/investorDecisionsLesson";
import { languageModelLesson } from "./builtIn/languageModelLesson";
import { personalFinanceLesson } from "./builtIn/personalFinanceLesson";
import { starterLesson } from "./builtIn/starterLesson";
import { course as supplement } from "./courses/ai-trader-app-supplement/course";
import { optionsMicroCoursePlan } from "./microCoursePlan";
import { optionsCourseDays } from "./optionsCourse/days";

/**
 * Built once and used twice: its lessons go into the library, and the whole array is passed to
 * buildMicroLesson for each row of the plan. It has to stand above the list, because a const
 * cannot be read before its line has run.
 */
const optionsCourse = buildOptionsCourseLessons(optionsCourseDays);

/** Every built-in lesson with all its texts. Browsers get them piece by piece: see `builtInLessons` and `openLesson`. */
export const builtInLibrary: readonly CompleteLesson[] = [
  starterLesson,
  languageModelLesson,
  personalFinanceLesson,
  ...buildSupplementLessons(supplement.lessons),
  investorDecisionsLesson,
  aiTradingQuiz,
  firstTradingDayLesson,
  buySellHoldLesson,
  ...optionsCourse,
  ...optionsMicroCoursePlan.map((row) => buildMicroLesson(row, optionsCourse)),
];
