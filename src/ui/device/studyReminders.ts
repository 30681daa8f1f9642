import { useEffect } from "react";
import { phone } from "../../platform/phone";
import { isEnglishInterface, useDeviceSetting } from "./settingsPreferences";

const studyReminderId = 190071;
const studyReminderHour = 19;
const title = "Strivana";
const scope = "/notifications/";
/** Reminders of one tag replace each other. */
const tag = "strivane-study-reminder";
const shownDayKey = "strivane:study-reminder-day";
const checkEvery = 60_000;

/** `granted`, another state of the device's own, or `unsupported`. */
export async function getReminderPermission(): Promise<string> {
  const bridge = phone();
  if (bridge) return bridge.notifications?.permission() ?? "unsupported";
  return canRemindInBrowser() ? Notification.permission : "unsupported";
}

/** Asks the learner where needed. Phones then remind every evening by themselves, browsers while a page is open. */
export async function enableStudyReminders(): Promise<string> {
  const notifications = phone()?.notifications;
  const known = await getReminderPermission();
  if (known === "unsupported") return known;
  const ask = () => (notifications ? notifications.requestPermission() : Notification.requestPermission());
  const permission = known === "granted" ? known : await ask();
  if (permission !== "granted") return permission;
  if (notifications) {
    await notifications.cancel(studyReminderId);
    const reminder = { id: studyReminderId, title, body: studyReminderBody(), hour: studyReminderHour, minute: 0 };
    await notifications.scheduleDaily(reminder);
  } else await registerReminderWorker();
  return permission;
}

export async function disableStudyReminders(): Promise<void> {
  const notifications = phone()?.notifications;
  if (notifications) {
    await notifications.cancel(studyReminderId);
    await notifications.removeDelivered(studyReminderId);
  } else if ("serviceWorker" in navigator) {
    const registration = await navigator.serviceWorker.getRegistration(scope);
    for (const shown of (await registration?.getNotifications({ tag })) ?? []) shown.close();
  }
}

/** Browsers remind nobody by themselves, so the open application does, once in an evening. */
export function useWebStudyReminder(): void {
  const isOn = useDeviceSetting("notifications") === "on";
  useEffect(() => {
    if (phone() || !isOn) return undefined;
    let hasLeft = false;
    const check = () => {
      // What fails is tried again a minute later.
      remindOnceToday(() => hasLeft).catch(() => undefined);
    };
    check();
    const timer = setInterval(check, checkEvery);
    return () => {
      hasLeft = true;
      clearInterval(timer);
    };
  }, [isOn]);
}

async function remindOnceToday(hasLeft: () => boolean): Promise<void> {
  const now = new Date();
  if (!canRemindInBrowser() || Notification.permission !== "granted" || now.getHours() < studyReminderHour) return;
  const today = [now.getFullYear(), now.getMonth() + 1, now.getDate()].join("-");
  const isShown = () => localStorage.getItem(shownDayKey) === today;
  if (isShown()) return;
  const registration = await registerReminderWorker();
  // Another tab may have been faster.
  if (hasLeft() || !registration.active || isShown()) return;
  localStorage.setItem(shownDayKey, today);
  try {
    await registration.showNotification(title, { body: studyReminderBody(), tag });
  } catch {
    localStorage.removeItem(shownDayKey);
  }
}

function registerReminderWorker(): Promise<ServiceWorkerRegistration> {
  return navigator.serviceWorker.register(`${scope}worker.js`);
}

function canRemindInBrowser(): boolean {
  return "Notification" in window && "serviceWorker" in navigator;
}

function studyReminderBody(): string {
  return isEnglishInterface() ? "Take a few minutes to continue learning." : "抽几分钟继续今天的学习。";
}
