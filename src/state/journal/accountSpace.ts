/*
 * Takes a snapshot of the records a learner has on this device and later swaps them for a rebuilt
 * set, provided nothing changed in between. The rebuild checks the scope and the new cycle first,
 * then reads the same records again inside one transaction and compares them with the snapshot.
 * Everything rests on the order of the learner's storage keys: the state key comes first, and new
 * values are paired with keys by position. Committed texts reach local storage and other tabs only
 * after the transaction.
 */
import { learningGeneration } from "../../domain/account/learnerDataReply";
import { isLowerCaseUuid, newUuid } from "../../domain/base/ids";
import { parsedRecord } from "../../domain/base/parsedRecord";
import { integer, isPlainRecord, type PlainRecord } from "../../domain/base/schema";
import { assertGrowthLedgerContinues } from "../../domain/growth/growthGuard";
import { learnerWorkspaceStorageKeys, type LearnerWorkspace, xpClaimCopyKey } from "../../domain/learner/storageKeys";
import {
  createLearningSyncRecord,
  type LearningSyncRecord,
  parseLearningSyncRecord,
} from "../../domain/sync/learningSyncRecord";
import { allOf, answerOf } from "../../platform/objectDatabase";
import { writeStampOf } from "../localWriteStamp";
import { type CommitJournal, commitJournal } from "./commitJournal";
import type { CommitRecord } from "./commitRecord";
import { mirrorSlots, slotKeys } from "./commitSlots";
import { committedText, type JournalChange, renewedStamp, revisionAfter } from "./journalChange";
import { commitAt, type JournalStores } from "./journalDatabase";
import { mirroredFields } from "./mirroredFields";

/** A learner's records on this device, as the learner saw them when agreeing to have them replaced. */
export interface AccountSpaceSnapshot {
  /** The learner's state key. */
  readonly scope: string;
  /**
   * One entry for each storage key of the learner, null where the journal holds no record.
   */
  readonly records: Readonly<Record<string, string | null>>;
  readonly learningRaw?: unknown;
}

interface RebuiltSpace {
  readonly state: PlainRecord;
  readonly entry: PlainRecord;
  readonly questionnaire: PlainRecord;
}

interface RebuildOptions {
  readonly requestId?: string;
  /** The learning space in the cloud stays closed until the learner opens a new one. */
  readonly closed?: boolean;
}

export async function snapshotAccountSpace(
  workspace: LearnerWorkspace,
  journal: CommitJournal = commitJournal,
): Promise<AccountSpaceSnapshot> {
  const keys = learnerWorkspaceStorageKeys(workspace);
  const names = Object.values(keys);
  const { records, learningRaw } = await journal.read("无法核对本机账号空间，原记录保留。", (stores) =>
    accountSpaceIn(stores, names),
  );
  return {
    scope: keys.state,
    records: Object.fromEntries(names.map((name, index) => [name, records[index]?.raw ?? null])),
    learningRaw,
  };
}

/** Replaces a learner's space, unless something in it changed since the snapshot. Gives the committed texts by key. */
export async function rebuildAccountSpace(
  workspace: LearnerWorkspace,
  snapshot: AccountSpaceSnapshot,
  rebuilt: RebuiltSpace,
  generation: number,
  options: RebuildOptions = {},
  journal: CommitJournal = commitJournal,
): Promise<Map<string, string>> {
  const keys = learnerWorkspaceStorageKeys(workspace);
  const names = Object.values(keys);
  // Keys are compared sorted, so their order in the snapshot doesn't matter, but one missing or
  // extra key refuses it.
  if (snapshot.scope !== keys.state || Object.keys(snapshot.records).toSorted().join() !== names.toSorted().join())
    throw new Error("空间清理确认不属于当前账号，原记录保留。");
  assertNewCycle(rebuilt.state, snapshot.records[keys.state] ?? null);
  const learning = rebuiltSyncRecord(keys.state, snapshot.learningRaw, generation, options);

  const cleared = { version: 1, scope: keys.state, ownerId: workspace.userId, cleared: true };
  // A fresh epoch makes write stamps taken before the rebuild outdated, so attached commits
  // prepared for the old space are refused.
  const state = { ...rebuilt.state, __writeEpoch: newUuid() };
  // Must stand in the order of `names`, since the decision below picks by index. A key added to or
  // moved in the learner's storage keys needs the same change here.
  const next = [state, rebuilt.entry, rebuilt.questionnaire, cleared, cleared];
  // Passes no document key: what is read here spans several documents, and the stamps of one
  // couldn't tell whether the decision still holds.
  const { commits } = await journal.change(
    "账号空间清理未提交，原记录保留。",
    (stores) =>
      allOf({
        space: accountSpaceIn(stores, names),
        cycleSnapshot: commitAt(stores.commits, slotKeys.cycleSnapshot(keys.state)),
        growth: commitAt(stores.commits, slotKeys.growth(keys.state)),
      }),
    ({ space: { records, learningRaw }, cycleSnapshot, growth }): JournalChange => {
      if (records.some((record) => record?.identityDeleted)) throw new Error("此身份已经注销，不能重开本机学习空间。");
      // A missing record counts as null on both sides. The sync record is compared as JSON text,
      // so two missing ones are equal, while a different order of fields counts as a change.
      const isUnchanged =
        names.every((name, index) => (records[index]?.raw ?? null) === snapshot.records[name]) &&
        JSON.stringify(learningRaw) === JSON.stringify(snapshot.learningRaw);
      if (!isUnchanged) throw new Error("本机账号、问卷、导出任务或同步记录在确认后已变化，请重新核对；新记录保持。");
      const last = growth ?? records[0];
      assertGrowthLedgerContinues(state, last && parsedRecord(last.raw));

      const rebuiltCommits = names.map((name, index): [string, CommitRecord] => {
        // The snapshot slot can be ahead of the state record, for example at 2 while the record is
        // at 1, after a text found in local storage was confirmed. Its revision therefore counts
        // too.
        const revisions = [records[index]?.revision, name === keys.state ? cycleSnapshot?.revision : 0];
        const revision = revisionAfter(revisions, "本机提交版本超出范围，原记录保留。");
        return [name, { revision, raw: committedText(next[index]!, revision), durableOnly: true }];
      });
      return {
        commits: new Map([...rebuiltCommits, ...copiesBeside(keys.state, state, rebuiltCommits[0]![1])]),
        learning: { stateKey: keys.state, value: learning },
      };
    },
  );
  const texts = names.map((name): [string, string] => [name, commits.get(name)!.raw]);
  journal.publish(texts);
  return new Map(texts);
}

