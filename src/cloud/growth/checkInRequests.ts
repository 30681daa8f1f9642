import { newUuid } from "../../domain/base/ids";
import type { DayKey } from "../../domain/base/instants";
import { isPlainRecord } from "../../domain/base/schema";
import {
  GrowthStorageError,
  type LearnerGrowthRecord,
  learnerGrowthRecordKey,
  type LearnerGrowthScope,
  parseLearnerGrowthRecord,
  withCheckinReceipt,
  withCheckinRequest,
  withGrowthSnapshot,
  withoutCheckinRequest,
} from "../../domain/growth/checkInRecord";
import { type CheckinReceipt, parseCheckinReceipt, parseGrowthSnapshot } from "../../domain/growth/checkInReply";
import { broadcast } from "../../platform/broadcast";
import { allOf, answerOf, ObjectDatabase } from "../../platform/objectDatabase";
import { stoppable } from "../../platform/stoppable";
import { hear, tell } from "../../platform/windowEvents";

/**
 * Check-ins of an account that its backend hasn't confirmed yet. They outlive the page and the account's other records on this
 * device, so that a lost answer costs no day and pays none twice.
 */
const name = "tarnel-learner-growth-v1";
const changes = broadcast(name);
const failure = () => new GrowthStorageError();
const database = new ObjectDatabase({
  name,
  version: 1,
  stores: ["accounts"],
  openFailure: failure,
  blockedFailure: failure,
});

export async function readLearnerGrowthRecord(scope: LearnerGrowthScope): Promise<LearnerGrowthRecord> {
  const key = learnerGrowthRecordKey(scope);
  return safely(() =>
    database.read(["accounts"], failure, async ({ accounts }) => knownRecord(scope, await readStored(accounts, key))),
  );
}

/** Keeps the newest state that the backend told, and gives the record with it. */
export async function storeLearnerGrowthSnapshot(
  scope: LearnerGrowthScope,
  answer: unknown,
): Promise<LearnerGrowthRecord> {
  const snapshot = parseGrowthSnapshot(answer);
  return update(scope, (known) => withGrowthSnapshot(known, snapshot));
}

export function beginCheckinRequest(scope: LearnerGrowthScope, rewardDate: DayKey): Promise<LearnerGrowthRecord> {
  return update(scope, (known) => withCheckinRequest(known, rewardDate, newUuid()));
}

export async function settleCheckinRequest(
  scope: LearnerGrowthScope,
  answer: CheckinReceipt,
): Promise<LearnerGrowthRecord> {
  const receipt = parseCheckinReceipt(answer, answer.eventId);
  return update(scope, (known) => withCheckinReceipt(known, receipt));
}

/** Its day is over: the request ends without a reward. */
export function dropCheckinRequest(scope: LearnerGrowthScope, eventId: string): Promise<LearnerGrowthRecord> {
  return update(scope, (known) => withoutCheckinRequest(known, eventId));
}

/** For deleted accounts: nothing is kept for this one any more, whatever older pages still try. */
export async function deleteLearnerGrowthRecord(scope: LearnerGrowthScope): Promise<void> {
  const key = learnerGrowthRecordKey(scope);
  await safely(() =>
    database.update(
      ["accounts"],
      failure,
      async () => undefined,
      (_, { accounts }) => {
        accounts.put({ deleted: true }, `deleted:${key}`);
        accounts.delete(key);
      },
    ),
  );
  announce(key);
}

/** Hears of every change, also of those made by other tabs. Gives the function that ends it. */
export function subscribeLearnerGrowth(scope: LearnerGrowthScope, changed: () => void): () => void {
  const key = learnerGrowthRecordKey(scope);
  return stoppable((signal) => {
    hear(name, (changedKey) => changedKey === key && changed(), signal);
    const stop = changes.subscribe((message) => isPlainRecord(message) && message["key"] === key && changed());
    signal.addEventListener("abort", stop);
  });
}

async function update(
  scope: LearnerGrowthScope,
  change: (known: LearnerGrowthRecord) => LearnerGrowthRecord,
): Promise<LearnerGrowthRecord> {
  const key = learnerGrowthRecordKey(scope);
  const { known, next } = await safely(() =>
    database.update(
      ["accounts"],
      failure,
      ({ accounts }) => readStored(accounts, key),
      (stored, { accounts }) => {
        const before = knownRecord(scope, stored);
        const after = change(before);
        if (after !== before) accounts.put(after, key);
        return { known: before, next: after };
      },
    ),
  );
  if (next !== known) announce(key);
  return next;
}

function readStored(accounts: IDBObjectStore, key: string) {
  return allOf({
    record: answerOf<unknown>(accounts.get(key)),
    deletion: answerOf<unknown>(accounts.get(`deleted:${key}`)),
  });
}

function knownRecord(scope: LearnerGrowthScope, { record, deletion }: { record: unknown; deletion: unknown }) {
  if (deletion !== undefined) throw failure();
  return parseLearnerGrowthRecord(record, scope);
}

function announce(key: string): void {
  changes.post({ key });
  tell(name, key);
}

/** Browsers refuse databases with errors of their own. */
async function safely<Result>(work: () => Promise<Result>): Promise<Result> {
  try {
    return await work();
  } catch {
    throw failure();
  }
}
