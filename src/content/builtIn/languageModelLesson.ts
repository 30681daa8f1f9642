/*
 * Defines the complete Chinese lesson on how language models answer, with the facts its English
 * counterpart leaves out: ids, answers, audit state and the order of steps. Pages, questions and
 * pairs are stored as separate lists, and parseFlow turns the string in steps into the path
 * through them. The English texts follow these lists by position. builtInLibrary.ts places the
 * lesson second, and a test there pins its id and its place among the offered lessons.
 */
import { generalCourseNote } from "../../domain/course/flattenLessons";
import type { CompleteLesson } from "../../domain/course/lesson";
import { parseFlow } from "../../domain/course/writtenCourse";

/**
 * The flow counts from zero while the question ids do not: q0 is the first entry in questions,
 * whose id ends in q2, and q2 is the one ending in q4. With p0 to p9 and q0 to q2 it names each of
 * the ten pages and three questions once, so adding or moving an entry means updating the string.
 * An answer repeats the text of its choice exactly, as an array for "multi" and as one string for
 * "single" and "boolean"; reword both together.
 */
export const languageModelLesson: CompleteLesson = {
  id: "ai-trader-day1-lesson5-partial",
  courseId: "ai-trader-28",
  title: "深化已有知识",
  dayLabel: "第 1 天 · 第 5 课 · 部分核验",
  auditLabel: "部分核验 · 已观察页面与练习",
  auditStatus: "partial",
  sourceNote: generalCourseNote,
  flowVersion: 1,
  pages: [
    {
      heading: "三个词连成一条线",
      body: "训练时，模型从大量文字里学会怎样往下写。你写提示，告诉它要什么。大语言模型（LLM）再把回答写出来。\n\n所以回答受三样东西影响：它学过什么，你问了什么，你给了它什么材料。",
    },
    {
      heading: "它学到某一天为止",
      body: "训练总有结束的一天。以后发生的事，模型自己并不知道。有的工具能上网查，有的不能。\n\n所以问“最近一季的利润”时，最稳的办法是把那份报告交给它。",
    },
    {
      heading: "它会把空白填满",
      body: "缺了资料，它往往不会停下来，而是写出最像样的一种。数字、书名和链接，都可能是编的。人们把这叫作“幻觉”。\n\n它没有存心骗你。它只是分不清“像真的”和“是真的”。",
    },
    {
      heading: "换个问法，答案可能就变了",
      body: "把同一件事问两遍，说法可能不同；换几个词，结论也可能变。\n\n找一个你早就知道答案的问题试试。它在哪里答错，你以后就在哪里多查一遍。",
    },
    {
      heading: "你往哪边问，它就往哪边答",
      body: "“这只股票为什么会涨？”这句话已经假定它会涨，AI 多半会替你找理由。\n\n想看到反面，就要把反面也问进去：什么会让它涨？什么会让它跌？",
    },
    {
      heading: "请它说出“不确定”",
      body: "在提示里加一句：“没有把握的地方写上不确定，并说明缺了什么。”\n\n这样不会消除错误，却能让一部分空白露出来。露出来的空白，比填满了的更容易查。",
    },
    {
      heading: "把大问题切小",
      body: "“我该不该买这只股票？”太大，也不该由 AI 来答。\n\n切成能查的小问题：公司去年赚了多少？欠了多少？最大的客户是谁？每个小问题都有出处，错了也容易发现。",
    },
    {
      heading: "语气不是证据",
      body: "“根据最新数据，可以肯定……”这样的开头，不会让后面的话更可靠。\n\n只看三样：有没有出处？出处打不打得开？里面有没有这句话？",
    },
    {
      heading: "试一试：给它挑错",
      body: "请 AI 用五句话介绍一家你熟悉的公司。圈出每个数字、日期和名字，一个个去查。\n\n把查到的错误记下来。下次问到类似的内容，先查这些地方。",
    },
    {
      heading: "用之前，问四句",
      body: "它学过这件事吗？我问得中立吗？我给材料了吗？数字有出处吗？\n\n有一句答不上来，也是有用的结果：你知道该去查什么了。",
    },
  ],
  questions: [
    {
      id: "ai-trader-day1-lesson5-q2",
      title: "什么影响回答",
      prompt: "小林用一个不能上网的 AI 解释一份新财报。哪三样会影响它的回答？",
      kind: "multi",
      choices: [
        "股市此刻是涨是跌",
        "它训练时读过的文字",
        "小林怎样写提示",
        "别人今天问了它什么",
        "小林持有多少股",
        "小林有没有把财报交给它",
      ],
      answer: ["它训练时读过的文字", "小林怎样写提示", "小林有没有把财报交给它"],
      explanation: "它只能用学过的、你问的和你给的。不能上网，就不知道股市此刻怎样；小林没写持股，它也看不到。",
    },
    {
      id: "ai-trader-day1-lesson5-q3",
      title: "中立的问法",
      prompt: "哪种问法更容易让你看到反面？",
      kind: "single",
      choices: ["“请详细说明它为什么值得买。”", "“什么会让它涨？什么会让它跌？”"],
      answer: "“什么会让它涨？什么会让它跌？”",
      explanation: "它把两边都问到了。“请详细说明”只会得到更长的理由，方向仍然是你预先定好的。",
    },
    {
      id: "ai-trader-day1-lesson5-q4",
      title: "打开链接",
      prompt: "判断题：AI 给出了链接，你仍然要打开看一看。",
      kind: "boolean",
      choices: ["True", "False"],
      answer: "True",
      explanation: "链接可能根本不存在，也可能打得开，里面却没有那个数。亲自看过，才算有了出处。",
    },
  ],
  matching: [
    { label: "LLM", answer: "能接着往下写文字的模型" },
    { label: "提示", answer: "你写给模型的请求" },
    { label: "训练", answer: "模型从大量文字里学习的过程" },
  ],
  steps: parseFlow("m p0 q0 p1 p2 p3 p4 p5 p6 q1 p7 q2 p8 p9"),
};
