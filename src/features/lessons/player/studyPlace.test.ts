/*
 * Exercises the functions that derive one study place from another, and the order in which answers
 * to match are offered. The changes start from one shared empty place, which works because they
 * return new objects instead of altering their argument. Where nothing changes, toBe demands the
 * very same object back.
 */
import { expect, test } from "vitest";
import type { LessonQuestion } from "../../../domain/course/lesson";
import { publishedLesson } from "../../../domain/sync/learningSync.testing";
import {
  judgeAnswer,
  offeredMatches,
  selectionOf,
  type StudyPlace,
  withChoice,
  withMatch,
  withMovedRow,
} from "./studyPlace";

const start: StudyPlace = { step: 0, answers: {}, matching: {} };
/**
 * With `__proto__` as id, plain assignment would set an object's prototype instead of storing an
 * entry, so the tests also cover how answers are keyed.
 */
const question = (kind: LessonQuestion["kind"], answer: string | string[]): LessonQuestion => ({
  id: "__proto__",
  title: "",
  prompt: "",
  kind,
  choices: ["B", "A", "C"],
  answer,
});

test("choices add up or take each other's place, as the question asks", () => {
  const choose = (asked: LessonQuestion, ...choices: string[]) =>
    selectionOf(
      choices.reduce((place, choice) => withChoice(place, asked, choice), start),
      asked,
    );
  expect(choose(question("single", "A"), "A", "B")).toEqual(["B"]);
  // The selection grows to A, B, C; choosing A again removes it and leaves B, C.
  expect(choose(question("multi", ["A", "B"]), "A", "B", "C", "A")).toEqual(["B", "C"]);
  const chosen = withChoice(start, question("single", "A"), "A");
  expect(withChoice(chosen, question("single", "A"), "A")).toBe(chosen);
});

test("rows change places with their neighbours, and stay at the ends", () => {
  const ordering = question("ordering", ["A", "B", "C"]);
  expect(selectionOf(start, ordering)).toEqual(["B", "A", "C"]);
  const moved = withMovedRow(start, ordering, 1, -1);
  expect(judgeAnswer(ordering, selectionOf(moved, ordering)).isRight).toBe(true);
  // Row 3 doesn't exist, nor does row -1 below, so there is no neighbour to change places with.
  expect(withMovedRow(moved, ordering, 2, 1)).toBe(moved);
  expect(withMovedRow(moved, ordering, 0, -1)).toBe(moved);
});

test("a pair can be taken apart again", () => {
  const paired = withMatch(withMatch(start, "Call", "买入"), "Put", "卖出");
  expect(withMatch(paired, "Call", "").matching).toEqual({ Put: "卖出" });
});

// Authored a, b, c is already sorted, so it is offered as c, b, a; b, a, c is offered as a, b, c.
test.each([[["a", "b", "c"]], [["b", "a", "c"]], [["b", "a"]]])(
  "answers to match don't stand in order: %s",
  (answers) => {
    const matching = answers.map((answer) => ({ label: answer, answer }));
    const offered = offeredMatches({ ...publishedLesson(), matching });
    expect(offered).not.toEqual(answers);
    expect(offered.toSorted()).toEqual(answers.toSorted());
  },
);
