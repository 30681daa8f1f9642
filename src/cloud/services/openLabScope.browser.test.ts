/*
 * Opens the lab space of one workspace twice, first with an open account and then with an
 * unfinished erasure in the local journal. The order matters, because the journal record stays and
 * would block the first opening.
 */
import { expect, test, vi } from "vitest";
import { dataActionKey, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { labScope } from "../../domain/services/labTasks.testing";
import { commitJournal } from "../../state/journal/commitJournal";
import { currentLearningGeneration } from "../learner/learnerGeneration";
import { openLabScope } from "./openLabScope";
import { learner, standInServices } from "./services.testing";

vi.mock("../../platform/settings/builtSettings", async () => (await import("./services.testing")).builtSettings);

const services = standInServices();
const workspace = { kind: "learner", projectUrl: labScope.projectUrl, userId: learner } as const;
const { state: stateKey } = workspaceStorageKeys(workspace);
/**
 * Used in the account's answer and in the journal record, so the two agree on the data.
 */
const dataStamp = "a".repeat(64);
const { signal } = new AbortController();

test("the lab opens the space that account and device agree on, and none while its records are being erased", async () => {
  const counts = { profile: 0, preferences: 0, heads: 0, events: 0, receipts: 0 };
  const space = { schemaVersion: 1, ownerId: learner, generation: 0, closed: false, dataStamp, counts };
  services.answer = () => Response.json({ ...space, serverTime: "2027-01-05T00:00:00Z" });
  // Generation 0 is a real generation and has to arrive as such, not as a missing value.
  expect(await openLabScope(workspace, signal)).toEqual({ ...labScope, generation: 0 });

  // The service's answer stays as it was, so the refusal below comes from this pending record.
  await commitJournal.commitJournalRecord(dataActionKey(stateKey), {
    version: 1,
    scope: stateKey,
    ownerId: learner,
    requestId: "22222222-2222-4222-8222-222222222222",
    operation: "erase",
    createdAt: "2027-01-05T00:00:00.000Z",
    localFingerprint: dataStamp,
    remote: { generation: 0, closed: false, dataStamp },
    phase: "pending",
  });
  await expect(openLabScope(workspace, signal)).rejects.toThrow("账号数据操作尚待核对");
  // Throws at once instead of rejecting, and so needs the wrapping function.
  expect(() => currentLearningGeneration(learner)).toThrow("账号数据操作尚待核对");
});
