/*
 * Exercises the commit journal in a real browser, with its IndexedDB, local storage, broadcasts
 * and worker threads. Two journals opened on one database name play two tabs, so each keeps its
 * own memory of slots and sync records while sharing what is stored. Most cases let one tab commit
 * and then check what the other reads or is refused. Random names and learner ids keep the tests
 * apart, since local storage is common to them.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { newUuid } from "../../domain/base/ids";
import { createDefaultLearnerState } from "../../domain/learner/learnerDocument";
import { commitStampKey, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { type LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { broadcast } from "../../platform/broadcast";
import { answerOf, ObjectDatabase } from "../../platform/objectDatabase";
import { CommitJournal } from "./commitJournal";

const document = { ...createDefaultLearnerState(), __writeEpoch: "now" };
/**
 * Attached commits must carry the epoch and the cycle of the stored document, so both are taken
 * from the one above.
 */
const stamp = { epoch: "now", cycleId: document.paperAccount!.cycleId };
const pause = (record: LearningSyncRecord) => ({ ...record, paused: true });

/** Two tabs on one journal, and the keys of a learner that no other test knows. */
function openTabs() {
  const name = `journal-${newUuid()}`;
  const tabs = [new CommitJournal(name), new CommitJournal(name)] as const;
  const keys = workspaceStorageKeys({ kind: "learner", projectUrl: "https://learn.example", userId: newUuid() });
  // The connections are closed before the deletion, which would otherwise have to wait for them.
  // Local storage outlives the database and is emptied key by key.
  onTestFinished(async () => {
    await Promise.all(tabs.map((tab) => tab.close()));
    indexedDB.deleteDatabase(name);
    for (const key of Object.values(keys)) localStorage.removeItem(key);
  });
  return { name, tabs, keys };
}

/** The one that was committed stands first, whichever tab it came from. */
async function settled(commits: readonly Promise<string>[]) {
  // Sorting by status works because "fulfilled" comes before "rejected" in the alphabet.
  return (await Promise.allSettled(commits)).toSorted((a, b) => a.status.localeCompare(b.status));
}

test("what one tab commits, another hears of and reads", async () => {
  const { tabs, keys } = openTabs();
  const [tab, other] = tabs;
  // Subscribes before the commit, as news posted earlier would be missed and the test would wait
  // forever.
  const heard = new Promise<void>((resolve) => {
    onTestFinished(other.subscribeJournalKey(keys.state, resolve));
  });
  const raw = await tab.commitJournalRecord(keys.state, document, undefined, 0);
  await heard;
  expect(JSON.parse(raw)).toMatchObject({ __writeEpoch: "now", __commitRevision: 1 });
  expect(await other.readJournalRecord(keys.state)).toEqual({ raw, expectedRevision: 1 });
  expect(localStorage.getItem(keys.state)).toBe(raw);
});

test("a tab that committed before notices what another committed since", async () => {
  const { tabs, keys } = openTabs();
  const [tab, other] = tabs;
  await tab.commitJournalRecord(keys.state, document);
  const raw = await other.commitJournalRecord(keys.state, { ...document, displayName: "另一页" });
  // Without the local copy, the text can only come from the journal. The tab still remembers the
  // slots of revision 1, and only the changed stamp makes it read them again.
  localStorage.removeItem(keys.state);
  expect(await tab.readJournalRecord(keys.state)).toEqual({ raw, expectedRevision: 2 });
  await other.commitJournalRecord(keys.state, document);
  // The stored revision is 3 by now, so a commit that expects 2 is refused.
  await expect(tab.commitJournalRecord(keys.state, document, undefined, 2)).rejects.toThrow("另一页面已提交更新");
});

