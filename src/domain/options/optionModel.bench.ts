/*
 * Times estimating the volatility of 1,000 options against five plain evaluations of each.
 */
import { measure } from "../../../tests/measure";
import { defaultOptionModelInput, evaluateOptionModel } from "./optionModel";

/**
 * Strikes run from 75 to 124.95 around a spot of 100.
 */
const chain = Array.from({ length: 1000 }, (_, i) => ({ ...defaultOptionModelInput, strike: 75 + i / 20 }));
/**
 * The model's own prices, so that each quote has a volatility to find.
 */
const quotes = chain.map((input) => ({ ...input, marketPrice: evaluateOptionModel(input).price }));

measure(
  { name: "implied volatilities of 1,000 options", run: () => quotes.map(evaluateOptionModel) },
  { name: "five prices of each", run: () => chain.forEach((input) => repeated(5, () => evaluateOptionModel(input))) },
  { atMost: 1 },
);

function repeated(times: number, work: () => unknown) {
  for (let count = 0; count < times; count += 1) work();
}
