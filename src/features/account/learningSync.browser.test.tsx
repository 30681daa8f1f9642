import type { ReactNode } from "react";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { LearnerSessionContext } from "../../cloud/session/learnerSession";
import { LearningSyncContext, type LearningSyncContextValue } from "../../cloud/sync/learningSync";
import { newUuid } from "../../domain/base/ids";
import { emptyPreferenceQueue } from "../../domain/entry/preferenceQueueRecord";
import { workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { learningHeadOf } from "../../domain/sync/learningSync.testing";
import { createLearningSyncRecord, type LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { AppStateContext } from "../../state/appState";
import { commitJournal } from "../../state/journal/commitJournal";
import { testTabs } from "../../state/learnerTabs.testing";
import { LearningSyncBanner } from "./LearningSyncBanner";
import { LearningSyncCard } from "./LearningSyncCard";

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

const at = "2027-01-05T10:00:00.000Z";
const stream = "basics/basics-day-1@managed:1";
const conflict = { kind: "conflict" as const, message: "Differs", at };
const event = {
  courseId: "basics",
  lessonId: "basics-day-1",
  contentVersion: "managed:1",
  occurredAt: at,
  kind: "attempt" as const,
  payload: { questionId: "q", answer: ["a"] },
  deviceId: newUuid(),
  sequence: 1,
  expectedRevision: 0,
};
const events = (count: number) => Array.from({ length: count }, () => ({ ...event, id: newUuid() }));
const studyTime = { ...event, id: newUuid(), kind: "study" as const, payload: { milliseconds: 60_000 } };
const preferences = { ...emptyPreferenceQueue(), problems: { entry: conflict } };
const copy = () => ({ id: newUuid(), at, stream: "*", reason: "", events: [], local: undefined });

function syncOf(journal: Partial<LearningSyncRecord>, status: Partial<LearningSyncContextValue> = {}) {
  const done = async () => true;
  const value: LearningSyncContextValue = {
    enabled: true,
    ready: true,
    working: false,
    journal: { ...createLearningSyncRecord("test"), ...journal },
    problem: "",
    staleStreams: [],
    sync: async () => {},
    acceptCloud: done,
    resume: done,
    clearArchives: done,
    clearPreferenceArchives: done,
    clearPreferenceTransfers: done,
    resolvePreference: async () => {},
    retireStream: async () => {},
    ...status,
  };
  return value;
}

const pageAt = (path: string, sync: LearningSyncContextValue, children: ReactNode) => (
  <MemoryRouter initialEntries={[path]}>
    <LearningSyncContext value={sync}>{children}</LearningSyncContext>
  </MemoryRouter>
);

test.each<[string, string, LearningSyncContextValue, boolean?]>([
  ["学习同步已暂停", "/learn", syncOf({ paused: true, problems: { [stream]: conflict } })],
  ["2 项学习或偏好记录需要核对", "/learn", syncOf({ problems: { [stream]: conflict }, preferences })],
  ["1 节学习记录需要核对", "/lesson/a", syncOf({ problems: { [stream]: conflict } }), true],
  ["学习同步暂未完成", "/account/settings/sync", syncOf({ pending: events(3) }, { problem: "Offline" })],
  ["正在同步学习记录…", "/learn", syncOf({}, { working: true })],
  ["3 条学习或偏好记录待同步", "/learn", syncOf({ pending: events(3) })],
  ["", "/learn", syncOf({ pending: [studyTime] })],
  ["", "/lesson/a", syncOf({ pending: events(3) }), true],
  ["", "/account", syncOf({ paused: true })],
  ["", "/learn", syncOf({ paused: true }, { enabled: false })],
])("the banner says %j on %s", async (text, path, sync, compact = false) => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  const page = pageAt(path, sync, <LearningSyncBanner compact={compact} />);
  const { container, rerender } = await render(page);
  // What only flashes by isn't shown. After every section, records wait for some seconds.
  for (const pause of [9000, 1000]) {
    vi.advanceTimersByTime(pause);
    await rerender(page);
  }
  expect(container.querySelector("[role=status]")?.textContent ?? "").toBe(text);
});

async function openCard(sync: LearningSyncContextValue, userId = newUuid()) {
  const { app } = await testTabs(true).openTab();
  const workspace = { kind: "learner", projectUrl: "https://learn.example", userId } as const;
  const session = {
    session: null,
    ready: true,
    error: "",
    recovery: false,
    workspace,
    retry() {},
    finishRecovery() {},
  };
  const card = (value: LearningSyncContextValue) =>
    pageAt(
      "/account/settings/sync",
      value,
      <LearnerSessionContext value={session}>
        <AppStateContext value={app}>
          <LearningSyncCard />
        </AppStateContext>
      </LearnerSessionContext>,
    );
  const screen = await render(card(sync));
  return {
    app,
    screen,
    press: (name: string) => screen.getByRole("button", { name }).click(),
    show: (value: LearningSyncContextValue) => screen.rerender(card(value)),
  };
}

test("the cloud's record can be taken where there is one, and only for a lesson of today", async () => {
  const acceptCloud = vi.fn<() => Promise<boolean>>(async () => true);
  const heads = { [stream]: learningHeadOf() };
  const { screen, press, show } = await openCard(syncOf({ problems: { [stream]: conflict }, heads }, { acceptCloud }));
  await press("核对并采用云端记录");
  await expect
    .element(screen.getByRole("group", { name: "确认采用云端学习记录" }))
    .toHaveTextContent(/本机进度：第 1 步。\s*云端进度：第 3 步。/);
  await press("保留副本并采用云端");
  expect(acceptCloud).toHaveBeenCalledWith(stream);

  for (const other of [
    syncOf({ problems: { [stream]: conflict } }),
    syncOf({ problems: { [stream]: conflict }, heads }, { staleStreams: [stream] }),
    syncOf({ problems: { [stream]: { ...conflict, kind: "network" } }, heads }),
  ]) {
    await show(other);
    await expect.element(screen.getByRole("button", { name: "核对并采用云端记录" })).not.toBeInTheDocument();
  }
});

test("choices that another device made otherwise are settled where both are shown", async () => {
  const { screen } = await openCard(syncOf({ preferences }));
  const way = screen.getByRole("link", { name: "比较并选择" });
  await expect.element(way).toHaveAttribute("href", "/account/settings/preferences");
});

test("whoever completed the lesson here hears what taking the cloud's record would cost", async () => {
  const heads = { [stream]: learningHeadOf() };
  const { screen, press, app } = await openCard(syncOf({ problems: { [stream]: conflict }, heads }));
  await app.value.runLearningTransaction(undefined, (state, journal) => ({
    state: { ...state, completedLessonIds: ["basics-day-1"] },
    journal,
  }));
  await press("核对并采用云端记录");
  await expect.element(screen.getByText("采用后本机的完成会撤回")).toBeVisible();
});

test("an old version's events are stopped only as the learner saw them", async () => {
  const pending = events(2);
  const retireStream = vi.fn<() => Promise<void>>(async () => {
    throw new Error("旧版待同步记录已变化，请重新核对后确认。");
  });
  const { screen, press, show } = await openCard(syncOf({ pending }, { staleStreams: [stream], retireStream }));
  await press("核对并停止旧版待同步记录");
  await show(syncOf({ pending: [...pending, ...events(1)] }, { staleStreams: [stream], retireStream }));
  await press("保留副本并停止旧版发送");
  const seen = { pendingIds: pending.map(({ id }) => id), headRevision: 0 };
  expect(retireStream).toHaveBeenCalledWith(stream, expect.objectContaining(seen));
  await expect.element(screen.getByRole("alert")).toHaveTextContent("旧版待同步记录已变化");
});

test("only the copies that the learner saw are deleted", async () => {
  const clearArchives = vi.fn<() => Promise<boolean>>(async () => true);
  const archives = [copy(), copy()];
  const { screen, press, show } = await openCard(syncOf({ archives }, { clearArchives }));
  await screen.getByText("冲突副本与导出（2 份）").click();
  await press("清除本机冲突副本");
  await show(syncOf({ archives: [...archives, copy()] }, { clearArchives }));
  await press("确认清除副本");
  expect(clearArchives).toHaveBeenCalledWith(archives.map(({ id }) => id));
});

test("a damaged sync record is exported as it is", async () => {
  const userId = newUuid();
  const { state } = workspaceStorageKeys({ kind: "learner", projectUrl: "https://learn.example", userId });
  const { screen, press } = await openCard(syncOf({}), userId);
  await screen.getByText("冲突副本与导出（0 份）").click();
  await press("导出同步记录与副本");
  await expect.element(screen.getByRole("alert")).toHaveTextContent("当前没有已保存的学习同步记录。");

  const damaged = { version: 1, pending: "?" };
  await commitJournal.change(
    "",
    async () => {},
    () => ({ commits: new Map(), learning: { stateKey: state, value: damaged } }),
  );
  const files: Blob[] = [];
  vi.spyOn(URL, "createObjectURL").mockImplementation((file) => `blob:${files.push(file as Blob)}`);
  const names: string[] = [];
  vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(function click(this: HTMLAnchorElement) {
    names.push(this.download);
  });
  await press("导出同步记录与副本");
  await expect.element(screen.getByText("已发起导出，请确认文件保存成功后再清除副本。")).toBeInTheDocument();
  const file = JSON.parse(await files[0]!.text());
  expect(file).toEqual({
    format: "tarnel-learning-sync-export",
    version: 1,
    exportedAt: expect.any(String),
    journal: damaged,
  });
  expect(names).toEqual([`strivana-learning-sync-${file.exportedAt.slice(0, 10)}.json`]);
});
