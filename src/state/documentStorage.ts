import type { PlainRecord } from "../domain/base/schema";
import { growthGuardKey } from "../domain/learner/storageKeys";
import type { LearningSyncRecord } from "../domain/sync/learningSyncRecord";
import { devicePreferences, phone } from "../platform/phone";
import { localTextStore } from "../platform/textStore";
import { type CommitJournal, commitJournal } from "./journal/commitJournal";
import { commitRevisionOf, JournalDamagedError } from "./journal/commitRecord";
import type { SyncUpdater } from "./journal/syncRecordUpdate";
import { holdsWebCopy, readWebCopy } from "./journal/webCopy";
import type { LocalWriteStamp } from "./localWriteStamp";
import { readNativeCopies } from "./phoneMirror/phoneCopies";
import { type PhoneMirror, phoneMirror } from "./phoneMirror/phoneMirror";

export interface StoredText {
  readonly raw: string | null;
  /** What the next commit expects to find. */
  readonly revision: number;
  /** The phone's own store failed, and the web storage of its app stood in. */
  readonly isFallback?: boolean;
}

/** Where a learner document is kept. Every call may fail. */
export interface DocumentStorage {
  /** See `CommitJournal.readJournalRecord` for `confirm`. */
  read(confirm?: (raw: string) => string | undefined): Promise<StoredText>;
  /** Without an expected revision the document goes over whatever is there. */
  commit(document: PlainRecord, expectedRevision?: number, updateSync?: SyncUpdater): Promise<CommittedText>;
  /** Every copy that can be read, as it is, for a learner whose record can't be trusted. */
  readCopies(): Promise<Readonly<Record<string, string | null>>>;
  /** The last text with growth records, which no later one may fall behind. */
  readGrowthGuard(): Promise<string | undefined>;
  /** Hears of commits in other tabs. Gives the function that ends it. */
  subscribe(listener: () => void): () => void;
  /** Whether this may still be the stored text, as far as can be told without reading it. Phones can't tell. */
  mayHold(raw: string): boolean;
  /** Only for learners whose learning is synced. */
  readonly sync?: {
    read(): Promise<LearningSyncRecord>;
    /** Leaves the document as it is. Refused when another account cycle began since the stamp. */
    commit(stamp: LocalWriteStamp, updateSync: SyncUpdater): Promise<unknown>;
  };
}

interface CommittedText extends StoredText {
  readonly raw: string;
}

/** Where this device keeps the document of a learner. */
export function documentStorage(stateKey: string, isSynced: boolean): DocumentStorage {
  return phone() && !isSynced
    ? phoneStorage(phoneMirror, stateKey)
    : journalStorage(commitJournal, phoneMirror, stateKey, isSynced);
}

/** For every browser, and for signed-in learners on phones. */
export function journalStorage(
  journal: CommitJournal,
  mirror: PhoneMirror,
  stateKey: string,
  isSynced: boolean,
): DocumentStorage {
  return {
    async read(confirm) {
      const options = phone() ? ({ mirror: "ignore" } as const) : {};
      const { raw, expectedRevision: revision } = await journal.readJournalRecord(stateKey, confirm, options);
      if (raw !== null) return { raw, revision };
      // Earlier releases kept it elsewhere.
      return { ...(phone() ? await readPhoneRecord(mirror, stateKey) : await readPreference(stateKey)), revision };
    },
    async commit(document, expectedRevision, updateSync) {
      const raw = await journal.commitJournalRecord(stateKey, document, updateSync, expectedRevision);
      return { raw, revision: commitRevisionOf(raw) };
    },
    async readCopies() {
      const slots = await journal.readCommitSlots(stateKey).catch(() => undefined);
      const [latest = null, snapshot = null] = [slots?.latest?.raw, slots?.cycleSnapshot?.raw];
      return { latest, snapshot, web: readWebCopy(stateKey) };
    },
    readGrowthGuard: async () => (await journal.readCommitSlots(stateKey)).growth?.raw,
    subscribe: (listener) => journal.subscribeJournalKey(stateKey, listener),
    mayHold: (raw) => holdsWebCopy(stateKey, raw),
    ...(isSynced && {
      sync: {
        read: () => journal.readLearningSyncRecord(stateKey),
        commit: (stamp, updateSync) => journal.commitAttachedRecords(stateKey, [], stamp, updateSync),
      },
    }),
  };
}

/** For guests on phones. */
export function phoneStorage(mirror: PhoneMirror, stateKey: string): DocumentStorage {
  return {
    read: () => readPhoneRecord(mirror, stateKey),
    async commit(document, expectedRevision = 0) {
      const { raw, revision, fallback } = await mirror.writeNativeAccountRecord(stateKey, document, expectedRevision);
      return { raw, revision, isFallback: fallback };
    },
    async readCopies() {
      const [device, web] = await Promise.allSettled([
        devicePreferences().get(stateKey),
        localTextStore().get(stateKey),
      ]);
      const textOf = (read: PromiseSettledResult<string | null>) => (read.status === "fulfilled" ? read.value : null);
      return { phone: textOf(device), web: textOf(web) };
    },
    async readGrowthGuard() {
      const stores = { phone: devicePreferences(), web: localTextStore() };
      return (await readNativeCopies(stores, growthGuardKey(stateKey)!)).raw ?? undefined;
    },
    // The app has one page.
    subscribe: () => () => undefined,
    mayHold: () => false,
  };
}

async function readPhoneRecord(mirror: PhoneMirror, stateKey: string): Promise<StoredText> {
  const { raw, fallback, failed } = await mirror.readNativeAccountRecord(stateKey);
  if (failed) throw new JournalDamagedError("尚未安全读取本机主记录。");
  return { raw, revision: commitRevisionOf(raw), isFallback: fallback };
}

async function readPreference(stateKey: string) {
  return { raw: await devicePreferences().get(stateKey) };
}
