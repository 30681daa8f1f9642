import { expect, type Page, test } from "@playwright/test";
import { shanghaiDayKey, shanghaiDayStart } from "../src/domain/base/instants";
import { seriousBarriers } from "./barriers";
import { button } from "./controls";
import { LearnerBackend } from "./learnerBackend";

const backend = new LearnerBackend();
const day = 86_400_000;
const alert = (page: Page) => page.getByRole("alert");

test.beforeAll(({ baseURL }) => backend.open(baseURL!));
test.afterAll(() => backend.close());

test("the account pays one check-in a day, whatever becomes of the connection", async ({ page, context }) => {
  backend.ahead = shanghaiDayStart(shanghaiDayKey(Date.now())) + day / 2 - Date.now();
  await backend.connect(context);
  await page.clock.install({ time: backend.now() });
  const learnerId = await backend.enter(page);
  const passDay = async () => {
    backend.ahead += day;
    await page.clock.fastForward(day);
  };
  const paidDays = () => backend.query("select from app.check_ins where owner_id = $1 and paid", [learnerId]);

  await page.goto("/account/settings");
  await page.getByRole("link", { name: "云端签到" }).click();
  await expect(button(page, "领取云端签到 XP")).toBeDisabled();
  await button(page, "刷新云端签到").click();
  backend.wire.faults.push({ path: "claim_learner_checkin", times: 1, fault: "answer lost" });
  await button(page, "领取云端签到 XP").click();
  await expect(alert(page)).toContainText(
    "未能确认云端签到结果，请保留站点数据后重试。系统会沿用原请求，不会重复发奖。",
  );
  await expect(page.getByText("最近保存的状态，需联网刷新")).toBeVisible();
  await page.reload();
  await button(page, "重试云端签到").click();
  await expect(page.getByText("签到已确认：获得 5 云端 XP。")).toBeVisible();
  await expect(button(page, "领取云端签到 XP")).toBeDisabled();
  expect(await seriousBarriers(page)).toEqual([]);

  // Nobody knows today's state yet, so nothing is promised for it.
  await passDay();
  await context.setOffline(true);
  await expect(button(page, "保存待联网签到")).toBeDisabled();
  await context.setOffline(false);
  await button(page, "刷新云端签到").click();
  await expect(page.getByText("下一次为第 2 次，5 XP。")).toBeVisible();
  await context.setOffline(true);
  await button(page, "保存待联网签到").click();
  await expect(page.getByText("请求已保存在此设备，联网后可继续确认。")).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText("签到已确认：获得 5 云端 XP。")).toBeVisible();

  await passDay();
  await button(page, "刷新云端签到").click();
  await expect(page.getByText("下一次为第 3 次，5 XP。")).toBeVisible();
  await context.setOffline(true);
  await button(page, "保存待联网签到").click();
  await expect(page.getByText("请求已保存在此设备，联网后可继续确认。")).toBeVisible();
  await passDay();
  await context.setOffline(false);
  await expect(alert(page)).toContainText("原签到日期已结束，这次待发送请求未补领奖励。");
  expect(await paidDays()).toHaveLength(2);
  await button(page, "领取云端签到 XP").click();
  await expect(page.getByText("签到已确认：获得 5 云端 XP。")).toBeVisible();
  expect(await paidDays()).toHaveLength(3);
});
