import type { FundingEntry, FundingSnapshot } from "./fundingSnapshotReply";

/** All bookings of the account's funding ledger, newest first, as the learner gets them in a file. */
export interface FundingLedgerExport {
  readonly schema: 1;
  readonly project: string;
  readonly userId: string;
  readonly unit: "SIM_USD";
  readonly throughSequence: number;
  /** The page that the export began with. */
  readonly snapshot: FundingSnapshot;
  readonly entries: readonly FundingEntry[];
}

/**
 * Reads the ledger page by page and adds it up. Bookings made meanwhile don't disturb it: it ends where the first page began.
 * `mayGoOn` is asked before each further page.
 */
export async function exportFundingLedger(
  { project, userId }: { readonly project: string; readonly userId: string },
  readPage: (beforeSequence?: number) => Promise<FundingSnapshot>,
  mayGoOn: () => boolean,
  tellProgress: (read: number, total: number) => void,
): Promise<FundingLedgerExport> {
  const snapshot = await readPage();
  const { lastSequence } = snapshot;
  const entries = [...snapshot.entries];
  let cursor = snapshot.nextBeforeSequence;
  tellProgress(entries.length, lastSequence);
  while (cursor !== null && mayGoOn()) {
    const page = await readPage(cursor);
    entries.push(...page.entries);
    cursor = page.nextBeforeSequence;
    tellProgress(entries.length, lastSequence);
  }
  if (!mayGoOn()) throw new Error("资金流水导出已取消。");
  addUp(snapshot, entries);
  return { schema: 1, project, userId, unit: "SIM_USD", throughSequence: lastSequence, snapshot, entries };
}

function addUp({ lastSequence, balanceCents, totalGrantsCents }: FundingSnapshot, entries: readonly FundingEntry[]) {
  const isWhole =
    entries.length === lastSequence && entries.every(({ sequence }, index) => sequence === lastSequence - index);
  if (!isWhole) throw new Error("资金流水导出不完整，请重新读取。");
  let balance = 0;
  for (const { amountCents, balanceAfterCents } of entries.toReversed()) {
    balance += amountCents;
    if (balance !== balanceAfterCents) throw new Error("资金流水逐笔结余未能对账，请保留原记录。");
  }
  const opening = entries.at(-1)?.amountCents ?? 0;
  if (balance !== (balanceCents ?? 0) || balance - opening !== totalGrantsCents)
    throw new Error("资金流水导出未能对账，请保留原记录并联系维护者。");
}
