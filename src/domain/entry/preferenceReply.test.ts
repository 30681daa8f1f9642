/*
 * Checks how replies of the learner backend are read, with hand-written rows and the exact refusal
 * texts. One valid row serves all tests; failing cases mostly spread it and change a member, so
 * that a single rule decides the outcome. The receipt table at the end compares a reply with the
 * request that was sent.
 */
import { expect, test } from "vitest";
import { refusalOf } from "../base/refusal.testing";
import { parsePreferenceReceipt, parsePreferenceRow, parsePreferenceRows } from "./preferenceReply";

const userId = "8d9a3a52-0f0a-4c58-8a3e-8f2f5d1f6f00";
const value = { version: 1, answers: { start: 0, goal: [3, 0] } };
/**
 * Written unlike the expected record on purpose: the options are unsorted, and 16:00 at +08:00
 * with microseconds has to come out as 08:00 UTC with milliseconds.
 */
const row = { owner_id: userId, kind: "entry", revision: 5, value, updated_at: "2027-01-05T16:00:00.123456+08:00" };

test("a row becomes a clean record", () => {
  expect(parsePreferenceRow(row, userId)).toEqual({
    kind: "entry",
    revision: 5,
    value: { version: 1, answers: { goal: [0, 3], start: 0 } },
    updatedAt: "2027-01-05T08:00:00.123Z",
  });
  const invalid = "偏好记录归属、版本或内容无效，未覆盖本机。";
  expect(() => parsePreferenceRow(row, "someone-else")).toThrow(invalid);
  expect(() => parsePreferenceRow({ ...row, value: {} }, userId)).toThrow(invalid);
  expect(() => parsePreferenceRow([], userId)).toThrow("偏好同步响应无效。");
});

test("a learner has at most one row of each kind", () => {
  expect(parsePreferenceRows([], userId)).toEqual([]);
  expect(() => parsePreferenceRows([row, row], userId)).toThrow("偏好服务返回重复记录，原记录保留。");
  expect(() => parsePreferenceRows([row, row, row], userId)).toThrow("偏好服务返回无效列表，原记录保留。");
  expect(() => parsePreferenceRows(row, userId)).toThrow("偏好服务返回无效列表，原记录保留。");
});

const answer = { preference: row, accepted_revision: 5, replayed: false };
const newer = { ...row, revision: 7, value: { version: 1, answers: {} } };

// The number is the expected revision of the request: 4 fits the accepted revision 5, 3 would need
// 4. The row at revision 7 is fine only for a repeated request, since another device can have
// saved in between.
test.each<[string, unknown, number, boolean]>([
  ["the saved value", answer, 4, true],
  ["a repeated request, nothing since", { ...answer, replayed: true }, 4, true],
  ["a repeated request, overtaken by another device", { ...answer, preference: newer, replayed: true }, 4, true],
  ["another device's value for a first request", { ...answer, preference: newer }, 4, false],
  ["another revision than the next", answer, 3, false],
  ["another value than the sent one", { ...answer, preference: { ...newer, revision: 5 } }, 4, false],
  ["a revision above the row's", { ...answer, accepted_revision: 6, replayed: true }, 4, false],
  ["no word on repetition", { ...answer, replayed: undefined }, 4, false],
])("a save answered with %s", (_, reply, expectedRevision, accepted) => {
  const read = () => parsePreferenceReceipt(reply, userId, { kind: "entry", value, expectedRevision });
  expect(refusalOf(read)).toBe(accepted ? "" : "偏好保存回执无效，固定请求保留供重新核对。");
});
