import { expect, test } from "vitest";
import { type NavigationRecord, parseNavigationRecord } from "./navigationRecord";

const scope = "learner:epoch";
const page: NavigationRecord = { version: 1, scope, key: "k", path: "/learn", y: 0, index: null };
const parse = (changes: object) => parseNavigationRecord({ ...page, ...changes }, scope);

test.each<[string, object]>([
  ["another learner's page", { scope: "other:epoch" }],
  ["an unsafe path", { path: "//example.com" }],
  ["no place in the history", { index: undefined }],
  ["a page that is too long", { y: 10_000_001 }],
  ["a key that is too long", { key: "k".repeat(101) }],
])("%s makes no record", (_, changes) => expect(parse(changes)).toBeNull());

test("without a scope nothing is a record", () => expect(parseNavigationRecord({ ...page, scope: "" }, "")).toBeNull());

test("a record keeps what is sound and drops the rest", () => {
  const view = "portfolio-assets";
  expect(parse({ path: "/portfolio?a=1", view, anchor: { id: "buy", top: -3 }, more: 1 })).toEqual({
    ...page,
    path: "/portfolio?a=1",
    view,
    anchor: { id: "buy", top: -3 },
  });
  expect(parse({ view, anchor: { id: "1st", top: 0 }, parent: { ...page, scope: "" } })).toEqual(page);
  expect(parse({ anchor: { id: "buy", top: 100_000 } })).toEqual(page);
});

test("a way back has at most six steps", () => {
  const way = Array.from({ length: 8 }).reduce<NavigationRecord | undefined>(
    (parent) => ({ ...page, ...(parent && { parent }) }),
    undefined,
  );
  const depth = (record: NavigationRecord | null | undefined): number => (record ? 1 + depth(record.parent) : 0);
  expect(depth(parseNavigationRecord(way, scope))).toBe(6);
});
