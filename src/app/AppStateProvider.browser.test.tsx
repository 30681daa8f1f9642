import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { newUuid } from "../domain/base/ids";
import { settings } from "../platform/settings/builtSettings";
import { useAppState } from "../state/appState";
import type { AppStateContextValue } from "../state/createAppState";
import type { StudyTimeScope } from "../state/sideStores/studyTimeScope";
import { listPendingStudyTime, writePendingStudyTime } from "../state/studyTime/pendingStudyTime";
import { listLessons } from "../state/courses/courseLists";
import { useBackNavigation } from "../ui/navigation/useBackNavigation";
import { AppStateProvider } from "./AppStateProvider";

const draw = vi.fn<(app: AppStateContextValue) => void>();

function Name() {
  const app = useAppState();
  draw(app);
  return <p>{app.displayName}</p>;
}

/** Where the page's way back leads. */
function Origin() {
  return <p>From {useBackNavigation("/learn").path}</p>;
}

async function openPage() {
  const screen = await render(
    <MemoryRouter initialEntries={["/lesson/one"]}>
      <AppStateProvider storageKey={`tarnel-learner-state-v1:${newUuid()}`}>
        <Name />
        <Origin />
      </AppStateProvider>
    </MemoryRouter>,
  );
  await expect.element(screen.getByText("Strivane 学习者")).toBeVisible();
  const [app] = draw.mock.lastCall!;
  const scope = (): StudyTimeScope => ({
    project: "",
    account: app.accountStorageKey,
    epoch: app.accountEpoch!,
    source: settings.courseService.publicKey,
  });
  return { screen, app, scope };
}

const [lesson] = listLessons();
afterEach(() => localStorage.clear());

test("a page is drawn again for what it shows, and not for what others write", async () => {
  const { screen, app } = await openPage();
  const { setDisplayName, claimDailyReward } = app;
  draw.mockClear();
  await claimDailyReward();
  expect(app.xp).toBe(5);
  expect(draw).not.toHaveBeenCalled();
  await setDisplayName("小林");
  await expect.element(screen.getByText("小林")).toBeVisible();
  expect(draw).toHaveBeenCalledOnce();
  expect(app.setDisplayName).toBe(setDisplayName);
});

test("outside its provider there is no record", async () => {
  await expect(render(<Name />)).rejects.toThrow("useAppState must be used inside AppStateProvider");
});

test("waiting study time is counted, and what can't be is reported until it is gone", async () => {
  const { screen, app, scope } = await openPage();
  writePendingStudyTime(scope(), newUuid(), lesson!.id, 15_000);
  await expect.poll(() => listPendingStudyTime(scope()).entries).toEqual([]);
  expect(app.studyTimeMillisecondsByLesson).toEqual({ [lesson!.id]: 15_000 });

  const key = `tarnel-study-time-v1::${encodeURIComponent(scope().account)}:pending:${scope().epoch}:${scope().source}:1`;
  localStorage.setItem(key, "damaged");
  window.dispatchEvent(new Event("online"));
  const warning = screen.getByText("部分学习时长尚未合并到本机记录");
  await expect.element(warning).toBeVisible();
  await screen.getByRole("link", { name: "查看待处理时长" }).click();
  await expect.element(screen.getByText("From /lesson/one")).toBeVisible();
  localStorage.removeItem(key);
  await screen.getByRole("button", { name: "重试保存学习时长" }).click();
  await expect.element(warning).not.toBeVisible();
});

test("a reset ends what waits for the old cycle", async () => {
  const { app, scope } = await openPage();
  const old = scope();
  expect(await app.resetDemoData()).toBe(true);
  expect(writePendingStudyTime(old, newUuid(), lesson!.id, 1000)).toBe(false);
  expect(writePendingStudyTime(scope(), newUuid(), lesson!.id, 1000)).toBe(true);
});
