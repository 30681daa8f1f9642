/*
 * Checks the parser of stored selection copies from both sides: valid texts must survive a round
 * trip unchanged, and each invalid one differs from the valid copy in a single respect.
 */
import { expect, test } from "vitest";
import { parseSelectionCopy } from "./selectionCopy";

const payload = { pageIndex: 2, stepIdentity: "q1", answers: { q1: ["涨", "跌"] }, matching: { 权利金: "" } };
const copy = {
  format: "tarnel-lesson-selection",
  version: 2,
  scope: { project: "", account: "guest", epoch: "now", source: "courses", lesson: "calls" },
  identity: "v1",
  title: "看涨期权",
  payload,
  updatedAt: "2027-01-05T08:00:00.000Z",
  edit: "e1",
};

test("copies of both versions are read back as they were written", () => {
  for (const written of [copy, { ...copy, version: 1 }, { ...copy, payload: { ...payload, flowVersion: 3 } }])
    expect(parseSelectionCopy(JSON.stringify(written))).toEqual(written);
});

// A change replaces whole top-level fields, so nested ones are spread again. Several rows sit just
// past a limit: page 1000 after 999, 41 characters after 40, and a note that alone fills the
// permitted length, which the rest of the JSON then exceeds.
test.each([
  ["another format", { format: "tarnel-study-time" }],
  ["no epoch", { scope: { ...copy.scope, epoch: "" } }],
  ["a lesson that no key can name", { scope: { ...copy.scope, lesson: "\uD800" } }],
  ["a step beyond all lessons", { payload: { ...payload, pageIndex: 1000 } }],
  ["a choice made twice", { payload: { ...payload, answers: { q1: ["涨", "涨"] } } }],
  ["a time that isn't one", { updatedAt: "yesterday" }],
  ["a time of 41 characters", { updatedAt: copy.updatedAt.padEnd(41) }],
  ["more text than a copy may have", { note: "x".repeat(8_388_608) }],
])("a text with %s is no copy", (_, change) => {
  expect(parseSelectionCopy(JSON.stringify({ ...copy, ...change }))).toBeUndefined();
});