test("a tab that knows the sync record notices what another made of it", async () => {
  const { tabs, keys } = openTabs();
  const [tab, other] = tabs;
  await tab.commitJournalRecord(keys.state, document, pause);
  // The updater starts from the stored record, so the pause set by the first tab survives beside
  // the new cursor.
  await other.commitAttachedRecords(keys.state, [], stamp, (record) => ({ ...record, cursor: 7 }));
  expect(await tab.readLearningSyncRecord(keys.state)).toMatchObject({ paused: true, cursor: 7 });
  await other.commitAttachedRecords(keys.state, [], stamp, (record) => ({ ...record, cursor: 8 }));
  // The tab last saw cursor 7. If its updater were given that remembered record, this commit would
  // put 7 back over the 8 just stored.
  await tab.commitJournalRecord(keys.state, document, (record) => ({ ...record, nextSequence: 2 }));
  expect(await other.readLearningSyncRecord(keys.state)).toMatchObject({ cursor: 8, nextSequence: 2 });
});

test("of two tabs that read the same revision, one commits", async () => {
  const { tabs, keys } = openTabs();
  // Both expect revision 0, but their transactions run one after the other, so the second finds
  // revision 1 and is refused.
  const commits = tabs.map((tab, index) => tab.commitJournalRecord(keys.entry, { tab: index }, undefined, 0));
  const results = await settled(commits);
  const raw = await tabs[1].readLatestCommittedRaw(keys.entry);
  expect(results).toMatchObject([{ value: raw }, { reason: { message: "另一页面已提交更新，请重新核对后重试。" } }]);
});

test("a document and its sync record change together or not at all", async () => {
  const { tabs, keys } = openTabs();
  const [tab] = tabs;
  await tab.commitJournalRecord(keys.state, document, pause);
  expect(await tab.readLearningSyncRecord(keys.state)).toMatchObject({ scope: keys.state, paused: true });

  // The updater runs while the commit is being decided, inside the transaction, so its error must
  // discard the new name as well.
  const failing = tab.commitJournalRecord(keys.state, { ...document, displayName: "新名字" }, () => {
    throw new Error("Full");
  });
  await expect(failing).rejects.toThrow("Full");
  // Here the document is what gets refused, for lacking the growth ledger, and the updater's
  // `paused: false` must not be stored either.
  const withoutGrowth = tab.commitJournalRecord(keys.state, { __writeEpoch: "now" }, (record) => ({
    ...record,
    paused: false,
  }));
  await expect(withoutGrowth).rejects.toThrow("成长奖励记录无法安全续写");
  expect(await tab.readLearningSyncRecord(keys.state)).toMatchObject({ paused: true });
  expect(await tab.readJournalRecord(keys.state)).toMatchObject({ expectedRevision: 1 });
});

test("a long record keeps no copy in local storage, and is read from the journal", async () => {
  const { tabs, keys } = openTabs();
  const [tab] = tabs;
  // The short commit leaves a local copy first, so the null below shows that the long one removed
  // it rather than merely wrote none.
  await tab.commitJournalRecord(keys.entry, { answer: "短" });
  const raw = await tab.commitJournalRecord(keys.entry, { answer: "长".repeat(1_000_000) });
  expect(localStorage.getItem(keys.entry)).toBeNull();
  expect(await tab.readRawJournalRecord(keys.entry)).toBe(raw);
});

/**
 * A million characters in one field make the document long enough for the journal to hand its
 * writing to a thread.
 */
const years = { ...document, displayName: "多".repeat(1_000_000) };

test("the page leaves the document of some years to a thread, which writes what the page says", async () => {
  const { tabs, keys } = openTabs();
  const [tab, other] = tabs;
  // The spy sees only calls made by the page. A worker has an IDBObjectStore of its own, so its
  // writes go uncounted.
  const put = vi.spyOn(IDBObjectStore.prototype, "put");
  onTestFinished(() => put.mockRestore());
  // The four rounds leave the document alone, change a short field, add a field and alter the long
  // text itself. Each raises the cursor by one, so 4 at the end means that no round was lost or
  // applied twice.
  for (const change of [{}, { streakDays: 3 }, { newField: "新" }, { displayName: `${years.displayName}年` }]) {
    const changed = { ...years, ...change };
    const raw = await tab.commitJournalRecord(keys.state, changed, (record) => ({
      ...record,
      cursor: record.cursor + 1,
    }));
    expect(JSON.parse(raw)).toEqual({ ...changed, __commitRevision: expect.any(Number) });
    const { latest, cycleSnapshot, growth } = await other.readCommitSlots(keys.state);
    // The record, its cycle snapshot and its growth copy must hold the very same text, read here
    // through the other tab.
    expect([latest?.raw, cycleSnapshot?.raw, growth?.raw].every((copy) => copy === raw)).toBe(true);
  }
  expect(put).not.toHaveBeenCalled();
  expect(await other.readLearningSyncRecord(keys.state)).toMatchObject({ cursor: 4 });
  expect(await tab.readLearningSyncRecord(keys.state)).toMatchObject({ cursor: 4 });
});

