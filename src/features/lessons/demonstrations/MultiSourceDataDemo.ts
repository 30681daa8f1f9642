/*
 * Sets out four kinds of source, with what each records, what it cannot tell and which details to
 * check. It is static data, passed to `cardDemonstration` at module load.
 */
import { cardDemonstration } from "./cardDemonstration";

/**
 * Every card has its own `reminder` text, and the shared `reminders` has one item with a heading
 * but no text. The other two items are the same whichever card is chosen.
 */
export const MultiSourceDataDemo = cardDemonstration({
  name: "多源数据职责和核对项目",
  title: "数据来源核对卡",
  badge: "合成示意 · 无实时数据",
  choice: "选择数据来源",
  aspect: "大致记录什么",
  captions: ["核对边界"],
  cards: [
    {
      id: "market",
      label: "行情与成交",
      text: "什么时候，按什么价格，成交了多少。",
      details: ["它说价格动了，不说为什么动。"],
      reminder: "交易场所、货币、时区、是否按拆股调整、有没有延迟",
    },
    {
      id: "filing",
      label: "公司披露",
      text: "公司自己公布的收入、利润和风险。",
      details: ["公司会挑好看的说法，数字后来也可能更正。"],
      reminder: "报告期、发布日期、文件版本、记账单位",
    },
    {
      id: "macro",
      label: "宏观统计",
      text: "一个国家的就业、物价和产出。",
      details: ["它说的是整个国家，不是某一家公司；公布时，那段时间已经过去。"],
      reminder: "参考期、初次发布、修订、季节调整",
    },
    {
      id: "news",
      label: "新闻与事件",
      text: "谁在什么时候做了什么、说了什么。",
      details: ["许多报道可能引用同一份新闻稿，不能各算一份证据。"],
      reminder: "原始出处、报道时间、时区、后续更新",
    },
  ],
  reminders: {
    name: "每次都要核对的口径",
    items: [["时间", "参考期、发布与修订"], ["定义"], ["独立性", "是否引用共同原始资料？"]],
  },
  note: "固定的本机说明，不读取外部数据，也不得出市场结论。",
});
