/*
 * Runs the sync against the in-memory account and looks at both ends: the rows of the account, and
 * the queue and answers on the device. Answers given on the device wait in its queue until a sync
 * sends them, while direct saves on the backend play another device. Together the tests cover
 * changes sent in order, a lost answer, a conflict settled either way and replies that must be
 * refused. Within a test the steps build on each other, since revisions count on from one step to
 * the next.
 */
import { expect, test, vi } from "vitest";
import { canonicalPreferenceJson, type EntryPreferenceValue } from "../../domain/entry/preferenceValue";
import { readSettings } from "../../platform/settings/settings";
import {
  readLocalPreference,
  readPreferenceQueue,
  updateLocalPreference,
} from "../../state/questionnaire/localPreferences";
import { PreferenceBackend } from "./preferenceBackend.testing";
import { resolvePreferenceConflict, syncLearnerPreferences } from "./preferenceSync";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({ VITE_LEARNER_SERVICE_ADDRESS: "https://learners.example", VITE_LEARNER_SERVICE_KEY: "key" }),
}));

const backend = new PreferenceBackend();
const { signal } = new AbortController();
const answers = (start: 0 | 1): EntryPreferenceValue => ({ version: 1, answers: { start } });
const bot = { version: 1, quiz: { at: "skill", answers: { start: 0 } } };

async function newDevice() {
  const { workspace, stamp } = await backend.newLearner();
  return {
    workspace,
    stamp,
    // Reads the current revision first, so that answers can follow one another without the test
    // counting revisions.
    async answer(start: 0 | 1) {
      const { revision } = await readLocalPreference(workspace, "entry");
      const change = { answers: { start }, question: 1 };
      return updateLocalPreference(workspace, "entry", revision, stamp, (journey) => ({ ...journey, ...change }));
    },
    sync: (visit = signal) => syncLearnerPreferences(workspace, stamp, visit),
    queue: () => readPreferenceQueue(workspace),
    read: async () => (await readLocalPreference(workspace, "entry")).value,
  };
}

test("changes reach the account one after the other, and other devices' answers this one", async () => {
  const device = await newDevice();
  await device.answer(1);
  // Both answers are sent: the first expects revision 0 and makes it 1, the second expects 1 and
  // makes it 2.
  await device.answer(0);
  backend.save("challenge", bot);
  await device.sync();
  expect(backend.rows).toMatchObject([
    { kind: "challenge", revision: 1 },
    { kind: "entry", revision: 2, value: answers(0) },
  ]);
  expect(await device.queue()).toMatchObject({ pending: [], problems: {} });
  expect((await readLocalPreference(device.workspace, "challenge")).value).toEqual(bot);

  backend.save("entry", answers(1));
  await device.sync();
  expect(await device.read()).toEqual(answers(1));
});

test("after a lost answer the same request is sent again and counts once", async () => {
  const device = await newDevice();
  await device.answer(1);
  backend.fault = () => Response.error();
  await expect(device.sync()).rejects.toThrow("偏好服务暂不可用");
  expect(await device.queue()).toMatchObject({ pending: [{}], problems: { entry: { kind: "network" } } });
  await device.sync();
  expect(backend.rows).toMatchObject([{ revision: 1 }]);
  expect(await device.queue()).toMatchObject({ pending: [], problems: {} });
});

test("when another device was faster, the learner chooses, and the other questionnaire goes on", async () => {
  const device = await newDevice();
  const { workspace, stamp } = device;
  await device.answer(1);
  backend.save("entry", answers(0));
  // Gives the canonical text by which the view tells what the local answers were.
  const isSame = (value: unknown) => canonicalPreferenceJson("entry", value);
  await updateLocalPreference(workspace, "challenge", 0, stamp, () => ({ at: "skill", answers: { start: 0 } }));
  // Doesn't reject: a conflict holds back its own kind only, and the sync goes on to the
  // challenge.
  await device.sync();
  expect(await device.queue()).toMatchObject({
    pending: [{ kind: "entry" }],
    problems: { entry: { kind: "conflict" } },
  });
  expect(backend.rows).toMatchObject([{ kind: "entry", revision: 1 }, { kind: "challenge" }]);

  const { pending } = await device.queue();
  // Revision 1 is the row that the other device saved. The local answer is then saved on top of it
  // as revision 2.
  const seen = { revision: 1, local: isSame(answers(1)), pendingIds: pending.map(({ id }) => id) };
  await resolvePreferenceConflict(workspace, "entry", "local", stamp, seen, signal);
  await device.sync();
  expect(backend.rows).toMatchObject([{ kind: "challenge" }, { kind: "entry", revision: 2, value: answers(1) }]);

  // Makes revision 3, so the first waiting answer meets a conflict and the sync skips the second.
  backend.save("entry", answers(0));
  await device.answer(0);
  await device.answer(1);
  await device.sync();
  const conflict = await device.queue();
  const view = { revision: 3, local: isSame(answers(1)), pendingIds: conflict.pending.map(({ id }) => id) };
  await resolvePreferenceConflict(workspace, "entry", "cloud", stamp, view, signal);
  expect(await device.read()).toEqual(answers(0));
  expect(await device.queue()).toMatchObject({ pending: [], problems: {} });
});

test("nothing is taken in that can't be the learner's, or comes too late", async () => {
  const device = await newDevice();
  backend.save("entry", answers(1));
  const visit = new AbortController();
  backend.fault = () => {
    // The visit ends while the answer is under way, so rows that are valid in themselves still
    // must not be taken in.
    visit.abort();
    return Response.json(backend.rows);
  };
  await expect(device.sync(visit.signal)).rejects.toThrow("学习者空间已关闭");
  backend.rows = backend.rows.map((row) => ({ ...row, owner_id: "somebody" }));
  await expect(device.sync()).rejects.toThrow("偏好记录归属");
  expect((await device.queue()).heads).toEqual({});

  backend.save("entry", answers(1));
  await device.sync();
  // The device already knows an entry record, so an empty account is an error and the answers on
  // the device stay.
  backend.rows = [];
  await expect(device.sync()).rejects.toThrow("偏好服务缺少已有账户记录");
  expect(await device.read()).toEqual(answers(1));
});
