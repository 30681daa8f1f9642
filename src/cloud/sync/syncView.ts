import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import { errorText } from "../../domain/base/errorText";
import { isDataActionOpen } from "../../domain/account/dataActionRecord";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { findStaleStreams } from "../../domain/sync/staleStreams";
import { LiveValue } from "../../platform/liveValue";
import { newestLast } from "../../platform/newestLast";
import { commitJournal } from "../../state/journal/commitJournal";
import { DataActionPendingError, readDataAction } from "../learner/dataActions";
import { blockLearningSpace, learningSpaceBlockError, noteLearningGeneration } from "../learner/learnerGeneration";
import { currentLessonContracts } from "./currentLessonContracts";
import type { LearningSyncStatus } from "./learningSync";

/** What pages see of the sync. */
export class SyncView {
  readonly #live = new LiveValue<LearningSyncStatus>({
    ready: false,
    working: false,
    journal: null,
    problem: "",
    staleStreams: [],
  });
  readonly status = this.#live.get;
  readonly subscribe = this.#live.subscribe;
  #tasks = 0;

  /** Shows the records as they are now. Gives the sentence for a failure. */
  readonly reload = newestLast(() => this.#readNews());

  constructor(private readonly workspace: LearnerWorkspace) {}

  /** The learner sees that something is going on, and afterwards what became of it. `isQuiet`: the last problem stays until then. */
  async during(fallback: string, isQuiet: boolean, task: () => Promise<void>): Promise<void> {
    let problem = "";
    this.#tasks += 1;
    this.publish({ working: true, ...(!isQuiet && { problem }) });
    try {
      await task();
    } catch (error) {
      problem = errorText(error, fallback);
      throw error;
    } finally {
      problem = (await this.reload()) || problem;
      this.#tasks -= 1;
      this.publish({ working: this.#tasks > 0, problem });
    }
  }

  publish(change: Partial<LearningSyncStatus>): void {
    const status = this.#live.get();
    const next = { ...status, ...change };
    if (!sameCanonicalJson(next, status)) this.#live.set(next);
  }

  async #readNews(): Promise<string> {
    const problem = await this.#read().then(
      () => "",
      (error: unknown) => errorText(error, "同步记录无法读取。"),
    );
    if (problem) this.publish({ problem });
    return problem;
  }

  async #read(): Promise<void> {
    const { userId } = this.workspace;
    const action = await readDataAction(this.workspace);
    const isActionOpen = action !== null && isDataActionOpen(action);
    if (isActionOpen) blockLearningSpace(userId, new DataActionPendingError());
    const journal = await commitJournal.readLearningSyncRecord(workspaceStorageKeys(this.workspace).state);
    noteLearningGeneration(userId, journal);
    if (journal.dataBlock && !isActionOpen) blockLearningSpace(userId, learningSpaceBlockError(journal.dataBlock.kind));
    const contracts = await currentLessonContracts().catch(() => undefined);
    this.publish({ journal, staleStreams: contracts ? findStaleStreams(journal, contracts) : [] });
  }
}
