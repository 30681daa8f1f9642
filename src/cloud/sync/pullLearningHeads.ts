import type { LessonContracts } from "../../domain/sync/lessonContracts";
import { fetchLearningHeads } from "./learningService";
import type { SyncRun } from "./syncRun";

const maxPages = 21;

/** Fetches what other devices did since the last time. Every page counts, even if a later one fails. `first` may be on its way. */
export async function pullLearningHeads(
  run: SyncRun,
  contracts: LessonContracts,
  first?: ReturnType<typeof fetchLearningHeads>,
): Promise<void> {
  let { cursor: position } = await run.read();
  let asked = first;
  for (let page = 1; ; page += 1) {
    asked ??= fetchLearningHeads(run.workspace.userId, position, run.signal);
    const { snapshots, cursor, hasMore } = await asked;
    asked = undefined;
    if (snapshots.length > 0) await run.merge(snapshots, contracts, { cursor });
    if (!hasMore) return;
    if (page === maxPages) throw new Error("学习记录超过本次安全同步容量，已取得的记录保留，请稍后继续。");
    position = cursor;
  }
}
