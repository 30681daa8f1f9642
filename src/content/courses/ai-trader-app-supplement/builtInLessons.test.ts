/*
 * Pins the built supplement lessons to a fixed table, one row per day from 3 to 28, so a change to
 * the written course that shifts a lesson, its steps or its demonstration fails here. The lessons
 * are built once from the course, and each row then picks its lesson by day number. The row's flow
 * string goes through the same parser the domain code exports, and the result is compared with the
 * lesson's steps. Demonstrations are checked separately, by name and by the page they sit on.
 */
import { expect, test } from "vitest";
import { buildSupplementLessons } from "../../../domain/course/supplementCourse";
import { parseFlow } from "../../../domain/course/writtenCourse";
import { course } from "./course";

/**
 * Built once and only read by the rows. The list starts at day 3, so a row finds its lesson at
 * index day minus 3: day 3 is index 0 and day 28 is index 25.
 */
const lessons = buildSupplementLessons(course.lessons);

/**
 * Five pages, p0 to p4, with three questions between them; the last question comes right before
 * the closing page.
 */
const short = "p0 q0 p1 p2 q1 p3 q2 p4";
/**
 * Six pages: one more page than the short flow stands between q1 and q2. Day 3 also has six pages
 * but fits neither constant, because its extra page follows q2, so its row spells the flow out.
 */
const long = "p0 q0 p1 p2 q1 p3 p4 q2 p5";

// Stored positions and answers of learners point into this order.
test.each([
  [3, "什么是市场？", "p0 q0 p1 p2 q1 p3 q2 p4 p5"],
  [4, "供求", short],
  [5, "股票市场", long],
  [6, "市场波动性比较", long],
  [7, "市场趋势与周期", long],
  [8, "图表类型", long, "chart-type-comparison"],
  [9, "上升趋势和下降趋势", long, "trend-structure-comparison"],
  [10, "请求人工智能解释图表", short, "chart-ai-explanation", 2],
  [11, "识别关键水平", short, "key-levels-comparison"],
  [12, "延续形态", short, "continuation-patterns"],
  [13, "移动平均线", short, "moving-average-demo"],
  [14, "组合指标", short, "indicator-combination-demo"],
  [15, "趋势与水平", short, "trend-levels-comparison"],
  [16, "为什么要超越图表", short, "market-context-checklist"],
  [17, "就业和增长数据", short, "employment-growth-data"],
  [18, "交易心理学", short, "trading-psychology-reflection"],
  [19, "市场情绪", short, "market-sentiment-proxies"],
  [20, "多源数据", short, "multi-source-data"],
  [21, "股票涨跌的原因", short, "stock-price-drivers"],
  [22, "从提示到过程", short, "prompt-to-process"],
  [23, "将代理角色结构化", short, "structured-agent-roles"],
  [24, "策略优化", short, "strategy-robustness-checks"],
  [25, "为您的代理提供网络监控能力", short, "agent-web-monitoring"],
  [26, "计算债券投资的回报率", short, "bond-return-calculator"],
  [27, "适度投资组合", short, "portfolio-moderation-checklist"],
  [28, "将您的机器人连接到经纪账户", short, "broker-connection-readiness"],
])("day %i, %s, keeps its place, order and demonstration", (day, title, flow, demonstration?: string, page = 1) => {
  // Inserting or removing a lesson early in the course shifts every later index, so all the rows
  // after that point fail on title and id, not just one.
  const lesson = lessons[day - 3];
  // Matches a subset of the lesson's fields, but arrays inside it must agree in length, so a
  // lesson needs exactly three questions and exactly the parsed steps. Question ids count from 1,
  // while the flow tokens start at q0. Each day requires the one before it, forming a single
  // chain: day 4 requires day 3's id, and day 3 requires nothing, or no lesson could ever be
  // started.
  expect(lesson).toMatchObject({
    id: `ai-trader-day${day}-lesson1-app-authored`,
    title,
    dayLabel: `第 ${day} 天 · 第 1 课`,
    requiresCompletedLessonIds: day === 3 ? [] : [`ai-trader-day${day - 1}-lesson1-app-authored`],
    flowVersion: 1,
    steps: parseFlow(flow),
    questions: [1, 2, 3].map((number) => ({ id: `ai-trader-day${day}-q${number}`, kind: "single" })),
  });
  // Collects a pair of demonstration name and zero-based page index for each page that has one;
  // the other pages add nothing. Comparing the whole list means a second demonstration, or one on
  // a day whose row names none, fails too. The page defaults to 1, the second page, and only day
  // 10 overrides it, with 2.
  const shown = lesson?.pages.flatMap(({ visualization }, place) => (visualization ? [[visualization, place]] : []));
  expect(shown).toEqual(demonstration ? [[demonstration, page]] : []);
});
