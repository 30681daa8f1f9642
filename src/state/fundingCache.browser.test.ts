import { expect, test } from "vitest";
import { newUuid } from "../domain/base/ids";
import type { FundingSnapshot } from "../domain/market/fundingSnapshotReply";
import { clearFundingCache, exportFundingCache, saveFundingSnapshot } from "./fundingCache";

const newScope = () => ({ project: "https://learner.example", userId: newUuid() });

function pageAt(userId: string, serverTime: string): FundingSnapshot {
  return {
    userId,
    enabled: true,
    unit: "SIM_USD",
    balanceCents: null,
    openingCents: null,
    totalGrantsCents: 0,
    lastSequence: 0,
    rule: {
      version: 1,
      openingCents: 120_000,
      lessonCents: 2000,
      dailyLessonLimit: 5,
      dailyCapCents: 10_000,
      weeklyTarget: 3,
      weeklyCents: 5000,
    },
    rewardDate: "2027-01-05",
    rewardWeek: "2027-01-04",
    dailyPaidCount: 0,
    dailyPaidCents: 0,
    weeklyCompleted: 0,
    weeklyPaid: false,
    entries: [],
    nextBeforeSequence: null,
    serverTime,
  };
}

test("of two pages the newer one stays, to the microsecond, and a false one never gets in", async () => {
  const scope = newScope();
  const newer = pageAt(scope.userId, "2027-01-05T10:00:00.000002+00:00");
  const older = pageAt(scope.userId, "2027-01-05T10:00:00.000001+00:00");
  expect(await saveFundingSnapshot(scope)).toBeNull();
  await Promise.all([saveFundingSnapshot(scope, newer), saveFundingSnapshot(scope, older)]);
  expect(await saveFundingSnapshot(scope)).toEqual(newer);
  await expect(saveFundingSnapshot(scope, { ...newer, totalGrantsCents: 5 })).rejects.toThrow("无法对账");
  expect(await exportFundingCache(scope)).toEqual({ ...scope, schema: 1, snapshot: newer });
});

test("a deleted account keeps no page and takes none", async () => {
  const scope = newScope();
  const page = pageAt(scope.userId, "2027-01-05T10:00:00Z");
  await saveFundingSnapshot(scope, page);
  await clearFundingCache(scope);
  await expect(saveFundingSnapshot(scope, page)).rejects.toThrow("无法安全保存或读取");
  await expect(exportFundingCache(scope)).rejects.toThrow("此账号的资金缓存已清理。");
});
