import { roundToCents } from "../../src/domain/base/cents";
import { addDays, type DayKey, dayNumber } from "../../src/domain/base/instants";
import type { OptionUnderlying } from "../../src/domain/market/instrument";
import type { DailyOptionsFeed } from "../../src/domain/market/optionsFeed";
import { latestCompletedSession } from "../../src/domain/market/tradingCalendar";
import { evaluateOptionModel } from "../../src/domain/options/optionModel";
import { barsUntil, marketSwing } from "./sharePrices";
import { shares } from "./shares";

type OptionChain = DailyOptionsFeed["symbols"][number];

const strikeSteps = [0.5, 1, 2.5, 5, 10, 20, 50];
const strikesEachWay = 8;

/** The closing bids and asks of an underlying's options. */
export function optionChain(symbol: OptionUnderlying, session: DayKey): OptionChain {
  const share = shares.find((each) => each.symbol === symbol)!;
  const spot = barsUntil(share, session).at(-1)!.close;
  // Options look beyond today's mood, so they follow it by half.
  const volatilityPercent = share.group.volatility * (0.5 + marketSwing(session) / 2);
  const rows = expiriesAfter(session).flatMap((expiry) => {
    const daysToExpiry = dayNumber(expiry) - dayNumber(session);
    const deviation = (volatilityPercent / 100) * Math.sqrt(daysToExpiry / 365);
    return strikesAround(spot, spot * deviation).flatMap((strike) =>
      (["call", "put"] as const).map((side) => {
        const distance = Math.log(strike / spot) / deviation;
        const { price } = evaluateOptionModel({
          option: side === "call" ? "c" : "p",
          spot,
          strike,
          daysToExpiry,
          // Falls are feared more than rises, and both more than the bell curve says.
          volatilityPercent: volatilityPercent * (1 - 0.05 * distance + 0.02 * distance ** 2),
          riskFreeRatePercent: 4,
          dividendYieldPercent: 0.5,
          marketPrice: null,
        });
        // These options can be exercised at any time, so they are never worth less than that.
        const worth = Math.max(price, side === "call" ? spot - strike : strike - spot);
        return { expiry, strike, side, ...quoted(worth, spot * 0.0001 * (1 + 2 * distance ** 2)) };
      }),
    );
  });
  return { symbol, hasMore: false, rows };
}

/** The next four Fridays and the third Fridays of three later months. Before a holiday it is the session ahead of it. */
function expiriesAfter(session: DayKey): DayKey[] {
  const days = Array.from({ length: 200 }, (_, index) => addDays(session, index + 1));
  // Day 1, 1970-01-02, was a Friday.
  const fridays = days.filter((day) => dayNumber(day) % 7 === 1);
  const monthly = fridays.slice(4).filter((day) => /-(1[5-9]|2[01])$/.test(day));
  const expiries = [...fridays.slice(0, 4), ...monthly.slice(0, 2), ...monthly.slice(-1)];
  return expiries
    .map((friday) => latestCompletedSession(Date.parse(`${friday}T23:00:00Z`)) ?? friday)
    .filter((expiry) => expiry > session);
}

function strikesAround(spot: number, deviation: number): number[] {
  const step = strikeSteps.find((each) => each >= deviation / 5) ?? 100;
  const middle = Math.round(spot / step);
  return Array.from({ length: 2 * strikesEachWay + 1 }, (_, index) => (middle + index - strikesEachWay) * step).filter(
    (strike) => strike > 0,
  );
}

/** Bid and ask around a worth, in the steps that the exchanges allow. */
function quoted(worth: number, room: number): { bid: number; ask: number } {
  const tick = worth < 3 ? 0.01 : 0.05;
  const half = 0.005 + Math.min(room, worth * 0.2);
  return {
    bid: roundToCents(Math.floor(Math.max(0, worth - half) / tick) * tick),
    ask: roundToCents(Math.ceil((worth + half) / tick) * tick),
  };
}
