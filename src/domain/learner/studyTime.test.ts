/*
 * Checks how session totals are booked into lesson totals and how stored receipts are read back.
 * The cases build on one another's documents, since a report counts only by what it adds to the
 * receipt already kept for its session id. Capacity cases use 5000 receipts, the most that a
 * document holds.
 */
import { expect, test } from "vitest";
import {
  applyStudyTimeSession,
  maxStudyMilliseconds,
  parseArchiveRootIndex,
  parseStudyTimeSessions,
} from "./studyTime";

/**
 * Pads the index into the last group, so `id(1)` ends in 000000000001 and keeps the form of a
 * UUID.
 */
const id = (index: number) => `00000000-0000-4000-8000-${String(index).padStart(12, "0")}`;
const session = (milliseconds: number, lesson = "calls") => ({ lesson, source: "", milliseconds });
const empty = { studyTimeSessions: {}, studyTimeMillisecondsByLesson: {}, xp: 5 };

test("a session's total counts once, however often and late it is reported", () => {
  const first = applyStudyTimeSession(empty, id(1), session(1000));
  const second = applyStudyTimeSession(first, id(2), session(500));
  // `toBe` asks for the very same object: an equal or smaller total must not even produce a copy.
  expect(applyStudyTimeSession(second, id(1), session(1000))).toBe(second);
  expect(applyStudyTimeSession(second, id(1), session(900))).toBe(second);
  const noted = { ...session(4000), tab: 2 };
  // The session grows from 1000 to 4000, so the lesson goes from 1500 to 1500 + 4000 - 1000 =
  // 4500. The extra `tab` doesn't reach the receipt.
  const grown = applyStudyTimeSession(second, id(1), noted);
  expect(grown).toEqual({
    xp: 5,
    studyTimeSessions: { [id(1)]: session(4000), [id(2)]: session(500) },
    studyTimeMillisecondsByLesson: { calls: 4500 },
  });
  // `toEqual` ignores key order, so the order of arrival is checked apart: an updated receipt
  // keeps its place.
  expect(Object.keys(grown.studyTimeSessions)).toEqual([id(1), id(2)]);
});

test("a lesson's total stops at a year, its receipts go on", () => {
  const full = applyStudyTimeSession(empty, id(1), session(maxStudyMilliseconds));
  const more = applyStudyTimeSession(full, id(2), session(1));
  expect(more.studyTimeMillisecondsByLesson).toEqual({ calls: maxStudyMilliseconds });
  expect(more.studyTimeSessions).toHaveProperty([id(2)]);
});

test("sessions that can't be right or don't fit are refused", () => {
  const sessions = Object.fromEntries(Array.from({ length: 5000 }, (_, index) => [id(index), session(1)]));
  const full = { ...empty, studyTimeSessions: sessions };
  expect(() => applyStudyTimeSession(empty, "1", session(1))).toThrow("学习时长事件无效。");
  expect(() => applyStudyTimeSession(empty, id(1), session(-1))).toThrow("学习时长事件无效。");
  // `id(1)` already belongs to "calls"; a session can't move to another lesson, even with a larger
  // total.
  expect(() => applyStudyTimeSession(full, id(1), session(2, "puts"))).toThrow("学习时长会话归属不一致。");
  expect(() => applyStudyTimeSession(full, id(5000), session(1))).toThrow("主时长回执容量不足，待处理事件已保留。");
  // A full document still takes updates of known sessions. The lesson has no total yet, so it
  // becomes 0 + 3 - 1 = 2.
  expect(applyStudyTimeSession(full, id(4999), session(3)).studyTimeMillisecondsByLesson).toEqual({ calls: 2 });

  expect(parseStudyTimeSessions(sessions)).toEqual(sessions);
  expect(() => parseStudyTimeSessions({ ...sessions, [id(5000)]: session(1) })).toThrow("损坏或超过容量");
  expect(() => parseStudyTimeSessions({ [id(1)]: session(0.5) })).toThrow("学习时长回执损坏，");
  expect(() => parseStudyTimeSessions({ one: session(1) })).toThrow("学习时长回执损坏，");
});

test("a damaged index of the archive is refused", () => {
  const root = "0a".repeat(32);
  expect(parseArchiveRootIndex(undefined)).toEqual({});
  expect(parseArchiveRootIndex({ "0a": root })).toEqual({ "0a": root });
  // `null` is refused although `undefined` gives an empty index, because a default parameter
  // replaces `undefined` alone.
  for (const damaged of [null, [], { "0A": root }, { "0a": root.toUpperCase() }])
    expect(() => parseArchiveRootIndex(damaged)).toThrow("时长归档索引损坏，原记录已保留。");
});
