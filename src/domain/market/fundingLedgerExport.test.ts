/*
 * Runs the exporter over an in-memory ledger of 45 bookings, served newest first in pages of up to
 * 30. The sound ledger must come back whole, while three altered ones are told apart by a fragment
 * of the message each one raises. Cancelling must reject instead of returning the rows read so
 * far.
 */
import { expect, test } from "vitest";
import { exportFundingLedger } from "./fundingLedgerExport";
import type { FundingEntry, FundingSnapshot } from "./fundingSnapshotReply";

const scope = { project: "https://learner.example", userId: "00000000-0000-4000-8000-000000000001" };
/** An opening amount of 100 and then grants of 10 cents each. */
const ledger = Array.from(
  { length: 45 },
  (_, index) =>
    ({ sequence: index + 1, amountCents: index ? 10 : 100, balanceAfterCents: 100 + index * 10 }) as FundingEntry,
).toReversed();

/**
 * The first read passes no cursor, so `before` falls back to 46, one above the newest booking.
 * That page ends at 16, which becomes the next cursor; the second ends at 1 and gives null, which
 * stops the exporter's loop.
 */
function pageOf(entries: readonly FundingEntry[], before = 46): FundingSnapshot {
  const page = entries.filter(({ sequence }) => sequence < before).slice(0, 30);
  const last = page.at(-1)?.sequence ?? 1;
  const totals = { lastSequence: 45, balanceCents: 540, totalGrantsCents: 440 };
  return { ...totals, entries: page, nextBeforeSequence: last > 1 ? last : null } as unknown as FundingSnapshot;
}

const exportAll = (entries: readonly FundingEntry[], mayGoOn = () => true) =>
  exportFundingLedger(
    scope,
    async (before) => pageOf(entries, before),
    mayGoOn,
    () => {},
  );

test("a ledger of several pages is exported whole", async () => {
  expect(await exportAll(ledger)).toMatchObject({ ...scope, throughSequence: 45, entries: ledger });
});

// In the last case the rows agree among themselves, from 101 up to 541, so only the stated total
// of 540 gives them away.
test.each<[string, readonly FundingEntry[], string]>([
  ["a booking is missing", ledger.toSpliced(20, 1), "资金流水导出不完整"],
  [
    "two pages don't join",
    ledger.map((entry) =>
      entry.sequence <= 15 ? { ...entry, balanceAfterCents: entry.balanceAfterCents + 5 } : entry,
    ),
    "逐笔结余未能对账",
  ],
  [
    "the balance is another one",
    ledger.map((entry) => ({
      ...entry,
      balanceAfterCents: entry.balanceAfterCents + 1,
      amountCents: entry.amountCents + (entry.sequence === 1 ? 1 : 0),
    })),
    "未能对账，请保留原记录并联系维护者",
  ],
])("nothing is exported when %s", async (_, entries, reason) => {
  await expect(exportAll(entries)).rejects.toThrow(reason);
});

test("whoever cancels gets no part of it", async () => {
  await expect(exportAll(ledger, () => false)).rejects.toThrow("资金流水导出已取消");
});
