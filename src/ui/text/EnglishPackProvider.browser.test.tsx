/*
 * Runs the provider and the text hooks in a browser, mostly with loads that the tests settle by
 * hand. `openScreen` renders one hook that puts six values through the translators, and the tests
 * compare its result with `chinese` or `english`. Loads are settled inside `act`, so that a new
 * table has reached the hook before the next line looks. The last test takes the real pack and a
 * real course instead.
 */
import type { ReactNode } from "react";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { renderHook } from "vitest-browser-react";
import { course } from "../../content/courses/options-micro-contract-rights/course";
import { writeDeviceSetting } from "../device/settingsPreferences";
import { EnglishPackProvider } from "./EnglishPackProvider";
import { useComposedText } from "./composedText";
import { useCourseEnglish } from "./courseEnglish";
import { type TranslationTable, useInterfaceText } from "./interfaceText";

const table = { "{0} 分钟": "{0} min", 保存设置: "Save Settings" };
/**
 * In the third, a missing value leaves the placeholder standing. In the fourth, `{00}` counts as
 * place 0 and takes "{1}", which isn't filled again, while `{3}` has no value.
 */
const chinese = ["保存设置", "5 分钟", "{0} 分钟", "{3} 和 {1}", 0.5, "7 分钟"];
/**
 * The fourth has no entry in `table` and stays Chinese. The last is found by matching "7 分钟"
 * against the pattern of "{0} 分钟".
 */
const english = ["Save Settings", "5 min", "{0} min", "{3} 和 {1}", 0.5, "7 min"];

// The server puts these files together when they are first asked for, which takes a busy machine long.
beforeAll(
  () => Promise.all([import("./englishInterface.data"), import(`./englishCourses/${course.id}.data.ts`)]),
  120_000,
);
beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

/** Opens an English screen whose loads end when the test says so. */
async function openScreen(partCount = 1) {
  const loads: { succeed: (table: TranslationTable) => void; fail: (error: Error) => void }[] = [];
  const load = () => new Promise<TranslationTable>((succeed, fail) => loads.push({ succeed, fail }));
  // One function a part, as a part is known by its own.
  const parts = Array.from({ length: partCount }, () => () => load());
  // Set before rendering, so the first load is already in `loads` when this returns.
  writeDeviceSetting("language", "en");
  const { result, act } = await renderHook(
    () => {
      const translate = useInterfaceText();
      const composed = useComposedText();
      const filled = [translate("{0} 分钟", 5), translate("{0} 分钟"), translate("{3} 和 {00}", "{1}", "")];
      return [translate("保存设置"), ...filled, translate(0.5), composed("7 分钟")];
    },
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <EnglishPackProvider parts={parts}>{children}</EnglishPackProvider>
      ),
    },
  );
  return {
    loads,
    act,
    shown: result,
    choose: (language: "zh" | "en") => act(() => writeDeviceSetting("language", language)),
  };
}

test("texts turn English when the pack arrives, and later without loading again", async () => {
  const { loads, act, shown, choose } = await openScreen();
  expect(shown.current).toEqual(chinese);
  await act(async () => loads[0]!.succeed(table));
  expect(shown.current).toEqual(english);
  await choose("zh");
  expect(shown.current).toEqual(chinese);
  await choose("en");
  expect(shown.current).toEqual(english);
  expect(loads).toHaveLength(1);
});

test("the second part adds to what the first shows already", async () => {
  const { loads, act, shown } = await openScreen(2);
  await act(async () => loads[0]!.succeed({ 保存设置: "Save Settings" }));
  expect(shown.current).toEqual(["Save Settings", ...chinese.slice(1)]);
  await act(async () => loads[1]!.succeed({ "{0} 分钟": "{0} min" }));
  expect(shown.current).toEqual(english);
});

test("a pack that was asked for before the language changed is dropped", async () => {
  const { loads, act, shown, choose } = await openScreen();
  // Leaving English drops the pending load, and coming back asks for the same part again, as
  // `loads[1]`.
  await choose("zh");
  await choose("en");
  await act(async () => loads[0]!.succeed({ 保存设置: "Old" }));
  expect(shown.current).toEqual(chinese);
  await act(async () => loads[1]!.succeed(table));
  expect(shown.current).toEqual(english);
});

test("after a failed load the interface stays Chinese until English is chosen anew", async () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const { loads, act, shown, choose } = await openScreen();
  const error = new Error("offline");
  await act(async () => loads[0]!.fail(error));
  expect(log.mock.calls).toEqual([["Unable to load the English translations.", error]]);
  expect(shown.current).toEqual(chinese);
  // A failure leaves the number of tables as it was, so the effect doesn't run again by itself.
  expect(loads).toHaveLength(1);
  await choose("zh");
  await choose("en");
  await act(async () => loads[1]!.succeed(table));
  expect(shown.current).toEqual(english);
});

test("what is read in a course alone comes with the course", async () => {
  writeDeviceSetting("language", "en");
  const { result } = await renderHook(
    () => {
      const isThere = useCourseEnglish([course.id]);
      return [isThere, useInterfaceText()(course.lessons[0]!.questions[0]!.prompt)];
    },
    { wrapper: EnglishPackProvider },
  );
  // The course's table is fetched in an effect after the first render. It is kept outside the
  // component, so this holds only while no earlier test has fetched the same course.
  expect(result.current[0]).toBe(false);
  // One Chinese character left over fails the pattern. A failed fetch ends the wait too, so the
  // flag alone wouldn't prove that the English came.
  await expect.poll(() => result.current).toEqual([true, expect.stringMatching(/^[ -~“”]+$/)]);
});
