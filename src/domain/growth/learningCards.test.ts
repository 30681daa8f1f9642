import * as fc from "fast-check";
import { describe, expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import type { Lesson } from "../course/lesson";
import {
  applyAccelerationCard,
  applyStreakProtection,
  checkLessonUnlock,
  checkStreakProtection,
  createLearningCards,
  recordLessonUnlockCompletion,
  snapshotCourseUnlocks,
  summarizeProtectedStreak,
} from "./learningCards";
import {
  assertLearningCardsNotRegressed,
  type LearningCardsRecord,
  mergeLearningCards,
  validateLearningCards,
} from "./learningCardsRecord";

// Lessons open at the device's own midnight, so these times are the device's.
const local = (day: number, hour = 12, minute = 0) => new Date(2027, 0, day, hour, minute).getTime();

const lesson = (courseId: string, number: number, more: Partial<Lesson> = {}): Lesson => ({
  publication: { origin: "https://courses.example", courseId, lessonId: `day-${number}`, version: 1, questionIds: [] },
  id: `${courseId}-day-${number}`,
  courseId,
  title: "",
  dayLabel: "",
  auditLabel: "",
  auditStatus: "partial",
  sourceNote: "",
  requiresCompletedLessonIds: number > 1 ? [`${courseId}-day-${number - 1}`] : [],
  pages: [],
  questions: [],
  matching: [],
  ...more,
});
const [one, two, three] = [lesson("basics", 1), lesson("basics", 2), lesson("basics", 3)];
const start = snapshotCourseUnlocks(createLearningCards(local(4, 8)), [one, two, three], [], [], local(4, 8));
const afterOne = recordLessonUnlockCompletion(start, one, [], local(4, 23, 59));

describe("pacing", () => {
  test("what was reachable when a course was first seen stays open, later lessons don't join", () => {
    expect(start.courses).toEqual({ basics: { legacyUnlockedLessonIds: [one.id] } });
    expect(snapshotCourseUnlocks(start, [one, two, three], [one.id], [], local(5))).toBe(start);
    const begun = snapshotCourseUnlocks(
      start,
      [lesson("greeks", 1), lesson("greeks", 2), lesson("greeks", 3)],
      [],
      ["greeks-day-3"],
      local(5),
    );
    expect(begun.courses.greeks).toEqual({ legacyUnlockedLessonIds: ["greeks-day-1", "greeks-day-3"] });
  });

  test("the next lesson of the course opens at the device's midnight, other courses don't wait", () => {
    const check = (subject: Lesson, now: number) => checkLessonUnlock(afterOne, subject, [one.id], now);
    expect(check(two, local(4, 23, 59))).toEqual({
      allowed: false,
      reason: "今天的课程已完成，下一课程日将在明日开放",
      nextUnlockAt: new Date(local(5, 0)).toISOString(),
      canAccelerate: true,
    });
    expect(check(two, local(5, 0)).reason).toBe("可以开始");
    expect(check(lesson("greeks", 1), local(4, 23, 59)).reason).toBe("可以开始");
  });

  test.each<[string, Lesson, string[], number, boolean]>([
    ["已完成，可随时复习", one, [one.id], 3, true],
    ["不适用每日解锁", { ...three, isIndependentPractice: true }, [], 3, true],
    ["请先完成前置课程", three, [one.id], 3, false],
    ["设备时间早于已保存记录，请校准时间后重试", one, [], 3, false],
    ["升级前已开放，保留学习入口", one, [], 4, true],
  ])("%s", (reason, subject, completedIds, day, allowed) => {
    expect(checkLessonUnlock(afterOne, subject, completedIds, local(day, 23, 59))).toEqual({
      allowed,
      reason,
      nextUnlockAt: null,
      canAccelerate: false,
    });
  });

  test("a completion is recorded once, and only for a lesson that was open", () => {
    expect(afterOne.completions).toMatchObject([{ lessonId: one.id, courseId: "basics" }]);
    expect(recordLessonUnlockCompletion(afterOne, one, [], local(6))).toBe(afterOne);
    expect(recordLessonUnlockCompletion(afterOne, two, [one.id], local(4, 23, 59))).toBe(afterOne);
    expect(() => recordLessonUnlockCompletion(start, lesson("greeks", 1), [], local(5))).toThrow(
      "请先初始化课程解锁快照。",
    );
    // A record that held such an id would be refused as damaged.
    const unnameable = lesson("basics", 1, { id: "a".repeat(201) });
    expect(recordLessonUnlockCompletion(start, unnameable, [], local(5))).toBe(start);
  });
});

describe("acceleration", () => {
  const now = local(5, 9);
  const waiting = recordLessonUnlockCompletion(afterOne, two, [one.id], now);
  const use = (cards: LearningCardsRecord, subject: Lesson, requestId: string) =>
    applyAccelerationCard(cards, subject, [one.id, two.id], requestId, now);
  const used = use(waiting, three, "r1");

  test("one card opens the next lesson at once", () => {
    expect(used).toMatchObject({ ok: true, reason: "下一课程日已提前开放，已使用1张加速卡" });
    expect(checkLessonUnlock(used.state, three, [one.id, two.id], now).reason).toBe("已使用加速卡开放");
  });

  test.each<[string, Lesson, string, boolean]>([
    ["该解锁已完成，不会重复扣卡", three, "r1", true],
    ["操作编号已用于另一课程", two, "r1", false],
    ["操作编号无效", three, "r\n", false],
    ["该课程已经开放，无需使用加速卡", three, "r2", false],
    ["暂无可用加速卡或今日已使用", lesson("basics", 4, { requiresCompletedLessonIds: [] }), "r2", false],
    ["请先完成前置课程", lesson("basics", 4), "r2", false],
  ])("afterwards: %s", (reason, subject, requestId, ok) => {
    expect(use(used.state, subject, requestId)).toEqual({ state: used.state, ok, reason });
  });
});

describe("streak protection", () => {
  const now = Date.parse("2027-01-10T03:00:00Z");
  const cards = createLearningCards(Date.parse("2027-01-01T00:00:00Z"));
  const used = applyStreakProtection(cards, ["2027-01-08", "2027-01-10"], "r1", now);

  test.each<[string, string[], LearningCardsRecord]>([
    ["请先完成今天的有效学习", ["2027-01-08"], cards],
    ["昨天没有需要保护的中断", ["2027-01-08", "2027-01-09", "2027-01-10"], cards],
    ["昨天没有需要保护的中断", ["2027-01-08", "2027-01-10"], used.state],
    ["仅支持保护紧邻昨天的单日中断，连续漏学不能恢复", ["2027-01-07", "2027-01-10"], cards],
    ["设备时间早于已保存记录，请校准时间后重试", ["2027-01-08", "2027-01-10"], createLearningCards(now + 1)],
  ])("%s", (reason, studyDates, record) => {
    expect(checkStreakProtection(record, studyDates, now)).toMatchObject({ eligible: false, reason });
  });

  test("covers yesterday once, and a second gap finds no card", () => {
    expect(used).toMatchObject({ ok: true, state: { protections: [{ requestId: "r1", date: "2027-01-09" }] } });
    expect(applyStreakProtection(used.state, [], "r1", now)).toMatchObject({ ok: true, state: used.state });
    const later = applyStreakProtection(used.state, ["2027-01-10", "2027-01-12"], "r2", now + 2 * 86_400_000);
    expect(later).toEqual({ state: used.state, ok: false, reason: "暂无可用保护卡" });
  });

  test("the protected day counts in the streak, days to come and days studied after all don't", () => {
    const streak = (studyDates: string[], today = now) => summarizeProtectedStreak(used.state, studyDates, today);
    expect(streak(["2027-01-10", "2027-01-08", "2027-01-11", "nonsense"])).toEqual({
      streakDays: 3,
      displayStreakDays: 3,
      actualStudyDays: 2,
      actualDays: 2,
      protectedDays: 1,
      protectedDates: ["2027-01-09"],
      realStudyDates: ["2027-01-08", "2027-01-10"],
    });
    expect(streak(["2027-01-09", "2027-01-10"])).toMatchObject({ streakDays: 2, protectedDates: [] });
    expect(streak(["2027-01-08", "2027-01-10"], now + 86_400_000).streakDays).toBe(3);
    expect(streak(["2027-01-08", "2027-01-10"], now + 2 * 86_400_000).streakDays).toBe(0);
  });
});

describe("stored records", () => {
  const at = "2027-01-04T15:00:00.000Z";
  const completion = { lessonId: "a", courseId: "__proto__", date: "2027-01-04", at };
  const protection = { requestId: "r2", date: "2027-01-03", at };
  const full = {
    version: 1,
    activatedAt: "2027-01-04T00:00:00.000Z",
    lastSeenAt: "2027-01-05T00:00:00.000Z",
    courses: JSON.parse(
      '{"__proto__":{"legacyUnlockedLessonIds":["a"]},"basics":{"legacyUnlockedLessonIds":["b"]}}',
    ) as object,
    completions: [completion, { ...completion, lessonId: "b", courseId: "basics" }],
    accelerationUses: [{ ...completion, requestId: "r1" }],
    protections: [protection],
  };

  test("a full record comes back as a copy", () => {
    expect(validateLearningCards(full)).toEqual(full);
    expect(validateLearningCards(full)).not.toBe(full);
  });

  test.each<[string, object]>([
    ["学习卡片记录损坏，原文保留，不能重新发卡。", { lastSeenAt: "2027-01-05T00:00:00Z" }],
    ["学习卡片记录损坏，原文保留，不能重新发卡。", { activatedAt: "2027-01-06T00:00:00.000Z" }],
    ["学习卡片记录损坏，原文保留，不能重新发卡。", { protections: [protection, { ...protection, requestId: "r3" }] }],
    ["课程解锁快照无效。", { courses: { basics: { legacyUnlockedLessonIds: ["a", "a"] } } }],
    ["学习日期记录无效。", { completions: [completion, completion] }],
    ["学习日期记录无效。", { completions: [{ ...completion, courseId: "constructor" }] }],
    ["学习日期记录无效。", { completions: [{ ...completion, date: "2027-01-05" }] }],
    [
      "学习日期顺序无效。",
      { completions: [completion, { ...completion, lessonId: "b", at: "2027-01-04T14:00:00.000Z" }] },
    ],
    ["加速卡使用记录无效。", { accelerationUses: [completion] }],
    ["连胜保护记录无效。", { protections: [{ ...protection, date: "2027-01-04" }] }],
    ["学习卡片操作编号重复。", { protections: [{ ...protection, requestId: "r1" }] }],
  ])("%s %j", (message, change) => {
    expect(() => validateLearningCards({ ...full, ...change })).toThrow(message);
  });

  test("nothing once recorded may go missing", () => {
    const later = { ...full, lastSeenAt: "2027-01-06T00:00:00.000Z" };
    expect(() => assertLearningCardsNotRegressed(later, full)).not.toThrow();
    expect(() => assertLearningCardsNotRegressed(full, later)).toThrow("学习卡片记录不能回退或重新发放。");
    for (const lost of [{ completions: [completion] }, { accelerationUses: [] }, { protections: [] }])
      expect(() => assertLearningCardsNotRegressed({ ...full, ...lost }, full)).toThrow(
        "已确认的学习卡片使用或学习日期不能删除。",
      );
    const closed = { ...full, courses: { ...full.courses, basics: { legacyUnlockedLessonIds: [] } } };
    expect(() => assertLearningCardsNotRegressed(closed, full)).toThrow("已开放课程不能从解锁快照删除。");
  });

  test("a backup joins the record unless both tell different things", () => {
    expect(mergeLearningCards(full, full)).toEqual(full);
    const other = {
      ...full,
      activatedAt: "2027-01-03T00:00:00.000Z",
      courses: { basics: { legacyUnlockedLessonIds: ["c"] } },
      completions: [{ lessonId: "c", courseId: "basics", date: "2027-01-03", at: "2027-01-03T01:00:00.000Z" }],
      accelerationUses: [],
      protections: [],
    };
    expect(mergeLearningCards(full, other)).toEqual({
      ...full,
      activatedAt: other.activatedAt,
      courses: { ...full.courses, basics: { legacyUnlockedLessonIds: ["b", "c"] } },
      completions: [...other.completions, ...full.completions],
    });
    const secondCard = { ...full, protections: [{ ...protection, requestId: "r3" }] };
    expect(() => mergeLearningCards(full, secondCard)).toThrow("学习卡片记录损坏，原文保留，不能重新发卡。");
    const otherTime = { ...full, completions: [{ ...completion, at: "2027-01-04T15:00:00.001Z" }] };
    expect(() => mergeLearningCards(full, otherTime)).toThrow("学习卡片备份记录冲突，当前记录保留。");
  });

  test("whatever stands in a record, it is kept or refused with a sentence", () => {
    const outcome = (value: unknown) => {
      try {
        return JSON.stringify(validateLearningCards(value));
      } catch (error) {
        return String(error);
      }
    };
    fc.assert(
      fc.property(fc.oneof(damaged(full), fc.anything()), (hostile) => {
        expect(outcome(hostile)).toMatch(/^(\{.*\}|Error: (学习|课程|加速|连胜).*。)$/);
      }),
    );
  });
});
