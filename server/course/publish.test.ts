import { expect, test } from "vitest";
import { readLessonRegistry, unregisteredLessons } from "../learner/lessonRegistry";
import { findEditions } from "./catalogue";
import { releasedLessons } from "./releasedLessons";

test("every change that learners would see is published", async () => {
  const { published, unpublished } = await findEditions();
  expect(unpublished, "Run `npm run publish` and commit the registers it writes.").toEqual([]);
  expect(unregisteredLessons(await readLessonRegistry(), await releasedLessons(published))).toEqual([]);
});
