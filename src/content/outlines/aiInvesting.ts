/*
 * Builds the Chinese day plan for the investing course by joining three lists by position: the
 * goals, the catalogue titles and the lessons of the imported course. The goals set the length of
 * the plan. Titles may run out earlier, but a lesson has to exist for each goal.
 */
import { course } from "../courses/ai-investing-28/course";
import type { CourseOutline } from "./courseOutline";

/**
 * Covers days 1 to 18 in order. The later days have no entry, and the evidence text names the same
 * number.
 */
const observedTitles = [
  "Setting Your Goals",
  "Spreading Your Risk",
  "What Is Inside a Fund",
  "Fees Over Thirty Years",
  "Reading Company Numbers",
  "When Markets Fall",
  "Checking an AI Plan",
  "Bonds and Interest Rates",
  "Finding Your Mix",
  "Investing a Little at a Time",
  "Rebalancing",
  "Paying Too Much for Quality",
  "Dividends",
  "Inflation",
  "Investing Abroad",
  "Accounts and Taxes",
  "Tracing the Sources of an AI",
  "Comparing Funds With AI",
];

const learningGoals = [
  "给每笔钱写上哪一年要用，说出哪些钱经不起大跌。",
  "分清一家公司的倒霉和整个市场的下跌，算出钱押在哪一边。",
  "从持仓表看出基金里装了什么，在原件上核对 AI 给的名字。",
  "把年费换算成一年和三十年的钱，验算 AI 的答案。",
  "分清净利润和现金，核对一个数字的表格、年份和单位。",
  "趁平静写好跌 30% 那天先查什么，用两边都写的问法问 AI。",
  "用七个问题审一份 AI 写的方案，答不上来就先不买。",
  "估出利率变化时一张旧债券少值多少，说出持有到期的代价。",
  "从哪一年要用、受得住多大的跌倒推比例，不照抄现成答案。",
  "比较两种做法在先涨和先跌时的结果，说出各自放弃了什么。",
  "算出比例偏离计划多少，定好一年查几次，也算上调整的费用。",
  "算出市盈率，说清价格里已经装进了多少期待。",
  "算出股息是股价的百分之几，查清它高是因为发得多，还是因为股价跌了。",
  "分清数字变多和买得更多，算出扣掉物价以后的结果。",
  "把基金的涨跌和汇率的涨跌分开算，再合起来看。",
  "列出要向税务机关和持牌机构问清的事，不拿 AI 的答案当准。",
  "从 AI 的一句话追到原件的那一页；追不到，就不用它。",
  "写出只用官方资料、也要列缺点的提示，逐格核对它的表格。",
  "写下新闻改变的是今天的价格，还是公司多年以后的生意。",
  "查清起止日期、费用和已经关掉的基金，再看历史成绩。",
  "把别人的结果和自己的日期、计划分开，写下跟和不跟的代价。",
  "把利息和一次大跌放在一起，算出自己的钱还剩多少。",
  "找出它问了什么、收多少钱、大跌时怎么做，列出仍要自己管的事。",
  "用登记、来源和取款三步核对一份邀请，核对完之前不转钱。",
  "用五句话讲清目标、最坏的结果和费用，记下答不上来的问题。",
  "在一段虚构行情里照写好的话做，记下哪一步最难守。",
  "给查看、调整和改计划各定一个日子，其余时间不动。",
  "写出目标、比例、费用上限和大跌时的做法，再用七个问题审一遍。",
];

const evidence =
  "前 18 天的目录标题只标出主题，之后没有见到标题；正文都没有核验。题目、目标和已发布的课文，由本 App 自行编写。";
const safetyBoundary = "例子是虚构的；AI 的回答只用来练习核对，不是投资建议，也不连接真实账户。";

/**
 * Index 17 gives day 18 a list with one title, while slice(18, 19) gives day 19 an empty list,
 * which is how the outline type marks a day without a title. The "!" after the lesson lookup is a
 * promise to the compiler, not a check: with more goals than lessons, reading title would throw
 * while the module loads.
 */
export const aiInvesting: CourseOutline = {
  courseId: course.id,
  sourceTrack: "AI Investing",
  days: learningGoals.map((learningGoal, index) => ({
    day: index + 1,
    observedTitles: observedTitles.slice(index, index + 1),
    proposedTitle: course.lessons[index]!.title,
    learningGoal,
    evidence,
    safetyBoundary,
  })),
};
