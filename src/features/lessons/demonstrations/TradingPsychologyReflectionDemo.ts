/*
 * Presents four situations that tempt a trader to act on feeling, each with a question to stop at.
 * The texts are fixed and go to `cardDemonstration` when the module loads.
 */
import { cardDemonstration } from "./cardDemonstration";

/**
 * Sets `heading` and no `aspect`, since the card text describes a situation and does not answer a
 * question. The reminders apply to all four.
 */
export const TradingPsychologyReflectionDemo = cardDemonstration({
  name: "交易情境自我检查练习",
  title: "情境自我检查",
  badge: "通用示例 · 不保存选择",
  choice: "选择一个情境",
  heading: "情境",
  captions: ["停下来问自己"],
  cards: [
    {
      id: "urgency",
      label: "怕错过",
      text: "价格涨得很快。你觉得再不买，机会就没了。",
      details: ["涨之前写好的计划里，有这笔交易吗？"],
    },
    {
      id: "loss",
      label: "想挽回",
      text: "刚亏了一笔，你想马上赢回来。",
      details: ["忘掉上一笔的结果，按你的规则和亏损上限，还会做这一笔吗？"],
    },
    {
      id: "confidence",
      label: "过度自信",
      text: "接连看对了几次，你觉得这次也不会错。",
      details: ["哪些事实和你的看法相反？只看对几次，够说明问题吗？"],
    },
    {
      id: "regret",
      label: "事后懊悔",
      text: "结果出来了，你想：我早该知道的。",
      details: ["做决定的那一刻，你真正知道的是什么？"],
    },
  ],
  reminders: {
    name: "每次都要做的三件事",
    items: [
      ["核对", "事前计划与信息"],
      ["记录", "情绪与不确定性"],
      ["复盘", "过程与结果"],
    ],
  },
  note: "本机的教学例子，不做诊断，也不提供交易或心理健康建议。",
});
