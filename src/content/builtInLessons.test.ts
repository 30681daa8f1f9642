/*
 * Checks the light lesson list against the lessons that openLesson returns. The first test pins
 * the known ids and the order of the offered lessons; the second opens each offered lesson and
 * compares its version with the listed one.
 */
import { expect, test } from "vitest";
import { isSelfAuthoredLesson } from "../domain/course/lesson";
import { buildContentVersion } from "../domain/sync/contentVersion";
import { builtInLessons, openLesson } from "./builtInLessons";

const offered = builtInLessons.filter((lesson) => !isSelfAuthoredLesson(lesson));

test("every lesson that old records tell of is still known, and those that can be opened keep their order", () => {
  // Counts distinct ids, so adding or removing a lesson with an id of its own changes the number
  // expected here.
  expect(new Set(builtInLessons.map((lesson) => lesson.id)).size).toBe(101);
  // This order comes from builtInLibrary once self-authored lessons are filtered out, so moving an
  // entry there can fail here.
  expect(offered.map((lesson) => lesson.id)).toEqual([
    "ai-trader-day1-node3",
    "ai-trader-day1-lesson5-partial",
    "ai-trader-day2-lesson1",
    "ai-investing-day1-lesson1",
    "ai-trader-day1-observed-quiz",
    "classic-trading-day1-lesson1-partial",
    "classic-trading-day1-observed",
  ]);
});

test.each(offered)("$id opens with its texts, as the version that was listed", async (lesson) => {
  const opened = await openLesson(lesson);
  // Filtering, rather than testing for true, makes a failure print the pages that lack a body; an
  // empty body counts as lacking.
  expect(opened.pages.filter((page) => !page.body)).toEqual([]);
  expect(await buildContentVersion(opened)).toEqual(await buildContentVersion(lesson));
});
