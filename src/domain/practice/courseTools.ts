import { type Clean, filledText, oneOf, record, text } from "../base/schema";
import type { Lesson } from "../course/lesson";
import { type CourseRef, courseRef, type ResultScope, sameResultScope, validateResultScope } from "./resultScope";

/** The tools that can work towards the goal of a lesson. */
export const courseToolRegistry = {
  scenario: {
    title: "价格情景",
    page: "/tool/analyzer",
    defaultGoal: "改变一个情景幅度，解释上下界并说明它不是预测。",
    unitsNote: "输入价格 USD；幅度 %；没有概率或未来时点。",
  },
  patterns: {
    title: "形态与序列",
    page: "/tool/patterns",
    defaultGoal: "用证据点核对一种形态，记录失效条件。",
    unitsNote: "价格 USD；阈值 %；周期为输入序号，波动率未年化。",
  },
  mentor: {
    title: "课程资料检索",
    page: "/tool/mentor",
    defaultGoal: "找出支撑本课一个概念的原文，说明资料未覆盖的部分。",
    unitsNote: "仅当前可访问课节；关键词匹配，不生成模型回答。",
  },
  simulator: {
    title: "规则回放",
    page: "/tool/simulator",
    defaultGoal: "比较规则与基准，解释费用、滑点和未平仓风险。",
    unitsNote: "USD；1 bps=0.01%；前期信号、下一观测价成交。",
  },
  payoff: {
    title: "期权到期盈亏",
    page: "/tool/options-sandbox?tab=payoff",
    defaultGoal: "核对盈亏平衡、最大损失和合约乘数。",
    unitsNote: "每股 USD；总额=每股×100×组数；不含手续费、提前行权。",
  },
  model: {
    title: "期权理论估值",
    page: "/tool/options-sandbox?tab=model",
    defaultGoal: "只改变一个模型假设，比较理论值与 Greeks。",
    unitsNote: "欧式 BSM 每股 USD；年化波动率 %；Vega/Rho 每百分点，Theta 每天。",
  },
  stress: {
    title: "联合压力测试",
    page: "/tool/options-sandbox?tab=stress",
    defaultGoal: "比较价格、时间和波动率冲击，区分模型值与到期盈亏。",
    unitsNote: "USD/组合；波动率为百分点；全部腿使用相同期限和波动率。",
  },
  compound: {
    title: "复利",
    page: "/calculators/compound",
    defaultGoal: "比较投入本金与利息，说明利率不确定性。",
    unitsNote: "USD；名义年利率按月复利，月末投入，年数四舍五入为整月。",
  },
  savings: {
    title: "储蓄目标",
    page: "/calculators/savings",
    defaultGoal: "用每月储蓄额反验目标，核对零利率与零期限。",
    unitsNote: "USD；月末投入；零期限不足目标时不可达；不含通胀、税费。",
  },
  retirement: {
    title: "退休规划",
    page: "/calculators/retirement",
    defaultGoal: "比较退休年龄假设，区分名义余额与可支配购买力。",
    unitsNote: "USD；允许小数年龄，差值四舍五入为整月；不含通胀、税费。",
  },
  "social-security": {
    title: "美国社保估算",
    page: "/calculators/social-security",
    defaultGoal: "比较领取月份与现值，记录寿命和折现假设。",
    unitsNote: "USD/月及估算现值；美国参考模型，非个人福利承诺；不含配偶、税费及政策变动。",
  },
} as const;

export type CourseToolId = keyof typeof courseToolRegistry;

/** The lesson, goal and reflection that a learner took along to a tool. Results keep a copy of what applied to them. */
export type CourseToolContext = Clean<typeof validateCourseToolContext>;

export const validateCourseToolContext = record({
  schemaVersion: oneOf(1),
  toolId: oneOf(...(Object.keys(courseToolRegistry) as CourseToolId[])),
  scope: validateResultScope,
  course: courseRef,
  goal: filledText(500),
  reflection: text(0, 2000),
});

/** Two states of a lesson with the same text here are the same content to a practice. */
export function lessonContentVersion({ syncVersion, flowVersion = 1 }: Lesson): string {
  return syncVersion === undefined ? `bundled-flow:${flowVersion}` : `managed:${syncVersion}`;
}

/** What a learner sees of it: the number, without the register that it comes from. */
export function shownContentVersion({ contentVersion }: Pick<CourseRef, "contentVersion">): string {
  return contentVersion.replace(/^.*:/, "");
}

/** The lessons that the learner can open now. */
export function accessibleLessons(lessons: readonly Lesson[], completedLessonIds: readonly string[]): Lesson[] {
  const completed = new Set(completedLessonIds);
  return lessons.filter(({ requiresCompletedLessonIds = [] }) =>
    requiresCompletedLessonIds.every((id) => completed.has(id)),
  );
}

/** The lessons a practice may be linked to. */
export function accessibleCourseRefs(lessons: readonly Lesson[], completedLessonIds: readonly string[]): CourseRef[] {
  return accessibleLessons(lessons, completedLessonIds).map((lesson) => ({
    lessonId: lesson.id,
    courseId: lesson.courseId,
    title: lesson.title,
    contentVersion: lessonContentVersion(lesson),
  }));
}

/** The stored context, if it was saved for this tool and space and its lesson is still open and unchanged. */
export function resolveTeachingContext(
  context: CourseToolContext | undefined,
  toolId: CourseToolId,
  scope: ResultScope | null,
  accessible: readonly CourseRef[],
): CourseToolContext | undefined {
  if (!context || !scope || context.toolId !== toolId || !sameResultScope(context.scope, scope)) return undefined;
  const { lessonId, courseId, contentVersion } = context.course;
  const current = accessible.some(
    (ref) => ref.lessonId === lessonId && ref.courseId === courseId && ref.contentVersion === contentVersion,
  );
  return current ? structuredClone(context) : undefined;
}
