import { newUuid } from "../../domain/base/ids";
import { optional, record, text } from "../../domain/base/schema";
import { broadcast } from "../../platform/broadcast";
import { storedText } from "../../platform/textStore";
import { type SideText, SideTexts, newestFirst } from "../sideStores/sideTexts";
import {
  type Account,
  type AccountEpoch,
  type StudyTimeScope,
  accountPrefix,
  isSameScope,
} from "../sideStores/studyTimeScope";
import { type PendingStudyTimeEvent, parsePendingStudyTime } from "./pendingEvent";

/**
 * Study time on its way into the learner's document. Lessons report here, also while the document can't be written; the
 * store counts each total and then removes it.
 */
export interface PendingStudyTimeEntry extends SideText {
  /** Missing when the text is damaged or doesn't belong under its key. */
  readonly event: PendingStudyTimeEvent | undefined;
}

const store = "tarnel-study-time-v1";
const maxLive = 2000;

const texts = new SideTexts({
  folder: "pending",
  hasRoom: (live, replaced) => live < maxLive || replaced > 0,
  hides: (marker, raw) => marker["raw"] === raw,
});
const revocations = broadcast("tarnel-study-time-revocations-v1");
/** Without an epoch the account is gone. */
const revocation = record({ project: text(), account: text(), epoch: optional(text()) });

// What this page heard of accounts, for when local storage can't tell.
const revokedAccounts = new Set<string>();
const epochs = new Map<string, string>();

export const subscribePendingStudyTime = texts.changes.subscribe;
export const pendingStudyTimeVersion = texts.changes.version;
export const hasWindowOnlyStudyTime = texts.hasTemporary;

/** Takes a session's total so far. False when the account's records have begun anew or are gone. */
export function writePendingStudyTime(
  scope: StudyTimeScope,
  session: string,
  lesson: string,
  milliseconds: number,
): boolean {
  const { project, account, epoch, source } = scope;
  const edit = newUuid();
  const event: PendingStudyTimeEvent = {
    format: "tarnel-study-time",
    version: 1,
    scope: { project, account, epoch, source },
    session,
    edit,
    lesson,
    source,
    milliseconds,
    updatedAt: new Date().toISOString(),
  };
  const raw = JSON.stringify(event);
  if (!parsePendingStudyTime(raw)) throw new Error("学习时长事件无效。");
  if (!isAccepted(scope)) return false;
  texts.replace(`${scopePrefix(scope)}${session}:`, edit, raw);
  return true;
}

export function listPendingStudyTime(scope: StudyTimeScope): { entries: PendingStudyTimeEntry[]; failed: boolean } {
  if (isRevoked(accountOf(scope))) return { entries: [], failed: false };
  const { texts: found, failed } = texts.list(scopePrefix(scope));
  const entries = found.map((entry) => ({ ...entry, event: eventOf(scope, entry.key, entry.raw) }));
  return { entries: newestFirst(entries, ({ event }) => event?.updatedAt), failed };
}

/** The entries that can be counted. `damaged` when there are others. */
export function listValidPendingStudyTime(scope: StudyTimeScope) {
  const { entries, failed } = listPendingStudyTime(scope);
  const valid = entries.flatMap((entry) => (entry.event ? [{ ...entry, event: entry.event }] : []));
  return { entries: valid, failed, damaged: valid.length < entries.length };
}

export function isStandardPendingStudyTimeKey(scope: StudyTimeScope, key: string, raw: string): boolean {
  return eventOf(scope, key, raw) !== undefined;
}

/** Whether exactly this entry still waits to be counted. */
export function isPendingStudyTimeLive(scope: StudyTimeScope, key: string, raw: string): boolean {
  return key.startsWith(scopePrefix(scope)) && !isRevoked(accountOf(scope)) && texts.isLive(key, raw);
}

/** For counted entries. False when local storage failed. */
export function removePendingStudyTimeEntry({ key, raw }: Pick<SideText, "key" | "raw">): boolean {
  if (texts.remove(key, raw)) return true;
  // Nothing would be lost with this page any more.
  texts.dropTemporary((heldKey, heldRaw) => heldKey === key && heldRaw === raw);
  return false;
}

/** For entries that the learner doesn't want counted. */
export function dismissPendingStudyTime(scope: StudyTimeScope, key: string, raw: string): boolean {
  if (!isPendingStudyTimeLive(scope, key, raw)) return false;
  if (isStandardPendingStudyTimeKey(scope, key, raw)) return texts.remove(key, raw);
  return texts.hide(key, raw, { epoch: scope.epoch, raw });
}

/**
 * Ends whatever waits for another epoch. Without an epoch the account is gone, for good. False when something may be
 * left in local storage.
 */
export function setPendingStudyTimeEpoch(project: string, account: string, epoch?: string): boolean {
  const prefix = accountOf({ project, account });
  remember(prefix, epoch);
  let stored = true;
  try {
    localStorage.setItem(epoch === undefined ? `${prefix}revoked` : `${prefix}epoch`, epoch ?? "1");
  } catch {
    stored = false;
  }
  revocations.post(epoch === undefined ? { project, account } : { project, account, epoch });
  return texts.clear(prefix, epoch) && stored;
}

/** Whether study time of this epoch is refused, because the account was last seen in another. */
export function expectsOtherEpoch(scope: AccountEpoch): boolean {
  const prefix = accountOf(scope);
  return (storedText(`${prefix}epoch`) || epochs.get(prefix) || scope.epoch) !== scope.epoch;
}

revocations.subscribe((message) => {
  const heard = revocation(message);
  if (!heard) return;
  const account = accountOf(heard);
  remember(account, heard.epoch);
  texts.dropOtherEpochs(account, heard.epoch);
  texts.changes.raise();
});

window.addEventListener("storage", ({ key }) => {
  if (key !== null && !key.startsWith(`${store}:`)) return;
  texts.dropTemporary((_, raw) => {
    const event = parsePendingStudyTime(raw);
    return event !== undefined && !isAccepted(event.scope);
  });
  texts.changes.raise();
});

function remember(account: string, epoch: string | undefined): void {
  if (epoch === undefined) revokedAccounts.add(account);
  else epochs.set(account, epoch);
}

function isAccepted(scope: AccountEpoch): boolean {
  return !isRevoked(accountOf(scope)) && !expectsOtherEpoch(scope);
}

function isRevoked(account: string): boolean {
  if (storedText(`${account}revoked`) === "1") revokedAccounts.add(account);
  return revokedAccounts.has(account);
}

function eventOf(scope: StudyTimeScope, key: string, raw: string): PendingStudyTimeEvent | undefined {
  const event = parsePendingStudyTime(raw);
  return event && key === `${scopePrefix(scope)}${event.session}:${event.edit}` && isSameScope(event.scope, scope)
    ? event
    : undefined;
}

function scopePrefix(scope: StudyTimeScope): string {
  return `${accountOf(scope)}pending:${encodeURIComponent(scope.epoch)}:${encodeURIComponent(scope.source)}:`;
}

function accountOf(scope: Account): string {
  return accountPrefix(store, scope);
}
