/*
 * Checks the handing out of private files on a phone that exists only in memory. Each test gets a
 * new phone and a new learner, and `deliver` sends a small report for that learner. What the phone
 * shared and what its cache still holds then show whether a file went out and whether a copy
 * stayed.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { newUuid } from "../../domain/base/ids";
import { learnerWorkspaceStorageKeys } from "../../domain/learner/storageKeys";
import { memoryPhone } from "../../platform/memoryPhone.testing";
import { replacePhone } from "../../platform/phone";
import { commitJournal } from "../../state/journal/commitJournal";
import { cleanupTemporaryExports, deliverPrivateExport, privacyResetStamp } from "./privateExport";

let phone = memoryPhone();
let workspace = learner();
beforeEach(() => {
  replacePhone((phone = memoryPhone()));
  workspace = learner();
});
afterEach(() => replacePhone(undefined));

function learner() {
  return { kind: "learner", projectUrl: "https://learn.example", userId: newUuid() } as const;
}

async function deliver(stamp?: string, signal?: AbortSignal) {
  // Without a stamp of its own, a test gets the current one, so that only the stale case fails on
  // it.
  const taken = stamp ?? (await privacyResetStamp(workspace));
  await deliverPrivateExport("strivana-report.json", "{}", "报告", workspace, taken, signal);
}

test("a phone shares the file and keeps no copy", async () => {
  await deliver();
  expect(phone.shared).toMatchObject([{ title: "报告", url: expect.stringContaining(workspace.userId) }]);
  expect(phone.files.size).toBe(0);
});

test("what was read before the space was rebuilt isn't handed out", async () => {
  const stamp = await privacyResetStamp(workspace);
  const { state } = learnerWorkspaceStorageKeys(workspace);
  // Gives the learner's sync record another reset id, which is what makes the earlier stamp stale.
  await commitJournal.change(
    "Not rebuilt",
    async () => undefined,
    () => ({
      commits: new Map(),
      learning: { stateKey: state, value: { privacyResetId: newUuid() } },
    }),
  );
  await expect(deliver(stamp)).rejects.toThrow("账号空间已重建");
  await expect(deliver(undefined, AbortSignal.abort())).rejects.toThrow("aborted");
  // Neither the stale export nor the aborted one got as far as the share sheet.
  expect(phone.shared).toEqual([]);
  await deliver();
  expect(phone.shared).toHaveLength(1);
});

test("learners hear of a file that stays behind, and a later clean-up takes only their own", async () => {
  // Writing and listing still reach the same files; only removing fails.
  const stuck = { ...phone.cacheFiles, remove: async () => Promise.reject(new Error("Busy")) };
  replacePhone({ ...phone, cacheFiles: stuck });
  await expect(deliver()).rejects.toThrow("临时导出文件清理尚未确认");
  expect(phone.files.size).toBe(1);
  // The phone can remove files again, and the stuck one is still in its cache.
  replacePhone(phone);
  await phone.cacheFiles.write("strivane-cloud-data-old.json", "{}");
  await phone.cacheFiles.write("learner-data-exports/other/file.json", "{}");
  // The old file in the root is counted but left, and so is the other learner's directory; only
  // the stuck file goes.
  expect(await cleanupTemporaryExports(workspace)).toEqual({ unattributedFiles: 1 });
  expect([...phone.files.keys()]).toEqual(["strivane-cloud-data-old.json", "learner-data-exports/other/file.json"]);
});
