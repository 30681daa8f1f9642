import { expect, type Page, test } from "@playwright/test";
import { press } from "./controls";
import { LearnerBackend } from "./learnerBackend";
import { newAddress } from "./mails";

const backend = new LearnerBackend();
const minute = 60_000;
const newPassword = "a new long password";

// One after the other, on one backend.
test.describe.configure({ mode: "default" });
test.beforeAll(({ baseURL }) => backend.open(baseURL!));
test.afterAll(() => backend.close());
test.beforeEach(({ context }) => backend.connect(context));

/** Their last mail is a while ago. */
async function forgetfulLearner(): Promise<string> {
  const email = newAddress();
  await backend.signUp(email, "correct horse battery");
  backend.ahead += minute;
  return email;
}

async function askForMail(page: Page, email: string): Promise<{ code: string; link: string }> {
  await page.goto("/account");
  await press(page, "忘记密码？");
  await page.getByLabel("邮箱").fill(email);
  await press(page, "发送验证码");
  await expect(page.getByRole("button", { name: /重新发送（\d+ 秒）/ })).toBeDisabled();
  return backend.mailTo(email);
}

async function choosePassword(page: Page): Promise<void> {
  await expect(page.getByRole("heading", { name: "设置新密码" })).toBeVisible();
  await page.getByLabel("新密码", { exact: true }).fill(newPassword);
  await page.getByLabel("确认新密码").fill("another password");
  await press(page, "保存新密码");
  await expect(page.getByRole("alert")).toContainText("两次输入的新密码不一致。");
  await page.getByLabel("确认新密码").fill(newPassword);
  await press(page, "保存新密码");
  await expect(page.getByRole("status").filter({ hasText: "密码已更新，请使用新密码登录。" })).toBeVisible();
}

async function signIn(page: Page, email: string): Promise<void> {
  await page.getByLabel("邮箱").fill(email);
  await page.getByLabel("密码", { exact: true }).fill(newPassword);
  await press(page, "登录");
  await expect(page).toHaveURL(/\/learn\b/);
}

test("a forgotten password is replaced with the code from the mail", async ({ page }) => {
  const email = await forgetfulLearner();
  const { code } = await askForMail(page, email);
  const field = page.getByLabel("验证码");
  await field.fill(code.slice(1));
  await press(page, "验证验证码");
  await expect(page.getByRole("alert")).toContainText("请输入邮件中的 8 位验证码。");
  // As it is pasted, with a blank before it.
  await field.clear();
  await page.keyboard.insertText(` ${code}`);
  backend.wire.faults.push({ path: "/verify", times: 1, fault: "request lost" });
  await press(page, "验证验证码");
  await expect(page.getByRole("alert")).toContainText("操作失败，请检查网络后重试。");
  await press(page, "验证验证码");
  await choosePassword(page);
  await signIn(page, email);
});

test("the link in the mail does the same, and nothing else opens before the new password", async ({
  page,
  context,
}) => {
  const email = await forgetfulLearner();
  const { link } = await askForMail(page, email);
  await page.goto(link);
  await expect(page.getByRole("heading", { name: "设置新密码" })).toBeVisible();
  const otherTab = await context.newPage();
  await otherTab.goto("/portfolio");
  await expect(otherTab.getByRole("heading", { name: "设置新密码" })).toBeVisible();
  await page.reload();
  await choosePassword(page);
  await expect(page).toHaveURL("/account");
  await signIn(page, email);
});

test("a link that is an hour old leads to the next one", async ({ page }) => {
  const email = await forgetfulLearner();
  const { link } = await askForMail(page, email);
  backend.ahead += 61 * minute;
  await page.goto(link);
  await expect(page.getByRole("alert")).toContainText("旧邮件链接");
  await expect(page).toHaveURL("/account?email-link=invalid");
  await expect(page.getByRole("heading", { name: "找回密码" })).toBeVisible();
});

test("a link for another device says where to go", async ({ page, browser }) => {
  const { link } = await askForMail(page, await forgetfulLearner());
  const elsewhere = await browser.newContext();
  await backend.connect(elsewhere);
  const otherDevice = await elsewhere.newPage();
  await otherDevice.goto(link);
  await expect(otherDevice).toHaveURL(/\/account\?email-link=other-device$/);
  await elsewhere.close();
});

test("a device that a new password has signed out says so, and that its records are still there", async ({
  page,
  browser,
  baseURL,
}) => {
  const email = await forgetfulLearner();
  const elsewhere = await browser.newContext({ baseURL: baseURL! });
  await backend.connect(elsewhere);
  const otherDevice = await elsewhere.newPage();
  await backend.enter(otherDevice, await backend.signIn(email, "correct horse battery"));
  await otherDevice.goto("/learn");
  await expect(otherDevice.getByRole("navigation").first()).toBeVisible();
  await page.goto((await askForMail(page, email)).link);
  await choosePassword(page);
  backend.ahead += 61 * minute;
  await otherDevice.reload();
  await expect(otherDevice.getByText("登录已失效，请重新登录。")).toBeVisible();
  await otherDevice.getByRole("link", { name: "已有账号？邮箱登录" }).click();
  await signIn(otherDevice, email);
  await expect(otherDevice.getByText("登录已失效，请重新登录。")).toBeHidden();
  await elsewhere.close();
});
