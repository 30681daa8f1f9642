import { beforeEach, expect, test, vi } from "vitest";
import { newUuid } from "../../domain/base/ids";
import { createDefaultLearnerState } from "../../domain/learner/learnerDocument";
import { dataActionKey, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { readSettings } from "../../platform/settings/settings";
import { withStorageLock } from "../../platform/storageLock";
import { listOutboxRecords, updateOutboxRecord } from "../../state/cloudLessons/outbox";
import { commitJournal } from "../../state/journal/commitJournal";
import { listSelectionLibrary, writeSelectionCopy } from "../../state/selectionCopies/selectionCopies";
import { readDataAction } from "../learner/dataActions";
import { prepareDamagedDataActionStop, stopDamagedDataAction } from "./damagedDataAction";
import {
  confirmDataAction,
  continueDataAction,
  prepareDataActionRecheck,
  previewDataAction,
  readDataActionStatus,
} from "./dataActionFlow";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({
    VITE_LEARNER_SERVICE_ADDRESS: "https://learner.example",
    VITE_LEARNER_SERVICE_KEY: "public",
  }),
}));

const projectUrl = "https://learner.example";

/** The learner's space as the service keeps it. */
const cloud = { userId: "", generation: 0, closed: false, done: new Map<string, number>(), losesAnswer: false };

beforeEach(() => {
  Object.assign(cloud, { userId: newUuid(), generation: 0, closed: false, done: new Map(), losesAnswer: false });
  const session = { access_token: "a", refresh_token: "r", expires_at: 2 ** 40, user: { id: cloud.userId } };
  localStorage.setItem("tarnel-learner-auth-v1:https%3A%2F%2Flearner.example", JSON.stringify(session));
  vi.spyOn(window, "fetch").mockImplementation(async (...call) => {
    const request = new Request(...call);
    const operation = /rpc\/(\w+?)_learner_data/.exec(request.url)?.[1];
    if (operation !== "erase" && operation !== "reopen") return Response.json(stateOfCloud());
    const { p_request_id: requestId } = (await request.json()) as { p_request_id: string };
    const replayed = cloud.done.has(requestId);
    if (!replayed) {
      cloud.generation += 1;
      cloud.closed = operation === "erase";
      cloud.done.set(requestId, cloud.generation);
    }
    if (cloud.losesAnswer) throw new TypeError("Failed to fetch");
    const acceptedGeneration = cloud.done.get(requestId);
    const receipt = { ownerId: cloud.userId, requestId, operation, acceptedGeneration, replayed };
    return Response.json({ ...receipt, completedAt: "2027-01-05T00:00:00Z", state: stateOfCloud() });
  });
});

function stateOfCloud() {
  const { userId: ownerId, generation, closed } = cloud;
  const counts = { profile: 0, preferences: 0, heads: 0, events: 0, receipts: 0 };
  const stamp = { dataStamp: `${generation}`.padStart(64, "0"), serverTime: "2027-01-05T00:00:00Z" };
  return { schemaVersion: 1, ownerId, generation, closed, counts, ...stamp };
}

async function newLearner() {
  const workspace = { kind: "learner", projectUrl, userId: cloud.userId } as const;
  const { state } = workspaceStorageKeys(workspace);
  const learn = (name: string) =>
    commitJournal.commitJournalRecord(state, { ...document, displayName: name, __writeEpoch: "before" });
  const document = createDefaultLearnerState(Date.now());
  await learn("小林");
  return { workspace, state, learn };
}

test("while the cloud is silent, the learner's records stay open to every page", async () => {
  const { workspace, state } = await newLearner();
  const looks = [() => readDataActionStatus(workspace), () => previewDataAction(workspace, "erase")];
  for (const look of looks) {
    let answer = () => {};
    const fetch = vi.spyOn(window, "fetch");
    fetch.mockReturnValueOnce(new Promise((resolve) => (answer = () => resolve(Response.json(stateOfCloud())))));
    fetch.mockClear();
    const looking = look();
    await expect.poll(() => fetch.mock.calls.length).toBe(1);
    await withStorageLock(lockNames.learnerState(state), async () => answer(), AbortSignal.timeout(30_000));
    await looking;
  }
});

