import { lockNames } from "../platform/lockNames";
import { withStorageLock } from "../platform/storageLock";
import { succeeds } from "../platform/waiting";
import { purgeNoteDrafts } from "./retiredNotes/noteDrafts";
import { recordSelectionEpoch, startSelectionEpoch } from "./selectionCopies/selectionEpoch";
import { purgeStudyArchive } from "./studyTime/archivedSessions";
import { expectsOtherEpoch, setPendingStudyTimeEpoch } from "./studyTime/pendingStudyTime";
import type { AccountEpoch } from "./sideStores/studyTimeScope";

/**
 * Ends whatever the side stores hold for older epochs of a learner's document. To be called under the document's lock,
 * once the new epoch is committed. False when something is left: then it can be tried again.
 */
export async function moveSideStores(owner: AccountEpoch, revision: number): Promise<boolean> {
  const { project, account, epoch } = owner;
  const done = [
    startSelectionEpoch(project, account, epoch, revision),
    setPendingStudyTimeEpoch(project, account, epoch),
    await succeeds(purgeStudyArchive(project, account, epoch)),
    purgeNoteDrafts(account),
  ];
  return done.every(Boolean);
}

/** The same from outside the lock. Nothing happens, and nothing is told, when the document has moved on meanwhile. */
export function retrySideStores(
  owner: AccountEpoch,
  revision: number,
  readEpoch: () => Promise<string | undefined>,
): Promise<boolean | undefined> {
  return withStorageLock(lockNames.learnerState(owner.account), async () =>
    (await readEpoch()) === owner.epoch ? moveSideStores(owner, revision) : undefined,
  );
}

/**
 * To be told, outside the lock, of each epoch that the learner's document shows. The document of an erased or reopened
 * learning space comes from elsewhere, with an epoch that the side stores haven't heard of: unless they move to it, no
 * study time would ever count again.
 */
export async function noticeEpoch(
  owner: AccountEpoch,
  revision: number,
  readEpoch: () => Promise<string | undefined>,
): Promise<boolean | undefined> {
  recordSelectionEpoch(owner.project, owner.account, owner.epoch, revision);
  return expectsOtherEpoch(owner) ? retrySideStores(owner, revision, readEpoch) : undefined;
}
