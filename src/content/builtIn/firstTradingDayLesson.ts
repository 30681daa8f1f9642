import { generalCourseNote } from "../../domain/course/flattenLessons";
import type { CompleteLesson } from "../../domain/course/lesson";
import { parseFlow } from "../../domain/course/writtenCourse";

export const firstTradingDayLesson: CompleteLesson = {
  id: "classic-trading-day1-lesson1-partial",
  courseId: "classic-trading-28",
  title: "第一天交易！",
  dayLabel: "第 1 天 · 第 1 课 · 部分核验",
  auditLabel: "部分核验 · 已观察题目与正文",
  auditStatus: "partial",
  sourceNote: generalCourseNote,
  flowVersion: 1,
  pages: [
    {
      heading: "猜对了，也可能亏",
      body: "小林的股票涨了 10%，他还是亏了 $2。每次买卖都有成本。手续费看得见；买卖价差不太看得见：同一时刻，买进付的总比卖出拿的多一点。多少因券商和股票而异，可是买卖得越勤，付得越多。\n\n所以第一天，先不找会涨的股票。先写三行：这笔交易要花多少成本？最多可能亏多少？我为什么买？\n\n在这里，你可以用模拟资金练习。模拟里赚了钱，不代表真实交易也会赚。",
    },
  ],
  questions: [
    {
      id: "classic-trading-day1-lesson1-q1",
      title: "第一笔交易",
      prompt: "第一天，小林买入 $100 的股票。股价涨了 10%，他全部卖出。买卖的成本一共 $12。结果怎样？",
      kind: "single",
      choices: ["赚 $10", "亏 $2", "亏 $12"],
      answer: "亏 $2",
      explanation: "涨 10% 是 $10，减去成本 $12，亏 $2。赚 $10 只看了股价，忘了买和卖都要花钱。",
    },
  ],
  matching: [],
  steps: parseFlow("q0 p0"),
};
