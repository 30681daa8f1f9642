import { MemoryRouter } from "react-router";
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { type LearnerSession, LearnerSessionContext } from "../../../cloud/session/learnerSession";
import { LearningSyncContext, type LearningSyncContextValue } from "../../../cloud/sync/learningSync";
import type { Lesson } from "../../../domain/course/lesson";
import { AppStateContext } from "../../../state/appState";
import { lessons, testTabs } from "../../../state/learnerTabs.testing";
import { LearningPathMap } from "./LearningPathMap";
import { PathPlace } from "./PathPlace";
import { useCoursePath } from "./useCoursePath";

const popover = page.getByRole("dialog");
const node = (name: string) => page.getByRole("button", { name: `查看详情：${name}` });
const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

const chapters = ["One", "Two"].map((title, index) => ({ id: title, title, startStep: index }));
const lesson: Lesson = { ...lessons[0]!, chapters };

function Course({ lessons: own }: { lessons: readonly Lesson[] }) {
  const path = useCoursePath(lesson.courseId, own);
  return (
    <>
      {path.place && <PathPlace days={path.days} place={path.place} />}
      <LearningPathMap courseTitle="Course" {...path} />
    </>
  );
}

async function openPath(own = [lesson]) {
  const { app } = await testTabs().openTab();
  const screen = await render(
    <MemoryRouter>
      <AppStateContext value={app}>
        <LearningSyncContext value={{ journal: null } as LearningSyncContextValue}>
          <LearnerSessionContext value={{ session: undefined } as unknown as LearnerSession}>
            <Course lessons={own} />
          </LearnerSessionContext>
        </LearningSyncContext>
        <button type="button" style={{ marginBlock: 1500 }}>
          Elsewhere
        </button>
      </AppStateContext>
    </MemoryRouter>,
  );
  return screen;
}

test("the mouse previews a node, and may move on into its popover", async () => {
  await openPath();
  // The mouse takes its time on a busy machine.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  await node("Two").hover();
  expect(popover.query()).toBeNull();
  vi.advanceTimersByTime(200);
  await expect.element(popover).toHaveTextContent("请先完成前一小节");
  await popover.getByRole("heading").hover();
  vi.advanceTimersByTime(400);
  expect(popover.query()).not.toBeNull();
  await page.getByRole("button", { name: "Elsewhere" }).hover();
  vi.advanceTimersByTime(400);
  await expect.element(popover).not.toBeInTheDocument();
});

test("a press opens a node for good whose preview lies over it in a very low window", async () => {
  const { innerWidth, innerHeight } = window;
  await page.viewport(innerWidth, 170);
  onTestFinished(() => page.viewport(innerWidth, innerHeight));
  await openPath();
  const two = node("Two").element();
  two.scrollIntoView({ block: "center" });
  await node("Two").hover();
  await expect.element(popover).toHaveAttribute("data-mode", "preview");
  const { left, right, top, bottom } = two.getBoundingClientRect();
  const pressed = document.elementFromPoint((left + right) / 2, (top + bottom) / 2) as HTMLElement;
  expect(popover.element().contains(pressed)).toBe(true);
  pressed.click();
  await expect.element(popover).toHaveAttribute("data-mode", "pinned");
});

test("a press on a node's name opens it", async () => {
  await openPath();
  await page.getByText("Two", { exact: true }).click();
  await expect.element(popover).toHaveAccessibleName("Two");
  await expect.element(popover).toHaveAttribute("data-mode", "pinned");
});

test("the keyboard goes through a popover and on to the next node", async () => {
  await openPath();
  await userEvent.tab();
  await expect.element(popover).toHaveAccessibleName("One");
  expect(document.activeElement).toBe(node("One").element());
  await userEvent.tab();
  expect(document.activeElement).toBe(popover.element());
  await userEvent.keyboard("{Tab}{Tab}");
  await expect.element(popover.getByRole("link", { name: "开始学习" })).toHaveFocus();
  await userEvent.tab();
  await expect.element(popover).toHaveAccessibleName("Two");
  expect(document.activeElement).toBe(node("Two").element());
  await userEvent.keyboard("{Enter}{Escape}");
  await expect.element(popover).not.toBeInTheDocument();
  expect(document.activeElement).toBe(node("Two").element());
});

test("a press elsewhere, scrolling and the phone's back button close what a press opened", async () => {
  await openPath();
  const goesBack = () => window.dispatchEvent(new Event("tarnel:request-overlay-dismiss", { cancelable: true }));
  const closes = [
    () => node("One").click(),
    () => userEvent.click(document.body, { position: { x: 1, y: 1 } }),
    async () => window.scrollTo(0, 80),
    async () => expect(goesBack()).toBe(false),
  ];
  for (const close of closes) {
    await node("One").click();
    await expect.element(popover).toHaveAttribute("data-mode", "pinned");
    await close();
    await expect.element(popover).not.toBeInTheDocument();
    window.scrollTo(0, 0);
  }
  expect(goesBack()).toBe(true);
});

test("a notice that appears above the path closes nothing", async () => {
  const { container } = await openPath();
  window.scrollTo(0, 40);
  await node("One").click();
  await expect.element(popover).toBeVisible();
  const scrolled = new Promise((done) => document.addEventListener("scroll", done, { once: true }));
  container.insertAdjacentHTML("beforebegin", `<p style="height: 30px">Notice</p>`);
  await scrolled;
  await pause(200);
  expect(popover.query()).not.toBeNull();
  container.previousElementSibling!.remove();
});

test("the path opens for learners who have come far, though most of it is drawn later", async () => {
  const days = Array.from({ length: 9 }, (_, index) => ({
    ...lesson,
    id: `day-${index + 1}`,
    dayLabel: `第 ${index + 1} 天`,
    requiresCompletedLessonIds: index < 8 ? ["elsewhere"] : [],
  }));
  await openPath(days);
  await expect.element(page.getByText("从这里开始")).toBeInTheDocument();
});
