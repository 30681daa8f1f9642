import { roundToCents } from "../../src/domain/base/cents";
import { addDays, type DayKey, dayNumber } from "../../src/domain/base/instants";
import { bellDice } from "./dice";
import { NoPrices } from "./noPrices";

const coins = {
  BTC: { price: 68_420, volatility: 0.48 },
  ETH: { price: 2638.5, volatility: 0.66 },
};

const firstDay: DayKey = "2025-09-22";
const dayMilliseconds = 86_400_000;
/** Of five minutes each. */
const stepsADay = 288;

/** A coin's prices at the end of every day in UTC up to that day. A later day only adds to them. */
export function coinCloses(coin: keyof typeof coins, lastDay: DayKey): { day: DayKey; close: number }[] {
  const { price, volatility } = coins[coin];
  const count = Math.max(0, dayNumber(lastDay) - dayNumber(firstDay) + 1);
  const shared = bellDice("coins", count);
  let last = price;
  return bellDice(coin, count).map((move, index) => {
    const change = (volatility / Math.sqrt(365)) * (0.8 * shared[index]! + 0.6 * move);
    last *= Math.exp(change + 0.008 * Math.log(price / last));
    return { day: addDays(firstDay, index), close: roundToCents(last) };
  });
}

/** A coin's price at any moment. It wanders from one day's end to the next on a path of that day. */
export function coinPrice(coin: keyof typeof coins, instant: number): number {
  const today = new Date(instant).toISOString().slice(0, 10);
  const [before, after] = coinCloses(coin, today).slice(-2);
  if (!before || !after) throw new NoPrices(`There are no sample prices of coins before ${addDays(firstDay, 1)}.`);
  const place = ((instant % dayMilliseconds) / dayMilliseconds) * stepsADay;
  const stepSize = coins[coin].volatility / Math.sqrt(365 * stepsADay);
  const steps = bellDice(`${coin} ${today}`, stepsADay).map((step) => step * stepSize);
  const walked = sum(steps.slice(0, Math.floor(place))) + (place % 1) * steps[Math.floor(place)]!;
  const missed = Math.log(after.close / before.close) - sum(steps);
  return roundToCents(before.close * Math.exp(walked + (place / stepsADay) * missed));
}

function sum(values: readonly number[]): number {
  return values.reduce((total, value) => total + value, 0);
}
