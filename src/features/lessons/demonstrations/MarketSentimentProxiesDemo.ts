import { cardDemonstration } from "./cardDemonstration";

/**
 * `captions` has one entry, and each card has one entry in `details` to go with it. Adding a
 * caption means adding a detail to every card.
 */
export const MarketSentimentProxiesDemo = cardDemonstration({
  name: "市场情绪代理指标比较",
  title: "情绪代理指标观察卡",
  badge: "定义示例 · 无实时数据",
  choice: "选择代理指标",
  aspect: "大致观察什么",
  captions: ["解读边界"],
  cards: [
    {
      id: "survey",
      label: "调查回答",
      text: "受访者怎样看市场：看涨、看跌，还是说不准。",
      details: ["问了谁、怎样问，都会改变结果。他们说的，也不一定是他们做的。"],
    },
    {
      id: "options",
      label: "期权活动",
      text: "看涨期权和看跌期权各成交了多少。",
      details: ["买看跌期权可能只是给股票上保险；好几张合约也可能属于同一笔组合交易。"],
    },
    {
      id: "implied-volatility",
      label: "隐含波动率",
      text: "从期权价格倒推出来：市场预期价格动多大。",
      details: ["它只说动多大，不说往哪边动；换一种算法，数也会不同。"],
    },
    {
      id: "breadth",
      label: "市场广度",
      text: "一批股票里，上涨的占多少。",
      details: ["算哪些股票、大公司算不算得更重、看多长时间、涨多少才算涨，都会改变它。"],
    },
  ],
  reminders: {
    name: "每次都要核对的口径",
    items: [
      ["范围", "谁或什么被统计？"],
      ["时间", "覆盖期与更新频率？"],
      ["依赖", "是否与其他读数重复？"],
    ],
  },
  note: "固定的本机说明，不读取外部数据，不判断市场情绪，也不是交易信号。",
});
