import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { createDefaultLearnerState } from "../../domain/learner/learnerDocument";
import { workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { readSettings } from "../../platform/settings/settings";
import { commitJournal } from "../../state/journal/commitJournal";
import { writeStampOf } from "../../state/localWriteStamp";
import { blockLearningSpace, currentLearningGeneration } from "../learner/learnerGeneration";
import { LearnerSync } from "./learnerSync";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({
    VITE_LEARNER_SERVICE_ADDRESS: "https://learner.example",
    VITE_LEARNER_SERVICE_KEY: "public",
  }),
}));

const userId = "00000000-0000-4000-8000-000000000001";
const workspace = { kind: "learner", projectUrl: "https://learner.example", userId } as const;
const { state: stateKey } = workspaceStorageKeys(workspace);
const sessionKey = "tarnel-learner-auth-v1:https%3A%2F%2Flearner.example";
const document = { ...createDefaultLearnerState(Date.now()), __writeEpoch: "epoch" };
const stamp = writeStampOf(document);
const store = { runLearningTransaction: async () => true, getLocalWriteStamp: () => stamp };
let stop = () => {};

beforeEach(async () => {
  const session = { access_token: "a", refresh_token: "r", expires_at: Date.now(), user: { id: userId } };
  localStorage.setItem(sessionKey, JSON.stringify(session));
  await commitJournal.commitJournalRecord(stateKey, document);
});
afterEach(() => stop());

test("one sync is enough to find out that the account is gone", async () => {
  vi.spyOn(window, "fetch").mockImplementation(async (input) => {
    const isToken = String(input instanceof Request ? input.url : input).includes("/token?");
    return Response.json({ code: "42501" }, { status: isToken ? 400 : 403 });
  });
  stop = new LearnerSync(workspace, store).start();
  await expect.poll(() => localStorage.getItem(sessionKey)).toBeNull();
});

test("while sync is paused, other services are asked for the learning space that the records belong to", async () => {
  await commitJournal.commitAttachedRecords(stateKey, [], stamp, (record) => ({
    ...record,
    paused: true,
    cloudGeneration: 2,
  }));
  const requests: string[] = [];
  let answer = (): Promise<Response> => Promise.reject(new TypeError("offline"));
  vi.spyOn(window, "fetch").mockImplementation((input) => {
    requests.push(new URL(input instanceof Request ? input.url : input).pathname.split("/").at(-1)!);
    return answer();
  });
  const sync = new LearnerSync(workspace, store);

  stop = sync.start();
  await expect.poll(() => sync.view.status().ready).toBe(true);
  expect(currentLearningGeneration(userId)).toBe(2);
  expect(sync.view.status().problem).toBe("");

  // As after an erase, once the learner has opened the new space.
  blockLearningSpace(userId, new Error("erasing"));
  const counts = { profile: 0, preferences: 0, heads: 0, events: 0, receipts: 0 };
  const status = { schemaVersion: 1, ownerId: userId, dataStamp: "a".repeat(64), counts, generation: 2, closed: false };
  answer = async () => Response.json({ ...status, serverTime: "2027-01-05T00:00:00Z" });
  await sync.run();
  expect(currentLearningGeneration(userId)).toBe(2);
  expect(new Set(requests)).toEqual(new Set(["get_learner_data_status"]));
});
