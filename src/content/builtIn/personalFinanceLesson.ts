/*
 * Defines the complete Chinese lesson on personal finance, including the ids, answers and settings
 * that the English text does not repeat. Its pages build up one household budget, and parseFlow
 * places each question soon after the page it draws on. It belongs to the observed samples rather
 * than to the 28-day course of languageModelLesson, and it names no lesson that has to be
 * completed first.
 */
import { generalCourseNote } from "../../domain/course/flattenLessons";
import type { CompleteLesson } from "../../domain/course/lesson";
import { parseFlow } from "../../domain/course/writtenCourse";

/**
 * Both returnTo and courseId contain "ai-trader-observed-samples", so a new course id has to be
 * changed in both. In the flow, q0 follows p0, whose budget it asks about, q1 follows the page on
 * emergency money, and q2 follows the page on dates. These indexes start at zero, so q0 is the
 * question whose id ends in q1. There is no m step, in line with the empty matching list. Each
 * answer must equal one of its choices to the character, dollar sign and comma included.
 */
export const personalFinanceLesson: CompleteLesson = {
  id: "ai-trader-day2-lesson1",
  courseId: "ai-trader-observed-samples",
  title: "掌控自己的财务",
  dayLabel: "观察样本 · 原记录第 2 天第 1 课",
  auditLabel: "已观察内容 · 部分核验",
  auditStatus: "partial",
  sourceNote: generalCourseNote,
  requiresCompletedLessonIds: [],
  isIndependentPractice: true,
  returnTo: "/courses/ai-trader-observed-samples",
  flowVersion: 1,
  pages: [
    {
      heading: "先看钱去了哪里",
      body: "小林每月到手 $3,000。他以为自己能存下 $500，账户里却总不见多。\n\n他记了一个月的账：房租和账单 $1,600，吃饭和交通 $800，其他 $550。一共 $2,950，只剩 $50。",
    },
    {
      heading: "分开“必要”和“想要”",
      body: "停掉会出问题的，是必要的支出：房租、吃饭、药费。可以等一等的，是想要的支出。\n\n小林停了两个很少用的订阅，省下 $40；少叫几次外卖，省下 $60。每月剩下的从 $50 变成 $150。",
    },
    {
      heading: "先备好急用的钱",
      body: "车会坏，人会生病，工作也可能突然没了。没有备用的钱，就只好借债，或者在价格最低的时候卖掉投资。\n\n很多人先存够三到六个月的必要支出。这是常见的起点，不是人人适用的规则。",
    },
    {
      heading: "把债的利息算清楚",
      body: "信用卡欠 $1,000，年利率 24%，也就是每月 2%。一直不还，利息也会生利息，一年下来大约 $270。还清它，这笔钱就省下了。\n\n投资可能赚也可能亏，利息却非付不可。所以先把每一笔债的利率写下来。",
    },
    {
      heading: "给每笔钱一个日子",
      body: "下个月的房租、明年的学费、老了以后的生活，不能放在同一个篮子里。\n\n市场跌下去，可能几个月就回来，也可能要好多年。很快要用的钱，等不起。",
    },
    {
      heading: "只用亏得起的钱",
      body: "交易可能亏掉投入的全部。先问自己：如果这笔钱明天没了，房租、吃饭和睡觉会受影响吗？\n\n会，它就不是用来交易的钱。想练习，可以先用这里的模拟资金。",
    },
    {
      heading: "亏损也要有一个数",
      body: "小林先把每月的 $150 存进备用的钱，同时用模拟资金练习。他还写下一条：以后就算开始，第一年最多亏 $200。\n\n这个数要写在开始之前。亏了以后再写，它只会越写越大。",
    },
    {
      heading: "当心催你的人",
      body: "“今天截止。”“内部消息。”“每月稳赚 10%。”这些话都想让你少想一会儿。没有哪种投资能保证每月赚 10%。\n\n先等一天。查清对方是谁、有没有正规的许可，再说给信得过的人听一遍。",
    },
    {
      heading: "写一张一页的表",
      body: "拿一张纸，写四行：每月到手多少，必要支出多少，欠了多少、利率多高，备用的钱够用几个月。\n\n大概的数就够了。这张表不用给人看，也不用发给 AI。",
    },
    {
      heading: "每月看十分钟",
      body: "选一个固定的日子，比如发工资那天，把表上的数更新一遍。\n\n表上的数慢慢变好，比猜中一次股价更让人安心。遇到大的决定，可以找有资质的专业人士。",
    },
  ],
  questions: [
    {
      id: "ai-trader-day2-q1",
      title: "还差多少",
      prompt: "小林每月到手 $3,000，支出 $2,950。他想每月存下 $500，还得省出多少？",
      kind: "single",
      choices: ["$500", "$450"],
      answer: "$450",
    },
    {
      id: "ai-trader-day2-q2",
      title: "备用的钱",
      prompt: "小林每月到手 $3,000，必要支出 $2,400。他想备好三个月急用的钱，要存多少？",
      kind: "single",
      choices: ["$9,000", "$7,200"],
      answer: "$7,200",
      explanation: "$2,400 × 3 = $7,200。$9,000 是拿收入来算的；没有收入的时候，要付的是必要支出。",
    },
    {
      id: "ai-trader-day2-q3",
      title: "要用的日子",
      prompt: "判断题：$3,000 学费三个月后要交。拿去交易跌了 20%，到那天没涨回来，就差 $600。",
      kind: "boolean",
      choices: ["True", "False"],
      answer: "True",
    },
  ],
  matching: [],
  steps: parseFlow("p0 q0 p1 p2 q1 p3 p4 q2 p5 p6 p7 p8 p9"),
};
