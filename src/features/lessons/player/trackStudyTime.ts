import { newUuid } from "../../../domain/base/ids";
import { maxStudyMilliseconds } from "../../../domain/learner/studyTime";
import { tell } from "../../../platform/windowEvents";
import type { StudyTimeScope } from "../../../state/sideStores/studyTimeScope";
import { hasWindowOnlyStudyTime, writePendingStudyTime } from "../../../state/studyTime/pendingStudyTime";
import { startStudyClock } from "./studyClock";

/**
 * Measures a session of study, and reports its total now and then. Without a scope nobody hears of it. Gives the function that
 * ends the session.
 */
export function trackStudyTime(scope: StudyTimeScope | undefined, lessonId: string): () => void {
  const session = newUuid();
  let total = 0;
  const report = (milliseconds: number) => {
    total = Math.min(maxStudyMilliseconds, total + milliseconds);
    if (scope) writePendingStudyTime(scope, session, lessonId, total);
  };
  const stopClock = startStudyClock(report, () => tell("tarnel-study-paused"));
  // The clock has just reported what was left.
  const holdBack = (event: BeforeUnloadEvent) => {
    if (hasWindowOnlyStudyTime()) event.preventDefault();
  };
  window.addEventListener("beforeunload", holdBack);
  return () => {
    stopClock();
    window.removeEventListener("beforeunload", holdBack);
  };
}
