import { parsedRecord } from "../../domain/base/parsedRecord";
import { type Clean, integer, record, text } from "../../domain/base/schema";
import { broadcast } from "../../platform/broadcast";
import { SideTexts } from "../sideStores/sideTexts";
import { type Account, type AccountEpoch, accountPrefix } from "../sideStores/studyTimeScope";
import { parseSelectionCopy } from "./selectionCopy";

const store = "tarnel-lesson-selection-v1";
const maxLive = 200;

export const selectionTexts = new SideTexts({
  folder: "draft",
  hasRoom: (live) => live < maxLive,
  // Readable copies can be long, so their markers name them by their edits.
  hides: ({ raw: hidden, edit }, raw) =>
    hidden === raw || (edit !== undefined && edit === parseSelectionCopy(raw)?.edit),
});

const revocations = broadcast("tarnel-lesson-selection-revocations-v1");
const revocation = record({ project: text(), account: text() });
/** An epoch, and the revision of the learner's document in which it was last seen. */
const epochRecord = record({ epoch: text(), revision: integer() });

// What this page heard of accounts, for when local storage can't tell.
const revokedAccounts = new Set<string>();
const knownEpochs = new Map<string, Clean<typeof epochRecord>>();

/** Until an epoch was recorded, each is current. */
export function isSelectionEpochCurrent(owner: AccountEpoch): boolean {
  const account = selectionAccount(owner);
  learnStoredEpoch(account);
  return !revokedAccounts.has(account) && (knownEpochs.get(account)?.epoch ?? owner.epoch) === owner.epoch;
}

/** Of the account's record when a page last opened it; nothing when none has on this device. */
export function lastSeenRevision(project: string, account: string): number | undefined {
  const prefix = selectionAccount({ project, account });
  learnStoredEpoch(prefix);
  return knownEpochs.get(prefix)?.revision;
}

/** False when a newer document has another epoch, or when local storage failed. */
export function recordSelectionEpoch(project: string, account: string, epoch: string, revision: number): boolean {
  const prefix = selectionAccount({ project, account });
  learnStoredEpoch(prefix);
  const known = knownEpochs.get(prefix);
  const isOutdated = known && (known.revision > revision || (known.revision === revision && known.epoch !== epoch));
  if (isOutdated || revokedAccounts.has(prefix)) return false;
  knownEpochs.set(prefix, { epoch, revision });
  selectionTexts.dropOtherEpochs(prefix, epoch);
  return storeText(`${prefix}epoch`, JSON.stringify({ epoch, revision }));
}

/** Ends the copies of all other epochs. False when some may be left. */
export function startSelectionEpoch(project: string, account: string, epoch: string, revision: number): boolean {
  const recorded = recordSelectionEpoch(project, account, epoch, revision);
  return selectionTexts.clear(selectionAccount({ project, account }), epoch) && recorded;
}

/** Ends all copies of an account, for good. False when some may be left in local storage. */
export function revokeSelectionCopies(project: string, account: string): boolean {
  const prefix = selectionAccount({ project, account });
  revokedAccounts.add(prefix);
  const stored = storeText(`${prefix}epoch:revoked`, "1");
  revocations.post({ project, account });
  return selectionTexts.clear(prefix) && stored;
}

export function selectionAccount(owner: Account): string {
  return accountPrefix(store, owner);
}

revocations.subscribe((message) => {
  const revoked = revocation(message);
  if (!revoked) return;
  const prefix = selectionAccount(revoked);
  revokedAccounts.add(prefix);
  selectionTexts.dropOtherEpochs(prefix);
  selectionTexts.changes.raise();
});

window.addEventListener("storage", ({ key }) => {
  if (key !== null && !key.startsWith(`${store}:`)) return;
  selectionTexts.dropTemporary((_, raw) => {
    const copy = parseSelectionCopy(raw);
    return copy !== undefined && !isSelectionEpochCurrent(copy.scope);
  });
  selectionTexts.changes.raise();
});

/** Another page may have moved the account on, or ended it. */
function learnStoredEpoch(account: string): void {
  try {
    if (localStorage.getItem(`${account}epoch:revoked`) === "1") revokedAccounts.add(account);
    const stored = parsedRecord(localStorage.getItem(`${account}epoch`) ?? "");
    if (stored?.["revoked"] === true) revokedAccounts.add(account);
    const seen = epochRecord(stored);
    if (seen && seen.revision > (knownEpochs.get(account)?.revision ?? Number.NEGATIVE_INFINITY))
      knownEpochs.set(account, seen);
  } catch {
    // What this page knows already still holds.
  }
}

function storeText(key: string, value: string): boolean {
  try {
    localStorage.setItem(key, value);
    return true;
  } catch {
    return false;
  }
}
