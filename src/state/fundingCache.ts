import { originText } from "../domain/base/addresses";
import { lowerCaseUuid } from "../domain/base/ids";
import { conforms, isPlainRecord, oneOf, record } from "../domain/base/schema";
import { serverTimeMicros } from "../domain/base/serverTime";
import { type FundingSnapshot, validateFundingSnapshot } from "../domain/market/fundingSnapshotReply";
import { accountKey, type AccountOwner, AccountRecords, DeletedAccountError } from "./sideStores/accountRecords";

interface FundingCacheRecord extends AccountOwner {
  readonly schema: 1;
  readonly snapshot: FundingSnapshot;
}

/** The newest page of each account's funding ledger, for when the learner backend can't be reached. */
const records = new AccountRecords("tarnel-learner-funding-v1", "records");
const failure = () => new Error("云端模拟资金快照无法安全保存或读取，原记录保留。");

const owner = record({
  project: originText,
  userId: lowerCaseUuid,
});

/** Keeps a first page, unless the one that is kept is newer. Gives that, if there is any. */
export async function saveFundingSnapshot(
  scope: AccountOwner,
  page?: FundingSnapshot,
): Promise<FundingSnapshot | null> {
  const { project, userId } = owner(scope) ?? refuse();
  const snapshot = page && validateFundingSnapshot(page, userId);
  const keepNewest = (known: FundingCacheRecord | undefined) =>
    !snapshot || (known && isOlder(snapshot, known.snapshot))
      ? known
      : { schema: 1 as const, project, userId, snapshot };
  const parse = (stored: unknown) => parseRecord(stored, scope);
  const { record: kept } = await records.update(scope, accountKey(scope), parse, keepNewest, failure);
  return kept?.snapshot ?? null;
}

/** Gives the record as it is stored, readable or not. */
export async function exportFundingCache(scope: AccountOwner): Promise<object | null> {
  const stored = await records.read(scope, accountKey(scope), (cause) =>
    cause instanceof DeletedAccountError ? new Error("此账号的资金缓存已清理。") : new Error("资金缓存无法导出。"),
  );
  if (stored === undefined) return null;
  return isPlainRecord(stored) && isOf(stored, scope) ? stored : { unreadableRecord: true };
}

/** For deleted accounts: from then on nothing is kept for this one. */
export function clearFundingCache(scope: AccountOwner): Promise<void> {
  return records.forget(scope, () => new Error("资金缓存清理失败。"));
}

function parseRecord(stored: unknown, scope: AccountOwner): FundingCacheRecord | undefined {
  if (stored === undefined) return undefined;
  const known = record({ schema: oneOf(1), snapshot: (snapshot) => snapshot })(stored);
  if (!known || !isOf(stored, scope)) return refuse();
  return { ...scope, schema: 1, snapshot: validateFundingSnapshot(known.snapshot, scope.userId) };
}

function isOf(stored: unknown, { project, userId }: AccountOwner): boolean {
  return conforms(record({ project: oneOf(project), userId: oneOf(userId) }), stored);
}

function isOlder(page: FundingSnapshot, kept: FundingSnapshot): boolean {
  const behind = kept.lastSequence - page.lastSequence;
  return behind > 0 || (behind === 0 && serverTimeMicros(kept.serverTime) > serverTimeMicros(page.serverTime));
}

function refuse(): never {
  throw failure();
}
