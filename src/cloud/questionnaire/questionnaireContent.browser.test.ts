/*
 * Checks which wording the loader picks, and with which notice, for good, outdated and broken
 * replies. Fetch is replaced in each test and the cached copy removed beforehand, so a test begins
 * with nothing kept unless it stores something itself. A fallback to the kept copy and one to the
 * built-in content show in different notices, which is how the tests tell them apart.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { bundledEntryContentV1, bundledEntryContentV2 } from "../../domain/entry/questionnaireDocument";
import { readSettings } from "../../platform/settings/settings";
import { loadEntryQuestionnaire } from "./questionnaireContent";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({ VITE_COURSE_SERVICE_URL: "https://courses.example/", VITE_COURSE_SERVICE_KEY: "key" }),
}));

const cacheKey = "tarnel-entry-content-v2:https%3A%2F%2Fcourses.example";
const kept = "问卷内容暂无法更新，当前使用此前保存的离线版本。";
const builtIn = "问卷内容暂不可用，当前使用随应用提供的离线内容；联网后新问卷将读取最新版本。";

function published(contentVersion: number, title = "How familiar?") {
  const content = { ...bundledEntryContentV2(), contentVersion };
  content.document.questions.skill.title = title;
  return content;
}

const answer = (body: BodyInit, status = 200) =>
  vi.spyOn(window, "fetch").mockImplementation(async () => new Response(body, { status }));
const publish = (content: object) => answer(JSON.stringify(content));
const loadedTitle = async () => {
  const { snapshot, notice } = await loadEntryQuestionnaire(200);
  return [snapshot.contentVersion, snapshot.document.questions.skill.title, notice];
};

beforeEach(() => {
  localStorage.removeItem(cacheKey);
  vi.restoreAllMocks();
});

test("published wordings only ever go forward", async () => {
  publish({ ...published(3), source: "https://elsewhere.example" });
  expect(await loadedTitle()).toEqual([3, "How familiar?", ""]);
  const known = localStorage.getItem(cacheKey);
  // Other text under the same version, a lower version and the earlier schema are all refused, and
  // the kept copy stays as it was to the letter.
  for (const changed of [published(3, "Changed?"), published(2), bundledEntryContentV1()]) {
    publish(changed);
    expect(await loadedTitle()).toEqual([3, "How familiar?", kept]);
    expect(localStorage.getItem(cacheKey)).toBe(known);
  }
  publish(published(4, "Better?"));
  expect(await loadedTitle()).toEqual([4, "Better?", ""]);
});

const json = JSON.stringify(published(3));
/**
 * A space takes one byte in UTF-8 and may follow JSON, so the body reaches the exact size and
 * still parses.
 */
const bytes = (size: number) => json + " ".repeat(size - new TextEncoder().encode(json).length);

function answerForever() {
  vi.spyOn(window, "fetch").mockImplementation(async (_, init) => {
    // The stream neither delivers nor closes. It ends only once the request's signal aborts, so
    // the deadline has to cover the body and not just the headers.
    const start = (body: ReadableStreamDefaultController) =>
      init!.signal!.addEventListener("abort", () => body.error(init!.signal!.reason));
    return new Response(new ReadableStream({ start }));
  });
}

test.each<[string, () => unknown]>([
  ["a failing service", () => answer("{}", 500)],
  ["no JSON", () => answer("<html>")],
  ["broken characters", () => answer(new Uint8Array([0x22, 0xff, 0x22]))],
  ["a reply that is too large", () => answer(bytes(128_001))],
  ["a body that doesn't end in time", answerForever],
  [
    "a damaged copy and no network",
    () => {
      localStorage.setItem(cacheKey, "{}");
      vi.spyOn(window, "fetch").mockRejectedValue(new TypeError());
    },
  ],
])("with %s the built-in wording stands in", async (_, prepare) => {
  prepare();
  expect(await loadEntryQuestionnaire(200)).toEqual({ snapshot: bundledEntryContentV2(), notice: builtIn });
});

test("a reply may be just as large as agreed", async () => {
  // One byte less than the refused reply above, so the two pin the limit from both sides.
  answer(bytes(128_000));
  expect((await loadEntryQuestionnaire(200)).notice).toBe("");
});
