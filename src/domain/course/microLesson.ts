/*
 * Turns one row of the plan into a complete lesson. The row supplies the goal page, the practice
 * page and the completion summary, while two pages and one question are borrowed from the options
 * course day that it names. Ids of the lesson, of its prerequisite and of its question all derive
 * from the course slug and the lesson number, so they stay in step.
 */
import type { CompleteLesson } from "./lesson";
import { optionsCourseNote } from "./optionsCourse";

/** A row of the table that plans the short courses on single options topics. */
export interface MicroCoursePlanRow {
  readonly 专项微课程: string;
  readonly 课次: string;
  readonly 建议时长: string;
  readonly 课时主题: string;
  readonly 学习目标与知识点: string;
  readonly "练习/产出": string;
  readonly 建议检查题: string;
  readonly 完成标准: string;
  readonly 安全边界: string;
  readonly 依据属性: string;
  /** Day of the options course that gives the review pages and the question. */
  readonly sourceDay: number;
  readonly courseSlug: string;
}

export function buildMicroLesson(row: MicroCoursePlanRow, optionsCourse: readonly CompleteLesson[]): CompleteLesson {
  // Days count from 1 and the array from 0, so day 1 reads index 0; a day outside the course gives
  // undefined and ends in the error below.
  const source = optionsCourse[row.sourceDay - 1];
  // A risk-critical question wins wherever it stands in the day; without one, the first question
  // serves.
  const question = source?.questions.find((each) => each.riskCritical) ?? source?.questions[0];
  if (!source || !question) throw new Error(`The options course has no question on day ${row.sourceDay}.`);
  const courseId = `options-micro-${row.courseSlug}`;
  const lessonId = (number: number) => `${courseId}-lesson-${number}`;
  // The plan must hold a plain number here: "2" gives lesson 2, which then requires lesson 1.
  const number = Number(row.课次);
  // The steps refer to pages by index: goal 0, borrowed concepts 1 and 2, practice 3. This holds
  // only while the slice, which skips the source day's opening, yields exactly two pages.
  return {
    id: lessonId(number),
    courseId,
    title: row.课时主题,
    dayLabel: `第 ${number} 课 · ${row.建议时长}`,
    auditLabel: "专项微课 · 自编教学",
    auditStatus: "partial",
    sourceNote: optionsCourseNote,
    requiresCompletedLessonIds: number === 1 ? [] : [lessonId(number - 1)],
    flowVersion: 1,
    pages: [
      {
        heading: "本节目标",
        body: `${row.学习目标与知识点}\n\n建议学习时长：${row.建议时长}。本微课聚焦一个知识点，不构成投资建议。`,
        pageType: "学习目标",
      },
      ...source.pages.slice(1, 3).map((page) => ({ ...page, pageType: "概念复习" })),
      {
        heading: "纸面练习与复盘",
        body: [
          `练习/产出：${row["练习/产出"]}`,
          `建议检查题：${row.建议检查题}`,
          `完成标准：${row.完成标准}`,
          `安全边界：${row.安全边界}`,
        ].join("\n\n"),
        pageType: "练习与复盘",
        interactionHint: "在纸面或本地合成情景中完成，不连接券商或真实资金。",
      },
    ],
    questions: [{ ...question, id: `${lessonId(number)}-quiz`, title: `知识检查 · ${question.title}` }],
    matching: [],
    completionPolicy: { minimumCorrectPercent: 80, requiredQuestionIds: [], summary: row.完成标准 },
    steps: [
      { type: "page", index: 0 },
      { type: "page", index: 1 },
      { type: "question", index: 0 },
      { type: "page", index: 2 },
      { type: "page", index: 3 },
    ],
  };
}
