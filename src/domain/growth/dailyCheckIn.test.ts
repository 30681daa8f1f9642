import * as fc from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import {
  createDailyRewardClaim,
  type DailyRewardClaim,
  dailyRewardStatus,
  mergeDailyRewardClaims,
  normalizeDailyRewardClaims,
} from "./dailyCheckIn";

const noon = (day: number) => Date.UTC(2027, 0, day, 4);
const claimsOn = (...days: number[]) =>
  days.reduce<DailyRewardClaim[]>((claims, day) => [...claims, createDailyRewardClaim(claims, noon(day))!], []);

test("the cycle moves on by one with each claim, whatever lies between", () => {
  expect(claimsOn(1, 3, 10).map(({ day, dateKey }) => [day, dateKey])).toEqual([
    [1, "2027-01-01"],
    [2, "2027-01-03"],
    [3, "2027-01-10"],
  ]);
});

test.each<[string, number[], number, object]>([
  ["before the first claim", [], noon(1), { day: 1, amount: 5, canClaim: true, cycleClaims: [] }],
  ["a claimed day", [1, 2], Date.UTC(2027, 0, 2, 15, 59), { day: 2, canClaim: false, claimedToday: true }],
  ["midnight in Shanghai", [1, 2], Date.UTC(2027, 0, 2, 16), { day: 3, canClaim: true, today: "2027-01-03" }],
  ["after the seventh claim", [1, 2, 3, 4, 5, 6, 7], noon(8), { day: 1, canClaim: true, cycleClaims: [] }],
  ["a clock set back", [1, 5], noon(4), { day: 3, canClaim: false, claimedToday: false, clockBackwards: true }],
])("%s", (_, days, now, status) => {
  expect(dailyRewardStatus(claimsOn(...days), now)).toMatchObject(status);
});

test("a new cycle shows only its own claims", () => {
  const claims = claimsOn(1, 2, 3, 4, 5, 6, 7, 8);
  expect(dailyRewardStatus(claims, noon(8)).cycleClaims).toEqual(claims.slice(-1));
  expect(dailyRewardStatus(claims, noon(9)).nextResetAt).toBe(Date.UTC(2027, 0, 9, 16));
  expect(createDailyRewardClaim(claims, noon(8))).toBeUndefined();
});

test("stored claims keep the amounts of their time, one a day, oldest first", () => {
  const older = (date: string, day: number, amount: number) => ({
    dateKey: date,
    day,
    amount,
    claimedAt: `${date}T01:00:00Z`,
  });
  const kept = [
    older("2026-01-02", 4, 25),
    older("2026-01-03", 5, 5),
    { ...older("2026-01-04", 6, 0), policyVersion: 2 },
  ];
  const dropped = [
    null,
    older("2026-01-05", 3, 25),
    { ...kept[0], amount: 5 },
    { ...older("2026-01-06", 1, 10), policyVersion: 2 },
    { ...older("2026-01-07", 1, 5), claimedAt: "2026-01-07T16:00:00Z" },
  ];
  expect(normalizeDailyRewardClaims([...kept.toReversed(), ...dropped])).toEqual(kept);
  expect(normalizeDailyRewardClaims("claims")).toEqual([]);
});

test("whatever is stored, the list comes out settled", () => {
  fc.assert(
    fc.property(damaged(claimsOn(1, 2, 3)), (hostile) => {
      const claims = normalizeDailyRewardClaims(hostile);
      expect(normalizeDailyRewardClaims(claims.toReversed())).toEqual(claims);
      expect(dailyRewardStatus(claims, noon(9)).canClaim).toBe(true);
    }),
  );
});

test("a backup's claims join unless a day contradicts", () => {
  const [first, second, third] = claimsOn(1, 2, 3) as [DailyRewardClaim, DailyRewardClaim, DailyRewardClaim];
  expect(mergeDailyRewardClaims([second, third], [first, second])).toEqual([first, second, third]);
  expect(mergeDailyRewardClaims([first], [{ ...first, amount: 0 }])).toBeUndefined();
});
