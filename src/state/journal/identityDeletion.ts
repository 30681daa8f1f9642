/*
 * Deletes a learner from this device by putting tombstones in place of the stored records, and
 * answers questions about such deletions. The deletion is one journal change: it gathers the
 * learner's keys, checks the stored receipt against the request, then replaces the records,
 * cancels a plan bound to the learner and overwrites the learning value. Pages are told only after
 * that change has gone through. The other exported functions just read.
 */
import { isLowerCaseUuid } from "../../domain/base/ids";
import { parsedRecord } from "../../domain/base/parsedRecord";
import { isPlainRecord, oneOf, record } from "../../domain/base/schema";
import { writeEnvelopeOf } from "../../domain/base/writeEnvelope";
import { type LearningPlanHandoff, learningPlanHandoffKey, stripHandoffBinding } from "../../domain/entry/planHandoff";
import { identityCleanupKey, type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { keysFrom } from "../../platform/objectDatabase";
import { tell } from "../../platform/windowEvents";
import { type CommitJournal, commitJournal } from "./commitJournal";
import type { CommitRecord } from "./commitRecord";
import { committedText, revisionAfter } from "./journalChange";
import { commitAt } from "./journalDatabase";
import { readWebCopy, removeWebCopy } from "./webCopy";

const revisionRefusal = "本机注销版本超出范围。";

/**
 * Turns every record of a learner on this device into a tombstone that nothing can be written over. Only once the server
 * confirmed that the account is gone, which the cleanup receipt says. Can be repeated.
 */
export async function deleteIdentityLocally(
  workspace: LearnerWorkspace,
  requestId: string,
  journal: CommitJournal = commitJournal,
): Promise<void> {
  const { state, entry, questionnaire } = workspaceStorageKeys(workspace);
  if (!isLowerCaseUuid(requestId)) throw new Error("注销清理请求无效。");
  const receiptKey = identityCleanupKey(state);
  const handoffKey = learningPlanHandoffKey(workspace.projectUrl);
  // Scope, owner and request must all match. Both phases are accepted, so a deletion repeated
  // after the receipt was marked complete still passes.
  const confirmedReceipt = record({
    scope: oneOf(state),
    ownerId: oneOf(workspace.userId),
    requestId: oneOf(requestId),
    phase: oneOf("confirmed", "complete"),
  });

  const { space, commits } = await journal.change(
    "本机注销事务未提交，原记录保持。",
    async (stores) => {
      // The receipt lies under the same prefix but must survive: it is the proof checked below,
      // and a repeated run needs it again.
      const beside = (await keysFrom(stores.commits, `${state}:`)).filter((key) => key !== receiptKey);
      const keys = [entry, questionnaire, state, ...beside];
      const records = await Promise.all(keys.map((key) => commitAt(stores.commits, key)));
      const [receipt, handoff] = await Promise.all(
        [receiptKey, handoffKey].map((key) => commitAt(stores.commits, key)),
      );
      return { keys, records, receipt, handoff };
    },
    ({ keys, records, receipt, handoff }) => {
      if (!confirmedReceipt(parsedRecord(receipt?.raw ?? ""))) throw new Error("尚未核对云端注销回执，本机记录保持。");
      // Records that are tombstones already are skipped, so repeating doesn't raise their
      // revisions. A key without a record gets a tombstone too, at revision 1, which blocks a
      // first write there.
      const tombstones = keys.flatMap((key, index): [string, CommitRecord][] =>
        records[index]?.identityDeleted ? [] : [[key, tombstoneAfter(records[index], requestId)]],
      );
      // The handoff key belongs to the project, so the plan may be another learner's. It is then
      // left as it is.
      const cancelled = handoff && withoutLearner(handoff, workspace.userId);
      return {
        space: keys,
        commits: new Map([...tombstones, ...(cancelled ? [[handoffKey, cancelled] as const] : [])]),
        learning: { stateKey: state, value: { identityDeleted: true, privacyResetId: requestId } },
      };
    },
  );
  if (commits.has(handoffKey)) {
    removeWebCopy(handoffKey);
    journal.announce(handoffKey);
  }
  // Covers the keys that were skipped as well, so a repeated run announces them again.
  for (const key of space) journal.announce(key);
  tell("tarnel-workspace-rebuilt", { storageKey: state });
}

/** The texts of all receipts for learners of a project, as they are stored. */
export async function listIdentityCleanupReceipts(
  projectUrl: string,
  journal: CommitJournal = commitJournal,
): Promise<string[]> {
  const anyone = workspaceStorageKeys({
    kind: "learner",
    projectUrl,
    userId: "00000000-0000-0000-0000-000000000000",
  });
  const receipts = await journal.read("无法读取本机注销清理回执。", async ({ commits }) => {
    // The user id is the last 36 characters of the state key. Cutting it off leaves the prefix
    // that learners of this project share, so the id given above doesn't matter.
    const keys = await keysFrom(commits, anyone.state.slice(0, -36));
    const receiptKeys = keys.filter((key) => key.endsWith(identityCleanupKey("")));
    return Promise.all(receiptKeys.map((key) => commitAt(commits, key)));
  });
  return receipts.flatMap((receipt) => receipt?.raw ?? []);
}

export async function isIdentityDeletedLocally(key: string, journal: CommitJournal = commitJournal): Promise<boolean> {
  const { latest, cycleSnapshot } = await journal.readCommitSlots(key);
  if (latest?.identityDeleted) return true;
  // One copy with a tombstone is enough, even if the others still look alive. A tombstone without
  // an epoch doesn't count.
  return [readWebCopy(key), latest?.raw, cycleSnapshot?.raw].some((raw) => {
    const { epoch, isTombstone } = writeEnvelopeOf(parsedRecord(raw ?? "") ?? {});
    return isTombstone && epoch !== undefined;
  });
}

function tombstoneAfter(replaced: CommitRecord | undefined, requestId: string): CommitRecord {
  const revision = revisionAfter([replaced?.revision], revisionRefusal);
  const raw = committedText({ __identityDeleted: true, __writeEpoch: requestId }, revision);
  // decideCommit refuses by identityDeleted, and durableOnly keeps copies left elsewhere from
  // counting against the tombstone.
  return { revision, raw, durableOnly: true, identityDeleted: true };
}

/** A plan on its way into the deleted account names the learner and their address. */
function withoutLearner(handoff: CommitRecord, userId: string): CommitRecord | undefined {
  const plan = parsedRecord(handoff.raw);
  if (!plan || !isPlainRecord(plan.binding) || plan.binding.userId !== userId) return undefined;
  const revision = revisionAfter([handoff.revision], revisionRefusal);
  const cancelled = stripHandoffBinding(plan as unknown as LearningPlanHandoff, "cancelled");
  // Flags of the stored record, such as durableOnly, carry over. Only revision and text are new.
  return { ...handoff, revision, raw: committedText(cancelled, revision) };
}
