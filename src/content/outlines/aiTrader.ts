/*
 * Builds the Chinese day plan for the AI trading course from two imported courses. The main course
 * gives the id and the proposed titles, while the supplementary one gives the catalogue titles
 * after the first two days. Goals, titles and lessons are joined by position, and the goals set
 * the length.
 */
import { course as supplement } from "../courses/ai-trader-app-supplement/course";
import { course } from "../courses/ai-trader-28/course";
import type { CourseOutline } from "./courseOutline";

/** From day 3 on, the supplementary lessons bear the titles of the catalogue. */
const observedTitles = [
  ["什么是人工智能", "AI 交易基础知识", "如何开始使用人工智能", "深化已有知识"],
  ["掌控自己的财务", "为目标存钱"],
  ...supplement.lessons.map((lesson) => [lesson.title]),
];

/**
 * The order ties each goal to a lesson of the main course and to its English counterpart, so a
 * move has to be made in all three.
 */
const learningGoals = [
  "会用计算器查出 AI 算错的百分比，说得出流畅和正确的差别。",
  "按用途和日期给钱分组，分得清哪些钱不能拿去冒险。",
  "分得清股票、债券、基金和比特币各给了你什么承诺。",
  "看得懂买价和卖价，算得出一买一卖先亏多少。",
  "为一次买卖选出市价单或限价单，并说出放弃了什么。",
  "写出有背景、材料、任务和交代的提示，不泄露个人资料。",
  "下模拟单之前，写好理由、最多亏多少和离开的条件。",
  "从一根 K 线读出四个价格，也说得出它丢掉了什么。",
  "看图时核对刻度、起止日期和大盘，不被画法带着走。",
  "从收入、净利润和每股收益，看出一家公司的生意怎样。",
  "算出市盈率，说清用的是哪一年的利润，什么时候没有意义。",
  "分开“比去年好”和“比估计好”，不把先后写成因果。",
  "把新闻拆成事实、说法、预测和形容，找到最早的来源。",
  "在原件里核对 AI 所给数字的名称、期间和单位。",
  "用账户的百分比写出每次的亏损上限，算出连错的后果。",
  "从亏得起的钱倒算股数，分清仓位和打算冒的险。",
  "说清止损单怎样触发，估算跳空时会多亏多少。",
  "看出几只股票其实是同一注，并给全部持仓定一个总上限。",
  "算出借钱买入时跌多少就亏光，认得出换了名字的杠杆。",
  "把平均盈亏、费用和次数放在一起，看懂一张成绩单。",
  "提前写好亏钱和连赢之后怎么做，也知道何时该找人帮忙。",
  "用中立的问法提问，认得出 AI 常见的四种错误。",
  "请 AI 找出想法里最弱的假设，再核对它的反对意见。",
  "写出一条纸面规则，两个人各自照做，结果一样。",
  "在过去的价格上手工走一遍规则，找出偷看未来的错误。",
  "在日志里分开事实、假设和结果，不用输赢评判决定。",
  "识破“稳赚”的骗局，只给 AI 代理够用的权限。",
  "独立走完找原件、算亏损、守规则和写日志的全过程。",
];

const evidence = "目录里只看到标题，背后的正文没有核验。这一天的题目和内容由本 App 自行编写，不必和目录一一对应。";
const secondDayEvidence =
  "目录里这一天有两个标题，课节编号对不上，归属和正文都没有核验。这一天的题目和内容由本 App 自行编写。";

/**
 * The limits 14, 21 and 28 are repeated in the English outline. Changing one here alone would give
 * a day different promises in the two languages.
 */
const safetyBoundaries = [
  { untilDay: 14, text: "公司是虚构的，资金是模拟的；不给个人投资建议，不下真实订单。" },
  { untilDay: 21, text: "亏损上限只是练习用的数字，不是建议；不借钱，不下真实订单。" },
  { untilDay: 28, text: "规则只在纸面上试；不把账户、密钥或下单权限交给 AI。" },
];

/**
 * The two fixed title rows shift the supplement by two: its first lesson, at index 0, lands on
 * index 2, which is day 3. Both "!" lookups rely on the lists being long enough. Too few main
 * lessons would throw on loading, but too few titles would leave observedTitles undefined without
 * any error.
 */
export const aiTrader: CourseOutline = {
  courseId: course.id,
  sourceTrack: "AI Trader",
  days: learningGoals.map((learningGoal, index) => ({
    day: index + 1,
    observedTitles: observedTitles[index]!,
    proposedTitle: course.lessons[index]!.title,
    learningGoal,
    evidence: index === 1 ? secondDayEvidence : evidence,
    safetyBoundary: safetyBoundaries.find(({ untilDay }) => index < untilDay)!.text,
  })),
};
