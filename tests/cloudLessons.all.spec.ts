import { readFile } from "node:fs/promises";
import { type Browser, type BrowserContext, expect, type Page, test } from "@playwright/test";
import { demonstrationOrigins, demonstrationSource } from "../server/local/demonstration";
import { seriousBarriers, widthsThatScrollSideways } from "./barriers";
import { press } from "./controls";
import { LearnerBackend } from "./learnerBackend";
import { PublishedCourses } from "./publishedCourses";
import { resize } from "./resize";

const backend = new LearnerBackend();
const courses = new PublishedCourses({ path: { lessonIds: ["one", "two"], isInOrder: true } }, backend);
const address = "/lesson/path-one?mode=cloud&course=path&lesson=one&version=1";

const heading = (page: Page, name: string) => expect(page.getByRole("heading", { name, exact: true })).toBeVisible();
const status = (page: Page) => page.getByRole("region", { name: "云端学习状态" });

test.beforeAll(async ({ baseURL }) => {
  await backend.open(baseURL!);
  await courses.publish();
  const { courses: origin } = demonstrationOrigins;
  await backend.query("insert into app.cloud_sources values ($1, $2, true)", [demonstrationSource, origin]);
  await backend.query("update app.settings set value = 'true' where name = 'lesson funding'", []);
});
test.afterAll(() => backend.close());
test.beforeEach(async ({ context }) => {
  backend.wire.faults.length = 0;
  await connect(context);
});

async function connect(context: BrowserContext): Promise<void> {
  await backend.connect(context);
  await courses.connect(context);
}

/** Another device on which the same learner is signed in. */
async function otherDevice(browser: Browser, page: Page): Promise<Page> {
  const context = await browser.newContext({ storageState: await page.context().storageState() });
  await connect(context);
  return context.newPage();
}

async function answer(page: Page, choice: string): Promise<void> {
  await press(page, choice);
  await press(page, "检查答案");
}

for (const width of [390, 1280])
  test(`below a lesson, the way to the cloud can be scrolled clear of a notice, ${width} wide`, async ({ page }) => {
    await resize(page, width);
    await backend.enter(page);
    await page.goto("/lesson/path-one");
    const next = page.getByRole("navigation", { name: "本页学习操作" }).getByRole("button").first();
    await expect(next).toBeVisible();
    await page.route("**/submit_learning_event", (request) => request.abort());
    await next.click();
    const notice = page.locator(".notice").filter({ hasText: "学习同步" });
    await expect(notice).toBeVisible();
    await page.evaluate(() => scrollTo(0, document.documentElement.scrollHeight));
    const way = (await page.getByRole("link", { name: "查看云端进度" }).boundingBox())!;
    expect(way.y + way.height).toBeLessThanOrEqual((await notice.boundingBox())!.y);
  });

test("the account confirms a lesson step by step, whatever becomes of the connection, and pays once", async ({
  page,
}) => {
  const learnerId = await backend.enter(page);
  await page.goto("/courses/path");
  await page.getByText("云端续学").first().click();
  await page.getByRole("link", { name: "查看云端进度" }).click();
  await press(page, "开始／继续云端学习");
  await heading(page, "First");
  await press(page, "继续云端学习");
  await heading(page, "Second");
  await press(page, "继续云端学习");
  await answer(page, "A");
  await expect(page.getByText("当前答案未通过，请回看内容后重试。")).toBeVisible();

  backend.wire.faults.push({ path: "submit_learning_event", times: 1, fault: "answer lost" });
  await answer(page, "B");
  await expect(page.getByText("本机预览：回答正确，等待云端确认。")).toBeVisible();
  await page.reload();
  await expect(page.getByText("云端已确认回答正确。")).toBeVisible();
  expect(await seriousBarriers(page)).toEqual([]);

  await press(page, "继续云端学习");
  await page.context().setOffline(true);
  await answer(page, "B");
  await press(page, "完成云端课程");
  await expect(page.getByText("完成请求已保存在本设备，等待云端确认。请联网后重试。")).toBeVisible();
  await page.context().setOffline(false);
  await heading(page, "云端已确认本节完成");
  await expect(page.getByText("1,220.00 模拟 USD", { exact: true })).toBeVisible();

  const download = page.waitForEvent("download");
  await press(page, "导出完整已确认资金流水");
  const file = JSON.parse(await readFile(await (await download).path(), "utf8"));
  expect(file).toMatchObject({
    userId: learnerId,
    throughSequence: 2,
    entries: [{ kind: "lesson" }, { kind: "opening" }],
  });
  await expect(page.getByRole("button", { name: "导出完整已确认资金流水" })).toBeFocused();
  expect(await seriousBarriers(page)).toEqual([]);
  expect(await widthsThatScrollSideways(page)).toEqual([]);
  await page.getByRole("link", { name: "继续下一节（云端）" }).click();
  await heading(page, "今天的学习已完成");
});

test("two devices: study time is no conflict, and what gives way to the cloud can be opened again", async ({
  page,
  browser,
}) => {
  await page.clock.install();
  await backend.enter(page);
  await page.goto(address);
  await press(page, "开始／继续云端学习");
  await heading(page, "First");
  const other = await otherDevice(browser, page);
  await other.goto(address);
  await press(other, "开始／继续云端学习");

  // The page that is only open tells its time, and the other goes on in spite of it.
  await page.clock.runFor(16_000);
  await press(other, "继续云端学习");
  await heading(other, "Second");
  await press(other, "继续云端学习");
  await expect(status(other)).toContainText("已联网 · 0 条待确认 · 云端已确认第 3 步");
  await page.clock.runFor(16_000);
  await expect(page.getByText("第 3 / 4 步")).toBeVisible();

  await page.context().setOffline(true);
  await answer(page, "A");
  await answer(other, "B");
  await press(other, "继续云端学习");
  await expect(status(other)).toContainText("云端已确认第 4 步");
  await page.context().setOffline(false);
  await heading(page, "进度需要比较");
  await press(page, "选择云端进度");
  await press(page, "确认处理");
  await expect(page.getByText("第 4 / 4 步")).toBeVisible();
  await page.getByText("恢复副本（1）").click();
  await expect(page.getByText('"q1"')).toBeVisible();
  await other.context().close();
});

test("what the cloud hasn't confirmed of an older version stays here, and can be taken along", async ({ page }) => {
  await backend.enter(page);
  await page.goto(address);
  await press(page, "开始／继续云端学习");
  await expect(status(page)).toContainText("云端已确认第 1 步");
  await page.context().setOffline(true);
  await press(page, "继续云端学习");
  await heading(page, "Second");
  const { version } = courses;
  await courses.publish();
  await page.context().setOffline(false);
  await page.reload();
  await expect(page.getByText(`版本 ${version} · `)).toBeVisible();
  const download = page.waitForEvent("download");
  await press(page, "导出旧版本副本");
  const copy = JSON.parse(await readFile(await (await download).path(), "utf8"));
  expect(copy.scope.version).toBe(version);
  expect(copy.events).toContainEqual(expect.objectContaining({ kind: "step", payload: { stepIndex: 1 } }));
});