test("of two tabs that decided on the same document of some years, one commits", async () => {
  const { tabs, keys } = openTabs();
  await tabs[0].commitJournalRecord(keys.state, document);
  // Both may decide on revision 1 before either thread has written. The journal whose write fails
  // decides again, finds revision 2 and refuses.
  const commits = tabs.map((tab) => tab.commitJournalRecord(keys.state, years, undefined, 1));
  expect(await settled(commits)).toMatchObject([
    { status: "fulfilled" },
    { reason: { message: "另一页面已提交更新，请重新核对后重试。" } },
  ]);
});

test("without threads, the page writes the document of some years by itself", async () => {
  const { tabs, keys } = openTabs();
  class Refused extends Worker {
    constructor() {
      // The constructor itself succeeds and the script fails once it runs, so the journal learns
      // of it later and not through an exception at creation.
      super("data:text/javascript,throw new Error()");
    }
  }
  vi.stubGlobal("Worker", Refused);
  onTestFinished(() => void vi.unstubAllGlobals());
  const raw = await tabs[0].commitJournalRecord(keys.state, years);
  // Revision 1 shows that the failed attempt by thread didn't count as a commit of its own.
  expect((await tabs[1].readCommitSlots(keys.state)).latest).toEqual({ revision: 1, raw });
});

test("a copy that finds no room in local storage gives up its own", async () => {
  const { tabs, keys } = openTabs();
  const [tab] = tabs;
  await tab.commitJournalRecord(keys.entry, { answer: "旧" });
  // Installed after the first commit, so that an older copy is there to be given up. The commit
  // itself must still succeed, since the journal holds the record.
  const full = vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new DOMException("Full", "QuotaExceededError");
  });
  onTestFinished(() => full.mockRestore());
  const raw = await tab.commitJournalRecord(keys.entry, { answer: "新" });
  expect(localStorage.getItem(keys.entry)).toBeNull();
  expect(await tab.readRawJournalRecord(keys.entry)).toBe(raw);
});

test("records beside a document are committed with its sync record, and only in the cycle they were made for", async () => {
  const { tabs, keys } = openTabs();
  const [tab] = tabs;
  await tab.commitJournalRecord(keys.state, document);
  const write = { key: keys.questionnaire, value: { at: "end" }, expectedRevision: 0 };

  // Only the epoch differs from the stored document. The refusal leaves the questionnaire at
  // revision 0, which is why the same write goes through below.
  const stale = tab.commitAttachedRecords(keys.state, [write], { ...stamp, epoch: "before" }, pause);
  await expect(stale).rejects.toThrow("账号记录已重置或恢复，旧偏好操作已停止，请重新打开。");
  const texts = await tab.commitAttachedRecords(keys.state, [write], stamp, pause);
  expect(texts).toEqual(new Map([[keys.questionnaire, '{"at":"end","__commitRevision":1}']]));
  expect(await tab.readLearningSyncRecord(keys.state)).toMatchObject({ paused: true });

  // The write still expects revision 0 although the record is at 1 now, so its change to the sync
  // record is dropped along with it.
  const again = tab.commitAttachedRecords(keys.state, [write], stamp, (record) => ({ ...record, paused: false }));
  await expect(again).rejects.toThrow("另一页面已更新偏好，请重新读取后继续。");
  expect(await tab.readLearningSyncRecord(keys.state)).toMatchObject({ paused: true });
});

