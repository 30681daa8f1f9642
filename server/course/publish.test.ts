import { expect, test } from "vitest";
import { readLessonRegistry, unregisteredLessons } from "../learner/lessonRegistry";
import { findEditions } from "./catalogue";
import { releasedLessons } from "./releasedLessons";

test("every change that learners would see is published, and every published lesson pays XP", async () => {
  const { published, unpublished } = await findEditions();
  expect(unpublished, "Run `npm run publish` and commit the registers it writes.").toEqual([]);
  const lessons = await releasedLessons(published);
  expect(unregisteredLessons(await readLessonRegistry(), lessons)).toEqual([]);
  expect(lessons.filter(({ origin, rewarded }) => origin === "managed" && !rewarded)).toEqual([]);
});
