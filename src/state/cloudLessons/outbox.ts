import { isLowerCaseUuid, newUuid } from "../../domain/base/ids";
import { isPlainRecord } from "../../domain/base/schema";
import { jsonBytes } from "../../domain/base/utf8";
import { withCloudChosen, withCloudState, withoutCopy, withRestoredCopy } from "../../domain/sync/cloudComparison";
import {
  type CloudCourseState,
  type CloudLearningAction,
  type LearningScope,
  normalizeCloudLearningEvent,
  parseCloudCourseState,
} from "../../domain/sync/cloudLessonReply";
import { withDraftAnswer, withDraftPair, withEvent, withStart } from "../../domain/sync/cloudOutbox";
import {
  type LearningOutboxRecord,
  LearningStorageError,
  outboxScopeKey,
  parseOutboxRecord,
  refuseChange,
} from "../../domain/sync/cloudOutboxRecord";
import { broadcast } from "../../platform/broadcast";
import { stoppable } from "../../platform/stoppable";
import { hear, tell } from "../../platform/windowEvents";
import { accountKey, type AccountOwner, AccountRecords } from "../sideStores/accountRecords";

/**
 * What a learner does in lessons whose progress the account keeps, until the server has confirmed it. Every change gives the
 * record as it stands afterwards; whatever is refused leaves it as it was.
 */
const name = "tarnel-learning-events-v1";
const notices = broadcast(name);
const records = new AccountRecords(name, "records");
const failure = () => new LearningStorageError();
const maxBytes = 3_145_728;

export function readOutboxRecord(scope: LearningScope): Promise<LearningOutboxRecord> {
  return updateOutboxRecord(scope, (known) => known);
}

/** `expectedLocalRevision`: that of the record from before the server was asked. */
export async function adoptCloudLessonState(
  scope: LearningScope,
  answer: CloudCourseState,
  expectedLocalRevision: number,
): Promise<LearningOutboxRecord> {
  const state = parseCloudCourseState(answer, scope);
  return updateOutboxRecord(scope, (known) =>
    withCloudState(known, state, known.localRevision === expectedLocalRevision),
  );
}

export function startCloudLesson(scope: LearningScope): Promise<LearningOutboxRecord> {
  return updateOutboxRecord(scope, (known) => withStart(known, newUuid()));
}

export function setOutboxAnswer(
  scope: LearningScope,
  question: string,
  answer: string[],
  expected: readonly string[],
): Promise<LearningOutboxRecord> {
  return updateOutboxRecord(scope, (known) => withDraftAnswer(known, question, answer, expected));
}

export function setOutboxPair(
  scope: LearningScope,
  label: string,
  answer: string,
  expected: string,
): Promise<LearningOutboxRecord> {
  return updateOutboxRecord(scope, (known) => withDraftPair(known, label, answer, expected));
}

/** `expectedStep`: the one that the learner saw. */
export async function enqueueCloudLearningEvent(
  scope: LearningScope,
  event: CloudLearningAction,
  expectedStep?: number,
  eventId = newUuid(),
): Promise<LearningOutboxRecord> {
  const action = normalizeCloudLearningEvent(event);
  return updateOutboxRecord(scope, (known) => withEvent(known, action, eventId, expectedStep));
}

/** Lets the cloud's progress take the place of this device's, as the learner has just compared them. */
export function resetOutboxToCloud(
  scope: LearningScope,
  { generation, localRevision }: Pick<LearningOutboxRecord, "generation" | "localRevision">,
): Promise<LearningOutboxRecord> {
  return updateOutboxRecord(scope, (known) => {
    const isCompared = known.generation === generation && known.localRevision === localRevision;
    return isCompared ? withCloudChosen(known, newUuid(), newUuid()) : refuseChange();
  });
}

export function restoreOutboxRecovery(
  scope: LearningScope,
  copyId: string,
  expectedLocalRevision: number,
): Promise<LearningOutboxRecord> {
  return updateOutboxRecord(scope, (known) =>
    known.localRevision === expectedLocalRevision ? withRestoredCopy(known, copyId) : refuseChange(),
  );
}

export function dropOutboxRecovery(scope: LearningScope, copyId: string): Promise<LearningOutboxRecord> {
  return updateOutboxRecord(scope, (known) => withoutCopy(known, copyId));
}

/** All records of a learner as they are stored, for a copy. Those that name another learner aren't given away. */
export async function listOutboxRecords(owner: AccountOwner): Promise<unknown[]> {
  if (!isLowerCaseUuid(owner.userId)) throw failure();
  const stored = await records.list(owner, failure);
  return stored.map((record) => (isOwn(record, owner) ? record : { unreadableRecord: true }));
}

export async function readAllOutboxRecords(
  owner: AccountOwner,
): Promise<{ valid: LearningOutboxRecord[]; corrupt: number }> {
  const stored = await listOutboxRecords(owner);
  const valid = stored.flatMap((record) => readableRecord(record) ?? []);
  return { valid, corrupt: stored.length - valid.length };
}

/** For erased learning: what waits here would begin it again in the next learning space. */
export async function clearOutboxRecords(owner: AccountOwner): Promise<void> {
  await records.clear(owner, failure);
  announce({ deleted: accountKey(owner) });
}

/** For deleted accounts: from then on nothing is kept for this one. */
export async function deleteOutboxRecordsForUser(owner: AccountOwner): Promise<void> {
  await records.forget(owner, failure);
  announce({ deleted: accountKey(owner) });
}

/** Hears of every change, also of those made by other tabs. Gives the function that ends it. */
export function subscribeOutboxRecord(scope: LearningScope, changed: () => void): () => void {
  const key = outboxScopeKey(scope);
  const owner = accountKey(scope);
  const react = (notice: unknown) => {
    if (isPlainRecord(notice) && (notice["key"] === key || notice["deleted"] === owner)) changed();
  };
  return stoppable((signal) => {
    hear(name, react, signal);
    signal.addEventListener("abort", notices.subscribe(react));
  });
}

export async function updateOutboxRecord(
  scope: LearningScope,
  change: (known: LearningOutboxRecord) => LearningOutboxRecord,
): Promise<LearningOutboxRecord> {
  const key = outboxScopeKey(scope);
  const parse = (stored: unknown) => parseOutboxRecord(stored, scope, newUuid());
  const checked = (known: LearningOutboxRecord) => {
    const next = change(known);
    if (next === known) return known;
    const record = parse({ ...next, localRevision: known.localRevision + 1 });
    return jsonBytes(record) <= maxBytes ? record : refuseChange();
  };
  const { record, isChanged } = await records.update(scope, key, parse, checked, failure);
  if (isChanged) announce({ key });
  return record;
}

function isOwn(record: unknown, { project, userId }: AccountOwner): boolean {
  const scope = isPlainRecord(record) && record["scope"];
  return isPlainRecord(scope) && scope["project"] === project && scope["userId"] === userId;
}

function readableRecord(record: unknown): LearningOutboxRecord | undefined {
  try {
    const { scope } = record as LearningOutboxRecord;
    return parseOutboxRecord(record, scope, "");
  } catch {
    return undefined;
  }
}

function announce(notice: { readonly key: string } | { readonly deleted: string }): void {
  notices.post(notice);
  tell(name, notice);
}
