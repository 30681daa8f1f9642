import { expect, test } from "vitest";
import offeredLessons from "../../../content/offeredLessons.data";
import { publishedCourses } from "../../../content/publishedCourses";
import { searchCourseText } from "../../../domain/practice/courseSearch";
import english from "../../../ui/text/english.data";
import { translateText } from "../../../ui/text/interfaceText";

const lessons = [...publishedCourses.flatMap((course) => course.lessons), ...offeredLessons];
const translate = (text: string) => translateText(text, english);

test.each([
  ["什么是期权？", "What is an option?", "期权买卖的到底是什么"],
  ["call 和 put 有什么区别", "What is the difference between a call and a put?", "买入 Call 还是 Put，先问什么"],
  ["什么是权利金", "What is the premium?", "期权买卖的到底是什么"],
  ["期权到期会怎么样？", "What happens when an option expires?", "买入的期权，到期赚还是亏"],
  ["买期权最多会亏多少钱？", "How much can I lose when I buy an option?", "期权买卖的到底是什么"],
  ["卖出期权有什么风险", "What are the risks of selling options?", "买方和卖方各承担什么"],
  ["什么是隐含波动率", "What is implied volatility?", "IV 升高，期权为什么更贵"],
  ["为什么股价没动，期权却跌了？", "Why is my option cheaper when the stock hasn't moved?", "股价没动，期权为什么跌价"],
  ["Delta 是什么意思", "What does delta mean?", "用 Delta 估一次，再对答案"],
  ["怎么看期权链", "How do I read an option chain?", "期权链上的报价怎么读"],
  ["买卖价差是什么", "What is the bid-ask spread?", "一进一出，买卖价差吃掉多少"],
  ["什么是止损单", "What is a stop-loss order?", "限价单和市价单，各冒什么险"],
  ["什么是备兑看涨", "What is a covered call?", "收了权利金，风险去哪儿了"],
  ["实值和虚值是什么意思", "What do in the money and out of the money mean?", "实值、平值、虚值怎么分"],
  ["什么是分散投资", "What is diversification?", "分开放，能躲开哪种倒霉"],
  ["什么是 ETF", "What is an ETF?", "基金的名字，说了实话吗"],
  ["市盈率是什么", "What is a P/E ratio?", "好公司，多贵算太贵"],
  ["应该买几股", "How many shares should I buy?", "亏得起 $24，能买几股"],
  ["什么是支撑位和阻力位", "What are support and resistance?", "识别关键水平"],
  ["应该怎么向 AI 提问", "How do I write a good prompt?", "向 AI 提问，先交代什么"],
  ["AI 会说错吗", "Can an AI be wrong?", "AI 说得很顺，就是对的吗"],
  ["怎么看K线图", "What is a candlestick?", "一根 K 线藏着哪四个价格"],
])("%s / %s is answered by %s", (chinese, inEnglish, lesson) => {
  expect(searchCourseText(chinese, lessons)[0]?.title).toBe(lesson);
  expect(searchCourseText(inEnglish, lessons, "all", translate)[0]?.title).toBe(lesson);
});

test("a question about something else finds nothing", () =>
  expect(searchCourseText("巧克力蛋糕怎么做", lessons)).toEqual([]));
