import { beforeEach, expect, test, vi } from "vitest";
import type { EntryJourney } from "../../domain/entry/entryJourney";
import { finishedJourney } from "../../domain/entry/entryJourney.testing";
import { answerEntryQuestion } from "../../domain/entry/entrySteps";
import { bundledEntryContentV2 } from "../../domain/entry/questionnaireDocument";
import { guestWorkspace, type Workspace } from "../../domain/learner/storageKeys";
import { memoryPhone } from "../../platform/memoryPhone.testing";
import { replacePhone } from "../../platform/phone";
import { readSettings } from "../../platform/settings/settings";
import type { LocalWriteStamp } from "../../state/localWriteStamp";
import { resetGuestEntryJourney } from "../../state/questionnaire/guestEntry";
import { newLearner } from "../../state/questionnaire/questionnaire.testing";
import { EntryStore } from "./entryStore";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({ VITE_COURSE_SERVICE_URL: "https://courses.example", VITE_COURSE_SERVICE_KEY: "key" }),
}));

/** Lets the course backend answer. */
let publish: (title: string) => void = () => undefined;

beforeEach(async () => {
  await resetGuestEntryJourney();
  vi.spyOn(window, "fetch").mockImplementation(async () => {
    const title = await new Promise<string>((resolve) => (publish = resolve));
    const content = { ...bundledEntryContentV2(), contentVersion: 2 };
    content.document.questions.start.title = title;
    return Response.json(content);
  });
});

const answer = (start: 0 | 1) => (journey: EntryJourney) => answerEntryQuestion(journey, "start", start);
const titleIn = (store: EntryStore) => store.get().content.document.questions.start.title;

async function openTab(workspace: Workspace = guestWorkspace, stamp: LocalWriteStamp = { epoch: null }) {
  const store = new EntryStore(workspace, () => stamp);
  void store.load();
  await expect.poll(() => store.get().ready).toBe(true);
  return store;
}

test("the first question doesn't wait for its published wording, and an answer keeps the wording it was given to", async () => {
  const [answered, waiting] = [await openTab(), await openTab()];
  const builtIn = titleIn(answered);
  await answered.update(answer(1));
  publish("Have you learned about options?");
  await expect.poll(() => titleIn(waiting)).toBe("Have you learned about options?");
  expect(titleIn(answered)).toBe(builtIn);
  await waiting.load();
  expect(waiting.get()).toMatchObject({ entry: { answers: { start: 1 }, question: 1, version: 2 } });
  expect(titleIn(waiting)).toBe(builtIn);
});

test("of two tabs that answer at once, the second sees where the first has got to", async () => {
  const [first, second] = [await openTab(), await openTab()];
  expect(await Promise.all([first.update(answer(1)), first.update(answer(0))])).toEqual([true, false]);
  expect(await second.update(answer(0))).toBe(false);
  expect(second.get()).toMatchObject({
    entry: { answers: { start: 1 }, question: 1 },
    error: "另一页面已更新此流程，已载入最新进度，请确认后继续。",
    busy: false,
  });
  expect(await second.update((journey) => ({ ...journey, question: 0 }))).toBe(true);
  expect(second.get()).toMatchObject({ entry: { question: 0 }, error: "" });
});

test("a learner's answers are checked against what other pages stored", async () => {
  const { workspace, stamp } = await newLearner();
  const [first, second] = [await openTab(workspace, stamp), await openTab(workspace, stamp)];
  expect(await first.update(answer(1))).toBe(true);
  expect(await first.update((journey) => ({ ...journey, question: 0 }))).toBe(true);
  expect(await second.update(answer(0))).toBe(false);
  void second.load();
  await expect.poll(() => second.get().entry).toMatchObject({ answers: { start: 1 }, question: 0 });
});

test("what can't be read or stored is said, and the page keeps what it shows", async () => {
  const store = await openTab();
  const phone = memoryPhone();
  phone.preferences.fails = () => true;
  replacePhone(phone);
  localStorage.clear();
  void store.load();
  await expect.poll(() => store.get()).toMatchObject({ ready: true, error: "本机引导记录暂无法读取。" });
  expect(await store.update(answer(1))).toBe(false);
  expect(store.get().entry.answers).toEqual({});
  replacePhone(undefined);
  expect(await store.update(() => ({ ...finishedJourney, answers: {} }))).toBe(false);
  expect(store.get().error).toBe("引导记录不完整，原始数据已保留。");
});
