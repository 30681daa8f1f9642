import { beforeEach, describe, expect, test, vi } from "vitest";
import { renderHook } from "vitest-browser-react";
import type { CatalogPageRequest } from "../../domain/course/catalogReply";
import { readSettings } from "../../platform/settings/settings";
import { listCourseCacheBackups } from "../../state/courses/courseCacheBackups";
import { listAllLessons, listLessons, listPublishedCourses } from "../../state/courses/courseLists";
import { getCatalogSyncStatus, repairCourseCatalogCache, syncCourseCatalog } from "./catalogSync";
import { useCourseCatalog, usePublishedCatalog } from "./useCourseCatalog";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({ VITE_COURSE_SERVICE_URL: "https://courses.example/", VITE_COURSE_SERVICE_KEY: "a.b.c" }),
}));

const origin = "https://courses.example";
const cacheKey = `tarnel-course-public-v2:${encodeURIComponent(origin)}`;
const question = { id: "q1", prompt: "?", choices: ["A", "B"], answer: "A", explanation: "" };
const lesson = {
  id: "day1",
  title: "Calls",
  dayLabel: "",
  pages: [{ heading: "Calls", body: "…" }],
  questions: [question],
};

let catalog = { revision: 1, ids: ["basics"] };
let requests: Request[] = [];
/** What happens while the course backend answers; an answer given here takes the place of its own. */
let meanwhile: () => unknown = () => undefined;
/** Documents of the same origin are like tabs to each other. */
const otherTab = document.body.appendChild(document.createElement("iframe")).contentWindow!;

beforeEach(() => {
  vi.restoreAllMocks();
  requests = [];
  meanwhile = () => undefined;
  vi.spyOn(window, "fetch").mockImplementation(async (input, init) => {
    const request = new Request(input, init);
    requests.push(request);
    const { revision, ids } = catalog;
    const other = await meanwhile();
    if (other instanceof Response) return other;
    const { p_expected_revision: expected, p_after_id: after } = (await request.clone().json()) as CatalogPageRequest;
    if (expected !== null && expected !== revision) return Response.json({ code: "40001" }, { status: 409 });
    const rows = page(revision, ids).rows.filter(({ id }) => after === null || id > after);
    return Response.json({ ...page(revision, ids), rows });
  });
});

function page(revision: number, ids: readonly string[]) {
  const rows = ids.map((id) => {
    const document = { schemaVersion: 1, courseId: id, title: id, subtitle: "", lessons: [lesson] };
    const published_at = "2026-12-01T00:00:00Z";
    return { id, slug: id, title: id, subtitle: "", status: "published", version: 1, document, published_at };
  });
  return { format: "tarnel-public-catalog", version: 1, revision, rows, totalCount: rows.length, nextId: null };
}

test("published courses are kept, and asked for again only after a minute or on demand", async () => {
  expect(await syncCourseCatalog()).toEqual({ synced: true });
  expect(getCatalogSyncStatus()).toMatchObject({ phase: "ready", error: "" });
  expect(listLessons().at(-1)).toMatchObject({ id: "basics-day1", syncVersion: 1, publication: { origin } });
  expect(localStorage.getItem(cacheKey)).toContain("basics");

  const [request] = requests;
  expect([request?.url, request?.method]).toEqual([`${origin}/rest/v1/rpc/get_published_course_catalog`, "POST"]);
  expect(request?.headers.get("authorization")).toBe("Bearer a.b.c");
  expect(await request?.json()).toEqual({ p_expected_revision: null, p_after_id: null, p_limit: 20 });

  const lessons = listLessons();
  expect(await syncCourseCatalog()).toEqual({ synced: false });
  expect(requests).toHaveLength(1);
  await syncCourseCatalog(true);
  vi.spyOn(Date, "now").mockReturnValue(Date.now() + 60_000);
  expect(await syncCourseCatalog()).toEqual({ synced: true });
  expect(requests).toHaveLength(3);
  // The courses themselves came only once.
  const news = { p_expected_revision: 1, p_after_id: "basics", p_limit: 20 };
  expect(await Promise.all(requests.slice(1).map((asked) => asked.json()))).toEqual([news, news]);
  expect(listLessons()).toBe(lessons);
});

test("whoever asks during a run gets what is published by then", async () => {
  meanwhile = () => {
    if (requests.length > 1) return;
    catalog = { revision: 2, ids: ["basics", "puts"] };
    meanwhile = () => undefined;
    void syncCourseCatalog(true);
  };
  await Promise.all([syncCourseCatalog(true), syncCourseCatalog()]);
  // Twice for news, and then for the courses.
  expect(requests).toHaveLength(3);
  expect(listPublishedCourses().map((course) => course.id)).toEqual(["basics", "puts"]);
});

