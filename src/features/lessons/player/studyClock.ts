import { phone } from "../../../platform/phone";

const reportInterval = 15_000;
/** Whoever lets the device sleep over a lesson hasn't studied meanwhile. */
const longestGap = 4 * reportInterval;

/**
 * Runs for as long as the learner can see the lesson, and reports the milliseconds since the last report now and then. `paused`
 * is called after the last report before each pause. Gives the function that ends the clock.
 */
export function startStudyClock(report: (milliseconds: number) => void, paused?: () => void): () => void {
  const listening = new AbortController();
  const { signal } = listening;
  let isAppActive = true;
  let runningSince: number | undefined;
  /** Studied, but not a whole millisecond yet. */
  let rest = 0;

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
    if (milliseconds > 0) report(milliseconds);
  };
  const pause = () => {
    if (runningSince === undefined) return;
    count();
    runningSince = undefined;
    paused?.();
  };

  const followVisibility = () => (document.visibilityState === "visible" ? start() : pause());
  document.addEventListener("visibilitychange", followVisibility, { signal });
  window.addEventListener("pageshow", start, { signal });
  window.addEventListener("pagehide", pause, { signal });
  window.addEventListener("beforeunload", count, { signal });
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
