import { expect, test } from "vitest";
import { renderHook } from "vitest-browser-react";
import { guestWorkspace, type Workspace } from "../../domain/learner/storageKeys";
import { addTeachingRecord, deleteTeachingCase, emptyPracticeLibrary } from "../../domain/practice/teachingLibrary";
import { blankPracticeDraft, type TeachingDraft } from "../../domain/practice/practiceCase";
import { guestResultScope } from "../../domain/practice/resultScope";
import { sampleRecord } from "../../domain/practice/teachingRecords.testing";
import { createLearningSyncRecord, type LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { AppStateContext } from "../../state/appState";
import { testTabs } from "../../state/learnerTabs.testing";
import { type LearnerSession, LearnerSessionContext } from "../session/learnerSession";
import { LearningSyncContext, type LearningSyncContextValue } from "../sync/learningSync";
import { usePracticeStore } from "./usePracticeStore";

const empty = emptyPracticeLibrary(guestResultScope);
const draft = blankPracticeDraft(guestResultScope);
const record = sampleRecord();

async function openStore(workspace: Workspace = guestWorkspace) {
  const { app } = await testTabs().openTab();
  const sync = { ready: true, journal: null as LearningSyncRecord | null };
  const hook = await renderHook(() => usePracticeStore(), {
    wrapper: ({ children }) => (
      <LearnerSessionContext value={{ workspace } as LearnerSession}>
        <LearningSyncContext value={{ ...sync } as LearningSyncContextValue}>
          <AppStateContext value={app}>{children}</AppStateContext>
        </LearningSyncContext>
      </LearnerSessionContext>
    ),
  });
  return { app, sync, ...hook, store: () => hook.result.current };
}

test("what a rule refuses is told to the page, and isn't taken for a failing storage", async () => {
  const { app, store, act } = await openStore();
  const library = deleteTeachingCase(empty, record.caseId);
  await act(() => store().commit({ practiceLibrary: library }));
  const save = () =>
    store().commit(({ practiceLibrary }) => ({ practiceLibrary: addTeachingRecord(practiceLibrary!, record) }));
  await expect(save()).rejects.toThrow("此案例已在此设备删除");
  const long = { ...draft, input: { ...draft.input, amplitude: "9".repeat(65) } };
  await expect(store().commit({ practiceDraft: long })).rejects.toThrow("过长或无效");
  const { run } = record;
  const unreadable = { ...draft, caseId: run.caseId, snapshot: { ...record, createdAt: "yesterday" } };
  await expect(store().commit({ practiceDraft: unreadable })).rejects.toThrow("超出可保存的范围");
  expect(app.value.toolWorkspace).toEqual({ practiceLibrary: library });
  expect(app.value.storageStatus).toBe("ready");
});

test("a tab that still shows a deleted case goes on with a new one", async () => {
  const { store, act } = await openStore();
  await act(() => store().commit({ practiceLibrary: deleteTeachingCase(empty, record.caseId) }));
  const shown = { ...draft, caseId: record.caseId, goal: "核对情景", baseVersion: 1, snapshot: record };
  let practiceDraft: TeachingDraft | undefined;
  await act(async () => {
    ({ practiceDraft } = await store().commit({ practiceDraft: shown }));
  });
  expect(practiceDraft).toMatchObject({ goal: "核对情景", baseVersion: 0 });
  expect(practiceDraft).not.toHaveProperty("snapshot");
  expect(practiceDraft!.caseId).not.toBe(record.caseId);
  expect(store().draft).toEqual(practiceDraft);
});

test("writes keep their order, and none gets over into another account cycle", async () => {
  const { app, store, act } = await openStore();
  const goals = ["一", "二", "三"];
  await act(() => Promise.all(goals.map((goal) => store().commit({ practiceDraft: { ...draft, goal } }))));
  expect(store().draft?.goal).toBe("三");

  const isCurrent = store().capture();
  const typedAt = app.value.getLocalWriteStamp();
  expect(isCurrent()).toBe(true);
  await act(() => app.value.resetDemoData());
  expect(isCurrent()).toBe(false);
  await expect(store().commit({ practiceDraft: draft }, typedAt)).rejects.toThrow("学习空间已变化");
  expect(store().draft).toBeNull();
});

test("a learner's practice waits for the account, and leaves that of another generation alone", async () => {
  const userId = "33333333-3333-4333-8333-333333333333";
  const workspace = { kind: "learner", projectUrl: "https://learn.example", userId } as const;
  const { app, store, sync, rerender, act } = await openStore(workspace);
  const known = createLearningSyncRecord("test");
  expect(store()).toMatchObject({ scope: null, library: null, foreign: false });
  await expect(store().commit({ practiceDraft: draft })).rejects.toThrow("代次尚未核对");

  sync.journal = { ...known, cloudGeneration: 3 };
  await rerender();
  const { scope } = store();
  expect(scope).toEqual({ projectUrl: "https://learn.example", ownerId: userId, generation: 3 });
  sync.journal = { ...known, cloudGeneration: 3 };
  await rerender();
  expect(store().scope).toBe(scope);
  await act(() => store().commit({ practiceDraft: blankPracticeDraft(scope!) }));

  sync.journal = { ...known, cloudGeneration: 4 };
  await rerender();
  expect(store()).toMatchObject({ draft: null, foreign: true, library: { records: [] } });
  await expect(store().commit({ practiceDraft: draft })).rejects.toThrow("其他账号或学习代次");
  expect(app.value.toolWorkspace.practiceDraft?.scope).toEqual(scope);
});
