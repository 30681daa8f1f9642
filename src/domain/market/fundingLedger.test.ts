/*
 * Follows the ledger through opening, learning grants, reopening and blocking. Ledgers are never
 * changed in place by the functions under test: each booking returns a new one, or undefined when
 * refused, so the tests chain results. All times derive from one Monday, which makes the daily and
 * weekly limits predictable. Amounts are in cents.
 */
import { describe, expect, test } from "vitest";
import type { Lesson } from "../course/lesson";
import {
  appendFundingEvent,
  createFundingLedger,
  fundingBalanceCents,
  fundingBlockReason,
  type FundingLedger,
  fundingGrantsCents,
  fundingLedger,
  fundingRewardStatus,
  grantLessonFunding,
  grantQuestionnaireFunding,
  reopenFundingLedger,
} from "./fundingLedger";

/**
 * 10:00 in Shanghai, whose days and weeks the rules count by, so the minutes added below stay
 * within the same day.
 */
const monday = Date.parse("2026-11-30T02:00:00Z");
const minute = 60_000;
const day = 24 * 60 * minute;

const newLedger = (now = monday) => createFundingLedger(undefined, [], [], [], false, now);

function lesson(id: string, changes: Partial<Lesson> = {}): Lesson {
  return {
    id,
    courseId: "course",
    title: `课 ${id}`,
    dayLabel: "",
    auditLabel: "",
    auditStatus: "partial",
    sourceNote: "",
    pages: [],
    questions: [],
    matching: [],
    paperRewardEligible: true,
    ...changes,
  };
}

/** Completes the lessons a minute after one another. */
function complete(ledger: FundingLedger, ids: readonly string[], from: number): FundingLedger {
  // The assertion hides a refusal from the type checker, so pass only lessons that the ledger
  // accepts.
  return ids.reduce((current, id, i) => grantLessonFunding(current, lesson(id), from + i * minute)!, ledger);
}

const amounts = (ledger: FundingLedger) => ledger.events.map(({ type, amountCents }) => `${type} ${amountCents}`);

test("a new cycle holds its opening capital and nothing else", () => {
  const ledger = newLedger();
  expect(amounts(ledger)).toEqual(["opening 120000"]);
  expect(fundingGrantsCents(ledger)).toBe(0);
  // Reading the ledger through its own schema must lose nothing, or a saved ledger would come back
  // different.
  expect(fundingLedger(ledger)).toEqual(ledger);
});

test("five lessons a day are paid, the third of a week brings the weekly grant, once", () => {
  // The sixth lesson is past the five paid ones of the day. It is still booked, with 0, so that it
  // can't be paid later and counts towards the week.
  const ledger = complete(newLedger(), ["a", "b", "c", "d", "e", "f"], monday);
  expect(amounts(ledger).slice(1)).toEqual([
    "lesson 2000",
    "lesson 2000",
    "lesson 2000",
    "weekly 5000",
    "lesson 2000",
    "lesson 2000",
    "lesson 0",
  ]);
  // The weekly grant follows the third lesson, at index 4, and is named after the week's Monday,
  // which keeps it to one for each week.
  expect(ledger.events[4]!.sourceId).toBe("2026-11-30");
  // Five lessons at 2000 and one week at 5000.
  expect(fundingGrantsCents(ledger)).toBe(15_000);
  expect(fundingRewardStatus(ledger, monday + day)).toMatchObject({
    dailyPaid: 0,
    weeklyCompleted: 6,
    weeklyPaid: true,
  });
  expect(fundingRewardStatus(ledger, monday + 7 * day)).toMatchObject({ weeklyCompleted: 0, weeklyPaid: false });
});

test("what an earlier cycle paid for stays paid", () => {
  const first = grantQuestionnaireFunding(complete(newLedger(), ["a", "b"], monday), monday + 5 * minute)!;
  // Reopened twice, because the grants of the first cycle must survive the second reopening too,
  // where they are found in `priorGrants` and no longer among the events.
  const again = reopenFundingLedger(reopenFundingLedger(first, monday + 6 * minute), monday + 7 * minute);
  const now = monday + 8 * minute;
  expect(fundingBalanceCents(again)).toBe(120_000);
  expect(grantQuestionnaireFunding(again, now)).toBeUndefined();
  expect(grantLessonFunding(again, lesson("a"), now)).toBeUndefined();
  // The lessons "a" and "b" of the first cycle count towards the week, so "c" is the third and
  // brings the weekly grant, while the new cash holds just the new events.
  expect(amounts(grantLessonFunding(again, lesson("c"), now)!)).toEqual([
    "opening 120000",
    "lesson 2000",
    "weekly 5000",
  ]);
});

