/*
 * Lists four checks for research on a trading rule, from stating the hypothesis to varying the
 * conditions. The cards are plain data, given to `cardDemonstration` at module load.
 */
import { cardDemonstration } from "./cardDemonstration";

/**
 * `text` asks the question, and the one entry in `details` gives the reason for asking.
 */
export const StrategyRobustnessDemo = cardDemonstration({
  name: "策略研究稳健性检查",
  title: "研究检查卡",
  badge: "流程示意 · 无回测读数",
  choice: "选择研究检查点",
  aspect: "检查问题",
  captions: ["为什么要检查"],
  cards: [
    {
      id: "hypothesis",
      label: "假设与标准",
      text: "这条规则凭什么会有用？怎样的结果算失败？",
      details: ["先写下来，看到结果以后就不能再换标准。"],
    },
    {
      id: "split",
      label: "资料划分",
      text: "哪一段数据用来挑规则，哪一段留到最后才看？",
      details: ["挑规则和考规则用同一段数据，碰巧管用的规则也会过关。"],
    },
    {
      id: "friction",
      label: "执行摩擦",
      text: "买卖价差、滑点和费用，都扣掉了吗？",
      details: ["每股只赚几分钱的规则，扣完可能就亏了。"],
    },
    {
      id: "variation",
      label: "情境变化",
      text: "换一段时间，窗口改一点，结果还站得住吗？",
      details: ["只在一组数字上好用，很可能是碰巧。"],
    },
  ],
  note: "固定的本机说明，不比较收益，也不推荐策略或参数。",
});
