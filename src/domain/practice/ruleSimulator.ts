import { type Clean, finite, oneOf } from "../base/schema";
import { checkPriceSeries, maxDrawdownPercent, mean } from "../prices/trendMetrics";

export const practiceStrategy = oneOf("rex", "maya", "byte");
export type PracticeStrategy = Clean<typeof practiceStrategy>;

/** A trading rule made up for practice. */
export type RuleProfile = {
  label: string;
  /** The part of the cash that an entry spends, fee included. */
  allocation: number;
  /** The fall below the entry price, as a part of it, that closes the position. */
  stop: number;
  /** How many observations must have passed before the first entry. */
  warmup: number;
  /** Whether to hold a position now, judged by the last five observations. */
  signal: (recent: readonly number[]) => boolean;
  rule: string;
};

export const practiceRuleProfiles: Readonly<Record<PracticeStrategy, RuleProfile>> = {
  rex: {
    label: "Rex · 动量练习",
    allocation: 0.6,
    stop: 0.08,
    warmup: 3,
    signal: (recent) => isAbove(recent.at(-1)!, mean(recent.slice(-3))),
    rule: "前一期收盘价高于三期均价时，按现金的 60% 建仓；信号反转或回落 8% 离场。",
  },
  maya: {
    label: "Maya · 固定仓位练习",
    allocation: 0.35,
    stop: 0.05,
    warmup: 1,
    signal: () => true,
    rule: "用 35% 现金建仓并持有；前一期价格较入场价回落 5% 后离场。",
  },
  byte: {
    label: "Byte · 均线练习",
    allocation: 0.2,
    stop: 0.03,
    warmup: 5,
    signal: (recent) => isAbove(mean(recent.slice(-3)), mean(recent)),
    rule: "三期均价高于五期均价时，按现金的 20% 建仓；信号反转或回落 3% 离场。",
  },
};

/** The means of equal prices can differ in their last digit, which is no signal. */
function isAbove(price: number, other: number): boolean {
  return price - other > 1e-12 * other;
}

const cashAmount = finite(1, 100_000_000);
const feeRange = finite(0, 100);
const slippageRange = finite(0, 500);

type Execution = {
  index: number;
  signalIndex: number;
  side: "buy" | "sell";
  price: number;
  referencePrice: number;
  quantity: number;
  fee: number;
  cashAfter: number;
  reason: "signal-entry" | "stop" | "signal-exit";
};

/**
 * Replays a rule on a price series, beside buying at the first price and holding. Each decision sees only earlier
 * observations and fills at the current one. An open position stays open at the end.
 */
export function runRuleBacktest(
  prices: readonly number[],
  initialCash: number,
  strategy: PracticeStrategy,
  { feeBps = 0, slippageBps = 0 }: { feeBps?: number | undefined; slippageBps?: number | undefined } = {},
) {
  checkPriceSeries(prices);
  if (cashAmount(initialCash) === undefined) throw new Error("练习初始资金应在 1–100,000,000 之间。");
  if (feeRange(feeBps) === undefined || slippageRange(slippageBps) === undefined) {
    throw new Error("费用应在 0–100 bps、滑点应在 0–500 bps 之间。1 bps = 0.01%。");
  }
  if (practiceStrategy(strategy) === undefined) throw new Error("请选择有效的本机练习规则。");
  const { allocation, stop, warmup, signal } = practiceRuleProfiles[strategy];
  const feeRate = feeBps / 10_000;
  const slippageRate = slippageBps / 10_000;

  let cash = initialCash;
  let quantity = 0;
  let entryPrice = 0;
  const equity = [initialCash];
  const executions: Execution[] = [];

  for (let index = 1; index < prices.length; index += 1) {
    const referencePrice = prices[index]!;
    const holds = index >= warmup && signal(prices.slice(Math.max(0, index - 5), index));
    const stopped = prices[index - 1]! <= entryPrice * (1 - stop);
    const sells = quantity > 0 && (!holds || stopped);
    const buys = quantity === 0 && holds;
    if (sells || buys) {
      const price = referencePrice * (sells ? 1 - slippageRate : 1 + slippageRate);
      const budget = cash * allocation;
      const traded = sells ? quantity : budget / (price * (1 + feeRate));
      const fee = traded * price * feeRate;
      cash += sells ? traded * price - fee : -budget;
      quantity = sells ? 0 : traded;
      entryPrice = price;
      executions.push({
        index,
        signalIndex: index - 1,
        side: sells ? "sell" : "buy",
        price,
        referencePrice,
        quantity: traded,
        fee,
        cashAfter: cash,
        reason: buys ? "signal-entry" : stopped ? "stop" : "signal-exit",
      });
    }
    const value = cash + quantity * referencePrice;
    if (!(value <= 1e12)) throw new Error("模拟估值超出演算范围，请缩小价格变动或初始资金。");
    equity.push(value);
  }

  const benchmarkUnits = initialCash / (prices[0]! * (1 + slippageRate) * (1 + feeRate));
  const benchmark = prices.map((price) => benchmarkUnits * price);
  const finalValue = equity.at(-1)!;
  const benchmarkFinalValue = benchmark.at(-1)!;
  return {
    totalFees: executions.reduce((sum, { fee }) => sum + fee, 0),
    totalSlippage: executions.reduce(
      (sum, fill) => sum + fill.quantity * Math.abs(fill.price - fill.referencePrice),
      0,
    ),
    cash,
    openQuantity: quantity,
    warmupObservations: warmup,
    benchmark,
    benchmarkFinalValue,
    benchmarkReturnPercent: (benchmarkFinalValue / initialCash - 1) * 100,
    finalValue,
    profit: finalValue - initialCash,
    returnPercent: (finalValue / initialCash - 1) * 100,
    maxDrawdown: maxDrawdownPercent(equity),
    trades: executions.length,
    equity,
    executions,
  };
}
