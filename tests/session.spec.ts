import { type BrowserContext, expect, type Page, type Route, test } from "@playwright/test";
import { newAddress, readMail } from "./mails";
import { enterAs, sessionKey } from "./visitors";

const password = "correct horse battery";
const heading = (page: Page, name: string) => page.getByRole("heading", { level: 1, name });

async function signUp(page: Page): Promise<string> {
  const email = newAddress();
  await page.goto("/account?mode=register");
  await page.getByLabel("邮箱").fill(email);
  await page.getByLabel("密码", { exact: true }).fill(password);
  await page.getByRole("button", { name: "创建账号" }).click();
  await expect(heading(page, "验证邮箱")).toBeVisible();
  return email;
}

test("a sign-up link opens learning where it was asked for, once", async ({ page }) => {
  const email = await signUp(page);
  const { link } = await readMail(page.request, email);
  await page.goto(link);
  await expect(page).toHaveURL(/\/learn\b/);
  expect(await page.evaluate(() => JSON.stringify(Object.entries(sessionStorage)))).not.toContain(email);
  await page.goto(link);
  await expect(page.getByRole("alert")).toContainText("这封邮件的链接已失效或已使用。当前账号已登录");
});

test("a sign-up link that is opened elsewhere sends the newcomer back, where the password then works", async ({
  page,
  browser,
}) => {
  const email = await signUp(page);
  const { link } = await readMail(page.request, email);
  const otherDevice = await (await browser.newContext()).newPage();
  await otherDevice.goto(link);
  await expect(heading(otherDevice, "请返回注册设备")).toBeVisible();
  expect(new URL(otherDevice.url()).search).toBe("?email-link=other-device");
  await otherDevice.goto(link);
  await expect(heading(otherDevice, "验证邮箱")).toBeVisible();
  await expect(otherDevice.getByRole("alert")).toContainText("旧邮件链接可能已失效或已使用");
  expect(new URL(otherDevice.url()).search).toBe("?email-link=invalid");

  await page.getByRole("button", { name: "改用密码登录" }).click();
  await page.getByLabel("密码", { exact: true }).fill(password);
  await page.getByRole("button", { name: "登录", exact: true }).click();
  await expect(page).toHaveURL(/\/learn\b/);
});

test("an address that isn't confirmed asks for its code, and one with an account isn't given away", async ({
  page,
  browser,
}) => {
  const email = await signUp(page);
  await page.getByRole("button", { name: "改用密码登录" }).click();
  await page.getByLabel("密码", { exact: true }).fill(password);
  await page.getByRole("button", { name: "登录", exact: true }).click();
  await expect(heading(page, "验证邮箱")).toBeVisible();
  await expect(page.getByRole("button", { name: /重发验证码（\d+ 秒）/ })).toBeDisabled();
  await page.getByLabel("验证码").fill((await readMail(page.request, email)).code);
  await page.getByRole("button", { name: "验证并登录" }).click();
  await expect(page).toHaveURL(/\/learn\b/);

  const otherDevice = await (await browser.newContext()).newPage();
  await otherDevice.goto(`/account?from=assessment&mode=login#assessment-email=${email}`);
  await expect(otherDevice.getByLabel("邮箱")).toHaveValue(email);
  await expect(otherDevice).toHaveURL("/account?from=assessment&mode=login");
  await otherDevice.getByRole("button", { name: "创建账号" }).click();
  await otherDevice.getByLabel("密码", { exact: true }).fill("another password");
  await otherDevice.getByRole("button", { name: "创建账号" }).click();
  await expect(otherDevice.getByRole("status")).toHaveText("无法创建账号。请尝试登录，或通过「忘记密码？」找回密码。");
});

test("a session that can't be restored says so after 15 seconds, and is restored as soon as that works", async ({
  page,
  context,
}) => {
  await enterAs(context, "learner", true);
  await expireSession(context);
  await page.clock.install();
  const held: Route[] = [];
  let isOnline = false;
  await page.route("**/auth/v1/token?grant_type=refresh_token", (route) =>
    isOnline ? route.continue() : void held.push(route),
  );
  await page.goto("/learn");
  await expect(page.getByRole("status")).toHaveText("正在恢复学习者会话…");
  await page.clock.runFor(15_000);
  await expect(page.getByRole("alert")).toHaveText("学习者会话恢复超时，请检查连接后重试；本机资料保持。");

  await page.getByRole("button", { name: "重试学习者会话" }).click();
  await expect(page.getByRole("alert")).toBeHidden();
  isOnline = true;
  for (const route of held) await route.abort();
  await page.clock.runFor(1000);
  await expect(page.getByRole("navigation")).toBeVisible();
  await expect(page).toHaveURL(/\/learn\b/);
});

test("a learner without a network goes on learning hours later, and is still signed in when it comes back", async ({
  page,
  context,
}) => {
  await enterAs(context, "learner", true);
  await expireSession(context);
  // As on a phone, which has the application's files and nothing else.
  await context.route("**", async (route) =>
    route.request().resourceType() === "fetch" ? route.abort() : route.fulfill({ response: await route.fetch() }),
  );
  await context.setOffline(true);
  await page.goto("/lesson/ai-trader-day1-node3");
  await expect(page.getByRole("progressbar", { name: "当日进度" })).toBeVisible();
  await context.unrouteAll({ behavior: "wait" });
  await context.setOffline(false);
  await page.goto("/account/settings/sync");
  await expect(page.getByText("上次核对")).toBeVisible();
});

test("all tabs follow when somebody signs in or out", async ({ page, context }) => {
  await page.goto("/account");
  await enterAs(context, "learner", true);
  await expect(page.getByRole("navigation")).toBeVisible();
  const otherTab = await context.newPage();
  await otherTab.goto("/learn");
  await page.goto("/learn?course=options-education-28");
  await expect(heading(page, "28 天期权投教路径")).toBeVisible();
  await otherTab.evaluate(() => localStorage.clear());
  await expect(page).toHaveURL("/onboarding");

  // What one learner looked at isn't where the next begins.
  await enterAs(context, "learner", true);
  await page.goto("/learn");
  await expect(heading(page, "28天 AI 交易员挑战")).toBeVisible();
});

/** As after an hour, when the access token is no longer good. */
async function expireSession(context: BrowserContext): Promise<void> {
  const page = await context.newPage();
  await page.goto("/mail/");
  await page.evaluate((key) => {
    const session = JSON.parse(localStorage.getItem(key)!);
    localStorage.setItem(key, JSON.stringify({ ...session, expires_at: 0 }));
  }, sessionKey);
  await page.close();
}
