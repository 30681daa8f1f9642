/**
 * Runs a task one at a time, the newest value last. Whatever comes during a run is served by one more after it, and everybody
 * gets the result of the last. Without a value, each call is news.
 */
export function newestLast<Result, Value = void>(
  task: (value: Value) => Promise<Result>,
): (value: Value) => Promise<Result> {
  let newest: Value;
  let isOutdated = false;
  let running: Promise<Result> | undefined;

  const run = async (): Promise<Result> => {
    for (;;) {
      isOutdated = false;
      const [outcome] = await Promise.allSettled([task(newest)]);
      if (isOutdated) continue;
      running = undefined;
      if (outcome.status === "rejected") throw outcome.reason;
      return outcome.value;
    }
  };
  return (value) => {
    isOutdated ||= value === undefined || value !== newest;
    newest = value;
    running ??= run();
    return running;
  };
}