test.each([
  ["a lesson without rewards", lesson("a", { paperRewardEligible: false })],
  ["independent practice", lesson("a", { isIndependentPractice: true })],
  ["a lesson completed before the ledger existed", lesson("old")],
  ["an id too long for the record", lesson("a".repeat(241))],
])("%s earns nothing", (_, completed) => {
  // "old" is passed as a historical lesson, which is what refuses the third case.
  const ledger = createFundingLedger(1200, [], [], ["old"], true, monday);
  expect(grantLessonFunding(ledger, completed, monday)).toBeUndefined();
});

test("a lesson without a title, or with an endless one, still writes a record that can be read again", () => {
  // An empty title falls back to the lesson's id, and a long one is cut to the 240 characters that
  // the schema takes.
  const untitled = grantLessonFunding(newLedger(), lesson("a", { title: "" }), monday)!;
  const ledger = grantLessonFunding(untitled, lesson("b", { title: "长".repeat(300) }), monday)!;
  expect(ledger.events.map((event) => event.title)).toEqual(["初始模拟资金", "a", "长".repeat(240)]);
  expect(fundingLedger(ledger)).toBeDefined();
});

describe("a blocked ledger", () => {
  // Booking stops above 9,998 events, so 9,999 is the smallest count that blocks.
  const full = { ...newLedger(), events: Array.from({ length: 9_999 }, () => newLedger().events[0]!) };
  test.each([
    ["clock set back", newLedger(), monday - 1, "设备时间早于资金流水，请校准设备时间后重试。"],
    ["no room", full, monday, "本机资金流水已达到容量上限，请先导出备份。"],
  ])("%s: moves no cash, until a new cycle goes on", (_, ledger, now, reason) => {
    expect(fundingBlockReason(ledger, now)).toBe(reason);
    expect(grantLessonFunding(ledger, lesson("a"), now)).toBeUndefined();
    // The new cycle holds one event, dated `now`, so neither the old count nor the old, later date
    // blocks it.
    expect(grantLessonFunding(reopenFundingLedger(ledger, now), lesson("a"), now)).toBeDefined();
  });

  test("without a clock, not even a new cycle is opened", () => {
    expect(fundingBlockReason(newLedger(), Number.NaN)).toBe("设备时间早于资金流水，请校准设备时间后重试。");
    expect(() => reopenFundingLedger(newLedger(), Number.NaN)).toThrow("训练账户当前不可重开。");
  });

  test("a missing ledger says so", () =>
    expect(fundingBlockReason(null)).toBe("资金账本校验失败，已暂停资金操作。请导入有效备份。"));

  test("a lesson is refused whole when its weekly grant finds no room", () => {
    const almostFull = { ...complete(newLedger(), ["a", "b"], monday) };
    const filler = almostFull.events[0]!;
    // 9,995 fillers and the three real events make 9,998, the largest count that still takes an
    // event.
    almostFull.events = [...Array.from({ length: 9_995 }, () => filler), ...almostFull.events];
    expect(almostFull.events).toHaveLength(9_998);
    // The lesson would fit as event 9,999, but the weekly grant would then be blocked, so neither
    // is booked.
    expect(grantLessonFunding(almostFull, lesson("c"), monday + day)).toBeUndefined();
    // A week later "c" is the first lesson of its week. No weekly grant is due, and the lesson
    // goes in alone.
    expect(grantLessonFunding(almostFull, lesson("c"), monday + 7 * day)?.events).toHaveLength(9_999);
  });
});

test("cash covers every event and no source is booked twice", () => {
  const ledger = appendFundingEvent(newLedger(), "buy", "order", "模拟买入 AAPL", -120_000, monday)!;
  expect(fundingBalanceCents(ledger)).toBe(0);
  expect(appendFundingEvent(ledger, "buy", "other", "模拟买入 AAPL", -1, monday)).toBeUndefined();
  // The amount of 0 would leave the balance valid, so the repeated type and source alone cause
  // this refusal.
  expect(appendFundingEvent(ledger, "buy", "order", "模拟买入 AAPL", 0, monday)).toBeUndefined();
});
