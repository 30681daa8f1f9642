import { expect, type Page, test } from "@playwright/test";
import { press } from "./controls";
import { enterAs } from "./visitors";

const heading = (page: Page, name: string) => page.getByRole("heading", { level: 1, name, exact: true });
const name = (page: Page) => page.getByLabel("显示名称");
/** A red point. */
const picture = {
  name: "me.png",
  mimeType: "image/png",
  buffer: Buffer.from(
    "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8DwHwAFBQIAX8jx0gAAAABJRU5ErkJggg==",
    "base64",
  ),
};

test("a photo and a name go into the account once, and another page's older copy doesn't replace them", async ({
  page,
  context,
}) => {
  await enterAs(context, "learner", true);
  const other = await context.newPage();
  for (const each of [page, other]) await each.goto("/profile/edit");
  await expect(name(other)).toHaveValue("Strivana 学习者");

  await page.locator("input[type=file]").first().setInputFiles(picture);
  await expect(page.locator("[data-portrait=photo]")).toBeVisible();
  await name(page).fill("林小溪");
  // The account hears of it, but not the learner.
  await page.route("**/save_learner_profile_document", async (route) => {
    await route.fetch();
    await route.abort();
  });
  await press(page, "保存到账号");
  await expect(page.getByRole("alert")).toContainText("个人资料未确认，请检查连接后重试，当前修改已保留。");
  await page.unrouteAll();
  await press(page, "保存到账号");
  await expect(heading(page, "林小溪")).toBeVisible();
  await expect(page).toHaveURL("/profile");
  await page.reload();
  await expect(page.locator("[data-portrait=photo]")).toBeVisible();

  await name(other).fill("小溪");
  await press(other, "保存到账号");
  await expect(other.getByRole("alert")).toContainText("另一设备已更新资料");
  await press(other, "放弃当前修改并读取最新资料");
  await expect(name(other)).toHaveValue("林小溪");
  await other.getByRole("button", { name: "姓名首字" }).click();
  await press(other, "保存到账号");
  await expect(heading(other, "林小溪")).toBeVisible();
  await expect(other.locator("[data-portrait]")).toHaveCount(0);
});

test("both forms of the account's profile open with the network, and neither takes the other for another device", async ({
  page,
  context,
}) => {
  await enterAs(context, "learner", true);
  await page.route("**/learner_profiles?**", (route) => route.abort());
  await page.goto("/account/settings/profile");
  await expect(page.getByRole("alert")).toContainText("资料服务暂不可用，本机修改保留，请稍后重试。");
  // The account's profile would take the place of whatever is typed by then.
  await expect(page.getByLabel("云端显示名称")).toBeDisabled();
  await page.unrouteAll();
  for (const isOffline of [true, false]) await context.setOffline(isOffline);
  await expect(page.getByRole("button", { name: "保存云端资料" })).toBeEnabled();

  await press(page, "读取云端最新版本");
  await expect(page.getByText("当前账号尚未保存个人资料，可将本机资料保存到云端。")).toBeVisible();
  await context.setOffline(true);
  await press(page, "保存本机资料到云端");
  await expect(page.getByRole("alert")).toContainText("请检查连接后重试");
  await context.setOffline(false);
  await press(page, "保存本机资料到云端");
  // Both are the same now.
  await expect(page.getByRole("button", { name: "保存云端资料" })).toBeDisabled();
  await page.getByLabel("云端显示名称").fill("小溪");
  await press(page, "保存云端资料");
  await expect(page.getByText("资料已保存到云端，并同步到当前账号的本机显示。")).toBeVisible();
  await expect(page.getByText("云端：小溪")).toBeVisible();
});

test("the camera can be used by keys, and goes off with its preview", async ({ page, context }) => {
  await enterAs(context, "learner", true);
  await page.addInitScript(() => {
    const canvas = document.createElement("canvas");
    navigator.mediaDevices.getUserMedia = async () => {
      canvas.getContext("2d")!.fillRect(0, 0, 300, 150);
      return Object.assign(window, { stream: canvas.captureStream(10) }).stream;
    };
  });
  await page.goto("/profile/edit");
  await press(page, "拍照");
  await expect(page.getByRole("button", { name: "保存到账号" })).toBeDisabled();
  const keep = page.getByRole("button", { name: "使用这张照片" });
  await expect(keep).toBeFocused();
  await expect(keep).toBeEnabled();
  await page.keyboard.press("Enter");
  await expect(page.locator("[data-portrait=photo]")).toBeVisible();
  const tracks = await page.evaluate(() =>
    (window as unknown as { stream: MediaStream }).stream.getTracks().map((track) => track.readyState),
  );
  expect(tracks).toEqual(["ended"]);
});
