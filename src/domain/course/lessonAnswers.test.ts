/*
 * Checks how answers are validated and graded, how questions, lessons and positions get their
 * fingerprints, and how stored answers, attempts and positions are restored. The tests share one
 * lesson with a single, a multi and an ordering question. Stored data is mostly mended by dropping
 * what no longer fits; attempts at lessons that aren't loaded are the exception and are refused
 * with an error. The last test feeds damaged and arbitrary values to the mending functions.
 */
import { anything, assert, property } from "fast-check";
import { describe, expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import type { Lesson, LessonQuestion } from "./lesson";
import {
  choiceText,
  isCorrectAnswer,
  isValidAnswer,
  lessonFingerprint,
  normalizeDraftAnswers,
  normalizeLessonProgress,
  normalizeMatchingAnswers,
  normalizeQuizAttempts,
  normalizeUnloadedQuizAttempts,
  positionFingerprint,
  questionFingerprint,
} from "./lessonAnswers";

const choices = ["A", "B", "C", "D"];
const single = question("single", "B");
const multi = question("multi", ["A", "C"]);
const ordering = question("ordering", ["B", "A", "D", "C"]);
/**
 * The label "__proto__" is there to show that matching answers survive a name that plain objects
 * treat specially.
 */
const lesson: Lesson = {
  id: "lesson",
  courseId: "course",
  title: "",
  dayLabel: "",
  auditLabel: "",
  auditStatus: "partial",
  sourceNote: "",
  pages: [{ heading: "Calls", body: "" }],
  questions: [single, multi, ordering],
  matching: [
    { label: "call", answer: "buy" },
    { label: "__proto__", answer: "sell" },
  ],
};

// "constructor" and "__proto__" exist on every plain object, so a careless lookup of translations
// would return something other than the choice's text.
test.each([
  ["True", "正确"],
  ["constructor", "constructor"],
  ["__proto__", "__proto__"],
])("the choice %s reads %s", (choice, shown) => expect(choiceText(choice)).toBe(shown));

const attemptedAt = "2027-01-05T08:00:00.000Z";

/**
 * The kind doubles as the id, so stored records below are keyed by "single", "multi" and
 * "ordering".
 */
function question(kind: LessonQuestion["kind"], answer: string | string[]): LessonQuestion {
  return { id: kind, title: "", prompt: "?", kind, choices, answer };
}

// Selections are split into letters, so "CA" means C, then A, and an empty string means nothing
// chosen. A multi answer can be checked while incomplete, but not with a repeated choice. An
// ordering needs all four choices before it can be checked.
test.each<[LessonQuestion, string, boolean, boolean]>([
  [single, "B", true, true],
  [single, "A", true, false],
  [single, "AB", false, false],
  [single, "E", false, false],
  [single, "", false, false],
  [multi, "CA", true, true],
  [multi, "ACD", true, false],
  [multi, "A", true, false],
  [multi, "AA", false, false],
  [ordering, "BADC", true, true],
  [ordering, "ABCD", true, false],
  [ordering, "BAD", false, false],
])("$kind: choosing %s can be checked: %s, is right: %s", (asked, selection, valid, correct) => {
  expect(isValidAnswer(asked, selection.split(""))).toBe(valid);
  expect(isCorrectAnswer(asked, selection.split(""))).toBe(correct);
});

// Stored attempts are compared by these exact strings, so a changed format would make earlier
// records look like answers to another question.
test("fingerprints keep the form that stored records carry", () => {
  expect(questionFingerprint(multi)).toBe('[1,"multi","multi","","?",["A","B","C","D"],["A","C"],false]');
  expect(questionFingerprint({ ...single, riskCritical: true })).toBe(
    '[1,"single","single","","?",["A","B","C","D"],"B",true]',
  );
  const small = { ...lesson, questions: [single], matching: [] };
  const start = `[1,"lesson","course",null,null,["Calls"],[${JSON.stringify(questionFingerprint(single))}],[],null`;
  expect(lessonFingerprint(small)).toBe(`${start}]`);
  // Page ids are appended only when a page has one, which leaves the fingerprints of lessons
  // without page ids as they were.
  const pages = [{ id: "calls", heading: "Calls", body: "" }];
  expect(lessonFingerprint({ ...small, pages })).toBe(`${start},null,["calls"]]`);
  expect(positionFingerprint(undefined)).toBe("null");
  // Matching pairs come out sorted by label, so the order in which they were entered doesn't
  // matter.
  expect(positionFingerprint({ pageIndex: 1, matching: { b: "2", a: "1" }, updatedAt: attemptedAt })).toBe(
    `[1,null,null,"${attemptedAt}",[["a","1"],["b","2"]],[]]`,
  );
});

test("shuffled choices are the same question, except where their order is the answer", () => {
  const shuffled = ["D", "C", "B", "A"];
  expect(questionFingerprint({ ...multi, choices: shuffled, answer: ["C", "A"] })).toBe(questionFingerprint(multi));
  expect(questionFingerprint({ ...ordering, answer: shuffled })).not.toBe(questionFingerprint(ordering));
});

test("drafts keep what can still be chosen", () => {
  // "single" keeps its first choice only. "multi" loses the unknown E, the second C and the
  // number, but keeps the order of choosing. "ordering" is dropped because D is missing, and
  // "gone" because the lesson has no such question.
  const drafts = { single: ["B", "A"], multi: ["E", "C", "C", 1, "A"], ordering: ["A", "B", "C"], gone: ["A"] };
  expect(normalizeDraftAnswers(lesson, drafts)).toEqual({ single: ["B"], multi: ["C", "A"] });
  expect(normalizeDraftAnswers(lesson, { ordering: ["D", "C", "B", "A", "A"] })).toEqual({
    ordering: ["D", "C", "B", "A"],
  });
  // Parsed from text because an object literal would set the prototype instead of making a member
  // named "__proto__". "hold" is not among the lesson's answers and "put" is not one of its
  // labels, so both go.
  const matching = JSON.parse('{"__proto__":"buy","call":"hold","put":"sell"}');
  expect(JSON.stringify(normalizeMatchingAnswers(lesson, matching))).toBe('{"__proto__":"buy"}');
});

test("attempts are graded anew against the question as it is now", () => {
  const attempt = { answer: ["A"], correct: true, attemptedAt };
  const version = questionFingerprint(single);
  // The first attempt has no version, so it is graded as an answer to the current question: A is
  // wrong, whatever was stored. The second becomes right and keeps its source. The others fall
  // away for another question version, an unreadable date and a choice that doesn't exist. With
  // its one attempt empty, "multi" disappears entirely.
  const stored = {
    single: [
      attempt,
      { ...attempt, answer: ["B"], correct: false, questionVersion: version, source: "imported" },
      { ...attempt, questionVersion: "[1]" },
      { ...attempt, attemptedAt: "yesterday" },
      { ...attempt, answer: ["E"] },
    ],
    multi: [{ ...attempt, answer: [] }],
  };
  expect(normalizeQuizAttempts({ lesson: stored, other: stored }, [lesson])).toEqual({
    lesson: {
      single: [
        { ...attempt, correct: false, questionVersion: version },
        { ...attempt, answer: ["B"], correct: true, questionVersion: version, source: "imported" },
      ],
    },
  });
  // Of 150 attempts the last 100 remain, from index 50 on.
  const many = Array.from({ length: 150 }, (_, index) => ({ ...attempt, attemptedAt: new Date(index).toISOString() }));
  const kept = normalizeQuizAttempts({ lesson: { single: many } }, [lesson]).lesson?.single;
  expect(kept?.map((each) => each.attemptedAt)).toEqual(many.slice(50).map((each) => each.attemptedAt));
});

describe("attempts at lessons that aren't loaded", () => {
  const attempt = { answer: ["A"], correct: true, attemptedAt };
  // Only "away" is named as not loaded, so the broken value under "other" must not cause an error.
  const restore = (questions: unknown) =>
    normalizeUnloadedQuizAttempts({ away: questions, other: 1 }, new Set(["away"]));
  const damage = "未载入课程的答题历史无效，原记录已保留。";
  const excess = "未载入课程的答题历史超出容量，原记录已保留。";

  // Each such character takes three bytes in UTF-8, so 100 attempts come to about 12 million bytes
  // though only 4 million characters. The limit is thus met by size, not by the number of
  // attempts.
  const long = { ...attempt, questionVersion: "权".repeat(40_000) };

  test("are carried along", () => {
    // Without the question nothing can be graded, so the foreign version stays. A result that
    // isn't a boolean becomes false, and this source is dropped.
    const old = { ...attempt, correct: "yes", questionVersion: "[1]", source: "imported" };
    expect(restore({ q: [attempt, old] })).toEqual({
      away: { q: [attempt, { ...attempt, correct: false, questionVersion: "[1]" }] },
    });
    expect(normalizeUnloadedQuizAttempts([], new Set())).toEqual({});
  });

  // The message tells which kind of failure it was: a wrong shape or one that is too large. Either
  // way no part of the history is returned.
  test.each<[string, unknown, string]>([
    ["no map", [], damage],
    ["501 questions", Object.fromEntries(Array.from({ length: 501 }, (_, index) => [index, []])), damage],
    ["a question id of 241 characters", { ["q".repeat(241)]: [] }, excess],
    ["101 attempts", { q: Array.from({ length: 101 }, () => attempt) }, excess],
    ["nine choices", { q: [{ ...attempt, answer: "ABCDEFGHI".split("") }] }, damage],
    ["more than ten megabytes", { q: Array.from({ length: 100 }, () => long) }, excess],
  ])("are refused as a whole with %s", (_, questions, message) => expect(() => restore(questions)).toThrow(message));
});

test("positions lose damaged members, and only a damaged index loses the position", () => {
  const position = {
    pageIndex: 2,
    stepIdentity: '["matching"]',
    flowVersion: 1,
    matching: { call: "buy" },
    updatedAt: attemptedAt,
  };
  // "mended" loses a step identity that is too long, answers that aren't a list and an unreadable
  // date, while its damaged matching becomes an empty map. A negative or fractional index drops
  // the whole position.
  const progress = normalizeLessonProgress({
    whole: { ...position, answers: { q: ["A"] } },
    mended: { ...position, stepIdentity: "x".repeat(10_001), answers: { q: "A" }, matching: null, updatedAt: "soon" },
    before: { ...position, pageIndex: -1 },
    between: { ...position, pageIndex: 2.5 },
  });
  // The strict comparison also fails on members that are present but undefined, so dropped ones
  // must really be absent.
  expect(progress).toStrictEqual({
    whole: { ...position, answers: { q: ["A"] } },
    mended: { pageIndex: 2, flowVersion: 1, matching: {} },
  });
});

test("no stored value breaks the reading of answers and positions", () => {
  const record = {
    lesson: { single: [{ answer: ["A"], correct: true, attemptedAt, questionVersion: questionFingerprint(single) }] },
    position: { pageIndex: 1, answers: { single: ["A"] }, matching: { call: "buy" }, updatedAt: attemptedAt },
  };
  assert(
    property(damaged(record), anything(), (value, junk) => {
      // Nothing is asserted about the results; a thrown error fails the property. The function for
      // lessons that aren't loaded is left out because it throws on purpose.
      for (const stored of [value, junk]) {
        normalizeQuizAttempts(stored, [lesson]);
        normalizeLessonProgress(stored);
        normalizeDraftAnswers(lesson, stored);
        normalizeMatchingAnswers(lesson, stored);
      }
    }),
  );
});
