import { canonicalJson } from "../domain/base/canonicalJson";
import { parsedRecord } from "../domain/base/parsedRecord";
import { readJson } from "../domain/base/readJson";
import { isPlainRecord, type PlainRecord } from "../domain/base/schema";
import { sha256 } from "../domain/base/sha256";
import { utf8Length } from "../domain/base/utf8";
import { learnerWorkspaceStorageKeys, type LearnerWorkspace } from "../domain/learner/storageKeys";
import { privacyResetIdOf } from "../domain/sync/learningSyncRecord";
import { devicePreferences } from "../platform/phone";
import { localTextStore } from "../platform/textStore";
import { type AccountSpaceSnapshot, snapshotAccountSpace } from "./journal/accountSpace";
import { commitJournal } from "./journal/commitJournal";

/** All that a device holds of an account, as it was at one moment. */
export interface LocalAccountSnapshot {
  readonly snapshot: AccountSpaceSnapshot;
  /** Changes with everything that the learner would lose. */
  readonly fingerprint: string;
  readonly summary: LocalAccountSummary;
  /** The learning space that the records belong to. */
  readonly generation: number;
  /** Names the last rebuild of the space. */
  readonly resetId: string | null;
}

/** What a learner is told of it. */
export interface LocalAccountSummary {
  readonly lessons: number;
  readonly orders: number;
  readonly activities: number;
  /** Still on their way to the account. */
  readonly pending: number;
  /** Some of it can't be read. */
  readonly damaged: boolean;
}

const maxBytes = 41_943_040;
/** Earlier releases kept records there, and phones still do. */
const compatibilityStores = () => [devicePreferences(), localTextStore()];

/** Callers hold the locks of everything that is read. */
export async function snapshotLocalAccount(workspace: LearnerWorkspace): Promise<LocalAccountSnapshot> {
  const keys = learnerWorkspaceStorageKeys(workspace);
  const snapshot = await snapshotAccountSpace(workspace);
  const { records, learningRaw } = snapshot;
  const legacy = Object.fromEntries(
    await Promise.all(Object.values(keys).map(async (key) => [key, await readCompatibilityCopies(key)] as const)),
  );
  const { lastSuccessAt: _time, ...learning } = isPlainRecord(learningRaw) ? learningRaw : {};
  const fingerprint = await canonicalSha256({
    records: mapTexts(records),
    learning: isPlainRecord(learningRaw) ? learning : learningRaw,
    legacy: Object.fromEntries(Object.entries(legacy).map(([key, copies]) => [key, copies.map(parseStoredRecord)])),
  });
  const { cloudGeneration } = learning as PlainRecord;
  const document = parsedRecord(
    [records[keys.state], ...legacy[keys.state]!].find((raw) => typeof raw === "string") ?? "",
  );
  return {
    snapshot,
    fingerprint,
    summary: {
      ...summaryOf(document ?? {}, learning),
      damaged: Object.values(records).some((raw) => raw !== null && parsedRecord(raw) === undefined),
    },
    generation: Number.isSafeInteger(cloudGeneration) ? (cloudGeneration as number) : 0,
    resetId: privacyResetIdOf(learning) ?? null,
  };
}

/** The text of a record that a rebuild goes on from: what its guards say, or what earlier releases left. */
export async function readRebuildSource(key: string): Promise<string | null> {
  const { raw } = await commitJournal.readJournalRecord(key, undefined, { mirror: "ignore" });
  return raw ?? (await readCompatibilityCopies(key)).find((copy) => copy !== null) ?? null;
}

/** The journal has the new records. Copies of the old ones would only bring them back. */
export async function removeAccountCopies(workspace: LearnerWorkspace): Promise<void> {
  const keys = Object.values(learnerWorkspaceStorageKeys(workspace));
  for (const store of compatibilityStores()) for (const key of keys) await store.remove(key);
  const left = await Promise.all(keys.map(readCompatibilityCopies));
  if (left.flat().some((raw) => raw !== null)) throw new Error("此设备的旧兼容记录清理尚未确认，请继续同一次操作。");
}

export async function canonicalSha256(value: unknown): Promise<string> {
  const text = canonicalJson(value);
  if (utf8Length(text) > maxBytes) throw new Error("本机记录超过交互清理容量，原文保留，请先完整导出并联系维护者。");
  return sha256(text);
}

function readCompatibilityCopies(key: string): Promise<(string | null)[]> {
  return Promise.all(compatibilityStores().map((store) => store.get(key)));
}

function mapTexts(texts: Readonly<Record<string, string | null>>) {
  return Object.fromEntries(Object.entries(texts).map(([key, raw]) => [key, parseStoredRecord(raw)]));
}

/** A commit that changes nothing but its revision loses nothing either. */
function parseStoredRecord(raw: string | null): unknown {
  if (raw === null) return null;
  try {
    const value = readJson(raw);
    if (!isPlainRecord(value)) return value;
    const { __commitRevision: _revision, ...record } = value;
    return record;
  } catch {
    return { damagedRaw: raw };
  }
}

function summaryOf(
  { lessonProgress, completedLessonIds, orders, localActivities }: PlainRecord,
  { pending, preferences }: PlainRecord,
) {
  const lessonIds = [...Object.keys(lessonProgress ?? {}), ...listed(completedLessonIds)];
  return {
    lessons: new Set(lessonIds).size,
    orders: listed(orders).length,
    activities: listed(localActivities).length,
    pending: listed(pending).length + (isPlainRecord(preferences) ? listed(preferences.pending).length : 0),
  };
}

function listed(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}