test("an erase leaves no answers beside the record, and old pages add none", async () => {
  const { workspace, state } = await newLearner();
  const scope = { project: projectUrl, account: state, epoch: "before", source: "courses", lesson: "day-1" };
  const choices = { pageIndex: 0, stepIdentity: "q1", answers: { q1: ["A"] }, matching: {} };
  writeSelectionCopy(scope, "lesson", "Day 1", choices);
  expect(listSelectionLibrary(scope).entries).toHaveLength(1);

  const done = await confirmDataAction(workspace, await previewDataAction(workspace, "erase"));
  expect(done).toMatchObject({ phase: "complete", receipt: { generation: 1, closed: true } });
  expect(Object.keys(localStorage).filter((key) => key.includes("day-1"))).toEqual([]);
  expect(() => writeSelectionCopy(scope, "lesson", "Day 1", choices)).toThrow("账户周期已变化");
  expect(await readDataActionStatus(workspace)).toMatchObject({ localGeneration: 1, local: { lessons: 0 } });
});

test("an erase leaves nothing queued that would reach the next learning space", async () => {
  const { workspace } = await newLearner();
  const owner = { project: projectUrl, userId: cloud.userId };
  const lesson = { sourceId: "main", courseId: "basics", lessonId: "day-1", version: 1 };
  const scope = { ...owner, ...lesson, contentOrigin: "https://courses.example" };
  await updateOutboxRecord(scope, (known) => ({ ...known, started: true }));
  expect(await listOutboxRecords(owner)).toHaveLength(1);
  await confirmDataAction(workspace, await previewDataAction(workspace, "erase"));
  expect(await listOutboxRecords(owner)).toEqual([]);
});

test("after a lost answer the same request goes on, and clears nothing that the learner hasn't seen", async () => {
  const { workspace, learn } = await newLearner();
  const preview = await previewDataAction(workspace, "erase");
  const { requestId } = preview.action;
  cloud.losesAnswer = true;
  await expect(confirmDataAction(workspace, preview)).rejects.toThrow("账号数据服务暂不可用");
  expect(await readDataAction(workspace)).toMatchObject({ requestId, phase: "pending" });
  await expect(previewDataAction(workspace, "erase")).rejects.toThrow("账号数据操作尚待核对");

  cloud.losesAnswer = false;
  await learn("小溪");
  await expect(continueDataAction(workspace, requestId)).rejects.toThrow("本机记录已变化，尚未清理");
  const recheck = await prepareDataActionRecheck(workspace, requestId);
  expect(await continueDataAction(workspace, requestId, recheck)).toMatchObject({ requestId, phase: "complete" });
  expect(cloud.generation).toBe(1);
});

test("nothing is cleared here once the cloud has moved on", async () => {
  const { workspace, state } = await newLearner();
  const preview = await previewDataAction(workspace, "erase");
  cloud.losesAnswer = true;
  await expect(confirmDataAction(workspace, preview)).rejects.toThrow("账号数据服务暂不可用");
  Object.assign(cloud, { losesAnswer: false, generation: 2, closed: false });
  await expect(continueDataAction(workspace, preview.action.requestId)).rejects.toThrow("云端后来又建立了其他空间");
  expect(await readDataAction(workspace)).toMatchObject({ phase: "stopped" });
  expect(await commitJournal.readLatestCommittedRaw(state)).toContain("小林");
  // This device can still be brought in line.
  const aligned = await confirmDataAction(workspace, await previewDataAction(workspace, "align"));
  expect(aligned).toMatchObject({ phase: "complete", receipt: { generation: 2, closed: false } });
});

test("a damaged request ends without touching anything", async () => {
  const { workspace, state } = await newLearner();
  await commitJournal.commitJournalRecord(dataActionKey(state), { version: 1, phase: "pending" });
  await expect(previewDataAction(workspace, "erase")).rejects.toThrow("账号数据操作记录无效");
  const stopped = await stopDamagedDataAction(workspace, await prepareDamagedDataActionStop(workspace));
  expect(stopped).toMatchObject({ phase: "stopped", retiredDamagedHash: expect.any(String) });
  expect(await readDataAction(workspace)).toEqual(stopped);
  expect((await commitJournal.readLearningSyncRecord(state)).paused).toBe(true);
  expect(await commitJournal.readLatestCommittedRaw(state)).toContain("小林");
  expect(cloud.generation).toBe(0);
});
