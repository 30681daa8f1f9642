/** `caution` marks a shortcut: what it risks, and what to write down first. It is no wrong answer. */
type DecisionChoice = { label: string; tone: "good" | "caution"; feedback: string };

export type DecisionStep = {
  title: string;
  /** A made-up situation that keeps something back. */
  context: string;
  /** What it keeps back. */
  missing: readonly string[];
  prompt: string;
  choices: readonly [DecisionChoice, DecisionChoice, DecisionChoice];
};

export const decisionPracticeSteps: readonly DecisionStep[] = [
  {
    title: "先核实信息",
    context: "朋友发来一张手绘走势图：XYZ 从 100 涨到 104。图上没有数据来源和时间，也没有写明单位。",
    missing: ["来源", "时间", "单位"],
    prompt: "分析这张图之前，先核对什么？",
    choices: [
      {
        label: "确认来源、时间范围和数据时间",
        tone: "good",
        feedback: "从 100 到 104，可能用了一小时，也可能用了一年。知道数据从哪里来、覆盖哪段时间，后面的解释才有依据。",
      },
      {
        label: "涨幅很清楚，先当作现在的行情来分析",
        tone: "caution",
        feedback:
          "涨幅算得出来，可图上没说这是哪一天的价格，行情也许早就变了。先记下“时间未知”，再看这张图还能说明什么。",
      },
      {
        label: "先记下图上缺了什么，再往下看",
        tone: "good",
        feedback: "缺的信息写在纸上，就不会在心里悄悄替它编一个答案。以后查到一条，划掉一条。",
      },
    ],
  },
  {
    title: "区分事实与解释",
    context: "一则新闻的标题是“XYZ 业务强劲”。文中没有公司公告的链接，也没说是哪段时间的业务。",
    missing: ["公告", "期间"],
    prompt: "接下来，哪一步更稳妥？",
    choices: [
      {
        label: "找到公司公告，核对期间和比较对象",
        tone: "good",
        feedback: "“强劲”是评价，公告里的数字才是事实。还要看它跟谁比：比上一季多，不等于比去年同期多。",
      },
      {
        label: "报道总有依据，先当作核实过的结论",
        tone: "caution",
        feedback:
          "报道也许有依据，但你还没看到：可能只有一项业务在增长，也可能说的是去年。先记下“数字和期间未知”，再往下推。",
      },
      {
        label: "把这句话标为“待核实的假设”",
        tone: "good",
        feedback: "标成假设，照样可以接着想，只是不把它当地基。查到公告以后，再改成事实，或者划掉。",
      },
    ],
  },
  {
    title: "写下风险边界",
    context: "你写下一个假设：“XYZ 下个月会上涨。”旁边没写什么情况说明它错了，也没写最多可能亏多少。",
    missing: ["反证", "亏损"],
    prompt: "做任何模拟操作之前，先写下什么？",
    choices: [
      {
        label: "先列出假设、推翻它的条件和可能的亏损",
        tone: "good",
        feedback:
          "趁还没有持仓时写，因为有了持仓，人容易替自己的想法找理由。条件要具体到换个人来看，也会得出同样的判断。",
      },
      {
        label: "先凭直觉选个方向，事后再补记录",
        tone: "caution",
        feedback:
          "直觉可以是起点，但事后补的记录会跟着结果走：赚了像早有把握，亏了像运气不好。先记下还不知道什么，以后才有东西可对照。",
      },
      {
        label: "信息还不够，先暂停这次练习",
        tone: "good",
        feedback: "暂停也是一个决定，而且不用承担亏损。写下还差哪条信息，找到了再回来。",
      },
    ],
  },
];
