import { sha256 } from "../base/sha256";
import { matching } from "../base/schema";
import type { MatchingPair } from "../course/catalogLesson";
import type { Lesson, LessonQuestion } from "../course/lesson";
import { lessonSteps } from "../course/lessonFlow";

/** What the learner backend has to know of one version of a lesson to grade answers and confirm completions. */
export interface ContentVersionDescriptor {
  readonly courseId: string;
  readonly lessonId: string;
  readonly stepCount: number;
  readonly questions: readonly (Pick<LessonQuestion, "id" | "kind" | "choices"> & {
    /** A single answer is a list of one. */
    readonly answer: readonly string[];
  })[];
  readonly matching: readonly MatchingPair[];
  readonly requires: readonly string[];
  readonly completionRule: {
    readonly minimumCorrectPercent: number;
    readonly requiredQuestionIds: readonly string[];
  };
  readonly origin: "managed" | "bundled";
  readonly contentVersion: string;
}

/**
 * Names the content that learning records belong to: the version under which a course was published, or for a built-in
 * lesson the digest of everything in it.
 */
export const contentVersion = matching(/^(managed:[1-9][0-9]{0,8}|bundled:[a-f0-9]{64})$/);

export async function buildContentVersion(lesson: Lesson): Promise<ContentVersionDescriptor> {
  const { courseId, id, questions, completionPolicy, syncVersion, pages, flowVersion } = lesson;
  const steps = lessonSteps(lesson);
  const content = {
    courseId,
    lessonId: id,
    stepCount: steps.length,
    questions: questions.map((question) => ({
      id: question.id,
      kind: question.kind,
      choices: [...question.choices],
      answer: [question.answer].flat(),
    })),
    matching: lesson.matching.map(({ label, answer }) => ({ label, answer })),
    requires: [...(lesson.requiresCompletedLessonIds ?? [])],
    completionRule: {
      minimumCorrectPercent: lesson.paperRewardEligible ? 100 : (completionPolicy?.minimumCorrectPercent ?? 100),
      requiredQuestionIds: [...(completionPolicy?.requiredQuestionIds ?? [])],
    },
  };
  if (syncVersion !== undefined) return { ...content, origin: "managed", contentVersion: `managed:${syncVersion}` };
  if (lesson.contentVersion) return { ...content, origin: "bundled", contentVersion: lesson.contentVersion };
  // Every device and the registry of the backend must come to the same digest, so neither order nor names may change here.
  const digest = await sha256(JSON.stringify({ ...content, pages, steps, flowVersion: flowVersion ?? null }));
  return { ...content, origin: "bundled", contentVersion: `bundled:${digest}` };
}
