import { useSyncExternalStore } from "react";
import { phone } from "../../platform/phone";
import { shared } from "../../platform/stoppable";
import { storedText } from "../../platform/textStore";
import { hear, tell } from "../../platform/windowEvents";

/** Settings of the device, shared by everyone who learns on it. The first value is the default. */
export const deviceSettingOptions = {
  theme: ["light", "dark"],
  language: ["zh", "system", "en"],
  notifications: ["off", "on"],
  currency: ["USD", "CNY", "HKD", "EUR", "GBP", "JPY"],
} as const;

export type DeviceSettingName = keyof typeof deviceSettingOptions;
export type DeviceSettingValue<Name extends DeviceSettingName> = (typeof deviceSettingOptions)[Name][number];

function readDeviceSetting<Name extends DeviceSettingName>(name: Name): DeviceSettingValue<Name> {
  const options: readonly DeviceSettingValue<Name>[] = deviceSettingOptions[name];
  const stored = storedText(storageKey(name));
  return options.find((option) => option === stored) ?? options[0]!;
}

/** False when the device refuses to store the value; nothing has changed then. */
export function writeDeviceSetting<Name extends DeviceSettingName>(name: Name, value: DeviceSettingValue<Name>) {
  try {
    localStorage.setItem(storageKey(name), value);
  } catch {
    return false;
  }
  if (name === "theme" || name === "language") applyDeviceSettings();
  tell("strivane:settings-changed");
  return true;
}

export function applyDeviceSettings(): void {
  const root = document.documentElement;
  const theme = readDeviceSetting("theme");
  root.dataset["theme"] = theme;
  void phone()?.showTheme(theme);
  root.lang = isEnglishInterface() ? "en" : "zh-CN";
}

const followers = new Set<() => void>();

/** One for all: a long page shows hundreds of amounts and texts, and a window is slow to forget hundreds of listeners. */
const followWindow = shared((signal) => {
  const announce = () => followers.forEach((follower) => follower());
  hear("strivane:settings-changed", announce, signal);
  for (const change of ["storage", "languagechange"]) window.addEventListener(change, announce, { signal });
});

function subscribeDeviceSettings(follower: () => void): () => void {
  followers.add(follower);
  const stop = followWindow();
  return () => {
    followers.delete(follower);
    stop();
  };
}

export function useDeviceSetting<Name extends DeviceSettingName>(name: Name): DeviceSettingValue<Name> {
  return useSyncExternalStore(subscribeDeviceSettings, () => readDeviceSetting(name));
}

export function isEnglishInterface(): boolean {
  const language = readDeviceSetting("language");
  return language === "en" || (language === "system" && /^en(-|$)/i.test(navigator.language));
}

export function useEnglishInterface(): boolean {
  return useSyncExternalStore(subscribeDeviceSettings, isEnglishInterface);
}

/** Picks between two texts that stand side by side at the caller, without the English pack. */
export function useTextChoice(): (chinese: string, english: string) => string {
  const english = useEnglishInterface();
  return (chinese, other) => (english ? other : chinese);
}

function storageKey(name: DeviceSettingName): string {
  return `strivane:device:${name}`;
}
