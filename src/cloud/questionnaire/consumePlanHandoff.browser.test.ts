import { beforeEach, expect, test, vi } from "vitest";
import { newUuid } from "../../domain/base/ids";
import { entryAnswers, finishedJourney } from "../../domain/entry/entryJourney.testing";
import { buildEntryPreferenceValue } from "../../domain/entry/preferenceValue";
import { guestWorkspace } from "../../domain/learner/storageKeys";
import { readSettings } from "../../platform/settings/settings";
import { hear } from "../../platform/windowEvents";
import { resetGuestEntryJourney } from "../../state/questionnaire/guestEntry";
import { readLocalPreference, readPreferenceQueue } from "../../state/questionnaire/localPreferences";
import {
  bindLearningPlanEmail,
  cancelLearningPlanHandoff,
  createLearningPlanHandoff,
  readPendingLearningPlanHandoff,
} from "../../state/questionnaire/planHandoff";
import { project, setGuestJourney } from "../../state/questionnaire/questionnaire.testing";
import { consumeLearningPlanHandoff } from "./consumePlanHandoff";
import { PreferenceBackend } from "./preferenceBackend.testing";
import { syncLearnerPreferences } from "./preferenceSync";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({ VITE_LEARNER_SERVICE_ADDRESS: "https://learners.example", VITE_LEARNER_SERVICE_KEY: "key" }),
}));

const backend = new PreferenceBackend();
const { signal } = new AbortController();
const plan = buildEntryPreferenceValue(finishedJourney);

beforeEach(async () => {
  await setGuestJourney(finishedJourney);
  await createLearningPlanHandoff(project, true, finishedJourney);
  await bindLearningPlanEmail(project, "ada@example.com");
});

test("a new account gets the plan, its request, and the end of the questionnaire", async () => {
  const { workspace, stamp } = await backend.newLearner();
  expect(await consumeLearningPlanHandoff(workspace, stamp, signal)).toBe("imported");
  const { aux, value } = await readLocalPreference(workspace, "entry");
  expect(aux).toMatchObject({ stage: "done", completionMode: "account" });
  expect(value).toEqual(plan);
  expect(await readPreferenceQueue(workspace)).toMatchObject({
    pending: [{ kind: "entry", value: plan, expectedRevision: 0 }],
    receivedQuestionnaireCompletion: true,
  });
  expect(await consumeLearningPlanHandoff(workspace, stamp, signal)).toBe("none");
  expect((await readLocalPreference(guestWorkspace, "entry")).aux.stage).toBe("done");
});

test("an account keeps answers of its own", async () => {
  const { workspace, stamp } = await backend.newLearner();
  const own = { ...plan, answers: { ...entryAnswers, profit: 3 } };
  backend.save("entry", own);
  expect(await consumeLearningPlanHandoff(workspace, stamp, signal)).toBe("conflict");
  expect(backend.rows).toMatchObject([{ revision: 1, value: own }]);
  expect(await readPendingLearningPlanHandoff(project)).toBeUndefined();
});

test("the same answers on another device are only marked as done", async () => {
  const { workspace, stamp } = await backend.newLearner();
  backend.save("entry", plan);
  expect(await consumeLearningPlanHandoff(workspace, stamp, signal)).toBe("already-present");
  expect((await readLocalPreference(workspace, "entry")).aux.stage).toBe("done");
  expect((await readPreferenceQueue(workspace)).pending).toEqual([]);
});

test("what fails in the middle can be repeated, also after a sync run", async () => {
  const { workspace, stamp } = await backend.newLearner();
  backend.fault = () => Response.error();
  await expect(consumeLearningPlanHandoff(workspace, stamp, signal)).rejects.toThrow("偏好服务暂不可用");
  const visit = new AbortController();
  hear("tarnel-learning-queued", () => visit.abort(), visit.signal);
  await expect(consumeLearningPlanHandoff(workspace, stamp, visit.signal)).rejects.toThrow("账号已切换");
  await syncLearnerPreferences(workspace, stamp, signal);
  expect(await consumeLearningPlanHandoff(workspace, stamp, signal)).toBe("already-present");
  expect(backend.rows).toMatchObject([{ kind: "entry", revision: 1, value: plan }]);
});

test("a plan that the guest no longer has asks the learner instead of failing at every start", async () => {
  const { workspace, stamp } = await backend.newLearner();
  await setGuestJourney({ ...finishedJourney, answers: { ...entryAnswers, profit: 3 } });
  expect(await consumeLearningPlanHandoff(workspace, stamp, signal)).toBe("source-changed");
  // Another learner of this device signs out.
  await resetGuestEntryJourney();
  expect(await consumeLearningPlanHandoff(workspace, stamp, signal)).toBe("source-changed");
  await cancelLearningPlanHandoff(project);
  expect(await consumeLearningPlanHandoff(workspace, stamp, signal)).toBe("none");
});

test("a plan belongs to one address, one account and one life of it", async () => {
  const { workspace, stamp } = await backend.newLearner("bob@example.com");
  await expect(consumeLearningPlanHandoff(workspace, stamp, signal)).rejects.toThrow(
    "登录邮箱与本次学习计划授权不一致",
  );
  backend.signIn(workspace, "Ada@example.com");
  backend.fault = () => Response.error();
  await expect(consumeLearningPlanHandoff(workspace, stamp, signal)).rejects.toThrow("偏好服务暂不可用");
  expect(await consumeLearningPlanHandoff(workspace, { ...stamp, epoch: newUuid() }, signal)).toBe("different-account");
  const other = await backend.newLearner();
  expect(await consumeLearningPlanHandoff(other.workspace, other.stamp, signal)).toBe("different-account");
});
