/*
 * Builds the Chinese day plan for the classic trading course. Goals, catalogue titles and the
 * lessons of the imported course are joined by position, and the goals decide how many days there
 * are. The boundary text changes once, after day 21.
 */
import { course } from "../courses/classic-trading-28/course";
import type { CourseOutline } from "./courseOutline";

/**
 * One title for each of the 28 days. The first seven are in Chinese and the rest in English, so
 * the English outline translates just those seven; turning an eighth into Chinese would call for a
 * translation there too.
 */
const observedTitles = [
  "市场怎样运作",
  "订单的种类",
  "读懂股价图",
  "趋势与区间",
  "支撑与阻力",
  "每笔交易的风险",
  "写一份交易计划",
  "Reading Volume",
  "Moving Averages",
  "Breakouts and False Breakouts",
  "When Support Becomes Resistance",
  "Price Gaps",
  "Momentum and RSI",
  "Common Chart Patterns",
  "Trading Around Earnings",
  "Risk and Reward",
  "Positions That Move Together",
  "Leverage and Margin",
  "The Cost of Trading",
  "Following a Trend",
  "Trading a Range",
  "Writing Clear Rules",
  "Testing Rules on Past Prices",
  "Handling a Losing Streak",
  "Keeping a Trading Journal",
  "Tips, Hype and Scams",
  "A Full Practice Day",
  "Reviewing Your Record",
];

const learningGoals = [
  "分清上一笔成交、买价和卖价，算出一买一卖先花掉多少。",
  "为一次买卖选出市价单、限价单或止损单，说出它不保证什么。",
  "先看刻度、时间和颜色，再从一根 K 线读出四个价格。",
  "用高点和低点判断趋势，说出这个判断什么时候作废。",
  "把支撑和阻力画成一片，写下到哪个价格算看错。",
  "从亏得起的钱倒算股数，算出跳空时会多亏多少。",
  "写出陌生人也能照做的七行计划，买入前就定好怎么离开。",
  "把今天的成交量和平常比，说出它能证明什么、不能证明什么。",
  "手算五天的移动平均线，说出天数变多以后它会怎样变。",
  "事先写明怎样才算突破，也写好跌回来时在哪里离开。",
  "在旧图上各找一个正例和反例，不把它当成规律。",
  "用更坏的开盘价重算亏损，再决定隔夜拿几股。",
  "说出 RSI 量的是什么，指出它和移动平均线用的是同一份价格。",
  "只描述图上看得见的高点和低点，把看到的和猜的分开。",
  "查出下一次财报的日期，比较拿着和不拿各冒什么险。",
  "用十笔练习的平均赚亏，算出扣掉费用后还剩多少。",
  "找出持仓共同害怕的事，算出一起看错时总共亏多少。",
  "算出借一半时跌多少就亏光，说出券商为什么会替你卖掉。",
  "把手续费、买卖价差和滑点加起来，算出一个月的总数。",
  "给进和出各写一条规则，说出它在区间里为什么会连连小亏。",
  "在支撑区和阻力区之间做纸面练习，穿过去就照计划离开。",
  "和同伴照同一条规则各自标出买卖，改掉含糊的词。",
  "遮住右边走一遍旧图，找出偷看未来和漏算费用的地方。",
  "写下什么时候暂停，以及重新开始前要查的三件事。",
  "记下当时的理由、计划和做法，不让结果改写它们。",
  "找到消息最早的来源，认出催你马上转钱的骗局。",
  "用模拟资金走完七行计划；条件没到，就什么也不做。",
  "先数照计划做了几次，再看盈亏，说出次数太少时不能下的结论。",
];

const evidence =
  "目录标题只标出这条路径当天的主题，背后的正文没有核验。题目、目标和已发布的课文，都由本 App 自行编写。";
const safetyBoundary = "例子是虚构的，资金是模拟的；不给买卖建议，不下真实订单。";
const practiceBoundary = "规则只在旧图和纸面上试；不下真实订单，模拟结果不代表真实收益。";

/**
 * The limit of 21 is written here and in the English outline, and has to be the same in both. Each
 * goal needs a lesson at the same index, because reading the title of an absent one would throw as
 * the module loads. An absent catalogue title would do no harm: the slice would be empty.
 */
export const classicTrading: CourseOutline = {
  courseId: course.id,
  sourceTrack: "Classic Trading",
  days: learningGoals.map((learningGoal, index) => ({
    day: index + 1,
    observedTitles: observedTitles.slice(index, index + 1),
    proposedTitle: course.lessons[index]!.title,
    learningGoal,
    evidence,
    safetyBoundary: index < 21 ? safetyBoundary : practiceBoundary,
  })),
};
