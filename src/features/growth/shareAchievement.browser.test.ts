import { afterEach, expect, test, vi } from "vitest";
import { memoryPhone } from "../../platform/memoryPhone.testing";
import { replacePhone } from "../../platform/phone";
import type { PhoneBridge } from "../../platform/phoneBridge";
import { shareAchievement } from "./shareAchievement";

afterEach(() => {
  replacePhone(undefined);
  vi.unstubAllGlobals();
});

const achievement = { title: "Title", text: "Text", dialogTitle: "Share" };
const named = (name: string) => Object.assign(new Error("…"), { name });
const accepts = async () => {};
const refuses = (error: Error) => async () => {
  throw error;
};

test.each([
  ["opened", accepts, accepts],
  ["cancelled", refuses(named("AbortError")), accepts],
  ["copied", refuses(named("NotAllowedError")), accepts],
  ["copied", undefined, accepts],
  ["manual", undefined, refuses(named("NotAllowedError"))],
])("a browser's achievement is %s", async (result, share, writeText) => {
  vi.stubGlobal("navigator", { share, clipboard: { writeText } });
  expect(await shareAchievement(achievement)).toBe(result);
});

test("a phone says in words that its learner changed their mind, and may have nothing to share with", async () => {
  vi.stubGlobal("navigator", { clipboard: { writeText: accepts } });
  const bridge: PhoneBridge = memoryPhone();
  replacePhone(bridge);
  expect(await shareAchievement(achievement)).toBe("opened");
  const sheet = (shareSheet: Partial<PhoneBridge["shareSheet"]>) =>
    replacePhone({ ...bridge, shareSheet: { ...bridge.shareSheet, ...shareSheet } });
  sheet({ open: refuses(new Error("Share canceled")) });
  expect(await shareAchievement(achievement)).toBe("cancelled");
  sheet({ available: async () => false });
  expect(await shareAchievement(achievement)).toBe("copied");
});
