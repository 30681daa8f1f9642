import { addressedId } from "../base/ids";
import { timeText } from "../base/instants";
import { type Clean, filledText, oneOf, optional, record } from "../base/schema";
import { type PracticeRun, toolKinds, validatePracticeRun } from "./practiceRun";
import { mostRecords, recordsWithRoom } from "./recordRoom";

/** A result that the learner chose to keep. Summaries of earlier versions have no run. */
export type LocalActivity = Omit<Clean<typeof storedActivity>, "run"> & { run?: PracticeRun };
export type NewLocalActivity = Omit<LocalActivity, "id" | "createdAt">;

const storedActivity = record({
  id: addressedId(1, 100),
  kind: oneOf(...toolKinds),
  title: filledText(100),
  summary: filledText(2000),
  createdAt: timeText,
  run: optional((value: unknown) => value),
});

/** The saved results, newest first, as many as the learner's record has room for. */
export function normalizeLocalActivities(value: unknown): LocalActivity[] {
  if (!Array.isArray(value)) return [];
  const byId = new Map<string, Clean<typeof storedActivity>>();
  for (const stored of value) {
    const activity = storedActivity(stored);
    if (activity && !byId.has(activity.id)) byId.set(activity.id, activity);
  }
  const newest = [...byId.values()]
    .toSorted((a, b) => Date.parse(b.createdAt) - Date.parse(a.createdAt))
    .slice(0, mostRecords)
    .map(({ run: storedRun, ...activity }): LocalActivity => {
      const run = validatePracticeRun(storedRun);
      return run?.kind === activity.kind ? { ...activity, run } : activity;
    });
  return recordsWithRoom(newest);
}
