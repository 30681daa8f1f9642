import { MemoryRouter } from "react-router";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { standInServices } from "../../../cloud/services/services.testing";
import type { LabAsset, LabTask } from "../../../domain/services/labTask";
import { finishedReplay, labScope } from "../../../domain/services/labTasks.testing";
import { AppStateContext } from "../../../state/appState";
import { testTabs } from "../../../state/learnerTabs.testing";
import { LabTasksPage } from "./LabTasksPage";

vi.mock(
  "../../../platform/settings/builtSettings",
  async () => (await import("../../../cloud/services/services.testing")).builtSettings,
);

const services = standInServices();

/** A service that does replays at once. `lose` lets its next answer to a submission get lost. */
function keepTasks() {
  const kept = new Map<string, LabTask>();
  const state = { kept, pictures: [] as LabAsset[], lose: false, refuse: "" };
  services.answer = async (request) => {
    const { pathname } = new URL(request.url);
    if (pathname.endsWith("/assets")) return Response.json({ scope: labScope, assets: state.pictures });
    if (pathname.endsWith("/data")) return Response.json({ error: { code: "ASSET_MISSING" } }, { status: 404 });
    if (request.method === "GET")
      return Response.json({
        schemaVersion: 1,
        scope: labScope,
        tasks: [...kept.values()],
        usage: { accepted: kept.size, limit: 9 },
      });
    if (state.refuse) return Response.json({ error: { code: state.refuse } }, { status: 429 });
    const { id, input } = await request.json();
    kept.set(id, finishedReplay(id, input));
    if (state.lose) {
      state.lose = false;
      throw new TypeError("Failed to fetch");
    }
    return Response.json(kept.get(id));
  };
  return state;
}

async function openLab() {
  await page.viewport(1280, 900);
  const { app } = await testTabs().openTab();
  const screen = await render(
    <MemoryRouter>
      <AppStateContext value={app}>
        <LabTasksPage scope={labScope} />
      </AppStateContext>
    </MemoryRouter>,
  );
  const button = (name: string) => screen.getByRole("button", { name, exact: true });
  await userEvent.fill(screen.getByLabelText("数据来源说明"), "编的");
  await userEvent.fill(screen.getByLabelText("5–2000 个正收盘价"), "100, 101, 102, 103, 101.25");
  await expect.element(button("创建教育回放任务")).toHaveAttribute("aria-disabled", "true");
  await screen.getByRole("checkbox", { name: "我理解" }).click();
  return { screen, button };
}

test("pressed again after a lost answer, a replay runs once; two replays can be compared", async () => {
  const service = keepTasks();
  service.lose = true;
  const { screen, button } = await openLab();
  await button("创建教育回放任务").click();
  await expect.element(screen.getByRole("alert")).toHaveTextContent("无法连接任务服务，请检查网络后重试。");
  await button("创建教育回放任务").click();
  await expect.element(screen.getByRole("alert")).not.toBeInTheDocument();
  expect(service.kept.size).toBe(1);
  await screen.getByLabelText("练习规则").selectOptions("maya");
  await button("创建教育回放任务").click();
  const boxes = screen.getByRole("checkbox", { name: "加入两次回放对比" });
  await boxes.nth(1).click();
  await boxes.nth(0).click();
  await expect.element(screen.getByRole("region", { name: "两次教育回放对比" })).toBeVisible();
  await screen.getByRole("checkbox", { name: "我理解" }).click();
  await expect.element(screen.getByRole("article").first().getByText("先勾选页面上方的“我理解……”")).toBeVisible();
});

test("a refusal stays on the page while the list is read again, and so does what was typed", async () => {
  const service = keepTasks();
  service.refuse = "QUOTA_EXCEEDED";
  const { screen, button } = await openLab();
  await button("创建教育回放任务").click();
  const alert = screen.getByRole("alert");
  await expect.element(alert).toHaveTextContent("当前空间今日任务额度已用完。");
  const readings = () => services.requests.filter(({ method }) => method === "GET").length;
  const before = readings();
  window.dispatchEvent(new Event("focus"));
  await expect.poll(readings).toBeGreaterThan(before);
  await expect.element(button("创建教育回放任务")).not.toHaveAttribute("aria-disabled");
  await expect.element(alert).toBeVisible();
  await expect.element(screen.getByLabelText("5–2000 个正收盘价")).toHaveValue("100, 101, 102, 103, 101.25");
});

test("prices that are too many are refused whole, before anything is sent", async () => {
  const service = keepTasks();
  const { screen, button } = await openLab();
  await userEvent.fill(screen.getByLabelText("5–2000 个正收盘价"), "101.25, ".repeat(4000));
  await button("创建教育回放任务").click();
  await expect.element(screen.getByRole("alert")).toHaveTextContent("输入过长，最多支持 2000 个价格。");
  expect(service.kept.size).toBe(0);
});

test("a picture that another device has deleted leaves the page when it is asked for", async () => {
  const service = keepTasks();
  const at = "2027-01-04T08:00:00.000Z";
  const times = { createdAt: at, consentAt: at, expiresAt: "2027-01-05T08:00:00.000Z" };
  const picture = { mimeType: "image/png", width: 40, height: 30, bytes: 99, sha256: "a".repeat(64) } as const;
  service.pictures = [{ id: labScope.userId, scope: labScope, ...picture, ...times }];
  const { screen, button } = await openLab();
  await screen.getByText("图片输入准备").click();
  await expect.element(button("下载已保存PNG")).toBeVisible();
  service.pictures = [];
  await button("下载已保存PNG").click();
  await expect.element(screen.getByRole("alert")).toHaveTextContent("图片已删除或不可用，请重新选择。");
  await expect.element(button("下载已保存PNG")).not.toBeInTheDocument();
});
