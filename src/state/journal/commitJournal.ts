import { newRecordId } from "../../domain/base/ids";
import { flag, optional, type PlainRecord, record, text } from "../../domain/base/schema";
import { readWriteEpoch } from "../../domain/learner/learnerDocument";
import {
  commitStampKey,
  identityCleanupKey,
  learnerStateKeyOf,
  syncStampKey,
  xpClaimCopyKey,
} from "../../domain/learner/storageKeys";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { type Broadcast, broadcast } from "../../platform/broadcast";
import { allOf, answerOf, type Failure } from "../../platform/objectDatabase";
import type { LocalWriteStamp } from "../localWriteStamp";
import { commitRevisionOf } from "./commitRecord";
import { type CommitSlots, slotKeys, slotsAfter } from "./commitSlots";
import { assertAttached, type AttachedRecordWrite, decideAttachedCommit } from "./decideAttachedCommit";
import { decideCommit } from "./decideCommit";
import { type JournalChange, renewedStamp } from "./journalChange";
import { commitAt, type JournalDatabase, journalDatabase, type JournalStores, putChange } from "./journalDatabase";
import { LongTextWriter } from "./longTextWriter";
import { newerCopy, reconcileCopies } from "./reconcileCopies";
import { restoreSyncRecord, type StoredSyncRecord, type SyncUpdater } from "./syncRecordUpdate";
import { readWebCopy, writeWebCopy } from "./webCopy";

export interface JournalReadResult {
  readonly raw: string | null;
  /** The revision of the journal's own record, 0 for none, whichever copy `raw` came from. */
  readonly expectedRevision: number;
}

const commitNews = record({ key: text(), isStamped: optional(flag) });
const noSlots = Promise.resolve<CommitSlots>({});
const noSync = Promise.resolve<StoredSyncRecord>({ learning: undefined, claimCopy: undefined });

/**
 * The home of every learner record in the browser. One commit is one transaction: a record, the copies that protect it
 * and the learner's sync record change together or not at all. Callers hold the lock of what they change.
 */
export class CommitJournal {
  readonly #database: JournalDatabase;
  readonly #longTexts: LongTextWriter;
  readonly #channel: Broadcast;
  readonly #known = new Map<string, { readonly stamp: string; readonly slots: CommitSlots }>();
  readonly #knownSync = new Map<string, { readonly stamp: string; readonly value: unknown }>();

