import { addDays, type DayKey, dayNumber } from "../../src/domain/base/instants";
import type { DailyBar } from "../../src/domain/market/stockDirectory";
import { lastKnownYear, latestCompletedSession } from "../../src/domain/market/tradingCalendar";
import { bellDice, dice } from "./dice";
import type { Share } from "./shares";

/**
 * Every session that the trading calendar knows. The autumn before it lends the calendar's first days a past: there the two
 * holidays are written out.
 */
const sessions = daysFrom("2025-09-22", `${lastKnownYear}-12-31`).filter((day) => {
  if (day < "2026") return new Date(day).getUTCDay() % 6 !== 0 && day !== "2025-11-27" && day !== "2025-12-25";
  return latestCompletedSession(Date.parse(`${day}T23:00:00Z`)) === day;
});

/** The market changes its mood every month or so. */
const moods = [
  { drift: 0.0012, swing: 0.7 },
  { drift: 0.0002, swing: 0.55 },
  { drift: -0.0022, swing: 1.6 },
  { drift: 0.0018, swing: 1.2 },
];
const moodDays = 22;
const marketVolatility = 14;
const marketMoods = dice("moods", Math.ceil(sessions.length / moodDays)).map(
  (roll) => moods[Math.floor(roll * moods.length)]!,
);
const market = bellDice("market", sessions.length).map((move, index) => {
  const { drift, swing } = marketMoods[Math.floor(index / moodDays)]!;
  return { swing, change: drift + swing * dailyPart(marketVolatility) * move };
});

const known = new Map<Share, readonly DailyBar[]>();

/** A share's bars up to a session. They follow from its ticker and the dates alone, so a later day only adds to them. */
export function barsUntil(share: Share, session: DayKey): readonly DailyBar[] {
  if (!known.has(share)) known.set(share, inventBars(share));
  return known.get(share)!.slice(0, sessions.indexOf(session) + 1);
}

/** How restless the market is on that day; 1 is ordinary. */
export function marketSwing(session: DayKey): number {
  return market[sessions.indexOf(session)]!.swing;
}

function inventBars({ symbol, price, volume, group }: Share): DailyBar[] {
  const { beta, isFund = false } = group;
  // What the market doesn't explain is half the group's and half the share's own.
  const rest = dailyPart(Math.sqrt(Math.max(group.volatility ** 2 - (beta * marketVolatility) ** 2, 9)));
  const reach = 0.8 * (rest + beta * dailyPart(marketVolatility));
  const moves = (name: string) => bellDice(`${symbol} ${name}`, sessions.length);
  const [news, nights, bustle] = [moves("news"), moves("nights"), moves("bustle")];
  const [highs, lows] = [moves("highs"), moves("lows")];
  const groupMoves = bellDice(group.name, sessions.length);
  const reportDay = Math.floor(63 * dice(symbol, 1)[0]!);
  let last = price;
  return sessions.map((date, index) => {
    const { change, swing } = market[index]!;
    const isReport = !isFund && index % 63 === reportDay;
    const ownMove = 0.7 * rest * news[index]! * (isReport ? 4 : 1);
    const sharedMove = beta * change + (isFund ? 0 : 0.7 * swing * rest * groupMoves[index]!);
    const total = sharedMove + ownMove + 0.012 * Math.log(price / last);
    const overnight = isReport ? ownMove : 0.3 * total + 0.4 * rest * nights[index]!;
    const open = cents(last * Math.exp(overnight));
    const close = cents(last * Math.exp(total));
    const high = cents(Math.max(open, close) * Math.exp(0.6 * reach * swing * Math.abs(highs[index]!)));
    const low = cents(Math.min(open, close) * Math.exp(-0.6 * reach * swing * Math.abs(lows[index]!)));
    const crowd = Math.exp(0.2 * bustle[index]!) * (0.7 + (0.3 * Math.abs(total)) / reach) * (isQuiet(index) ? 0.6 : 1);
    last = close;
    return { date, open, high, low, close, volume: Math.round(volume * 1_000_000 * crowd) };
  });
}

/** Many leave early before a holiday. */
function isQuiet(index: number): boolean {
  const day = sessions[index]!;
  const next = sessions[index + 1] ?? day;
  return [2, 4].includes(dayNumber(next) - dayNumber(day));
}

function dailyPart(yearlyPercent: number): number {
  return yearlyPercent / 100 / Math.sqrt(252);
}

/** Never nothing, however far a share falls. */
function cents(price: number): number {
  return Math.max(1, Math.round(price * 100)) / 100;
}

function daysFrom(first: DayKey, last: DayKey): DayKey[] {
  return Array.from({ length: dayNumber(last) - dayNumber(first) + 1 }, (_, index) => addDays(first, index));
}
