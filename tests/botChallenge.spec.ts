import { type BrowserContext, expect, type Page, test } from "@playwright/test";
import { enterAs, sessionKey } from "./visitors";

const heading = (page: Page) => page.getByRole("heading", { level: 1 });
const press = (page: Page, name: string) => page.getByRole("button", { name }).click();
const cash = (page: Page) => page.getByRole("group", { name: "本机演示账户数据" });

/** From the step on the screen, with the second answer to every question. */
async function walkTo(page: Page, title: string) {
  const main = page.getByRole("main");
  for (let step = await heading(page).textContent(); step !== title; step = await heading(page).textContent()) {
    const isQuestion = (await main.getByRole("radio").count()) > 0;
    if (!isQuestion && (await main.getByRole("checkbox", { checked: true }).count()) === 0)
      for (const option of await main.getByRole("checkbox").all()) await option.click();
    await (isQuestion ? main.getByRole("radio").nth(1) : main.getByRole("button", { name: /^(下一步|继续)/ })).click();
    await expect(heading(page)).not.toHaveText(step!);
  }
}

async function isSynced(page: Page) {
  await page.goto("/account/settings/preferences");
  await expect(page.getByText(/设置已完成.*待同步 0\s条/)).toBeVisible();
}

test.use({ viewport: { width: 390, height: 844 }, contextOptions: { reducedMotion: "reduce" } });

test("a learner answers in one go, finds every answer after a reload, and is paid once, also on another device", async ({
  page,
  context,
  browser,
}) => {
  await enterAs(context, "learner", true);
  await page.goto("/rewards");
  await page.getByRole("link", { name: "去完成问卷" }).click();
  await expect(heading(page)).toHaveText("28 天 AI 交易员挑战");
  // The second click is no answer to the question that follows.
  await page.getByRole("button", { name: "不", exact: true }).dblclick();
  await expect(heading(page)).toHaveText("开始使用 Strivana 学习期权");

  await walkTo(page, "你为什么对交易感兴趣？");
  for (const goal of ["灵活安排", "远程友好型"]) await page.getByRole("checkbox", { name: goal }).click();
  await expect(page.getByRole("checkbox", { checked: true })).toHaveCount(2);
  await page.reload();
  await expect(page.getByRole("checkbox", { checked: true })).toHaveCount(2);
  await press(page, "重新开始");
  await expect(heading(page)).toHaveText("28 天 AI 交易员挑战");
  await press(page, "恢复之前的回答");
  await expect(page.getByRole("checkbox", { checked: true })).toHaveCount(2);
  await press(page, "返回上一页");
  await expect(heading(page)).toHaveText("Strivana 陪你逐步建立学习与练习习惯");

  await walkTo(page, "选择你的 AI 机器人");
  const heron = page.getByRole("article", { name: "Heron" }).getByRole("button");
  // Until then a click would wait, and scroll the page to find out why.
  await expect(page.locator("[data-moving]")).toHaveCount(0);
  await heron.scrollIntoViewIfNeeded();
  const place = await heron.boundingBox();
  await heron.click();
  await expect(heron).toHaveText("已选择");
  expect((await heron.boundingBox())!.y).toBeCloseTo(place!.y, 0);
  await press(page, "查看所选机器人");
  await expect(heading(page)).toHaveText("Heron");
  await press(page, "完成设置预览");
  await expect(page.getByText("首次问卷任务：$20 模拟资金已到账。")).toBeVisible();
  await expect(cash(page)).toContainText("1,220.00");

  await press(page, "修改机器人偏好");
  await expect(heading(page)).toHaveText("你希望机器人有多活跃？");
  await walkTo(page, "选择你的 AI 机器人");
  await press(page, "查看所选机器人");
  await press(page, "完成设置预览");
  await expect(page.getByText("首次问卷任务：$20 模拟资金已到账。")).toBeVisible();
  await expect(cash(page)).toContainText("1,220.00");

  await isSynced(page);
  const other = await browser.newContext();
  await signInLike(context, other);
  const tablet = await other.newPage();
  await tablet.goto("/challenge");
  await expect(tablet.getByText("已保留历史问卷记录，本次不补发模拟资金。")).toBeVisible();
  await expect(cash(tablet)).toContainText("1,200.00");
  await other.close();
});

/** Another device of the same learner. */
async function signInLike(context: BrowserContext, other: BrowserContext) {
  const { origins } = await context.storageState();
  const texts = origins.flatMap(({ localStorage }) => localStorage);
  const kept = texts.filter(({ name }) => name === sessionKey || name.startsWith("tarnel-learner-entry-v1:"));
  const page = await other.newPage();
  await page.goto("/mail/");
  await page.evaluate((entries) => {
    for (const { name, value } of entries) localStorage.setItem(name, value);
  }, kept);
  await page.close();
}
