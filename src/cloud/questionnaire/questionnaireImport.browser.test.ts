/*
 * Takes a guest's questionnaires into a fresh account and follows them through preview, plan,
 * commit and sync. Before each test the device holds a finished entry journey and a challenge with
 * one answer, both stored for the guest. Reads of the account go to the in-memory backend, which
 * also plays the other device. The tests show that a commit can be repeated, that an unreadable
 * questionnaire costs only itself, and that a stale plan is refused as a whole.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { finishedJourney } from "../../domain/entry/entryJourney.testing";
import { buildEntryPreferenceValue } from "../../domain/entry/preferenceValue";
import { guestWorkspace } from "../../domain/learner/storageKeys";
import { devicePreferences } from "../../platform/phone";
import { readSettings } from "../../platform/settings/settings";
import {
  preferenceStorageKey,
  readLocalPreference,
  readPreferenceQueue,
} from "../../state/questionnaire/localPreferences";
import { setGuestJourney } from "../../state/questionnaire/questionnaire.testing";
import { PreferenceBackend } from "./preferenceBackend.testing";
import { syncLearnerPreferences } from "./preferenceSync";
import {
  commitQuestionnaireImport,
  planQuestionnaireTransfer,
  previewQuestionnaireImport,
} from "./questionnaireImport";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({ VITE_LEARNER_SERVICE_ADDRESS: "https://learners.example", VITE_LEARNER_SERVICE_KEY: "key" }),
}));

const backend = new PreferenceBackend();
const { signal } = new AbortController();
const guestBot = preferenceStorageKey(guestWorkspace, "challenge");
const plan = buildEntryPreferenceValue(finishedJourney);
const bot = { at: "skill", answers: { start: 0 } } as const;

beforeEach(async () => {
  await setGuestJourney(finishedJourney);
  await devicePreferences().set(guestBot, JSON.stringify(bot));
});

test("a guest's answers are taken into an account, once", async () => {
  const { workspace, stamp } = await backend.newLearner();
  const preview = await previewQuestionnaireImport(workspace, "guest", stamp, signal);
  expect(preview.sources).toMatchObject([{ kind: "entry", historicalComplete: true }, { kind: "challenge" }]);
  const transfer = await planQuestionnaireTransfer(workspace, preview, ["entry", "challenge"]);
  await commitQuestionnaireImport(workspace, transfer, signal);
  // The same plan again must neither fail nor count twice, which the revisions of 1 below confirm.
  await commitQuestionnaireImport(workspace, transfer, signal);
  expect((await readLocalPreference(workspace, "entry")).aux).toMatchObject({ stage: "result", revision: 1 });
  expect((await readLocalPreference(workspace, "challenge")).aux).toEqual(bot);

  await syncLearnerPreferences(workspace, stamp, signal);
  expect(backend.rows).toMatchObject([
    { kind: "entry", revision: 1, value: plan },
    { kind: "challenge", revision: 1 },
  ]);
  // The transfer stays on record after the sync, with the outcome of each item.
  const { transfers } = await readPreferenceQueue(workspace);
  expect(transfers).toMatchObject([{ items: [{ status: "accepted" }, { status: "accepted" }] }]);
});

test("one questionnaire that can't be read doesn't hide the other", async () => {
  const { workspace, stamp } = await backend.newLearner();
  // The extra field makes the stored quiz invalid, so the challenge turns into a warning while the
  // entry is still offered.
  await devicePreferences().set(guestBot, JSON.stringify({ ...bot, name: "Ada" }));
  const { sources, warnings } = await previewQuestionnaireImport(workspace, "guest", stamp, signal);
  expect(sources).toMatchObject([{ kind: "entry" }]);
  expect(warnings).toEqual(["Bot 偏好问卷无法迁移：旧问卷格式无效，原文保留。"]);
  // A quiz without answers is valid but has nothing to offer, so it gives neither a source nor a
  // warning.
  await devicePreferences().set(guestBot, JSON.stringify({ at: "start", answers: {} }));
  expect((await previewQuestionnaireImport(workspace, "guest", stamp, signal)).warnings).toEqual([]);
});

test.each<[string, (learner: Awaited<ReturnType<typeof backend.newLearner>>) => unknown, string]>([
  ["the guest answers anew", () => setGuestJourney({ ...finishedJourney, stage: "ready" }), "来源问卷已变化"],
  ["another device saves", () => backend.save("entry", { version: 1, answers: {} }), "云端偏好已变化"],
])("when %s after the preview, nothing is taken", async (_, change, message) => {
  const learner = await backend.newLearner();
  const preview = await previewQuestionnaireImport(learner.workspace, "guest", learner.stamp, signal);
  const transfer = await planQuestionnaireTransfer(learner.workspace, preview, ["entry"]);
  // The change falls between plan and commit. A save by another device makes a row with revision 1
  // where this device knows none, which is enough to refuse the plan.
  await change(learner);
  await expect(commitQuestionnaireImport(learner.workspace, transfer, signal)).rejects.toThrow(message);
  // The refusal comes before anything is queued, so no later sync can send a part of the plan.
  expect((await readPreferenceQueue(learner.workspace)).pending).toEqual([]);
});
