import type { PayoffAxes } from "./PayoffDrawing";

export type StrategyScenario = "income" | "spread" | "protective";

interface StrategyExample {
  readonly id: string;
  readonly label: string;
  /** The contracts and what they cost. */
  readonly assumptions: string;
  readonly payoff: (price: number) => number;
  readonly breakEven: number;
  readonly maxGain: string;
  readonly maxLoss: string;
  readonly axes: PayoffAxes;
  readonly prices: readonly number[];
  readonly profits: readonly number[];
}

const call = (strike: number) => (price: number) => Math.max(price - strike, 0);
const put = (strike: number) => (price: number) => Math.max(strike - price, 0);

const box = { left: 40, width: 250, height: 142 };
/** Down to a worthless share, where these strategies lose most. */
const wide = {
  axes: { ...box, minPrice: 0, maxPrice: 150, steps: 30, minProfit: -100, maxProfit: 25 },
  prices: [0, 50, 100, 150],
  profits: [25, 0, -25, -50, -75, -100],
};
/** In steps of a dollar, so that the curve bends exactly at the strikes. */
const near = { ...box, minPrice: 70, maxPrice: 130, steps: 60 };
const prices = [70, 85, 100, 115, 130];

/** Each scenario's strategies, in the order of their buttons. */
export const strategyScenarios: Readonly<Record<StrategyScenario, readonly [StrategyExample, StrategyExample]>> = {
  income: [
    {
      id: "covered-call",
      label: "Covered Call",
      assumptions: "股票成本 $100；卖出行权价 $110 的 Call，每股收 $5。",
      payoff: (price) => price - 100 - call(110)(price) + 5,
      breakEven: 95,
      maxGain: "$15/股",
      maxLoss: "标的跌至 $0 时约亏 $95/股",
      ...wide,
    },
    {
      id: "cash-secured-put",
      label: "现金担保 Put",
      assumptions: "卖出行权价 $90 的 Put，每股收 $5；备好的买股现金不计利息。",
      payoff: (price) => 5 - put(90)(price),
      breakEven: 85,
      maxGain: "$5/股",
      maxLoss: "标的跌至 $0 时约亏 $85/股",
      ...wide,
    },
  ],
  spread: [
    {
      id: "bull-call-spread",
      label: "牛市 Call 价差",
      assumptions: "股价 $105 时，买入行权价 $100 的 Call 付 $8，卖出 $110 的 Call 收 $3；每单位净付 $5。",
      payoff: (price) => call(100)(price) - call(110)(price) - 5,
      breakEven: 105,
      maxGain: "$5/单位",
      maxLoss: "$5/单位",
      axes: { ...near, minProfit: -10, maxProfit: 10 },
      prices,
      profits: [10, 5, 0, -5, -10],
    },
    {
      id: "bear-put-spread",
      label: "熊市 Put 价差",
      assumptions: "股价 $105 时，买入行权价 $110 的 Put 付 $8，卖出 $100 的 Put 收 $3；每单位净付 $5。",
      payoff: (price) => put(110)(price) - put(100)(price) - 5,
      breakEven: 105,
      maxGain: "$5/单位",
      maxLoss: "$5/单位",
      axes: { ...near, minProfit: -10, maxProfit: 10 },
      prices,
      profits: [10, 5, 0, -5, -10],
    },
  ],
  protective: [
    {
      id: "protective-put",
      label: "Protective Put",
      assumptions: "股票成本 $100；买入行权价 $95 的 Put，每股付 $5。",
      payoff: (price) => price - 100 + put(95)(price) - 5,
      breakEven: 105,
      maxGain: "理论上无上限",
      maxLoss: "$10/股（合成到期假设）",
      axes: { ...near, minProfit: -15, maxProfit: 30 },
      prices,
      profits: [30, 20, 10, 0, -10, -15],
    },
    {
      id: "collar",
      label: "Collar",
      assumptions: "股票成本 $100；买入 $95 的 Put 付 $5，卖出 $110 的 Call 收 $3；每股一共付出 $102。",
      payoff: (price) => price - 100 + put(95)(price) - 5 + 3 - call(110)(price),
      breakEven: 102,
      maxGain: "$8/股",
      maxLoss: "$7/股（合成到期假设）",
      axes: { ...near, minProfit: -15, maxProfit: 15 },
      prices,
      profits: [15, 10, 5, 0, -5, -10, -15],
    },
  ],
};
