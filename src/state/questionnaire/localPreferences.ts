import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import { parsedRecord } from "../../domain/base/parsedRecord";
import type { PlainRecord } from "../../domain/base/schema";
import { type EntryJourney, parseEntryJourney } from "../../domain/entry/entryJourney";
import { enqueuePreferenceChange } from "../../domain/entry/preferenceQueue";
import { parsePreferenceQueue, type PreferenceQueue } from "../../domain/entry/preferenceQueueRecord";
import {
  applyEntryPreferenceToJourney,
  buildChallengePreferenceValue,
  buildEntryPreferenceValue,
  type PreferenceKind,
  type PreferenceValues,
} from "../../domain/entry/preferenceValue";
import { type LearnerWorkspace, type Workspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { type ChallengeQuiz, initialChallengeState } from "../../domain/services/botChallenge";
import { lockNames } from "../../platform/lockNames";
import { devicePreferences, phone } from "../../platform/phone";
import { withStorageLock } from "../../platform/storageLock";
import { tell } from "../../platform/windowEvents";
import { commitJournal } from "../journal/commitJournal";
import { commitRevisionOf } from "../journal/commitRecord";
import type { AttachedRecordWrite } from "../journal/decideAttachedCommit";
import type { LocalWriteStamp } from "../localWriteStamp";
import { readEntryJourneyRaw } from "./guestEntry";

/** What the two questionnaires keep on the device. */
interface PreferenceRecords {
  readonly entry: EntryJourney;
  readonly challenge: ChallengeQuiz;
}

export interface LocalPreferenceRecord<K extends PreferenceKind = PreferenceKind> {
  readonly raw: string | null;
  /** What the next write of a learner's record has to expect. */
  readonly revision: number;
  readonly aux: PreferenceRecords[K];
  /** The answers in the form in which they travel. */
  readonly value: PreferenceValues[K];
}

export interface LocalPreferences {
  readonly entry: LocalPreferenceRecord<"entry">;
  readonly challenge: LocalPreferenceRecord<"challenge">;
}

export interface PreferenceState {
  readonly records: LocalPreferences;
  readonly values: PreferenceValues;
  readonly queue: PreferenceQueue;
  /** Learning sync is paused until the learner resumes it. */
  readonly isPaused: boolean;
}

/** What changes together: the queue for the cloud, and the device's own records. */
interface PreferenceChange {
  readonly sync: PreferenceQueue;
  readonly apply?: Partial<PreferenceValues>;
}

export function preferenceStorageKey(workspace: Workspace, kind: PreferenceKind): string {
  const { entry, questionnaire } = workspaceStorageKeys(workspace);
  return kind === "entry" ? entry : questionnaire;
}

export async function readPreferenceRaw(workspace: Workspace, kind: PreferenceKind): Promise<string | null> {
  return (await readStored(workspace, kind)).raw;
}

export async function readLocalPreference<K extends PreferenceKind>(
  workspace: Workspace,
  kind: K,
): Promise<LocalPreferenceRecord<K>> {
  const stored = await readStored(workspace, kind);
  return { ...stored, ...restorePreference[kind](stored.raw) };
}

export async function readLocalPreferences(workspace: Workspace): Promise<LocalPreferences> {
  const [entry, challenge] = await Promise.all([
    readLocalPreference(workspace, "entry"),
    readLocalPreference(workspace, "challenge"),
  ]);
  return { entry, challenge };
}

/** Changes a learner's record and queues the change for the cloud, in one transaction. `update` may throw to refuse. */
export async function updateLocalPreference<K extends PreferenceKind>(
  workspace: LearnerWorkspace,
  kind: K,
  expectedRevision: number,
  stamp: LocalWriteStamp,
  update: (aux: PreferenceRecords[K]) => PreferenceRecords[K],
): Promise<LocalPreferenceRecord<K>> {
  const { state } = workspaceStorageKeys(workspace);
  const key = preferenceStorageKey(workspace, kind);
  const committed = await withStorageLock(lockNames.learnerState(state), async () => {
    const local = await readLocalPreference(workspace, kind);
    if (local.revision !== expectedRevision) throw new Error("另一页面已更新偏好，请重新读取后继续。");
    const aux = update(local.aux);
    // Reading it refuses what must not be stored.
    const { value } = restorePreference[kind](JSON.stringify(aux));
    const write = { key, value: aux as PlainRecord, expectedRevision };
    const texts = await commitPreferences(workspace, stamp, [write], (queue) =>
      enqueuePreferenceChange(queue, kind, value, local.value),
    );
    return texts.get(key)!;
  });
  notifyPreferencesChanged(state, true);
  return { raw: committed, revision: commitRevisionOf(committed), ...restorePreference[kind](committed) };
}

/** Queue and records change together or not at all. Callers hold the lock of the learner's document. */
export function commitPreferences(
  workspace: LearnerWorkspace,
  stamp: LocalWriteStamp,
  writes: readonly AttachedRecordWrite[],
  update: (queue: PreferenceQueue) => PreferenceQueue,
): Promise<Map<string, string>> {
  const { state } = workspaceStorageKeys(workspace);
  return commitJournal.commitAttachedRecords(state, writes, stamp, (journal) => ({
    ...journal,
    preferences: update(parsePreferenceQueue(journal.preferences)),
  }));
}

/** What the learner's account still has to hear of, and what it said last. */
export async function readPreferenceQueue(workspace: LearnerWorkspace): Promise<PreferenceQueue> {
  const { state } = workspaceStorageKeys(workspace);
  return parsePreferenceQueue((await commitJournal.readLearningSyncRecord(state)).preferences);
}

/** All that the device knows of a learner's answers. */
export async function readPreferenceState(workspace: LearnerWorkspace): Promise<PreferenceState> {
  const { state } = workspaceStorageKeys(workspace);
  const { entry, challenge } = await readLocalPreferences(workspace);
  const { preferences, paused: isPaused } = await commitJournal.readLearningSyncRecord(state);
  return {
    records: { entry, challenge },
    values: { entry: entry.value, challenge: challenge.value },
    queue: parsePreferenceQueue(preferences),
    isPaused,
  };
}

/**
 * Lets `decide` look at everything that is stored and say what becomes of it, while no other page writes. `assertActive`
 * throws once whoever began this has left.
 */
export async function changePreferences(
  workspace: LearnerWorkspace,
  stamp: LocalWriteStamp,
  assertActive: () => void,
  decide: (stored: PreferenceState) => PreferenceChange | Promise<PreferenceChange>,
): Promise<void> {
  const { state } = workspaceStorageKeys(workspace);
  const change = await withStorageLock(lockNames.learnerState(state), async () => {
    assertActive();
    const stored = await readPreferenceState(workspace);
    const { sync, apply = {} } = await decide(stored);
    assertActive();
    if (Object.keys(apply).length === 0 && sameCanonicalJson(sync, stored.queue)) return undefined;
    await commitPreferences(workspace, stamp, preferenceRecordWrites(workspace, stored.records, apply), () => sync);
    return { isQueued: sync.pending.some((request) => !stored.queue.pending.includes(request)) };
  });
  if (change) notifyPreferencesChanged(state, change.isQueued);
}

/** Tells this page's providers. `queued`: something new waits to be sent. */
function notifyPreferencesChanged(stateKey: string, queued: boolean): void {
  tell("tarnel-preferences-updated", { scope: stateKey });
  if (queued) tell("tarnel-learning-queued", { storageKey: stateKey });
}

function preferenceRecordWrites(
  workspace: LearnerWorkspace,
  { entry, challenge }: LocalPreferences,
  apply: Partial<PreferenceValues>,
): AttachedRecordWrite[] {
  const writes: AttachedRecordWrite[] = [];
  const write = (kind: PreferenceKind, value: object, expectedRevision: number) =>
    writes.push({ key: preferenceStorageKey(workspace, kind), value: { ...value }, expectedRevision });
  if (apply.entry) write("entry", applyEntryPreferenceToJourney(entry.aux, apply.entry), entry.revision);
  if (apply.challenge) write("challenge", apply.challenge.quiz, challenge.revision);
  return writes;
}

/** The record that a stored text holds. */
export const restorePreference: {
  readonly [K in PreferenceKind]: (raw: string | null) => Pick<LocalPreferenceRecord<K>, "aux" | "value">;
} = {
  entry(raw) {
    const aux = parseEntryJourney(raw);
    return { aux, value: buildEntryPreferenceValue(aux) };
  },
  challenge(raw) {
    const quiz = raw === null ? initialChallengeState() : storedQuiz(raw);
    if (!quiz) throw new Error("旧问卷无法安全读取，原文保留，请先导出或修复。");
    const value = buildChallengePreferenceValue(quiz);
    return { aux: value.quiz, value };
  },
};

/** Nothing when the record holds anything else than a bot questionnaire. */
export function storedQuiz(raw: string): ChallengeQuiz | undefined {
  const { __commitRevision: _revision, at, answers, ...others }: PlainRecord = parsedRecord(raw) ?? { raw };
  return Object.keys(others).length === 0 ? ({ at, answers } as ChallengeQuiz) : undefined;
}

/** Guests keep the bot questionnaire on the device itself. Learners may still have records there from before accounts. */
async function readStored(
  workspace: Workspace,
  kind: PreferenceKind,
): Promise<Pick<LocalPreferenceRecord, "raw" | "revision">> {
  const key = preferenceStorageKey(workspace, kind);
  const readDevice = async () => ({ raw: await devicePreferences().get(key), revision: 0 });
  if (workspace.kind === "guest") {
    if (kind === "challenge") return readDevice();
    const raw = await readEntryJourneyRaw(key);
    return { raw, revision: commitRevisionOf(raw) };
  }
  const { raw, expectedRevision: revision } = await commitJournal.readJournalRecord(key, undefined, {
    ...(phone() && { mirror: "ignore" }),
  });
  return raw === null && (kind === "challenge" || phone()) ? readDevice() : { raw, revision };
}
