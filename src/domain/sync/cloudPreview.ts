/*
 * Predicts a lesson's progress by folding the queued events, in queue order, over the progress of
 * the last snapshot. Each event yields only the members that it changes, which are laid over the
 * progress before it. The sum is held against the number of steps in the lesson before it is
 * returned.
 */
import { entryOf, withEntry } from "../base/textMap";
import type { Lesson, LessonQuestion } from "../course/lesson";
import { isCorrectAnswer } from "../course/lessonAnswers";
import { lessonSteps } from "../course/lessonFlow";
import type { CloudLessonProgress } from "./cloudLessonReply";
import { type LearningOutboxRecord, progressOf, type QueuedLearningEvent } from "./cloudOutboxRecord";

/**
 * How the lesson will stand once the server has everything. Only the server says that it is completed. Throws when the steps
 * don't fit the lesson.
 */
export function replayCloudProgress(
  { snapshot, events }: Pick<LearningOutboxRecord, "snapshot" | "events">,
  lesson: Lesson,
): CloudLessonProgress {
  const progress = events.reduce((before, event) => after(before, event, lesson), progressOf(snapshot));
  const steps = lessonSteps(lesson).length;
  const { currentStep, maxStep, completed } = progress;
  // Steps count from 0: with 4 steps the highest index is 3, and a completed lesson must have
  // reached exactly 3.
  if (currentStep >= steps || maxStep >= steps || (completed && maxStep !== steps - 1))
    throw new Error("云端步骤与当前课程不一致，请刷新课程。");
  return progress;
}

/** The cloud knows questions by the ids that they were published under. */
export function publishedQuestionId({ publication, questions }: Lesson, question: LessonQuestion): string {
  return publication?.questionIds[questions.indexOf(question)] ?? "";
}

function after(before: CloudLessonProgress, event: QueuedLearningEvent, lesson: Lesson): CloudLessonProgress {
  // One revision per event, matching the queue's expected revisions: a snapshot at 5 with two
  // events ends at 7.
  return { ...before, ...changeBy(event, before, lesson), revision: before.revision + 1 };
}

function changeBy(
  { kind, payload }: QueuedLearningEvent,
  before: CloudLessonProgress,
  lesson: Lesson,
): Partial<CloudLessonProgress> {
  switch (kind) {
    case "step": {
      const { stepIndex } = payload;
      // Going back lowers only the current step: after step 3, a step to 1 gives currentStep 1 and
      // maxStep 3.
      const maxStep = Math.max(before.maxStep, stepIndex);
      return { currentStep: stepIndex, maxStep, visitedSteps: withMember(before.visitedSteps, stepIndex) };
    }
    case "answer": {
      const { questionId, answer } = payload;
      // Without a publication, or with an unknown id, the index is -1 and the question undefined.
      // The answer is still kept as attempted, but doesn't pass.
      const question = lesson.questions[lesson.publication?.questionIds.indexOf(questionId) ?? -1];
      const isPassed = question !== undefined && isCorrectAnswer(question, answer);
      return {
        answers: withEntry(before.answers, questionId, answer),
        attemptedQuestionIds: withMember(before.attemptedQuestionIds, questionId),
        ...(isPassed && { passedQuestionIds: withMember(before.passedQuestionIds, questionId) }),
      };
    }
    case "matching": {
      const { pairs } = payload;
      // A lesson without pairs passes, and labels that the lesson doesn't have are ignored.
      const matchingPassed = lesson.matching.every(({ label, answer }) => entryOf(pairs, label) === answer);
      return { matching: pairs, matchingPassed };
    }
    case "study":
      return { studyMilliseconds: before.studyMilliseconds + payload.milliseconds };
    // A completion lands here: it raises the revision but leaves `completed` as the server last
    // gave it.
    default:
      return {};
  }
}

function withMember<Member>(members: Member[], member: Member): Member[] {
  return members.includes(member) ? members : [...members, member];
}
