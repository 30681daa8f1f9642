import { isPlainRecord } from "../../domain/base/schema";
import {
  type CloudCourseState,
  type CloudLearningEvent,
  type LearningEventResult,
  type LearningScope,
  parseCloudCourseState,
  parseLearningEventResult,
} from "../../domain/sync/cloudLessonReply";
import type { LearningOutboxRecord } from "../../domain/sync/cloudOutboxRecord";
import { LearningApiError } from "../../domain/sync/learningApiError";
import { sendQueuedEvents } from "../../domain/sync/sendQueuedEvents";
import { updateOutboxRecord } from "../../state/cloudLessons/outbox";
import { callLearningRpc } from "../learner/learningRpc";

export function fetchCloudLessonState(scope: LearningScope): Promise<CloudCourseState> {
  return callLearningRpc(scope, "get_learner_lesson_progress", lessonOf(scope), (answer) => {
    if (answer === null) throw new LearningApiError("unavailable");
    if (isPlainRecord(answer) && answer["contentOrigin"] !== scope.contentOrigin) throw new LearningApiError("source");
    return parseCloudCourseState(answer, scope);
  });
}

/** Sends whatever the learner has done in the lesson and the server hasn't confirmed. */
export function flushCloudLearningEvents(scope: LearningScope): Promise<LearningOutboxRecord> {
  return sendQueuedEvents({
    isOnline: () => navigator.onLine,
    update: (change) => updateOutboxRecord(scope, change),
    submit: (event) => submitCloudLearningEvent(scope, event),
    askForState: () => fetchCloudLessonState(scope),
  });
}

function submitCloudLearningEvent(scope: LearningScope, event: CloudLearningEvent): Promise<LearningEventResult> {
  const request = {
    ...lessonOf(scope),
    p_event_id: event.id,
    p_kind: event.kind,
    p_payload: event.payload,
    p_expected_revision: event.expectedRevision,
    p_expected_content_origin: scope.contentOrigin,
  };
  return callLearningRpc(scope, "submit_learning_event", request, (answer) =>
    parseLearningEventResult(answer, scope, event),
  );
}

function lessonOf({ sourceId, courseId, version, lessonId }: LearningScope) {
  return { p_source_id: sourceId, p_course_id: courseId, p_version: version, p_lesson_id: lessonId };
}
