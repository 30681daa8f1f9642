import { expect, onTestFinished, test } from "vitest";
import { newUuid } from "../../domain/base/ids";
import type { PlainRecord } from "../../domain/base/schema";
import { learningPlanHandoffKey } from "../../domain/entry/planHandoff";
import { createDefaultLearnerState } from "../../domain/learner/learnerDocument";
import { identityCleanupKey, learnerWorkspaceStorageKeys } from "../../domain/learner/storageKeys";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { rebuildAccountSpace, snapshotAccountSpace } from "./accountSpace";
import { CommitJournal } from "./commitJournal";
import { deleteIdentityLocally, isIdentityDeletedLocally, listIdentityCleanupReceipts } from "./identityDeletion";

const requestId = newUuid();
const rebuilt = () => ({
  state: { ...createDefaultLearnerState() },
  entry: { stage: "done" },
  questionnaire: { at: 0 },
});
const sameGrowth = ({ xp, growthLedger, learningCards }: PlainRecord) => ({ xp, growthLedger, learningCards });

/** A learner with a document, and a journal of their own. */
async function openSpace() {
  const name = `journal-${newUuid()}`;
  const journal = new CommitJournal(name);
  const workspace = { kind: "learner", projectUrl: "https://learn.example/school", userId: newUuid() } as const;
  const keys = learnerWorkspaceStorageKeys(workspace);
  const document: PlainRecord = { ...createDefaultLearnerState(), __writeEpoch: "before" };
  onTestFinished(async () => {
    await journal.close();
    indexedDB.deleteDatabase(name);
    for (const key of Object.values(keys)) localStorage.removeItem(key);
  });
  const generation = (cloudGeneration: number) => (record: LearningSyncRecord) => ({ ...record, cloudGeneration });
  await journal.commitJournalRecord(keys.state, document, generation(5));
  const receipt = { scope: keys.state, ownerId: workspace.userId, requestId, phase: "confirmed" };
  return { journal, workspace, keys, document, receipt };
}

test("a rebuilt space is all that counts, whatever old pages and copies say", async () => {
  const { journal, workspace, keys, document } = await openSpace();
  const snapshot = await snapshotAccountSpace(workspace, journal);
  const next = rebuilt();
  const texts = await rebuildAccountSpace(
    workspace,
    snapshot,
    { ...next, state: { ...next.state, ...sameGrowth(document) } },
    5,
    { requestId, closed: true },
    journal,
  );
  expect([...texts.keys()]).toEqual(Object.values(keys));
  expect(await journal.readLearningSyncRecord(keys.state)).toMatchObject({
    paused: true,
    cloudGeneration: 5,
    privacyResetId: requestId,
    dataBlock: { kind: "closed" },
  });
  localStorage.setItem(keys.state, JSON.stringify({ ...document, __commitRevision: 99 }));
  expect(await journal.readRawJournalRecord(keys.state)).toBe(texts.get(keys.state));
  expect(await journal.readCommitSlots(keys.state)).toMatchObject({ preferences: undefined, studyTime: undefined });
});

test("a space that changed since the learner agreed is not replaced", async () => {
  const { journal, workspace, keys, document } = await openSpace();
  const next = rebuilt();
  const records = { ...next, state: { ...next.state, ...sameGrowth(document) } };
  const changes = [
    () => journal.commitJournalRecord(keys.entry, { stage: "plan" }),
    () => journal.commitJournalRecord(keys.state, document, (record) => ({ ...record, paused: true })),
  ];
  for (const change of changes) {
    const snapshot = await snapshotAccountSpace(workspace, journal);
    await change();
    const before = await snapshotAccountSpace(workspace, journal);
    await expect(rebuildAccountSpace(workspace, snapshot, records, 5, {}, journal)).rejects.toThrow(
      "本机账号、问卷、导出任务或同步记录在确认后已变化，请重新核对；新记录保持。",
    );
    expect(await snapshotAccountSpace(workspace, journal)).toEqual(before);
  }
});

