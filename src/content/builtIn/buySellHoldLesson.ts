import { generalCourseNote } from "../../domain/course/flattenLessons";
import type { CompleteLesson } from "../../domain/course/lesson";
import { parseFlow } from "../../domain/course/writtenCourse";

export const buySellHoldLesson: CompleteLesson = {
  id: "classic-trading-day1-observed",
  courseId: "classic-trading-28",
  title: "买入、卖出还是持有？",
  dayLabel: "第 1 天 · 第 2 课 · 部分核验",
  auditLabel: "已观察正文与知识题 · 后续情景未开放",
  auditStatus: "partial",
  sourceNote: generalCourseNote,
  flowVersion: 1,
  pages: [
    {
      heading: "三种决定",
      body: "买入，是拿钱换股票。卖出，是拿股票换钱。持有，是今天什么都不做。\n\n什么都不做，也是一个决定：你选择继续承担这只股票的涨跌。",
    },
    {
      heading: "买入：先写会亏多少",
      body: "小林想花 $200 买 10 股风铃单车（虚构的公司）。他先写：如果跌到 $15 卖出，我亏 $50，受得了。\n\n再写理由：“新车订单比去年多。”只写“它在涨”不行，因为价格一掉头，这个理由就没了。",
    },
    {
      heading: "卖出：回头看计划",
      body: "常见的卖出理由有三种：买入的理由不成立了，亏损到了写好的数，或者这笔钱要用了。\n\n“跌了，害怕。”“涨了，怕没了。”这些是心情。先读一遍计划，再决定动不动手。",
    },
    {
      heading: "持有：也要有理由",
      body: "股价跌到 $17。小林想：“等回到 $20 再说。”可是 $20 只是他付过的价格，市场并不知道。\n\n换个问法：如果现在手里是 $170 现金，我会买这 10 股吗？如果不会，为什么还拿着？",
    },
    {
      heading: "三个问题，一个决定",
      body: "当初的理由还成立吗？亏损到了写好的数吗？这笔钱最近要用吗？\n\n把三个答案写在一起，再选买入、卖出还是持有。哪一种都不保证赚钱；写下来，以后才看得出自己当时怎样想。",
    },
  ],
  questions: [
    {
      id: "classic-trading-day1-q1",
      title: "理由变了",
      prompt: "小林以 $20 买入，理由是“新车会大卖”。后来新车停产，股价到了 $17。哪种想法最有根据？",
      kind: "single",
      choices: ["等回到 $20 再卖，就不算亏", "再买一些，把平均价拉低", "理由没了，重新决定去留"],
      answer: "理由没了，重新决定去留",
      explanation: "买入的理由消失了，就该重新决定。$20 只是他付过的价格；这时再买，是为没有理由的决定加钱。",
    },
  ],
  matching: [],
  steps: parseFlow("p0 p1 p2 p3 p4 q0"),
};
