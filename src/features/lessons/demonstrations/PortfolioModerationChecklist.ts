/*
 * Holds four cards for going over a portfolio: purpose, bearable loss, overlapping holdings and
 * review days. `cardDemonstration` gets them once, at module load.
 */
import { cardDemonstration } from "./cardDemonstration";

/**
 * Each card asks a question in `text` and follows it up with one detail under the single caption.
 * No shared reminders are given.
 */
export const PortfolioModerationChecklist = cardDemonstration({
  name: "组合风险与目标复核清单",
  title: "组合复核卡",
  badge: "问题示例 · 无比例建议",
  choice: "选择复核项目",
  aspect: "复核问题",
  captions: ["继续检查"],
  cards: [
    {
      id: "goal",
      label: "目标与期限",
      text: "这笔钱做什么用？哪天要用？",
      details: ["到那天少了一截，会怎样？"],
    },
    {
      id: "risk",
      label: "风险能力",
      text: "最坏的一年亏掉多少，你还撑得住？",
      details: ["收入、存款和要还的钱，都算进去了吗？"],
    },
    {
      id: "exposure",
      label: "底层敞口",
      text: "几只基金里，装的是不是同一家公司？",
      details: ["基金里的部分，加上直接买的股票，一共多少？"],
    },
    {
      id: "review",
      label: "复核规则",
      text: "哪几天复核？到那天只问哪几句？",
      details: ["别的日子想改，先写下理由了吗？"],
    },
  ],
  note: "固定的本机说明，不读取账户，也不给出个人的比例或交易建议。",
});
