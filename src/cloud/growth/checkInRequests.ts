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
import { stoppable } from "../../platform/stoppable";
import { hear, tell } from "../../platform/windowEvents";
import { AccountRecords } from "../../state/sideStores/accountRecords";

/**
 * Check-ins of an account that its backend hasn't confirmed yet. They outlive the page and the account's other records on this
 * device, so that a lost answer costs no day and pays none twice.
 */
const name = "tarnel-learner-growth-v1";
const changes = broadcast(name);
const accounts = new AccountRecords(name, "accounts");
const failure = () => new GrowthStorageError();

export async function readLearnerGrowthRecord(scope: LearnerGrowthScope): Promise<LearnerGrowthRecord> {
  return update(scope, (known) => known);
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
  await accounts.forget(scope, failure);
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
  const parse = (stored: unknown) => parseLearnerGrowthRecord(stored, scope);
  const { record, isChanged } = await accounts.update(scope, key, parse, change, failure);
  if (isChanged) announce(key);
  return record;
}

function announce(key: string): void {
  changes.post({ key });
  tell(name, key);
}
