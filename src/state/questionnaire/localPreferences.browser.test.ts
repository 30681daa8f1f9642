import { expect, test, vi } from "vitest";
import { newUuid } from "../../domain/base/ids";
import type { EntryJourney } from "../../domain/entry/entryJourney";
import { finishedJourney } from "../../domain/entry/entryJourney.testing";
import { guestWorkspace } from "../../domain/learner/storageKeys";
import { memoryPhone } from "../../platform/memoryPhone.testing";
import { devicePreferences, replacePhone } from "../../platform/phone";
import { commitJournal } from "../journal/commitJournal";
import { entryJourneyKey, readEntryJourneyRaw, resetGuestEntryJourney } from "./guestEntry";
import { readLocalPreference, readPreferenceRaw, updateLocalPreference } from "./localPreferences";
import { newLearner, setGuestJourney } from "./questionnaire.testing";

const answer = (start: 0 | 1) => (journey: EntryJourney) => ({
  ...journey,
  answers: { start },
  stage: "quiz" as const,
  question: 1,
});

test("an answer and its request for the cloud are stored together", async () => {
  const { workspace, keys, stamp } = await newLearner();
  const heard = vi.fn<() => void>();
  addEventListener("tarnel-learning-queued", heard, { once: true });

  const { aux, revision } = await updateLocalPreference(workspace, "entry", 0, stamp, answer(1));
  expect(aux).toMatchObject({ answers: { start: 1 }, question: 1 });
  expect(await readLocalPreference(workspace, "entry")).toMatchObject({ revision, value: { answers: { start: 1 } } });
  const { preferences } = await commitJournal.readLearningSyncRecord(keys.state);
  expect(preferences?.pending).toMatchObject([
    { kind: "entry", value: { answers: { start: 1 } }, expectedRevision: 0 },
  ]);
  expect(heard).toHaveBeenCalledOnce();

  const again = vi.fn<(journey: EntryJourney) => EntryJourney>();
  await expect(updateLocalPreference(workspace, "entry", 0, stamp, again)).rejects.toThrow("另一页面已更新偏好");
  expect(again).not.toHaveBeenCalled();
  const reset = updateLocalPreference(workspace, "entry", revision, { ...stamp, epoch: newUuid() }, answer(0));
  await expect(reset).rejects.toThrow("账号记录已重置或恢复");
});

test("records of a browser that lost its journal can still be answered", async () => {
  const { workspace, keys, stamp } = await newLearner();
  localStorage.setItem(keys.entry, JSON.stringify({ ...finishedJourney, __commitRevision: 7 }));
  const { revision } = await readLocalPreference(workspace, "entry");
  const saved = await updateLocalPreference(workspace, "entry", revision, stamp, answer(0));
  expect(saved.revision).toBeGreaterThan(7);
});

test("a damaged bot questionnaire is refused and kept", async () => {
  const { workspace, keys } = await newLearner();
  await devicePreferences().set(keys.questionnaire, '{"at":"start","answers":{},"name":"Ada"}');
  await expect(readLocalPreference(workspace, "challenge")).rejects.toThrow("旧问卷无法安全读取");
  expect(await readPreferenceRaw(workspace, "challenge")).toContain("Ada");
});

test("whoever comes after a learner begins the questionnaire afresh, on phones too", async () => {
  const readRevision = async () => (await readLocalPreference(guestWorkspace, "entry")).aux;
  const phone = memoryPhone();
  for (const device of [undefined, phone]) {
    replacePhone(device);
    await setGuestJourney(finishedJourney);
    await resetGuestEntryJourney();
    expect(await readRevision()).toMatchObject({ stage: "quiz", answers: {}, revision: 13, lastSeenAt: 5 });
    await resetGuestEntryJourney();
    expect(await readRevision()).toMatchObject({ revision: 13 });
  }
  phone.preferences.fails = () => true;
  for (const key of Object.keys(localStorage)) if (key.startsWith(entryJourneyKey)) localStorage.removeItem(key);
  await expect(readEntryJourneyRaw(entryJourneyKey)).rejects.toThrow("本机引导记录暂无法读取。");
  replacePhone(undefined);
});