async function accountSpaceIn({ commits, learning }: JournalStores, names: readonly string[]) {
  return allOf({
    records: Promise.all(names.map((name) => commitAt(commits, name))),
    learningRaw: answerOf<unknown>(learning.get(names[0]!)),
  });
}

/** A new cycle keeps what was earned in the old one from being earned twice, and old pages from writing into it. */
function assertNewCycle(state: PlainRecord, replaced: string | null): void {
  const { cycleId } = writeStampOf(state);
  if (!isLowerCaseUuid(cycleId)) throw new Error("需要独立的新模拟账户周期，原记录保留。");
  // Without a replaced record there is no cycle to differ from. A replaced text that can't be
  // parsed is treated as an empty record, so it doesn't stop the rebuild.
  if (replaced !== null && cycleId === writeStampOf(parsedRecord(replaced) ?? {}).cycleId)
    throw new Error("不能沿用清理前的账号周期，原记录保留。");
}

function rebuiltSyncRecord(
  stateKey: string,
  replaced: unknown,
  generation: number,
  { requestId = newUuid(), closed = false }: RebuildOptions,
): LearningSyncRecord {
  if (learningGeneration(generation) === undefined) throw new Error("新的学习空间代次无效。");
  if (!isLowerCaseUuid(requestId)) throw new Error("本机重建请求标识无效。");
  // A missing or unusable generation counts as 0. With 4 stored, 3 is refused below, while 4
  // passes, so a rebuild may stay in the same generation.
  const lastGeneration = isPlainRecord(replaced) ? (integer(0)(replaced.cloudGeneration) ?? 0) : 0;
  if (generation < lastGeneration) throw new Error("学习空间代次不能回退，旧回执不会覆盖较新的空间。");
  const record: LearningSyncRecord = {
    ...createLearningSyncRecord(stateKey),
    paused: true,
    cloudGeneration: generation,
    privacyResetId: requestId,
    ...(closed && { dataBlock: { kind: "closed", at: new Date().toISOString() } }),
  };
  return parseLearningSyncRecord(record, stateKey);
}

/** Copies of the replaced document's fields would bring them back. */
function copiesBeside(stateKey: string, state: PlainRecord, commit: CommitRecord) {
  const obsolete = [
    xpClaimCopyKey(stateKey),
    ...mirroredFields.map((field) => slotKeys[mirrorSlots[field]](stateKey)!),
  ];
  // The renewed stamp comes along because journals keep the slots they know for as long as the
  // stamp matches; with the old one they would go on answering from the replaced document.
  const copies = new Map<string, CommitRecord | undefined>(renewedStamp(stateKey, commit.revision));
  for (const key of obsolete) copies.set(key, undefined);
  copies.set(slotKeys.cycleSnapshot(stateKey)!, commit);
  // Comes after the loop because the last value set for a key wins: a growth slot emptied above is
  // filled again when the new state has a ledger of its own.
  if (Object.hasOwn(state, "growthLedger")) copies.set(slotKeys.growth(stateKey)!, commit);
  return copies;
}
