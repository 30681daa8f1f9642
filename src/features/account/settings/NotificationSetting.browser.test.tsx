/*
 * Runs the notification switch in a browser against a fake phone whose permission, answer to a
 * request and reminder count are plain module variables. The tests set those variables, click the
 * switch and compare the visible text, the stored setting and the count. Opening the setting
 * resets permission and count but not the answer, which a test has to set before it clicks.
 */
import { afterEach, expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { memoryPhone } from "../../../platform/memoryPhone.testing";
import { replacePhone } from "../../../platform/phone";
import type { PhoneNotifications } from "../../../platform/phoneBridge";
import { NotificationSetting } from "./NotificationSetting";

let permission: string;
let answer: string;
let reminders: number;
const notifications: PhoneNotifications = {
  permission: async () => permission,
  // The prepared answer also becomes the current permission, so a later read agrees with what the
  // request returned.
  requestPermission: async () => (permission = answer),
  // Counts calls rather than keeping reminders, so 1 means that scheduling ran exactly once since
  // the last cancel.
  scheduleDaily: async () => void (reminders += 1),
  cancel: async () => void (reminders = 0),
  removeDelivered: async () => undefined,
};

async function openSetting() {
  [permission, reminders] = ["prompt", 0];
  replacePhone({ ...memoryPhone(), notifications });
  return render(<NotificationSetting />);
}
const setting = () => localStorage.getItem("strivane:device:notifications");

// The replaced phone and localStorage outlive a rendered component and would leak into the next
// test.
afterEach(() => {
  replacePhone(undefined);
  localStorage.clear();
});

test("a reminder is set while the device allows it", async () => {
  const screen = await openSetting();
  const toggle = screen.getByRole("switch", { name: "开启消息通知" });
  answer = "denied";
  await toggle.click();
  await expect.element(screen.getByText("通知权限已关闭。请在系统或网站权限设置中允许通知。")).toBeVisible();
  await expect.element(toggle).not.toBeChecked();
  // A refusal stores nothing at all: the setting is still null, not "off".
  expect([setting(), reminders]).toEqual([null, 0]);

  // Allowed in the device's own settings meanwhile.
  permission = "granted";
  // Stands for the learner's return to the page, which makes the component read the permission
  // again.
  window.dispatchEvent(new Event("focus"));
  await expect.element(screen.getByText("每天晚上 7 点发送学习提醒，以设备时间为准。")).toBeVisible();
  await toggle.click();
  await expect.element(toggle).toBeChecked();
  expect([setting(), reminders]).toEqual(["on", 1]);
  await toggle.click();
  await expect.element(toggle).not.toBeChecked();
  expect([setting(), reminders]).toEqual(["off", 0]);
});

test("no reminder stays behind when the setting can't be stored", async () => {
  answer = "granted";
  const screen = await openSetting();
  // Each write to storage now throws, although the permission is granted, so turning on fails at
  // storing the setting.
  const storage = vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new DOMException("Full", "QuotaExceededError");
  });
  await screen.getByRole("switch").click();
  await expect.element(screen.getByRole("alert")).toHaveTextContent("通知设置未完成，请重试。");
  storage.mockRestore();
  await expect.element(screen.getByRole("switch")).not.toBeChecked();
  expect(reminders).toBe(0);
});

test("devices without notifications say so", async () => {
  replacePhone(memoryPhone());
  const screen = await render(<NotificationSetting />);
  await expect.element(screen.getByText("此设备上的当前版本不支持系统通知。")).toBeVisible();
  await expect.element(screen.getByRole("switch")).toHaveAttribute("aria-disabled", "true");
});
