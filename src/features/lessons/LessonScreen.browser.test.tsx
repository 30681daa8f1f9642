/*
 * Browser tests of the lesson screen: they publish a course through localStorage, open a lesson
 * address in a memory router and press buttons as a learner would. Each test publishes before it
 * opens the lesson, and some publish again or reset the records while it is open. After each test
 * the course is removed and the content refreshed, so that the next one starts without it.
 */
import { createMemoryRouter, RouterProvider } from "react-router";
import { afterEach, expect, onTestFinished, test } from "vitest";
import { render } from "vitest-browser-react";
import { type LearnerSession, LearnerSessionContext } from "../../cloud/session/learnerSession";
import { type LearningSyncContextValue, LearningSyncContext } from "../../cloud/sync/learningSync";
import type { CatalogLesson } from "../../domain/course/catalogLesson";
import { settings } from "../../platform/settings/builtSettings";
import { withStorageLock } from "../../platform/storageLock";
import { AppStateContext } from "../../state/appState";
import { refreshCourseContent } from "../../state/courses/courseContent";
import { listAllLessons, listLessons } from "../../state/courses/courseLists";
import { testTabs } from "../../state/learnerTabs.testing";
import { LessonScreen } from "./LessonScreen";

/**
 * The right answer is 涨 in every question, so pressing 跌 gives a wrong attempt.
 */
const question = (id: string, prompt: string) => ({
  id,
  kind: "single" as const,
  prompt,
  choices: ["涨", "跌"],
  answer: "涨",
  explanation: "",
});
const page = (heading: string) => ({ heading, body: "…" });
/**
 * The two pages are steps 0 and 1, the two questions steps 2 and 3. The chapters therefore begin
 * at the first page, the first question and the second question.
 */
const calls: CatalogLesson = {
  id: "calls",
  title: "看涨期权",
  dayLabel: "第 3 天",
  paperRewardEligible: false,
  pages: [page("买方"), page("卖方")],
  questions: [question("q1", "看涨期权的买方希望价格怎样？"), question("q2", "卖方呢？")],
  chapters: [
    { id: "buyer", title: "买方", startStep: 0 },
    { id: "seller", title: "卖方", startStep: 2 },
    { id: "end", title: "复盘", startStep: 3 },
  ],
};
const puts: CatalogLesson = { ...calls, id: "puts", requiresCompletedLessonIds: ["calls"] };

/**
 * The lessons go into the course basics, so the screen knows calls as basics-calls. The browser
 * sends no storage event to the page that wrote the value, which is why the refresh is called by
 * hand.
 */
function publish(...lessons: CatalogLesson[]) {
  const course = { id: "basics", status: "published", title: "期权", subtitle: "", updatedAt: "2027-01-05", lessons };
  const content = { format: "tarnel-course-content", version: 1, courses: [course] };
  localStorage.setItem(settings.courseService.publicKey, JSON.stringify(content));
  refreshCourseContent();
}

afterEach(() => {
  localStorage.removeItem(settings.courseService.publicKey);
  refreshCourseContent();
});

async function open(address: string, tabs = testTabs()) {
  const { app, store } = await tabs.openTab(() => ({ listLessons, listAllLessons }));
  const router = createMemoryRouter([{ path: "/lesson/:lessonId", element: <LessonScreen /> }, { path: "*" }], {
    initialEntries: [address],
  });
  // Registered before the render, so the router is disposed of even when rendering or a later
  // check fails.
  onTestFinished(() => router.dispose());
  // There is no session and no sync journal here, so the tests run as a learner without an
  // account. The casts supply just the fields given.
  const screen = await render(
    <LearnerSessionContext value={{ session: undefined } as unknown as LearnerSession}>
      <LearningSyncContext value={{ journal: null } as LearningSyncContextValue}>
        <AppStateContext value={app}>
          <RouterProvider router={router} />
        </AppStateContext>
      </LearningSyncContext>
    </LearnerSessionContext>,
  );
  const press = (name: string) => screen.getByRole("button", { name, exact: true }).click();
  const heading = (name: string) => expect.element(screen.getByRole("heading", { name, level: 1 })).toBeVisible();
  return { screen, press, heading, app, store, tabs, router };
}

