import { readFile } from "node:fs/promises";
import { expect, type Page, test } from "@playwright/test";
import { button, read } from "./controls";
import { enterAs } from "./visitors";

async function download(page: Page, name: string): Promise<string> {
  const [file] = await Promise.all([page.waitForEvent("download"), button(page, name).click()]);
  return readFile(await file.path(), "utf8");
}

test("learners take along all that the account and the device hold, and no sign-in details", async ({
  page,
  context,
}) => {
  await enterAs(context, "learner", true);
  await page.goto("/profile/edit");
  await page.getByLabel("显示名称").fill("林小溪");
  await button(page, "保存到账号").click();
  await expect(page).toHaveURL("/profile");
  await page.goto("/account/settings/data");

  // The line breaks after the service has made the snapshot.
  const started: unknown[] = [];
  await page.route("**/start_learner_export", async (route) => {
    started.push(route.request().postDataJSON().p_request_id);
    await route.fallback();
  });
  await page.route("**/read_learner_export", (route) => route.abort());
  await button(page, "导出云端学习数据").click();
  await expect(page.getByRole("alert")).toContainText("账号数据服务暂不可用，原记录与固定请求保留。");
  await page.unroute("**/read_learner_export");
  await page.reload();
  const cloud = JSON.parse(await download(page, "继续云端数据导出"));
  expect(started).toEqual([cloud.manifest.exportId]);
  expect(cloud.records.profile).toMatchObject([{ display_name: "林小溪" }]);
  expect(Object.values(cloud.records).map((records) => (records as unknown[]).length)).toEqual(
    Object.values(cloud.manifest.counts),
  );

  const device = await download(page, "导出此设备账号数据");
  expect(JSON.parse(JSON.parse(device).records.mainRaw)).toMatchObject({ displayName: "林小溪" });
  expect(device).not.toMatch(/access_token|refresh_token/);

  await page.clock.setSystemTime(Date.now() + 25 * 3_600_000);
  await page.reload();
  await expect(page.getByText("快照已过期，清理后可重新导出。")).toBeVisible();
  await button(page, "清理此导出快照").click();
  await (await read(button(page, "确认清理导出快照"))).click();
  await expect(page.getByRole("status").filter({ hasText: "此导出快照已清理" })).toBeVisible();
  await expect(button(page, "导出云端学习数据")).toBeVisible();
});
