import { sameCanonicalJson } from "../base/canonicalJson";
import { addDays, type DayKey, dayKey, shanghaiDayKey, shanghaiDayStart, timeText } from "../base/instants";
import { type Clean, integer, oneOf, optional, record, where } from "../base/schema";

/** One check-in. Seven of them make a cycle, however many days lie between. */
export type DailyRewardClaim = Clean<typeof dailyRewardClaim>;

export interface DailyRewardStatus {
  readonly today: DayKey;
  /** The place in the cycle, 1 to 7: today's when claimed, else the next one. */
  readonly day: number;
  readonly amount: number;
  readonly claimedToday: boolean;
  readonly clockBackwards: boolean;
  readonly canClaim: boolean;
  readonly cycleClaims: readonly DailyRewardClaim[];
  readonly nextResetAt: number;
}

export const dailyRewardAmounts = [5, 5, 5, 5, 5, 5, 5] as const;
const olderAmounts = [10, 15, 20, 25, 30, 40, 60];
const maxClaims = 3650;

const dailyRewardClaim = where(
  record({
    dateKey: dayKey,
    day: integer(1, 7),
    /** XP as the growth ledger paid it; 0 when the day was full. */
    amount: integer(0, 60),
    claimedAt: timeText,
    policyVersion: optional(oneOf(2)),
  }),
  ({ dateKey, day, amount, claimedAt, policyVersion }) =>
    dateKey === shanghaiDayKey(Date.parse(claimedAt)) &&
    (policyVersion === 2 ? amount <= 5 : amount === 5 || amount === olderAmounts[day - 1]),
);

/** Keeps the valid claims, one a day, oldest first. */
export function normalizeDailyRewardClaims(value: unknown): DailyRewardClaim[] {
  if (!Array.isArray(value)) return [];
  const byDay = new Map<DayKey, DailyRewardClaim>();
  for (const entry of value) {
    const claim = dailyRewardClaim(entry);
    if (claim && !byDay.has(claim.dateKey)) byDay.set(claim.dateKey, claim);
  }
  return [...byDay.values()].toSorted((a, b) => (a.dateKey < b.dateKey ? -1 : 1)).slice(-maxClaims);
}

export function dailyRewardStatus(claims: readonly DailyRewardClaim[], now = Date.now()): DailyRewardStatus {
  const today = shanghaiDayKey(now);
  const last = claims.at(-1);
  const claimedToday = last?.dateKey === today;
  const clockBackwards = last !== undefined && last.dateKey > today;
  const day = claimedToday ? last.day : ((last?.day ?? 0) % 7) + 1;
  const cycleIsOpen = last !== undefined && (claimedToday || day !== 1);
  return {
    today,
    day,
    amount: dailyRewardAmounts[day - 1]!,
    claimedToday,
    clockBackwards,
    canClaim: !claimedToday && !clockBackwards,
    cycleClaims: cycleIsOpen ? claims.slice(-last.day) : [],
    nextResetAt: shanghaiDayStart(addDays(today, 1)),
  };
}

export function createDailyRewardClaim(
  claims: readonly DailyRewardClaim[],
  now = Date.now(),
): DailyRewardClaim | undefined {
  const { canClaim, today, day, amount } = dailyRewardStatus(claims, now);
  if (!canClaim) return undefined;
  return { dateKey: today, day, amount, claimedAt: new Date(now).toISOString(), policyVersion: 2 };
}

/** Joins a backup's claims to the current ones, unless the two tell different things about one day. */
export function mergeDailyRewardClaims(
  current: readonly DailyRewardClaim[],
  imported: readonly DailyRewardClaim[],
): DailyRewardClaim[] | undefined {
  const known = new Map(current.map((claim) => [claim.dateKey, claim]));
  const agrees = imported.every((claim) => sameCanonicalJson(known.get(claim.dateKey) ?? claim, claim));
  return agrees ? normalizeDailyRewardClaims([...current, ...imported]) : undefined;
}
