import "../ui/tokens.css";
import "../ui/base.css";
import { RouterProvider, createBrowserRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { type RenderResult, render } from "vitest-browser-react";
import { type LearnerSession, LearnerSessionContext } from "../cloud/session/learnerSession";
import { newUuid } from "../domain/base/ids";
import { studiedDocument } from "../domain/learner/studiedDocument.testing";
import { publishedLesson } from "../domain/sync/learningSync.testing";
import { guestWorkspace, workspaceStorageKeys } from "../domain/learner/storageKeys";
import { memoryPhone } from "../platform/memoryPhone.testing";
import { replacePhone } from "../platform/phone";
import { settings } from "../platform/settings/builtSettings";
import { SessionRestore } from "./SessionRestore";

const testPage = location.href;
const address = () => location.pathname + location.search;
const newLearner = () => ({ kind: "learner", projectUrl: "https://learner.example", userId: newUuid() }) as const;
const session = (changes: Partial<LearnerSession> = {}): LearnerSession => ({
  session: null,
  workspace: guestWorkspace,
  ready: true,
  error: "",
  retry: () => {},
  recovery: false,
  finishRecovery: () => {},
  ...changes,
});

let router: ReturnType<typeof createBrowserRouter>;
let screen: RenderResult;
const application = (value: LearnerSession) => (
  <LearnerSessionContext value={value}>
    <RouterProvider router={router} />
  </LearnerSessionContext>
);

async function open(path: string, value: LearnerSession) {
  history.replaceState(null, "", path);
  router = createBrowserRouter([{ path: "*", element: <SessionRestore /> }]);
  screen = await render(application(value));
}

/** What is shown until then begins with 正在. */
const pageIsThere = () =>
  expect.poll(() => document.querySelector("main:not(:has(.page-placeholder))")?.textContent).toMatch(/^(?!正在)./);

afterEach(() => {
  router.dispose();
  history.replaceState(null, "", testPage);
  localStorage.clear();
});

test("a session that can't be restored opens no page until it is tried again", async () => {
  const retry = vi.fn<() => void>();
  await open("/market", session({ ready: false, error: "网络不可用", retry }));
  await expect.element(screen.getByRole("alert")).toHaveTextContent("网络不可用");
  await screen.getByRole("button", { name: "重试学习者会话" }).click();
  expect(retry).toHaveBeenCalledOnce();
  await screen.rerender(application(session({ ready: false })));
  await expect.element(screen.getByRole("status")).toHaveTextContent("正在恢复学习者会话…");
  expect(screen.getByRole("navigation").elements()).toEqual([]);
});

test("whoever came to choose a new password sees nothing else", async () => {
  await open("/portfolio", session({ recovery: true, workspace: newLearner() }));
  await expect.element(screen.getByRole("heading", { level: 1, name: "登录" })).toBeVisible();
  expect([address(), screen.getByRole("navigation").elements()]).toEqual(["/portfolio", []]);
});

test("signing in opens the learner's own records, and signing out the guest's again", async () => {
  const workspace = newLearner();
  const { state } = workspaceStorageKeys(workspace);
  localStorage.setItem(state, JSON.stringify(studiedDocument([publishedLesson()], Date.now())));
  await open("/market", session());
  const balance = screen.getByRole("group", { name: "本机演示账户数据" });
  await expect.element(balance).toHaveTextContent("$1,200.00");
  await screen.rerender(application(session({ workspace })));
  await expect.element(balance).toHaveTextContent("$790.38");
  await screen.rerender(application(session()));
  await expect.element(balance).toHaveTextContent("$1,200.00");
});

test("the keyboard gets past the bars with its first stops", async () => {
  await open("/market?region=us", session());
  await pageIsThere();
  await userEvent.tab();
  expect(document.activeElement?.textContent).toBe("跳到页面内容");
  await userEvent.keyboard("{Enter}");
  expect([document.activeElement?.id, address()]).toEqual(["main-content", "/market?region=us"]);
  screen.getByRole("link", { name: "跳到主导航" }).element().focus();
  await userEvent.keyboard("{Enter}{Tab}");
  expect(document.activeElement?.textContent).toBe("学习");
});

test("a notice that comes to a page leaves its last buttons within reach", async () => {
  const workspace = newLearner();
  await open("/learning/pending-time", session({ workspace }));
  await pageIsThere();
  const { state: account } = workspaceStorageKeys(workspace);
  const { __writeEpoch: epoch } = JSON.parse(localStorage.getItem(account)!) as { __writeEpoch: string };
  const place = ["", account, "pending", epoch, settings.courseService.publicKey, "1"];
  const key = `tarnel-study-time-v1:${place.map(encodeURIComponent).join(":")}`;
  localStorage.setItem(key, "damaged");
  window.dispatchEvent(new StorageEvent("storage", { key }));

  const remove = screen.getByRole("button", { name: "准备移除时长记录" });
  await expect.element(screen.getByText("部分学习时长尚未合并到本机记录，待处理原文仍保留。")).toBeVisible();
  const isCovered = () => {
    scrollTo(0, document.documentElement.scrollHeight);
    const { x, y, height } = remove.element().getBoundingClientRect();
    return !remove.element().contains(document.elementFromPoint(x + 20, y + height - 2));
  };
  await expect.poll(isCovered).toBe(false);
});

test("the tabs come back only after the press that ends the typing in a low window", async () => {
  await page.viewport(390, 420);
  await open("/tools/options-labs/payoff-sandbox", session({ workspace: newLearner() }));
  await pageIsThere();
  await screen.getByRole("textbox").first().fill("105");
  const save = screen.getByRole("button", { name: "保存实验" });
  scrollBy(0, save.element().getBoundingClientRect().bottom - innerHeight);
  await save.click();
  await expect.element(screen.getByRole("button", { name: "已保存" })).toBeVisible();
  await expect.element(screen.getByRole("navigation", { name: "主导航" })).toBeVisible();
});

test("keys lead from a field in a low window to a button that the returning tabs don't cover", async () => {
  await page.viewport(683, 320);
  await open("/tool/analyzer", session({ workspace: newLearner() }));
  await pageIsThere();
  const calculate = screen.getByRole("button", { name: "计算输入结果" });
  await screen.getByRole("textbox").last().fill("105");
  scrollBy(0, calculate.element().getBoundingClientRect().bottom - innerHeight);
  await userEvent.tab();
  await expect.element(calculate).toHaveFocus();
  const tabs = screen.getByRole("navigation", { name: "主导航" });
  await expect.element(tabs).toBeVisible();
  expect(calculate.element().getBoundingClientRect().bottom).toBeLessThan(tabs.element().getBoundingClientRect().top);
});

/** Who presses the phone's back button where, what answers to it, and where that leads. */
type Press = [who: "guest" | "learner", path: string, answer: string, leadsTo: string];
const closes = "out of the app";

test.each<Press>([
  ["learner", "/learn", "tarnel:request-overlay-dismiss", "/learn"],
  ["learner", "/learn", "", closes],
  ["learner", "/tools", "", "/learn"],
  ["learner", "/portfolio/options", "", "/portfolio"],
  ["learner", "/lesson/one", "tarnel:request-lesson-exit", "/lesson/one"],
  ["learner", "/onboarding", "tarnel:request-entry-back", "/onboarding"],
  ["learner", "/onboarding", "", "/account/settings/preferences"],
  ["guest", "/onboarding", "", closes],
  ["guest", "/account", "", "/onboarding"],
])("back on a phone: %s on %s, answered by '%s', goes to %s", async (who, path, answer, leadsTo) => {
  const phone = memoryPhone();
  const close = vi.spyOn(phone.app, "close");
  replacePhone(phone);
  const refuse = (event: Event) => event.preventDefault();
  window.addEventListener(answer, refuse);
  await open(path, session(who === "learner" ? { workspace: newLearner() } : {}));
  await pageIsThere();
  phone.pressBack(false);
  await new Promise((done) => setTimeout(done, 50));
  await expect.poll(() => (close.mock.calls.length > 0 ? closes : address())).toBe(leadsTo);
  window.removeEventListener(answer, refuse);
  replacePhone(undefined);
});