test("a rebuild must open a new cycle, in this learner's space and no older than the cloud's", async () => {
  const { journal, workspace, document } = await openSpace();
  const other = await openSpace();
  const snapshot = await snapshotAccountSpace(workspace, journal);
  const records = rebuilt();
  const foreign = await snapshotAccountSpace(other.workspace, other.journal);
  const refusals = [
    [foreign, records, 5, "空间清理确认不属于当前账号，原记录保留。"],
    [snapshot, { ...records, state: document }, 5, "不能沿用清理前的账号周期，原记录保留。"],
    [snapshot, { ...records, state: {} }, 5, "需要独立的新模拟账户周期，原记录保留。"],
    [snapshot, records, 4, "学习空间代次不能回退，旧回执不会覆盖较新的空间。"],
    [snapshot, records, 1_000_000_000, "新的学习空间代次无效。"],
    [snapshot, records, 5, "学习卡片记录不能回退或重新发放。"],
  ] as const;
  for (const [known, next, generation, message] of refusals)
    await expect(rebuildAccountSpace(workspace, known, next, generation, {}, journal)).rejects.toThrow(message);
});

test("a deleted learner leaves nothing that can be read or written again", async () => {
  const { journal, workspace, keys, document, receipt } = await openSpace();
  await journal.commitJournalRecord(`${keys.state}:data-action-v1`, { secret: true });
  await expect(deleteIdentityLocally(workspace, requestId, journal)).rejects.toThrow(
    "尚未核对云端注销回执，本机记录保持。",
  );
  expect(await isIdentityDeletedLocally(keys.state, journal)).toBe(false);

  const receiptText = await journal.commitJournalRecord(identityCleanupKey(keys.state), receipt);
  await deleteIdentityLocally(workspace, requestId, journal);
  const tombstones = await Promise.all(
    [keys.state, keys.entry, keys.questionnaire, `${keys.state}:data-action-v1`, `${keys.state}:growth-ledger-v1`].map(
      (key) => journal.readLatestCommittedRaw(key),
    ),
  );
  for (const raw of tombstones)
    expect(JSON.parse(raw!)).toEqual({
      __identityDeleted: true,
      __writeEpoch: requestId,
      __commitRevision: expect.any(Number),
    });
  expect(await journal.readRawLearningSyncRecord(keys.state)).toEqual({
    identityDeleted: true,
    privacyResetId: requestId,
  });
  expect(await isIdentityDeletedLocally(keys.state, journal)).toBe(true);
  for (const key of [keys.state, keys.entry, `${keys.state}:cloud-paper-intent-v1`])
    await expect(journal.commitJournalRecord(key, document)).rejects.toThrow("此身份已经注销");

  // A second run, after a tab died on the way, changes nothing more.
  await deleteIdentityLocally(workspace, requestId, journal);
  expect(await journal.readLatestCommittedRaw(keys.state)).toBe(tombstones[0]);
  expect(await listIdentityCleanupReceipts(workspace.projectUrl, journal)).toEqual([receiptText]);
  expect(await listIdentityCleanupReceipts("https://learn.example", journal)).toEqual([]);
});

test("a plan on its way into the deleted account forgets the learner's address, another learner's plan stays", async () => {
  const { journal, workspace, keys, receipt } = await openSpace();
  const key = learningPlanHandoffKey(workspace.projectUrl);
  onTestFinished(() => localStorage.removeItem(key));
  await journal.commitJournalRecord(identityCleanupKey(keys.state), receipt);
  const handoffOf = (userId: string) => ({
    id: "plan",
    status: "pending",
    expectedEmail: "learner@example.com",
    binding: { userId, stamp: { epoch: null } },
  });
  const foreign = await journal.commitJournalRecord(key, handoffOf(newUuid()));
  await deleteIdentityLocally(workspace, requestId, journal);
  expect(await journal.readLatestCommittedRaw(key)).toBe(foreign);

  await journal.commitJournalRecord(key, handoffOf(workspace.userId));
  await deleteIdentityLocally(workspace, requestId, journal);
  expect(JSON.parse((await journal.readLatestCommittedRaw(key))!)).toEqual({
    id: "plan",
    status: "cancelled",
    __commitRevision: 3,
  });
  expect(localStorage.getItem(key)).toBeNull();
});
