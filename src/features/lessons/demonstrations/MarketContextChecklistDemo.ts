/*
 * Defines four cards of questions to ask about the background of a chart. The data goes to
 * `cardDemonstration` once, when the module loads, and the result is exported.
 */
import { cardDemonstration } from "./cardDemonstration";

/**
 * There are no `captions` here, so the cards carry no `details`; the reminders belong to the whole
 * list.
 */
export const MarketContextChecklistDemo = cardDemonstration({
  name: "图表之外的背景核对清单",
  title: "研究背景核对清单",
  badge: "本地示例 · 不含实时数据",
  choice: "选择背景类别",
  aspect: "核对问题",
  cards: [
    {
      id: "company",
      label: "公司与行业",
      text: "公司公布了什么？说的是哪项业务、哪段时间？出处是不是正式公告？",
    },
    {
      id: "macro",
      label: "宏观与经济",
      text: "这个指标由谁公布？说的是哪段时间？几点公布，后来修订过吗？",
    },
    {
      id: "events",
      label: "事件时间",
      text: "事情几点发生，几点公开？你看的这段价格，公开前后都有吗？",
    },
    {
      id: "quality",
      label: "数据质量",
      text: "标的、货币和时区对吗？一格是多长时间？缺少的数据怎样处理？",
    },
  ],
  reminders: {
    name: "每次都要做的三件事",
    items: [
      ["先记录", "来源与时间"],
      ["再比较", "口径与区间"],
      ["保留", "未知和相反证据"],
    ],
  },
  note: "这是研究时用的核对清单，不是实时信息，也不预测涨跌或给出投资建议。",
});
