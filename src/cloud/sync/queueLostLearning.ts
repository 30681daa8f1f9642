import { buildImportEvents, type CarriedLesson } from "../../domain/sync/importEvents";
import { appendLearningEvents } from "../../domain/sync/learningSyncRecord";
import type { LessonContracts } from "../../domain/sync/lessonContracts";
import { findLostLearning } from "../../domain/sync/lostLearning";
import type { SyncRun } from "./syncRun";

/** Puts learning back into the queue that has lost it. Tells whether there was any. */
export async function queueLostLearning(run: SyncRun, contracts: LessonContracts): Promise<boolean> {
  let lost: CarriedLesson[] = [];
  let scope = "";
  await run.write((state, journal) => {
    lost = findLostLearning(state, journal, contracts);
    ({ scope } = journal);
    return { state, journal };
  });
  if (lost.length === 0) return false;
  const now = Date.now();
  const drafts = await Promise.all(
    lost.map((lesson) => buildImportEvents(scope, run.stamp.cycleId ?? "", lesson, now)),
  );
  await run.writeRecord((record) => appendLearningEvents(record, drafts.flat()));
  return true;
}
