import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import type { FundingEntry, FundingSnapshot } from "../../../domain/market/fundingSnapshotReply";
import { AppStateContext } from "../../../state/appState";
import type { AppStateContextValue } from "../../../state/createAppState";
import { FundingLedgerPanel } from "./FundingLedgerPanel";

const userId = "0b5f7c1e-3f0a-4a7e-9c39-2d6f6f0c1a11";
const createdAt = "2026-11-30T05:22:00Z";
const reward = { rewardDate: "2026-11-30", rewardWeek: "2026-11-30" };
const rule = {
  version: 1,
  openingCents: 120_000,
  lessonCents: 2000,
  dailyLessonLimit: 5,
  dailyCapCents: 10_000,
  weeklyTarget: 3,
  weeklyCents: 5000,
};

const bookings = Array.from({ length: 32 }, (_, index): FundingEntry => {
  const sequence = 32 - index;
  const balanceAfterCents = 120_000 + 2000 * (sequence - 1);
  const shared = { sequence, balanceAfterCents, ruleVersion: 1, eventId: userId, ...reward, createdAt };
  return sequence === 1
    ? {
        ...shared,
        kind: "opening",
        amountCents: 120_000,
        reason: "initial",
        sourceId: null,
        courseId: null,
        lessonId: null,
      }
    : { ...shared, kind: "lesson", amountCents: 2000, reason: "awarded", sourceId: "s", courseId: "c", lessonId: "l" };
});

vi.mock("../../../cloud/market/cloudFunding", () => ({
  readFundingPage: async (_: object, before = 33): Promise<FundingSnapshot> => {
    const entries = bookings.filter(({ sequence }) => sequence < before).slice(0, 30);
    const totals = { balanceCents: 182_000, openingCents: 120_000, totalGrantsCents: 62_000, lastSequence: 32 };
    const quota = { dailyPaidCount: 5, dailyPaidCents: 10_000, weeklyCompleted: 3, weeklyPaid: true, ...reward };
    const nextBeforeSequence = before === 33 ? 3 : null;
    const account = { userId, enabled: true, unit: "SIM_USD", rule, serverTime: createdAt } as const;
    return { ...account, ...totals, ...quota, entries, nextBeforeSequence };
  },
}));

test("bookings are numbered downwards, and the keyboard goes on with the first of the oldest", async () => {
  const value = { learnerPreferences: { displayTimeZone: "device" } } as Partial<AppStateContextValue>;
  await render(
    <AppStateContext value={{ value: value as AppStateContextValue, subscribe: () => () => {} }}>
      <FundingLedgerPanel
        workspace={{ kind: "learner", projectUrl: "https://learner.example", userId }}
        completed={false}
      />
    </AppStateContext>,
  );
  const entries = page.getByRole("listitem");
  await expect.element(entries.first()).toHaveTextContent("32. 合格课节赠款");
  await page.getByRole("button", { name: "读取更早资金流水" }).click();
  await expect.element(entries.nth(30)).toHaveFocus();
  await expect.element(entries.nth(30)).toHaveTextContent("2. 合格课节赠款");
  await expect.element(entries.last()).toHaveTextContent("1. 初始模拟资金");
});
