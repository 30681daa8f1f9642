import { entryOf } from "../../../domain/base/textMap";
import type { Lesson } from "../../../domain/course/lesson";
import type { CloudLessonProgress } from "../../../domain/sync/cloudLessonReply";
import { latestChoices } from "../../../domain/sync/cloudOutbox";
import type { LearningOutboxRecord } from "../../../domain/sync/cloudOutboxRecord";
import { publishedQuestionId } from "../../../domain/sync/cloudPreview";
import type { StudyPlace } from "../player/studyPlace";

/** The learner's place as the steps of a lesson know it: by the lesson's own question ids. */
export function cloudPlace(lesson: Lesson, record: LearningOutboxRecord, preview: CloudLessonProgress): StudyPlace {
  const { answers, matching } = latestChoices(record);
  const chosen = lesson.questions.flatMap((question): [string, string[]][] => {
    const selection = entryOf(answers, publishedQuestionId(lesson, question));
    return selection ? [[question.id, selection]] : [];
  });
  return { step: preview.currentStep, answers: Object.fromEntries(chosen), matching };
}