  constructor(name = "tarnel-browser-commits-v1") {
    this.#channel = broadcast(name);
    this.#channel.subscribe((message) => {
      const news = commitNews(message);
      // Pages of earlier releases leave no stamp with their commits. What was known of the record may be outdated then.
      if (!news || news.isStamped) return;
      this.#known.delete(news.key);
      this.#knownSync.delete(news.key);
    });
    this.#database = journalDatabase(name);
    this.#longTexts = new LongTextWriter(name);
  }

  async readCommitSlots(key: string): Promise<CommitSlots> {
    return this.read("无法读取本机事务存储。", ({ commits }) => this.#slotsIn(commits, key));
  }

  /**
   * The text that all copies of a record amount to. `confirm` turns a text that an earlier release wrote into today's form,
   * or refuses; only then does the text become the new snapshot of its account cycle.
   */
  async readJournalRecord(
    key: string,
    confirm?: (raw: string) => string | undefined,
    options: { readonly mirror?: "ignore" } = {},
  ): Promise<JournalReadResult> {
    const readWeb = () => (options.mirror === "ignore" ? undefined : readWebCopy(key));
    for (;;) {
      const slots = await this.readCommitSlots(key);
      const { raw, unconfirmed } = reconcileCopies(slots, readWeb());
      const confirmed = unconfirmed === undefined ? undefined : confirm?.(raw!);
      const isSettled =
        confirmed === undefined || (await this.#confirmSnapshot(key, slots, unconfirmed!, confirmed, readWeb));
      if (isSettled) return { raw, expectedRevision: slots.latest?.revision ?? 0 };
    }
  }

  async readRawJournalRecord(key: string, confirm?: (raw: string) => string | undefined): Promise<string | null> {
    return (await this.readJournalRecord(key, confirm)).raw;
  }

  /** The journal's own record, whatever its copies say. */
  async readLatestCommittedRaw(key: string): Promise<string | null> {
    return (await this.readCommitSlots(key)).latest?.raw ?? null;
  }

  /** Gives the committed text. */
  async commitJournalRecord(
    key: string,
    value: object,
    updateSync?: SyncUpdater,
    expectedRevision?: number,
  ): Promise<string> {
    const request = { key, record: value as PlainRecord, updateSync, expectedRevision };
    const stateKey = learnerStateKeyOf(key);
    // The receipt of a deletion is written after the learner's records are gone.
    const ownerKey =
      stateKey === key || stateKey === undefined || key === identityCleanupKey(stateKey) ? undefined : stateKey;
    const { commits, slots } = await this.change(
      "本机事务未完成，原记录已保留。",
      (stores) =>
        allOf({
          slots: this.#slotsIn(stores.commits, key),
          owner: ownerKey === undefined ? noSlots : this.#slotsIn(stores.commits, ownerKey),
          sync: updateSync ? this.#syncIn(stores, key) : noSync,
        }),
      ({ sync, ...context }) => {
        const change = decideCommit(request, { ...context, ...sync });
        return { ...change, slots: slotsAfter(key, context.slots, change) };
      },
      commitStampKey(key) && key,
    );
    const { raw } = commits.get(key)!;
    const stamp = commits.get(commitStampKey(key) ?? "")?.raw;
    if (stamp !== undefined) this.#known.set(key, { stamp, slots });
    this.publish([[key, raw]]);
    return raw;
  }

  /** Gives the committed text of each attached record. */
  async commitAttachedRecords(
    stateKey: string,
    writes: readonly AttachedRecordWrite[],
    stamp: LocalWriteStamp,
    updateSync: SyncUpdater,
  ): Promise<Map<string, string>> {
    assertAttached(stateKey, writes);
    const { commits } = await this.change(
      "偏好与同步队列未能同时保存，原记录保留。",
      (stores) =>
        allOf({
          slots: this.#slotsIn(stores.commits, stateKey),
          records: Promise.all(writes.map(({ key }) => commitAt(stores.commits, key))),
          sync: this.#syncIn(stores, stateKey),
        }),
      ({ sync, ...found }) => decideAttachedCommit(stateKey, writes, stamp, updateSync, { ...found, ...sync }),
    );
    const texts = writes.map(({ key }): [string, string] => [key, commits.get(key)!.raw]);
    this.publish(texts);
    this.announce(stateKey);
    return new Map(texts);
  }

  async commitAttachedRecord(
    stateKey: string,
    key: string,
    value: PlainRecord,
    stamp: LocalWriteStamp,
    updateSync: SyncUpdater,
    expectedRevision: number,
  ): Promise<string> {
    const texts = await this.commitAttachedRecords(stateKey, [{ key, value, expectedRevision }], stamp, updateSync);
    return texts.get(key)!;
  }

  async readLearningSyncRecord(stateKey: string): Promise<LearningSyncRecord> {
    const { slots, sync } = await this.read("无法读取学习积分确认记录。", (stores) =>
      allOf({ slots: this.#slotsIn(stores.commits, stateKey), sync: this.#syncIn(stores, stateKey) }),
    );
    return restoreSyncRecord(stateKey, sync, slots.cycleSnapshot ?? slots.latest);
  }

  async readRawLearningSyncRecord(stateKey: string): Promise<unknown> {
    return (await this.read("无法读取学习同步记录。", (stores) => this.#syncIn(stores, stateKey))).learning;
  }

  /** Hears of commits in other tabs. Gives the function that ends it. */
  subscribeJournalKey(key: string, callback: () => void): () => void {
    return this.#channel.subscribe((message) => {
      if (commitNews(message)?.key === key) callback();
    });
  }

  async read<Found>(failure: Failure, ask: (stores: JournalStores) => Promise<Found>): Promise<Found> {
    return this.#database.read(["commits", "learning"], failure, ask);
  }

  /**
   * For changes that span a learner's whole space. Refusals thrown by `decide` leave everything as it is. With `documentKey`, all
   * that `decide` is given belongs to that document, so its stamps tell whether a decision still holds.
   */
  async change<Found, Change extends JournalChange>(
    failure: Failure,
    ask: (stores: JournalStores) => Promise<Found>,
    decide: (found: Found) => Change,
    documentKey?: string,
  ): Promise<Change> {
    const syncStamp = JSON.stringify({ id: newRecordId() });
    const { change, long } = await this.#database.update(
      ["commits", "learning"],
      failure,
      ask,
      async (found, stores) => {
        const decided = decide(found);
        const stamped = withSyncStamp(decided, syncStamp);
        const prepared = documentKey && (await this.#longTexts.prepare(stores, stamped, documentKey));
        if (!prepared) putChange(stores, stamped);
        return { change: decided, long: prepared };
      },
    );
    if (long && !(await this.#longTexts.write(long))) return this.change(failure, ask, decide, documentKey);
    if (change.learning) {
      const { stateKey, value } = change.learning;
      this.#knownSync.set(stateKey, { stamp: syncStamp, value });
    }
    return change;
  }

  /** After a transaction, for tabs that read local storage or wait for news. */
  publish(texts: Iterable<readonly [key: string, raw: string]>): void {
    for (const [key, raw] of texts) {
      writeWebCopy(key, raw);
      this.announce(key);
    }
  }

  announce(key: string): void {
    this.#channel.post({ key, isStamped: true });
  }

  /** Opens the database ahead of its first use, which tells of a failure. */
  prepare(): void {
    this.#database.open().catch(() => undefined);
  }

  async close(): Promise<void> {
    this.#longTexts.end();
    await this.#database.close();
  }

  /** Long documents take as long to read as to write. What this page knows of them holds while their stamp does. */
  async #slotsIn(commits: IDBObjectStore, key: string): Promise<CommitSlots> {
    const known = this.#known.get(key);
    const stored = commitAt(commits, commitStampKey(key));
    const isStill = known && (await stored)?.raw === known.stamp;
    if (isStill) return known.slots;
    const found = Object.entries(slotKeys).map(async ([slot, keyOf]) => [slot, await commitAt(commits, keyOf(key))]);
    const slots: CommitSlots = Object.fromEntries(await Promise.all(found));
    const stamp = await stored;
    if (stamp) this.#known.set(key, { stamp: stamp.raw, slots });
    return slots;
  }

  /** The same for the sync record, which may tell of thousands of lessons. */
  async #syncIn({ commits, learning }: JournalStores, stateKey: string): Promise<StoredSyncRecord> {
    const known = this.#knownSync.get(stateKey);
    const [stored, storedClaimCopy] = [syncStampKey, xpClaimCopyKey].map((keyOf) => commitAt(commits, keyOf(stateKey)));
    if (known && (await stored)?.raw === known.stamp)
      return { learning: known.value, claimCopy: await storedClaimCopy };
    const value: unknown = await answerOf(learning.get(stateKey));
    const stamp = await stored;
    if (stamp) this.#knownSync.set(stateKey, { stamp: stamp.raw, value });
    return { learning: value, claimCopy: await storedClaimCopy };
  }

  /** False when another page changed the record meanwhile. */
  async #confirmSnapshot(
    key: string,
    { cycleSnapshot: known }: CommitSlots,
    unconfirmed: string,
    confirmed: string,
    readWeb: () => string | null | undefined,
  ): Promise<boolean> {
    const revision = commitRevisionOf(confirmed);
    if (readWriteEpoch(confirmed) !== readWriteEpoch(unconfirmed) || revision !== commitRevisionOf(unconfirmed))
      throw new Error("账户快照确认不匹配。");
    const snapshotKey = slotKeys.cycleSnapshot(key)!;
    const { commits } = await this.change(
      "旧格式账户快照尚未确认，请保留页面并重试。",
      (stores) =>
        allOf({ latest: commitAt(stores.commits, key), cycleSnapshot: commitAt(stores.commits, snapshotKey) }),
      ({ latest, cycleSnapshot }) => {
        const isUnchanged =
          cycleSnapshot?.raw === known?.raw &&
          cycleSnapshot?.revision === known?.revision &&
          newerCopy(latest, readWeb()) === unconfirmed;
        const confirmation = [...renewedStamp(key, revision), [snapshotKey, { revision, raw: confirmed }] as const];
        return { commits: new Map(isUnchanged ? confirmation : []) };
      },
    );
    return commits.size > 0;
  }
}

export const commitJournal = new CommitJournal();

/** First, because a deletion leaves a tombstone in its place. */
function withSyncStamp({ commits, learning }: JournalChange, raw: string): JournalChange {
  if (!learning) return { commits };
  return { commits: new Map([[syncStampKey(learning.stateKey), { revision: 1, raw }], ...commits]), learning };
}
