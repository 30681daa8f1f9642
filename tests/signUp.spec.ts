import { expect, test } from "@playwright/test";
import { demonstrationKey, demonstrationOrigins } from "../server/local/demonstration";
import { press } from "./controls";
import { LearnerBackend } from "./learnerBackend";
import { newAddress, readMail } from "./mails";
import { sessionKey } from "./visitors";

const password = "correct horse battery";

test("a newcomer signs up with the code from the mail, and nothing but the session remembers a secret", async ({
  page,
  context,
}) => {
  const said: string[] = [];
  page.on("console", (message) => said.push(message.text()));
  const addresses: string[] = [];
  page.on("framenavigated", (frame) => addresses.push(frame.url()));
  const email = newAddress();

  await page.goto("/account?mode=register");
  await page.getByLabel("邮箱").fill("somebody@example");
  await page.getByLabel("密码", { exact: true }).fill(password);
  await page.getByRole("button", { name: "创建账号" }).click();
  await expect(page.getByLabel("邮箱")).toBeFocused();
  await page.getByLabel("邮箱").fill(email);
  await page.getByLabel("密码", { exact: true }).fill("eleven char");
  await page.getByRole("button", { name: "创建账号" }).click();
  await expect(page.getByRole("alert")).toContainText("密码至少需要 12 位。");
  await expect(page.getByLabel("密码", { exact: true })).toBeFocused();
  await page.getByLabel("密码", { exact: true }).fill(password);
  await page.getByRole("button", { name: "创建账号" }).click();

  await expect(page.getByRole("heading", { name: "验证邮箱" })).toBeVisible();
  await expect(page.getByRole("button", { name: /重发验证码（\d+ 秒）/ })).toBeDisabled();
  // Whoever closes the page by accident goes on where they were.
  await page.reload();
  const { code } = await readMail(page.request, email);
  const field = page.getByLabel("验证码");
  await field.fill(`${code === "11111111" ? 2 : 1}`.repeat(8));
  await field.press("Enter");
  await expect(page.getByRole("alert")).toContainText("验证码不正确或已过期");
  await expect(field).toBeFocused();
  await field.fill(code);
  await page.getByRole("button", { name: "验证并登录" }).click();
  await expect(page).toHaveURL(/\/learn\b/);
  await page.reload();
  await expect(page.getByRole("navigation")).toBeVisible();

  const { origins } = await context.storageState({ indexedDB: true });
  const kept = origins.flatMap(({ localStorage }) => localStorage);
  const session = kept.find(({ name }) => name === sessionKey)!;
  const { access_token, refresh_token } = JSON.parse(session.value);
  const tab = await page.evaluate(() => JSON.stringify([Object.entries(sessionStorage), history.state]));
  const elsewhere = JSON.stringify([said, addresses, tab, origins]).replaceAll(JSON.stringify(session.value), "");
  for (const secret of [password, code, access_token, refresh_token]) expect(elsewhere).not.toContain(secret);
});

test("whoever signs up with a newcomer's address can't get into the account", async ({ page, context, baseURL }) => {
  const backend = new LearnerBackend();
  await backend.open(baseURL!);
  await backend.connect(context);
  const email = newAddress();
  await page.goto("/account?mode=register");
  await page.getByLabel("邮箱").fill(email);
  await page.getByLabel("密码", { exact: true }).fill(password);
  await press(page, "创建账号");
  const field = page.getByLabel("验证码");
  await expect(field).toBeVisible();

  backend.ahead = 60_000;
  const foreign = "a stranger's password";
  await page.evaluate(([address, apikey, body]) => fetch(address, { method: "POST", headers: { apikey }, body }), [
    `${demonstrationOrigins.learner}/auth/v1/signup`,
    demonstrationKey,
    JSON.stringify({ email, password: foreign }),
  ] as const);
  await field.fill(backend.mailTo(email).code);
  await press(page, "验证并登录");
  await expect(page).toHaveURL(/\/learn\b/);
  expect(await backend.signIn(email, foreign)).toMatchObject({ code: "invalid_credentials" });
  expect(await backend.signIn(email, password)).toHaveProperty("access_token");
  await backend.close();
});
