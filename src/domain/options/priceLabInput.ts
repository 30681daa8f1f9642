import { createAnalysisInput, type OptionsAnalysisInput } from "./analysisInput";
import { evaluateOptionModel } from "./optionModel";

const sourceLabel = "手动参数 · 欧式期权模型";
const highestPrice = 100_000;
const isPrice = (value: number) => value >= 0.01 && value <= highestPrice;

export function createPriceLabDefaults(): OptionsAnalysisInput {
  return withModelPremiums({ ...createAnalysisInput([100, 100, 100, 100, 100], "MODEL"), sourceLabel });
}

export function isSpread({ strategy }: Pick<OptionsAnalysisInput, "strategy">): boolean {
  return strategy === "bull-call-spread" || strategy === "bear-put-spread";
}

/** The price of the underlying replaces a history that an opened record may bring. */
export function withSpot(input: OptionsAnalysisInput, spot: number): OptionsAnalysisInput {
  const prices = [spot, spot, spot, spot, spot];
  return { ...input, prices, dates: [], quotedAt: "", source: "manual", sourceLabel };
}

/** The entry costs start at what the model gives. The second leg gets valid numbers even where nobody sees them. */
export function withStrategy(
  input: OptionsAnalysisInput,
  strategy: OptionsAnalysisInput["strategy"],
): OptionsAnalysisInput {
  const beside = input.strike * (strategy === "bear-put-spread" ? 0.95 : 1.05);
  const secondStrike = [Math.min(highestPrice, Number(beside.toFixed(6))), input.secondStrike].find(isPrice) ?? 105;
  const secondPremium = input.secondPremium >= 0 && input.secondPremium <= highestPrice ? input.secondPremium : 0;
  return withModelPremiums({ ...input, strategy, secondStrike, secondPremium });
}

/** Unchanged while the model can't work with the numbers. */
export function withModelPremiums(input: OptionsAnalysisInput): OptionsAnalysisInput {
  const isPut = input.strategy === "long-put" || input.strategy === "bear-put-spread";
  const priceAt = (strike: number) =>
    evaluateOptionModel({
      option: isPut ? "p" : "c",
      spot: input.prices.at(-1)!,
      strike,
      daysToExpiry: input.days,
      volatilityPercent: input.iv,
      riskFreeRatePercent: input.riskFreeRatePercent ?? 0,
      dividendYieldPercent: input.dividendYieldPercent ?? 0,
      marketPrice: null,
    }).price;
  try {
    return {
      ...input,
      premium: priceAt(input.strike),
      secondPremium: isSpread(input) ? priceAt(input.secondStrike) : 0,
    };
  } catch {
    return input;
  }
}
