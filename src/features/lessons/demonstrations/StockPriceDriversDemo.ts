/*
 * Explains four possible influences on a share price as fixed cards for `cardDemonstration`. Each
 * gives a path of effect, a question to check it and a limit to the explanation.
 */
import { cardDemonstration } from "./cardDemonstration";

/**
 * With two captions, the order inside `details` matters: the question comes first and the limit
 * second, as in `captions`.
 */
export const StockPriceDriversDemo = cardDemonstration({
  name: "股票价格可能影响因素",
  title: "可能影响因素机制卡",
  badge: "概念示意 · 非个股分析",
  choice: "选择可能影响因素",
  aspect: "可能的影响路径",
  captions: ["复核问题", "边界"],
  cards: [
    {
      id: "expectations",
      label: "公司预期",
      text: "消息比大家预计的好，股价可能上涨；比预计的差，可能下跌。",
      details: ["消息公布之前，大家预计的是多少？", "赚得更多也可能跌：更高的预期，早就装在股价里。"],
    },
    {
      id: "rates",
      label: "利率与折现",
      text: "利率上升，以后的利润在今天就不那么值钱，股价可能下跌。",
      details: ["利率和股价，是不是在同一段时间里动的？", "利率上升时，利润也可能在增加，两股力量会抵消。"],
    },
    {
      id: "liquidity",
      label: "供需与流动性",
      text: "急着卖的人多，肯接的人少，价格可能很快跌下去。",
      details: ["成交量和买卖价差，和平时比怎样？", "急着卖，可能只是缺钱用，和公司好不好无关。"],
    },
    {
      id: "risk",
      label: "风险判断",
      text: "大家觉得更没把握，就只肯出更低的价，股价可能下跌。",
      details: ["类似的公司也在跌，还是只有这一家？", "大家心里有多少把握，没人能直接量出来，别用它解释每一次下跌。"],
    },
  ],
  note: "几个因素可以同时起作用；一起变动，不等于有因果。固定的本机说明，不含实时数据。",
});
