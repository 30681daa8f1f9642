/*
 * Builds the options course from its written days in two forms: built-in lessons with a completion
 * policy and feedback texts, and catalogue lessons without them. Both forms take their ids,
 * prerequisites, pages and steps from the same helpers, so a day is the same lesson in either. A
 * day's place in the array decides its number and its ids, so moving a day gives its texts to
 * another lesson id.
 */
import type { CatalogLesson, LessonPage, LessonStep } from "./catalogLesson";
import type { CompleteLesson, LessonQuestion } from "./lesson";
import { parseFlow, writtenAnswer, type WrittenQuestion } from "./writtenCourse";

/** A day of the options course as its author writes it. Every day has the same build, so only the texts are written. */
export interface WrittenOptionsDay {
  readonly title: string;
  /** What the learner can do afterwards; completes the sentence "学完后，你能…". */
  readonly goal: string;
  /**
   * Each text becomes a page of its own, and the second one gets the risk hint, so their order
   * matters.
   */
  readonly concepts: readonly [string, string];
  readonly example: string;
  readonly practice: string;
  /**
   * Exactly three, because the shared flow names q0 to q2.
   */
  readonly questions: readonly [WrittenOptionsQuestion, WrittenOptionsQuestion, WrittenOptionsQuestion];
  /**
   * Goes onto the example page; a day without it gets a page that lacks the member altogether.
   */
  readonly visualization?: NonNullable<LessonPage["visualization"]>;
}

export interface WrittenOptionsQuestion extends WrittenQuestion {
  /** Marks a question about a risk that costs real learners money. */
  readonly riskCritical?: boolean;
}

export const optionsCourseId = "options-education-28";
export const optionsCourseTitle = "28 天期权投教路径";
export const optionsCourseNote =
  "循序学习期权基础、价格变化与风险管理。内容仅供教育与模拟练习，不构成个性化投资建议；模拟结果不代表真实收益。";

/**
 * Names the same 80% as minimumCorrectPercent below, so the two have to change together.
 */
const completionSummary =
  "完成当日6–10分钟短讲、练习和3–5题微测验；建议微测验≥80%，并答对当日标记的关键风险题。错题可查看解释后重试；缺课可补学，不清零连胜。";
/**
 * One question follows each concept page (p1, p2) and the last one follows the practice (p4). A
 * further page or question would not be reached until it is named here.
 */
const flow = "p0 p1 q0 p2 q1 p3 p4 q2";
/**
 * The number of these choices is also what tells a judgement question from others in
 * builtInQuestion.
 */
export const judgementChoices = ["正确", "错误"] as const;

/** The days as built-in lessons, which old learner records and the micro-courses refer to. */
export function buildOptionsCourseLessons(days: readonly WrittenOptionsDay[]): CompleteLesson[] {
  return days.map((day, index) => {
    // Built ahead of the lesson, because the completion policy collects the ids of the
    // risk-critical ones from them.
    const questions = day.questions.map((question, place) => builtInQuestion(question, questionId(index, place)));
    return {
      id: lessonId(index),
      courseId: optionsCourseId,
      title: day.title,
      dayLabel: `第 ${index + 1} 天`,
      auditLabel: "自编教学 · 依据用户课程规划",
      auditStatus: "partial",
      sourceNote: optionsCourseNote,
      completionPolicy: {
        minimumCorrectPercent: 80,
        requiredQuestionIds: questions.filter((question) => question.riskCritical).map((question) => question.id),
        summary: completionSummary,
      },
      requiresCompletedLessonIds: requiredLessonIds(index),
      flowVersion: 2,
      pages: optionsPages(day),
      questions,
      matching: [],
      steps: optionsSteps(),
    };
  });
}

