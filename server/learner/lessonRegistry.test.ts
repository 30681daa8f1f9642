/*
 * Checks which lessons count as new beside a registry, and which are refused. The registry is
 * built in memory and isn't changed by a comparison.
 */
import { expect, test } from "vitest";
import { describeLessons, unregisteredLessons } from "./lessonRegistry";
import { publishedLesson } from "./testing/lessons";

const published = publishedLesson("options", "day1");
const builtIn = publishedLesson("options", "intro", 1, { publication: undefined, syncVersion: undefined });
const reworded = { ...builtIn, pages: [{ heading: "Start", body: "Another word" }] };

test("a new version is registered beside the old one, and no version ever changes", async () => {
  const registry = await describeLessons([published, builtIn]);
  const addedBy = async (...lessons: (typeof published)[]) =>
    unregisteredLessons(registry, await describeLessons(lessons)).map(({ lessonId }) => lessonId);
  expect(await addedBy(published, builtIn)).toEqual([]);
  // Other words alone give a built-in lesson a new version, whereas a published one needs a higher
  // syncVersion.
  expect(await addedBy(reworded, { ...published, syncVersion: 2, matching: [] })).toEqual([builtIn.id, published.id]);
  await expect(addedBy({ ...published, matching: [] })).rejects.toThrow("Publish its course as a new version");
  // Both pairs of ids join to calm-course-one, so the second lesson would pass for the first.
  await expect(addedBy(publishedLesson("calm", "course-one"), publishedLesson("calm-course", "one"))).rejects.toThrow(
    "calm-course-one of calm-course is known as a lesson of calm",
  );
});
