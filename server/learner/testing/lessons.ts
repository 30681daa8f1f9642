import { randomUUID } from "node:crypto";
import type { Lesson } from "../../../src/domain/course/lesson";
import type { LearningSyncEvent } from "../../../src/domain/sync/learningEvent";
import { describeLessons, registerLessons } from "../lessonRegistry";
import type { TestBackend } from "./backend";

/** A lesson of a published course, with a question of every kind that devices grade differently, and pairs. */
export function publishedLesson(
  courseId: string,
  lessonId: string,
  version = 1,
  changes: Partial<Lesson> = {},
): Lesson {
  const question = (id: string, kind: Lesson["questions"][number]["kind"], answer: string | string[]) => ({
    id: `${lessonId}-${id}`,
    title: "",
    prompt: id,
    kind,
    choices: ["A", "B", "C"],
    answer,
  });
  return {
    publication: { origin: "https://courses.test", courseId, lessonId, version, questionIds: ["q1", "q2", "q3"] },
    syncVersion: version,
    id: `${courseId}-${lessonId}`,
    courseId,
    title: lessonId,
    dayLabel: "第 1 天",
    auditLabel: "",
    auditStatus: "partial",
    sourceNote: "",
    pages: [{ heading: "Start", body: "…" }],
    questions: [
      question("q1", "single", "B"),
      question("q2", "multi", ["A", "C"]),
      question("q3", "ordering", ["C", "A", "B"]),
    ],
    matching: [{ label: "call", answer: "buy" }],
    ...changes,
  };
}

export async function register(backend: TestBackend, ...lessons: Lesson[]): Promise<void> {
  await registerLessons(backend.database, await describeLessons(lessons));
}

/** What the typical calls are about. */
export async function registerTypicalLesson(backend: TestBackend): Promise<void> {
  await register(backend, publishedLesson("basics", "day-1"));
  await backend.query("insert into app.cloud_sources values ('main', 'https://courses.test', true)");
}

/** The event by which a device says that a published lesson is done, with everything right. */
export function completion(lesson: Lesson, expectedRevision = 0): LearningSyncEvent {
  return {
    courseId: lesson.courseId,
    lessonId: lesson.id,
    contentVersion: `managed:${lesson.syncVersion}`,
    occurredAt: "2027-01-05T10:00:00.000Z",
    kind: "complete",
    payload: {
      pageIndex: 0,
      matching: Object.fromEntries(lesson.matching.map(({ label, answer }) => [label, answer])),
      answers: Object.fromEntries(lesson.questions.map(({ id, answer }) => [id, [answer].flat()])),
    },
    id: randomUUID(),
    deviceId: randomUUID(),
    sequence: 1,
    expectedRevision,
  };
}
