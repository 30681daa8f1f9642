/*
 * Pins the two ways in which a lesson gets its content version: from the number of its published
 * course, or from the digest of an exact JSON text.
 */
import { expect, test } from "vitest";
import { sha256 } from "../base/sha256";
import type { Lesson } from "../course/lesson";
import { buildContentVersion } from "./contentVersion";
import { publishedLesson } from "./learningSync.testing";

/**
 * Without a `syncVersion` the builder can't take the managed branch. The pair names its answer
 * before its label on purpose: the digest must not depend on that order.
 */
const builtIn: Lesson = {
  ...publishedLesson(),
  publication: undefined,
  syncVersion: undefined,
  pages: [{ heading: "期权", body: "…" }],
  questions: [],
  matching: [{ answer: "买入", label: "看涨" }],
  steps: undefined,
  requiresCompletedLessonIds: ["basics-day-0"],
  completionPolicy: { minimumCorrectPercent: 80, requiredQuestionIds: ["q1"], summary: "" },
};

test("a published lesson is versioned by its course, whatever its pages say", async () => {
  const { contentVersion, origin, stepCount } = await buildContentVersion({ ...publishedLesson(7), pages: [] });
  expect({ contentVersion, origin, stepCount }).toEqual({
    contentVersion: "managed:7",
    origin: "managed",
    stepCount: 4,
  });
});

test("a built-in lesson is versioned by one text, the same on every device and in the backend's registry", async () => {
  // Spelled out rather than built, so that a member renamed, moved or added in the builder changes
  // the digest and fails here.
  const text =
    '{"courseId":"basics","lessonId":"basics-day-1","stepCount":2,"questions":[],"matching":[{"label":"看涨","answer":"买入"}],' +
    '"requires":["basics-day-0"],"completionRule":{"minimumCorrectPercent":80,"requiredQuestionIds":["q1"]},' +
    '"pages":[{"heading":"期权","body":"…"}],"steps":[{"type":"page","index":0},{"type":"matching"}],"flowVersion":null}';
  const { contentVersion } = await buildContentVersion(builtIn);
  expect(contentVersion).toBe(`bundled:${await sha256(text)}`);
});
