import type { Lesson } from "../course/lesson";
import { createFundingLedger } from "../market/fundingLedger";
import type { LearningHead } from "./learningHead";
import type { LearningDocument } from "./localLearning";

export const courseOrigin = "https://courses.example";
export const noReference = { origin: courseOrigin, fingerprint: "", steps: {} };
export const now = Date.parse("2027-01-05T10:00:00.000Z");

/** A published lesson: two pages, with a question after each. */
export function publishedLesson(version = 1, id = "day-1"): Lesson {
  const question = (questionId: string) => ({
    id: `${id}-${questionId}`,
    title: "",
    prompt: "",
    kind: "single" as const,
    choices: ["A", "B"],
    answer: "B",
  });
  return {
    publication: { origin: courseOrigin, courseId: "basics", lessonId: id, version, questionIds: ["q1", "q2"] },
    syncVersion: version,
    id: `basics-${id}`,
    courseId: "basics",
    title: "",
    dayLabel: "",
    auditLabel: "",
    auditStatus: "partial",
    sourceNote: "",
    pages: [
      { heading: "First", body: "…" },
      { heading: "Second", body: "…" },
    ],
    questions: [question("q1"), question("q2")],
    matching: [],
    steps: [
      { type: "page", index: 0 },
      { type: "question", index: 0 },
      { type: "page", index: 1 },
      { type: "question", index: 1 },
    ],
  };
}

export function learningDocument(changes: Partial<LearningDocument> = {}): LearningDocument {
  return {
    completedLessonIds: [],
    lessonCompletedAt: {},
    lessonProgress: {},
    quizAttempts: {},
    studyTimeMillisecondsByLesson: {},
    lessonFeedback: {},
    historicalLearningIds: [],
    paperAccount: createFundingLedger(),
    ...changes,
  };
}

export function learningHeadOf(changes: Partial<LearningHead> = {}): LearningHead {
  return {
    courseId: "basics",
    lessonId: "basics-day-1",
    contentVersion: "managed:1",
    revision: 1,
    lastSequence: 1,
    progress: { pageIndex: 2, matching: {}, answers: {}, completed: false, studyMilliseconds: 0 },
    attempts: {},
    completionSource: "none",
    updatedAt: "2027-01-04T08:00:00.000Z",
    ...changes,
  };
}
