/*
 * Checks two promises of account exports in a browser: pages share one export job, and records
 * stay exportable when they can't be read. The first test walks a job through being made, cleared
 * and replaced, and tries every call with the outdated job. The second damages a stored record on
 * purpose and builds the device export from it. Each test makes its own learner with a new id, so
 * neither meets the other's records.
 */
import { expect, test } from "vitest";
import { newUuid } from "../../domain/base/ids";
import {
  commitStampKey,
  growthGuardKey,
  type LearnerWorkspace,
  workspaceStorageKeys,
} from "../../domain/learner/storageKeys";
import { commitJournal } from "../../state/journal/commitJournal";
import { buildDeviceExport } from "./deviceExport";
import { clearCloudExportJob, confirmCloudExportJob, ensureCloudExportJob, readCloudExportJob } from "./exportJob";

const learner = (): LearnerWorkspace => ({ kind: "learner", projectUrl: "https://learn.example", userId: newUuid() });

test("pages that export at the same time work on one snapshot, and a cleared one ends for all of them", async () => {
  const workspace = learner();
  const [one, other] = await Promise.all([1, 2].map(() => ensureCloudExportJob(workspace, 0, null)));
  expect(one).toEqual(other);
  await clearCloudExportJob(workspace, one!.requestId);
  // A page that still holds the cleared job is refused; it doesn't get a new one silently.
  await expect(ensureCloudExportJob(workspace, 0, other!)).rejects.toThrow("导出任务已被其他页面更新");
  const next = await ensureCloudExportJob(workspace, 1, null);
  await expect(clearCloudExportJob(workspace, one!.requestId)).rejects.toThrow("新任务保持");
  const manifest = { exportId: one!.requestId } as Parameters<typeof confirmCloudExportJob>[2];
  await expect(confirmCloudExportJob(workspace, one!, manifest)).rejects.toThrow("另一页面已更新导出任务");
  // `next` was made with 1, so asking with 2 is refused, and the read below shows that it stays
  // stored.
  await expect(ensureCloudExportJob(workspace, 2, next)).rejects.toThrow("其他学习空间");
  expect(await readCloudExportJob(workspace)).toEqual(next);
});

test("a record that can't be used any more can still be exported", async () => {
  const workspace = learner();
  const { state } = workspaceStorageKeys(workspace);
  const raw = await commitJournal.commitJournalRecord(state, { displayName: "Ada" });
  // The stamp goes, too: while it stays, this page trusts what it has written itself.
  const damage = new Map([
    [growthGuardKey(state)!, { revision: 1, raw: "{" }],
    [commitStampKey(state)!, undefined],
  ]);
  const nothing = async () => undefined;
  await commitJournal.change("Not damaged", nothing, () => ({ commits: damage, learning: undefined }));
  // Proves that the damage is noticed by the checked read; otherwise the export below would show
  // nothing.
  await expect(commitJournal.readRawJournalRecord(state)).rejects.toThrow("成长奖励保护记录损坏");
  expect((await buildDeviceExport(workspace)).records).toMatchObject({ mainRaw: raw, dataActionRaw: null });
});
