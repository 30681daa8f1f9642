import { newUuid } from "../../../domain/base/ids";
import { maxStudyMilliseconds } from "../../../domain/learner/studyTime";
import { phone } from "../../../platform/phone";
import type { StudyTimeScope } from "../../../state/sideStores/studyTimeScope";
import { hasWindowOnlyStudyTime, writePendingStudyTime } from "../../../state/studyTime/pendingStudyTime";

const reportInterval = 15_000;
/** Whoever lets the device sleep over a lesson hasn't studied meanwhile. */
const longestGap = 4 * reportInterval;

/**
 * Measures a session of study for as long as the learner can see the lesson, and reports its total now and then. Without a
 * scope nobody hears of it. Gives the function that ends the session.
 */
export function trackStudyTime(scope: StudyTimeScope | undefined, lessonId: string): () => void {
  const session = newUuid();
  const listening = new AbortController();
  const { signal } = listening;
  let isAppActive = true;
  let runningSince: number | undefined;
  /** Studied, but not a whole millisecond yet. */
  let rest = 0;
  let total = 0;

  const start = () => {
    if (isAppActive && document.visibilityState === "visible") runningSince ??= performance.now();
  };
  const count = () => {
    if (runningSince === undefined) return;
    const now = performance.now();
    const passed = now - runningSince;
    if (passed > 0 && passed <= longestGap) rest += passed;
    runningSince = now;
    const milliseconds = Math.floor(rest);
    rest -= milliseconds;
    const before = total;
    total = Math.min(maxStudyMilliseconds, total + milliseconds);
    if (total > before && scope) writePendingStudyTime(scope, session, lessonId, total);
  };
  const pause = () => {
    count();
    runningSince = undefined;
  };

  const followVisibility = () => (document.visibilityState === "visible" ? start() : pause());
  const holdBack = (event: BeforeUnloadEvent) => {
    count();
    if (hasWindowOnlyStudyTime()) event.preventDefault();
  };
  document.addEventListener("visibilitychange", followVisibility, { signal });
  window.addEventListener("pageshow", start, { signal });
  window.addEventListener("pagehide", pause, { signal });
  window.addEventListener("beforeunload", holdBack, { signal });
  const endActivity = phone()?.app.activeChange((isActive) => {
    isAppActive = isActive;
    if (isActive) start();
    else pause();
  });
  const timer = setInterval(count, reportInterval);
  start();
  return () => {
    pause();
    clearInterval(timer);
    listening.abort();
    endActivity?.();
  };
}