test("a lesson that is published anew keeps the choices that still fit, also those of the last moment", async () => {
  publish(calls);
  const { screen, press, heading, store } = await open("/lesson/basics-calls");
  await press("继续阅读");
  await press("开始练习");
  // Before the choice can be saved.
  screen
    .getByRole("button", { name: "跌" })
    .element()
    .dispatchEvent(new MouseEvent("click", { bubbles: true }));
  // All chapter titles change and q2 gets a new prompt, while q1 has the same content in a new
  // object. The choice for q1 must therefore survive a comparison by content, not by identity.
  publish({
    ...calls,
    chapters: calls.chapters!.map((chapter) => ({ ...chapter, title: `${chapter.title}的想法` })),
    questions: [{ ...question("q1", "看涨期权的买方希望价格怎样？") }, question("q2", "卖方又怎样想？")],
  });
  // The new chapter title shows that the new edition has arrived. Checking the pressed button
  // before this could still see the old one.
  await expect.element(screen.getByText(/^卖方的想法 ·/)).toBeVisible();
  await expect.element(screen.getByRole("button", { name: "跌" })).toHaveAttribute("aria-pressed", "true");
  await press("检查答案");
  await press("涨");
  await press("检查答案");
  await press("继续");
  await heading("卖方又怎样想？");
  // q2 is on screen but unanswered, so it has no entry. The stored key is calls-q1, with the
  // lesson's own id in front.
  expect(Object.keys(store.state.document.quizAttempts["basics-calls"]!)).toEqual(["calls-q1"]);
});

test("whoever goes on while a new edition waits for the last save isn't sent back to the question", async () => {
  publish(calls);
  const { press, heading, store, tabs } = await open("/lesson/basics-calls");
  await press("继续阅读");
  await press("开始练习");
  // The lock on the state key is held until the callback ends, so a save that needs it has to
  // wait. The new edition thus arrives while the answer is unsaved and the learner is already
  // moving on.
  await withStorageLock(tabs.keys.state, async () => {
    await press("涨");
    // q1 stays the same object and q2 is reworded, so the heading checked below proves both that
    // the edition was taken over and that the learner is at q2.
    publish({ ...calls, questions: [calls.questions[0]!, question("q2", "卖方又怎样想？")] });
    await press("检查答案");
    await press("继续");
  });
  await heading("卖方又怎样想？");
  // Exactly one attempt means that the delayed save was neither lost nor made twice.
  expect(store.state.document.quizAttempts["basics-calls"]!["calls-q1"]).toHaveLength(1);
});

test("a page that was open when the records began anew writes nothing into the new ones", async () => {
  publish(calls);
  const { press, heading, store, tabs, screen } = await open("/lesson/basics-calls");
  await press("继续阅读");
  // The second tab shares the storage of the first and resets it. The refresh then makes the first
  // tab's store take in the new records while its lesson is still open.
  const other = await tabs.openTab();
  await other.app.value.resetDemoData();
  await store.refresh();
  await heading("本机数据已重置或恢复");
  expect(store.state.document.lessonProgress).toEqual({});
  await press("重新打开当前课节");
  // The learner had gone on to the second page, so 1 / 2 shows that reopening starts from the
  // empty records.
  await expect.element(screen.getByText("阅读 · 1 / 2")).toBeVisible();
});

test("closed lessons and chapters say what comes first", async () => {
  publish(calls, puts);
  // puts names calls as its prerequisite, and nothing has been completed in this new tab, so the
  // lesson is locked.
  const closed = await open("/lesson/basics-puts");
  await expect.element(closed.screen.getByText("完成前置课程后，再回来继续第 3 天的学习。")).toBeVisible();
  await closed.router.navigate("/lesson/elsewhere");
  await closed.heading("没有找到这个页面");
});
