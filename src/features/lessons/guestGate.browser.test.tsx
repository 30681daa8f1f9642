import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { LearnerSessionContext } from "../../cloud/session/learnerSession";
import { LearningSyncContext, type LearningSyncContextValue } from "../../cloud/sync/learningSync";
import { guestWorkspace } from "../../domain/learner/storageKeys";
import { AppStateContext } from "../../state/appState";
import { lessons, testTabs } from "../../state/learnerTabs.testing";
import { keepFocus } from "../../ui/navigation/keepFocus";
import { LessonDailyGate } from "./LessonDailyGate";

const [first, second] = [lessons[0]!, { ...lessons[1]!, requiresCompletedLessonIds: [lessons[0]!.id] }];
const nobody = {
  workspace: guestWorkspace,
  session: null,
  recovery: false,
  ready: true,
  error: "",
  retry: () => {},
  finishRecovery: () => {},
};
const lesson = page.getByText("The lesson");

afterEach(() => vi.useRealTimers());

/** A guest who has completed the first lesson at nine in the evening stands before the second. */
async function openSecondLesson() {
  const now = new Date(2027, 0, 5, 21);
  vi.useFakeTimers({ now, toFake: ["Date", "setTimeout", "clearTimeout"], shouldAdvanceTime: true });
  const offered = () => [first, second];
  const { app } = await testTabs().openTab(() => ({ now: Date.now, listLessons: offered, listAllLessons: offered }));
  for (const { id } of first.questions) await app.value.recordQuizAttempt(first.id, id, ["B"]);
  await app.value.saveLessonProgress(first.id, 3, {});
  expect(await app.value.completeLesson(first.id)).toBe(true);
  await render(
    <MemoryRouter>
      <LearnerSessionContext value={nobody}>
        <LearningSyncContext value={{ journal: null } as LearningSyncContextValue}>
          <AppStateContext value={app}>
            <main tabIndex={-1}>
              <LessonDailyGate lesson={second}>The lesson</LessonDailyGate>
            </main>
          </AppStateContext>
        </LearningSyncContext>
      </LearnerSessionContext>
    </MemoryRouter>,
  );
  await expect.element(page.getByRole("heading", { name: "今天的学习已完成" })).toBeVisible();
  return app;
}

test("the next lesson opens at the device's midnight", async () => {
  await openSecondLesson();
  await expect.element(page.getByRole("timer")).toHaveAttribute("datetime", expect.stringMatching(/^PT107\d\dS$/));
  expect(lesson.query()).toBeNull();
  vi.setSystemTime(new Date(2027, 0, 5, 23, 59));
  window.dispatchEvent(new Event("focus"));
  await expect.element(page.getByRole("timer")).toHaveTextContent(/^00小时0[01]分钟\d\d秒$/);
  expect(lesson.query()).toBeNull();
  await vi.advanceTimersByTimeAsync(60_000);
  await expect.element(lesson).toBeVisible();
});

test("or at once, with the one free card, and takes the focus", async () => {
  keepFocus();
  const app = await openSecondLesson();
  await page.getByRole("button", { name: "使用免费加速卡 · 提前学习" }).click();
  await expect.element(lesson).toHaveFocus();
  expect(app.value.learningCards.accelerationUses).toHaveLength(1);
});