test("a course that leaves the catalogue is no longer offered, but records of it are still understood", async () => {
  catalog = { revision: 3, ids: ["basics"] };
  await syncCourseCatalog(true);
  const idsOf = (lessons: readonly { id: string }[]) => lessons.map(({ id }) => id);
  expect(idsOf(listLessons())).not.toContain("puts-day1");
  expect(idsOf(listAllLessons())).toContain("puts-day1");
});

test("pages fetch the courses again when another tab clears them", async () => {
  const { result, unmount } = await renderHook(() => ({ ...usePublishedCatalog(), all: useCourseCatalog() }));
  await syncCourseCatalog();
  requests = [];
  otherTab.localStorage.clear();
  await expect.poll(() => requests).toHaveLength(1);
  await expect.poll(() => result.current).toMatchObject({ courses: [{ id: "basics" }], status: { phase: "ready" } });
  expect(result.current.all.courses.map((course) => course.id)).toEqual(
    expect.arrayContaining(["ai-trader-28", "basics"]),
  );
  expect(localStorage.getItem(cacheKey)).toContain("basics");
  await unmount();
});

describe("a damaged cache", () => {
  const damaged = "{damaged";
  const damage = async () => {
    const heard = new Promise((resolve) => window.addEventListener("storage", resolve, { once: true }));
    otherTab.localStorage.setItem(cacheKey, damaged);
    await heard;
  };

  test("is never written over or downloaded for, and says so", async () => {
    await damage();
    expect(await syncCourseCatalog(true)).toMatchObject({ error: expect.stringContaining("请先导出原文并重建缓存") });
    expect(getCatalogSyncStatus()).toMatchObject({ phase: "error", corruptRaw: damaged });
    expect(localStorage.getItem(cacheKey)).toBe(damaged);
    expect(requests).toEqual([]);
  });

  test("is only replaced when it is the one that the learner saw", async () => {
    meanwhile = () => otherTab.localStorage.setItem(cacheKey, "{worse");
    expect(await repairCourseCatalogCache(damaged)).toMatchObject({
      error: expect.stringContaining("已被其他页面更新"),
    });
    expect(localStorage.getItem(cacheKey)).toBe("{worse");
    expect(await listCourseCacheBackups(origin)).toEqual([]);
  });

  test("is backed up and then replaced by the catalogue", async () => {
    expect(await repairCourseCatalogCache("{worse")).toEqual({ synced: true });
    expect(getCatalogSyncStatus()).toMatchObject({ phase: "ready", error: "" });
    expect(getCatalogSyncStatus().corruptRaw).toBeUndefined();
    expect(await listCourseCacheBackups(origin)).toMatchObject([{ origin, raw: "{worse" }]);
    expect(listPublishedCourses()).toHaveLength(1);
  });
});

const deadline = new AbortController();

test.each<[string, () => unknown, string]>([
  ["no connection", () => Promise.reject(new TypeError("Failed to fetch")), "连接失败"],
  ["an answer that isn't JSON", () => new Response("<html>", { status: 502 }), "响应无效"],
  ["a backend without courses", () => Response.json({ code: "42883" }, { status: 404 }), "尚未开通"],
  ["a catalogue that keeps changing", () => Response.json({ code: "40001" }, { status: 409 }), "在读取期间更新"],
  ["a refusal", () => Response.json({ code: "57014" }, { status: 500 }), "课程内容服务暂不可用"],
  ["a course without a title", () => Response.json(page(9, [""])), "无效或重复记录"],
  [
    "no answer in time",
    () => {
      deadline.abort();
      throw new Error("Ended by its signal.");
    },
    "刷新超时",
  ],
])("%s leaves the courses as they are", async (_, answer, message) => {
  const before = localStorage.getItem(cacheKey);
  vi.spyOn(AbortSignal, "timeout").mockReturnValue(deadline.signal);
  meanwhile = answer;
  const error = expect.stringContaining(message);
  expect(await syncCourseCatalog(true)).toEqual({ synced: false, error });
  expect(getCatalogSyncStatus()).toMatchObject({ phase: "error", error });
  expect(localStorage.getItem(cacheKey)).toBe(before);
  expect(listPublishedCourses()).toHaveLength(1);
});

test("a full disk and a lost network are told apart from a faulty backend", async () => {
  catalog = { revision: 10, ids: ["basics", "puts"] };
  const full = vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new DOMException("", "QuotaExceededError");
  });
  expect(await syncCourseCatalog(true)).toMatchObject({ error: expect.stringContaining("请检查存储空间") });
  full.mockRestore();
  vi.spyOn(navigator, "onLine", "get").mockReturnValue(false);
  await syncCourseCatalog(true);
  expect(getCatalogSyncStatus().phase).toBe("offline");
});
