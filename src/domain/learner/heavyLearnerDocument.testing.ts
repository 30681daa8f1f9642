/*
 * Builds a large but consistent learner document for tests and measurements. One share scales the
 * lessons, the trades, the growth events and the study sessions together, so two documents of
 * different shares can be compared. The lessons come first, and the progress, attempts and
 * completions are derived from them, so the ids agree throughout. The caller gets the lessons, the
 * one still to be completed and the matching time along with the document.
 */
import { shanghaiDayKey } from "../base/instants";
import type { Lesson, LessonQuestion } from "../course/lesson";
import { type QuizAttempt, questionFingerprint } from "../course/lessonAnswers";
import { lessonSteps, stepIdentityAt } from "../course/lessonFlow";
import { asRead, heavyGrowthLedger } from "../growth/heavyGrowthLedger.testing";
import { createLearningCards } from "../growth/learningCards";
import { heavyPaperAccount } from "../market/heavyPaperAccount.testing";
import { growthFields } from "./growthFields";
import { createDefaultLearnerState, type LearnerStateDocument } from "./learnerDocument";

const day = 86_400_000;
/**
 * 09:00 in Shanghai, far enough from midnight that the UTC date and the Shanghai date are the
 * same.
 */
const firstDay = Date.parse("2027-01-04T01:00:00Z");

/**
 * What five years of daily learning and trading leave behind, or a share of it. The last lesson is worked through and waits
 * to be completed at `now`.
 */
export function heavyLearnerDocument(share = 1) {
  // One lesson more than this is made, and the extra one stays uncompleted: a share of 0.5 gives
  // 150 completed lessons and a 151st to go on with.
  const completedCount = 300 * share;
  const lessons = Array.from({ length: completedCount + 1 }, (_, index) => lessonAt(index));
  const completed = lessons.slice(0, -1);
  const next = lessons.at(-1)!;

  const { ledger: paperAccount, cash: paperCash, positions, orders } = heavyPaperAccount(9_990 * share);
  const growthLedger = heavyGrowthLedger(19_990 * share);
  // One day after the last growth event, so the ledger must not be empty.
  const now = Date.parse(growthLedger.events.at(-1)!.at) + day;
  const lastStep = lessonSteps(next).length - 1;
  // The growth fields have to follow the defaults, or the zeros there would hide the totals of the
  // ledger. Attempts are recorded for all lessons, including the next one, whose saved position is
  // its last step; that leaves it ready to be completed.
  const document: LearnerStateDocument = {
    ...createDefaultLearnerState(firstDay),
    ...growthFields(growthLedger, now),
    learningCards: {
      ...createLearningCards(firstDay),
      lastSeenAt: timeOf(completedCount),
      courses: Object.fromEntries(lessons.map(({ courseId }) => [courseId, { legacyUnlockedLessonIds: [] }])),
      completions: completed.map(({ id, courseId }, index) => {
        // The same instant as in lessonCompletedAt, so both records of a completion agree.
        const at = timeOf(index);
        return { lessonId: id, courseId, date: shanghaiDayKey(Date.parse(at)), at };
      }),
    },
    completedLessonIds: completed.map(({ id }) => id),
    lessonCompletedAt: Object.fromEntries(completed.map(({ id }, index) => [id, timeOf(index)])),
    quizAttempts: Object.fromEntries(lessons.map((lesson) => [lesson.id, attemptsAt(lesson)])),
    lessonProgress: {
      [next.id]: { pageIndex: lastStep, stepIdentity: stepIdentityAt(next, lastStep), matching: {} },
    },
    studyTimeSessions: Object.fromEntries(
      Array.from({ length: 5_000 * share }, (_, index) => [
        crypto.randomUUID(),
        { lesson: lessons[index % lessons.length]!.id, source: "tarnel-course-content-v1", milliseconds: 600_000 },
      ]),
    ),
    studyTimeMillisecondsByLesson: Object.fromEntries(completed.map(({ id }) => [id, 10_000_000])),
    paperCash,
    paperAccount,
    positions,
    orders,
  };
  return { document: asRead(document), lessons, next, now };
}

/** Courses of thirty lessons, each open once the one before it is completed. */
function lessonAt(index: number): Lesson {
  // Indexes 0 to 29 belong to course 0, and index 30 opens course 1 without a prerequisite. Lesson
  // numbers run on across courses, so lesson 31 requires lesson 30 by its full id.
  const courseId = `options-course-${Math.floor(index / 30)}`;
  const id = `${courseId}-lesson-${index}`;
  const heading = `第 ${index + 1} 课`;
  return {
    id,
    courseId,
    title: heading,
    dayLabel: heading,
    publication: { origin: "https://courses.example", courseId, lessonId: id, version: 1, questionIds: [] },
    paperRewardEligible: true,
    auditLabel: "",
    auditStatus: "partial",
    sourceNote: "",
    requiresCompletedLessonIds: index % 30 === 0 ? [] : [`${courseId}-lesson-${index - 1}`],
    pages: [{ pageType: "concept", heading, body: "期权给买方权利，给卖方义务。".repeat(20) }],
    questions: Array.from({ length: 4 }, (_, number) => questionAt(`${id}-question-${number}`)),
    matching: [],
  };
}

function questionAt(id: string): LessonQuestion {
  const prompt = "买入一张看涨期权后，最多会损失多少？";
  return { id, title: prompt, prompt, kind: "single", choices: ["权利金", "行权价", "没有上限"], answer: "权利金" };
}

/** Twenty attempts at each lesson. */
function attemptsAt({ questions }: Lesson): Record<string, QuizAttempt[]> {
  return Object.fromEntries(
    questions.map((question) => {
      // Attempts 0, 2 and 4 choose the first option and are correct, 1 and 3 choose the second and
      // are wrong. This relies on the answer being the first of the choices, and it leaves the
      // last attempt a correct one.
      const attempts = Array.from({ length: 5 }, (_, index) => ({
        answer: [question.choices[index % 2]!],
        correct: index % 2 === 0,
        attemptedAt: timeOf(index),
        questionVersion: questionFingerprint(question),
      }));
      return [question.id, attempts];
    }),
  );
}

function timeOf(index: number): string {
  // Steps of 24 hours keep the time of day, so index 1 gives 2027-01-05T01:00:00.000Z and no two
  // indexes share a day.
  return new Date(firstDay + index * day).toISOString();
}