/** The days as the catalogue publishes them. */
export function buildOptionsCatalogLessons(days: readonly WrittenOptionsDay[]): CatalogLesson[] {
  // Here every question is of the kind "single", those with two choices too, and the risk mark is
  // not passed on.
  return days.map((day, index) => ({
    id: lessonId(index),
    title: day.title,
    dayLabel: `第 ${index + 1} 天 · 本 App 自编课程`,
    paperRewardEligible: false,
    requiresCompletedLessonIds: requiredLessonIds(index),
    pages: optionsPages(day).map((page) => ({ ...page, bodyFormat: "paragraph" })),
    questions: day.questions.map((question, place) => ({
      id: questionId(index, place),
      kind: "single",
      prompt: question.prompt,
      choices: [...question.choices],
      answer: writtenAnswer(question),
      explanation: question.why,
    })),
    matching: [],
    steps: optionsSteps(),
  }));
}

/** The opening page asks the title as a question; its heading has no space between Chinese and Latin words. */
export function optionsOpening(day: Pick<WrittenOptionsDay, "title" | "goal">): { heading: string; body: string } {
  // The lookarounds match the space alone, so its neighbours stay. One Han neighbour is enough:
  // "期权 Delta 入门" becomes "期权Delta入门", while "Black Scholes" keeps its space.
  const heading = day.title.replace(/(?<=\p{Script=Han}) | (?=\p{Script=Han})/gu, "");
  return { heading, body: `今天的问题：${heading}？学完后，你能${day.goal}。` };
}

/**
 * The order must fit the flow, which names p0 to p4. The micro-courses also rely on it: they take
 * indexes 1 and 2 as the concept pages.
 */
function optionsPages(day: WrittenOptionsDay): LessonPage[] {
  const example: LessonPage = {
    heading: "情景例子",
    body: day.example,
    pageType: "情景例子",
    visualHint: "分步情景图",
    interactionHint: "查看示例",
  };
  return [
    { ...optionsOpening(day), pageType: "开场", visualHint: "目标卡+进度条", interactionHint: "点击开始" },
    conceptPage("核心概念一", day.concepts[0], "概念图/对照卡"),
    conceptPage("核心概念二", day.concepts[1], "风险提示卡"),
    day.visualization === undefined ? example : { ...example, visualization: day.visualization },
    {
      heading: "练习与复盘",
      body: day.practice,
      pageType: "练习与复盘",
      visualHint: "互动卡+下一步",
      interactionHint: "完成练习",
    },
  ];
}

function conceptPage(heading: string, body: string, visualHint: string): LessonPage {
  // The heading doubles as the page type, so rewording it changes both.
  return { heading, body, pageType: heading, visualHint, interactionHint: "翻页阅读" };
}

function builtInQuestion(question: WrittenOptionsQuestion, id: string): LessonQuestion {
  // Decided by the number of choices, not by their texts: any question with two choices is titled
  // and typed as a judgement.
  const judgement = question.choices.length === judgementChoices.length;
  // Turns the optional mark into a definite boolean, so an unmarked question gets false.
  const riskCritical = question.riskCritical === true;
  return {
    id,
    title: `${riskCritical ? "风险关键题 · " : ""}${judgement ? "判断题" : "单选题"}`,
    prompt: question.prompt,
    choices: [...question.choices],
    answer: writtenAnswer(question),
    kind: judgement ? "boolean" : "single",
    explanation: question.why,
    correctFeedback: `太棒了！${question.why}`,
    incorrectFeedback: `再看一下：${question.why}`,
    riskCritical,
  };
}

function lessonId(index: number): string {
  // The first day has an irregular id. Prerequisites go through this function too, so day 2
  // requires the id with "-intro".
  return index === 0 ? "options-education-day1-intro" : `options-education-day${index + 1}`;
}

function requiredLessonIds(index: number): string[] {
  // Chains the days: each one requires just the day before it, and the first is open.
  return index === 0 ? [] : [lessonId(index - 1)];
}

function questionId(index: number, place: number): string {
  // Both numbers count from 1: index 0 and place 2 give "options-d1-q3".
  return `options-d${index + 1}-q${place + 1}`;
}

function optionsSteps(): LessonStep[] {
  // Parsed anew on each call, so no two lessons share one array of steps.
  return parseFlow(flow);
}
