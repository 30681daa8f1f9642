export type PriceScenario = "bullish" | "sideways" | "bearish";

interface ScenarioTargets {
  readonly label: string;
  /** Short, middle and long term. */
  readonly targets: readonly [string, string, string];
  readonly conditions: readonly string[];
  readonly risks: readonly string[];
}

/** Sample results for a fictional chart. */
export const priceScenarioTargets: Readonly<Record<PriceScenario, ScenarioTargets>> = {
  bullish: {
    label: "看涨",
    targets: ["$150–$160", "$180–$200", "$220–$250"],
    conditions: ["突破近期高点", "成交量支持", "正面新闻或数据"],
    risks: ["市场下滑", "负面经济数据", "技术性回撤"],
  },
  sideways: {
    label: "横盘",
    targets: ["$130–$150", "$140–$180", "$150–$200"],
    conditions: ["价格在区间内波动", "成交量稳定", "缺少显著消息"],
    risks: [],
  },
  bearish: {
    label: "看跌",
    targets: ["$120–$130", "$100–$120", "$90–$100"],
    conditions: ["跌破支撑", "出现不利消息", "成交量下降"],
    risks: [],
  },
};
