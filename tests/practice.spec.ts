import { expect, type Page, test } from "@playwright/test";
import { enterAs } from "./visitors";

/** Computes and saves the next version of the case on a device, and syncs the case to the account with this outcome. */
async function addVersion(page: Page, premium: string, outcome = "已逐版核对保存到账号"): Promise<void> {
  await page.goto("/practice");
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  const form = page.getByText("本次教学目标与来源");
  const tool = page.getByRole("button", { name: "期权到期盈亏" });
  await form.waitFor();
  if (!(await tool.isVisible())) await form.click();
  await tool.click();
  await page.getByLabel("第一腿权利金").fill(premium);
  await press("计算教学结果");
  await press("保存本版教学结果");
  await page.getByRole("link", { name: "查看已保存的教学结果" }).click();
  await page.getByRole("button", { name: "更多操作" }).click();
  await press("同步此案例至账号");
  await expect(page.getByText(outcome)).toBeVisible();
}

async function readAccount(page: Page): Promise<void> {
  await page.goto("/practice/results");
  await page.getByRole("button", { name: "读取账号结果库" }).click();
  await page.getByText("已从账号读取版本").waitFor();
}

test("two devices that go on with the same case keep what each has made, and a deleted case stays deleted", async ({
  page,
  context,
  browser,
  baseURL,
}) => {
  test.slow();
  await enterAs(context, "learner", true);
  const login = await context.storageState();
  await addVersion(page, "5");

  const other = await browser.newPage({ storageState: login, baseURL: baseURL! });
  await readAccount(other);
  await other.getByRole("button", { name: "恢复此版输入与结果" }).click();
  await expect(other.getByText("教学结果 · v1")).toBeVisible();
  await addVersion(other, "6");

  await addVersion(page, "7", "要把此版也存入账号");
  await addVersion(page, "8", "账号已有其他设备保存的 v2");
  await readAccount(page);
  await expect(page.getByRole("listitem").filter({ hasText: "恢复此版" })).toHaveCount(3);

  await readAccount(other);
  await other.getByRole("button", { name: "更多操作" }).first().click();
  await other.getByRole("button", { name: "删除此案例全部版本" }).click();
  await other.getByRole("button", { name: "确认删除案例" }).click();
  await expect(other.getByText("账号及此设备的此案例全部版本已删除")).toBeVisible();
  await addVersion(page, "9", "此案例已在账号中删除");
  await other.close();
});
