import { expect, test, vi } from "vitest";
import { defaultAnalysisCopy } from "../../domain/options/analysisCopy";
import { readSettings } from "../../platform/settings/settings";
import { serviceRecorder } from "../requestDiagnostics";
import { loadAnalysisCopy } from "./loadAnalysisCopy";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({ VITE_COURSE_SERVICE_URL: "https://courses.example/", VITE_COURSE_SERVICE_KEY: "key" }),
}));

const cacheKey = "tarnel-options-analysis-copy-v1:https%3A%2F%2Fcourses.example";

test("the newest wording is kept for times without a connection, and only for its own backend", async () => {
  const renewed = { ...defaultAnalysisCopy(), contentVersion: 2, title: "Charts" };
  const fetched = vi.spyOn(window, "fetch").mockImplementation(async () => Response.json(renewed));
  expect(await loadAnalysisCopy()).toEqual(renewed);
  fetched.mockImplementation(async () => Response.json({ ...renewed, title: "Changed" }));
  expect(await loadAnalysisCopy()).toEqual(renewed);
  expect(localStorage.getItem(cacheKey)).toBe(JSON.stringify({ source: "https://courses.example", content: renewed }));

  fetched.mockRejectedValue(new TypeError("Failed to fetch"));
  localStorage.setItem(cacheKey, JSON.stringify({ source: "https://elsewhere.example", content: renewed }));
  expect(await loadAnalysisCopy()).toEqual(defaultAnalysisCopy());
  expect(serviceRecorder.snapshot().events).toEqual([]);
});
