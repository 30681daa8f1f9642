/*
 * Checks how device settings travel from storage to the page and to mounted screens. A write
 * stores the value, applies theme and language to the root element, and then announces the change;
 * other tabs and the system are imitated by events sent by hand.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { renderHook } from "vitest-browser-react";
import { memoryPhone } from "../../platform/memoryPhone.testing";
import { replacePhone } from "../../platform/phone";
import {
  applyDeviceSettings,
  isEnglishInterface,
  useDeviceSetting,
  useTextChoice,
  writeDeviceSetting,
} from "./settingsPreferences";

const root = document.documentElement;

// The root element outlives each test, so the defaults are applied again once storage is empty.
beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  applyDeviceSettings();
});

test("a fresh device is light, Chinese and in dollars; values nobody offered read the same", async () => {
  // Options are compared exactly, so lower-case "cny" falls back to the first one, USD.
  localStorage.setItem("strivane:device:currency", "cny");
  const currency = await renderHook(() => useDeviceSetting("currency"));
  expect([root.dataset["theme"], root.lang, currency.result.current]).toEqual(["light", "zh-CN", "USD"]);
});

// After "en", in either case, the tag must end or go on with a hyphen; "en_US" and "eng" do
// neither.
test.each([
  ["en", true],
  ["EN-gb", true],
  ["en_US", false],
  ["eng", false],
])("a device in %s that follows the system is English: %s", (language, english) => {
  // Must come before the write, which reads the system's language at once to set `root.lang`.
  vi.spyOn(navigator, "language", "get").mockReturnValue(language);
  writeDeviceSetting("language", "system");
  expect(isEnglishInterface()).toBe(english);
  expect(root.lang).toBe(english ? "en" : "zh-CN");
});

test("screens follow writes here, in other tabs and of the system's language", async () => {
  const { result, act } = await renderHook(() => [useDeviceSetting("theme"), useTextChoice()("返回", "Back")]);
  await act(() => writeDeviceSetting("theme", "dark"));
  expect(result.current).toEqual(["dark", "返回"]);

  // Stored directly, as another tab would do it, so nothing is heard until the event. "Back"
  // relies on a test browser that runs in English.
  localStorage.setItem("strivane:device:language", "system");
  await act(() => window.dispatchEvent(new StorageEvent("storage")));
  expect(result.current).toEqual(["dark", "Back"]);

  vi.spyOn(navigator, "language", "get").mockReturnValue("zh-CN");
  await act(() => window.dispatchEvent(new Event("languagechange")));
  expect(result.current).toEqual(["dark", "返回"]);
});

test("a phone's own clock can be read on the theme that the learner chose", () => {
  const phone = memoryPhone();
  replacePhone(phone);
  writeDeviceSetting("theme", "dark");
  writeDeviceSetting("theme", "light");
  replacePhone(undefined);
  // The phone was put in after the defaults were applied, so it hears just these two writes.
  expect(phone.themes).toEqual(["dark", "light"]);
});

// Listeners run during the write, so this one sees whatever theme the root has at that moment.
test("the page has its new theme before screens hear of it", () => {
  const seen: unknown[] = [];
  window.addEventListener("strivane:settings-changed", () => seen.push(root.dataset["theme"]), { once: true });
  writeDeviceSetting("theme", "dark");
  expect(seen).toEqual(["dark"]);
});

test("a refused write changes nothing and tells nobody", () => {
  const heard = vi.fn<() => void>();
  window.addEventListener("strivane:settings-changed", heard);
  vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new DOMException("full", "QuotaExceededError");
  });
  // Storing comes first and throws, so neither the page nor the listeners are reached.
  expect(writeDeviceSetting("theme", "dark")).toBe(false);
  expect(root.dataset["theme"]).toBe("light");
  expect(heard).not.toHaveBeenCalled();
});
