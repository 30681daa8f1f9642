import { cardDemonstration } from "./cardDemonstration";

export const EmploymentGrowthDataDemo = cardDemonstration({
  name: "就业和增长指标口径说明",
  title: "就业与增长指标卡",
  badge: "定义示例 · 无实时读数",
  choice: "选择宏观指标",
  aspect: "它回答的问题",
  captions: ["怎样算"],
  cards: [
    {
      id: "payrolls",
      label: "就业人数",
      text: "岗位，或者有工作的人，多了还是少了？",
      details: ["问雇主的调查数工资单上的岗位，问住户的调查数有工作的人。一个人做两份工作，两个数就不同。"],
      source: "口径示例：美国劳工统计局的雇主调查",
    },
    {
      id: "unemployment",
      label: "失业率",
      text: "劳动力里，有多少人在找工作却还没有？",
      details: ["失业的人除以劳动力，不除以全部人口。没有工作也不找的人，不算在劳动力里。"],
      source: "口径示例：美国劳工统计局的住户调查",
    },
    {
      id: "participation",
      label: "劳动参与率",
      text: "成年人里，有多少在工作或在找工作？",
      details: ["谁算成年人，怎样才算在找工作，都由统计规定决定。各国的规定不同，不能直接相比。"],
      source: "口径示例：美国劳工统计局的住户调查",
    },
    {
      id: "gdp",
      label: "实际 GDP",
      text: "去掉涨价的部分，产出多了还是少了？",
      details: ["只看金额，涨价也像增长，所以先去掉价格的变化。第一次公布的是估计，以后还会修订。"],
      source: "口径示例：美国经济分析局的国民账户",
    },
  ],
  reminders: {
    name: "每次都要核对的口径",
    items: [
      ["时期", "数据描述哪段时间？"],
      ["版本", "初次发布还是修订值？"],
      ["范围", "样本、单位和季调方法是什么？"],
    ],
  },
  note: "固定的本机说明，不读取外部数据，也不预测市场或给出投资建议。",
});