test("records of others can't be attached to a learner's document", async () => {
  const { tabs, keys } = openTabs();
  const foreign = workspaceStorageKeys({ kind: "learner", projectUrl: "https://learn.example", userId: newUuid() });
  const write = (key: string) => ({ key, value: {}, expectedRevision: 0 });
  // In turn: a record of another learner, the same key twice, a third key built on the state key,
  // and a state key that isn't this learner's. No document is committed first, because the keys
  // are checked before the database is asked.
  for (const [state, ...attached] of [
    [keys.state, foreign.entry],
    [keys.state, keys.entry, keys.entry],
    [keys.state, keys.entry, keys.questionnaire, `${keys.state}:paper-learning-intent-v1`],
    ["tarnel-hybrid-demo-state-v1", keys.entry],
  ] as const) {
    const commit = tabs[0].commitAttachedRecords(state, attached.map(write), stamp, pause);
    await expect(commit).rejects.toThrow("附加记录不属于当前学习者空间。");
  }
});

test("a record written by an earlier release becomes the snapshot of its cycle once it is understood", async () => {
  const { tabs, keys } = openTabs();
  const [tab] = tabs;
  await tab.commitJournalRecord(keys.state, document);
  // Revision 2 in local storage is ahead of the journal's 1, so the read prefers this text and
  // asks for confirmation.
  const written = JSON.stringify({ ...document, displayName: "旧版", __commitRevision: 2 });
  localStorage.setItem(keys.state, written);

  // Leaves the epoch and the revision as they are; a confirmed text that differs in either is
  // rejected.
  const confirm = (raw: string) => JSON.stringify({ ...JSON.parse(raw), streakDays: 0 });
  // The caller gets the text as it was written, not the confirmed form, and the revision of the
  // journal's own record, which stays 1.
  expect(await tab.readJournalRecord(keys.state, confirm)).toEqual({ raw: written, expectedRevision: 1 });
  const { cycleSnapshot } = await tab.readCommitSlots(keys.state);
  expect(cycleSnapshot).toEqual({ revision: 2, raw: confirm(written) });
});

test("the commit of a page of an earlier release, which leaves no stamp, is noticed as well", async () => {
  const { name, tabs, keys } = openTabs();
  const [tab, old] = tabs;
  await tab.commitJournalRecord(keys.state, document);
  const database = new ObjectDatabase({ name, version: 2, stores: ["commits"], openFailure: "", blockedFailure: "" });
  onTestFinished(() => database.close());
  const stampKey = commitStampKey(keys.state)!;
  const ask = ({ commits }: Record<"commits", IDBObjectStore>) => answerOf<unknown>(commits.get(stampKey));
  // Keeps the stamp of revision 1, to be put back after the next commit. The first tab's memory
  // then looks current although the record has moved on to revision 2.
  const left = await database.read(["commits"], "", ask);
  const raw = await old.commitJournalRecord(keys.state, { ...document, displayName: "旧版" });
  await database.update(["commits"], "", ask, (_, { commits }) => void commits.put(left, stampKey));
  // News without `isStamped` makes a journal forget what it knew of the key. Nothing else could
  // tell the tab here, as the stamps match.
  broadcast(name).post({ key: keys.state });

  expect(await tab.readJournalRecord(keys.state, (text) => text)).toEqual({ raw, expectedRevision: 2 });
  // Slots remembered from revision 1 would have let this commit pass.
  await expect(tab.commitJournalRecord(keys.state, document, undefined, 1)).rejects.toThrow("另一页面已提交更新");
});

test("a page of an older release that holds the journal is named, and the next save tries again", async () => {
  const { name, tabs, keys } = openTabs();
  const old = await new Promise<IDBDatabase>((resolve) => {
    // Creates the database at version 1 before a journal opens it. The connection has no handler
    // for version changes, so it blocks the journal's upgrade until it is closed.
    const request = indexedDB.open(name, 1);
    request.addEventListener("success", () => resolve(request.result));
  });
  await expect(tabs[0].commitJournalRecord(keys.entry, {})).rejects.toThrow("请关闭旧版页面后重试本机保存。");
  old.close();
  // The same journal is used again, which shows that a blocked opening isn't remembered as final.
  await expect(tabs[0].commitJournalRecord(keys.entry, {})).resolves.toBeTypeOf("string");
});
