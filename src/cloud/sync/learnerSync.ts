import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import { errorText } from "../../domain/base/errorText";
import { isDataActionOpen } from "../../domain/account/dataActionRecord";
import { dataActionKey, type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { hasLearningSyncWork, learningSyncWork } from "../../domain/sync/learningSyncWork";
import { findStaleStreams, retireStaleStream } from "../../domain/sync/staleStreams";
import { LiveValue } from "../../platform/liveValue";
import { lockNames } from "../../platform/lockNames";
import { withStorageLock } from "../../platform/storageLock";
import { subscribeCourseContent } from "../../state/courses/courseContent";
import { listLessons, optionsCourseReference } from "../../state/courses/courseLists";
import { commitJournal } from "../../state/journal/commitJournal";
import type { LocalWriteStamp } from "../../state/localWriteStamp";
import { assertNoOpenDataAction, DataActionPendingError, readDataAction } from "../learner/dataActions";
import { guardLearnerCloudWrite } from "../learner/guardLearnerCloudWrite";
import { learnerClientFor } from "../learner/learnerClient";
import { verifyLearningSpace } from "../learner/learnerData";
import {
  blockLearningSpace,
  isLearningSpaceBlock,
  learningSpaceBlockError,
  pauseJournalForBlock,
} from "../learner/learnerGeneration";
import { resolvePreferenceConflict } from "../questionnaire/preferenceSync";
import { currentLessonContracts } from "./currentLessonContracts";
import type { LearningSyncContextValue, LearningSyncStatus } from "./learningSync";
import { runLearningSync, type SyncOutcome } from "./runLearningSync";
import { mergeOf, type SyncedStore, SyncRun } from "./syncRun";

type Operations = Omit<LearningSyncContextValue, "enabled" | keyof LearningSyncStatus>;

interface Manner {
  /** Nobody asked for the run, so the last problem stays in sight until it is solved. */
  readonly isQuiet?: boolean;
  /** Nothing has happened here since the last run. */
  readonly isIdle?: boolean;
}

const idleMinutes = 60_000;
const followUpDelay = 100;
const operationRefusal = "本机数据已变化，操作尚未确认，请重试。";

/** Keeps a signed-in learner's records on this device and in the cloud together for as long as the page is open. */
export class LearnerSync {
  readonly #live = new LiveValue<LearningSyncStatus>({
    ready: false,
    working: false,
    journal: null,
    problem: "",
    staleStreams: [],
  });
  readonly status = this.#live.get;
  readonly subscribe = this.#live.subscribe;
  readonly #stateKey: string;
  /** Aborted when the learner's pages close. */
  #signal = AbortSignal.abort();
  #tasks = 0;
  #running: Promise<void> | undefined;
  #isFollowUpWanted = false;
  #reading: Promise<string> | undefined;
  #isOutdated = false;
  #lastOutcome: SyncOutcome | undefined;
  /** What waited when another tab last told of a change. */
  #heardWork: string | undefined;

  constructor(
    private readonly workspace: LearnerWorkspace,
    private readonly store: SyncedStore,
  ) {
    this.#stateKey = workspaceStorageKeys(workspace).state;
  }

  /** Gives the function that ends it. */
  start(): () => void {
    const pages = new AbortController();
    const { signal } = pages;
    this.#signal = signal;
    this.#running = undefined;
    const run = () => void this.#sync({ isQuiet: true });
    const whenVisible = (task: () => void) => () => {
      if (document.visibilityState === "visible") task();
    };
    const hear = (name: string, react: () => void) =>
      window.addEventListener(
        name,
        (event) => {
          const { detail } = event as CustomEvent<{ storageKey?: string } | null>;
          if (!detail?.storageKey || detail.storageKey === this.#stateKey) react();
        },
        { signal },
      );
    const reviewDataAction = () => void this.#reload().then(run);

    hear("online", run);
    hear("focus", whenVisible(run));
    document.addEventListener("visibilitychange", whenVisible(run), { signal });
    hear("tarnel-learning-queued", run);
    hear("tarnel-data-action-updated", reviewDataAction);
    // The sync itself writes as well, so this must not begin a run.
    hear("tarnel-account-updated", () => void this.#reload());
    const timer = setInterval(
      whenVisible(() => void this.#sync({ isQuiet: true, isIdle: true })),
      idleMinutes,
    );
    const ends = [
      commitJournal.subscribeJournalKey(dataActionKey(this.#stateKey), reviewDataAction),
      commitJournal.subscribeJournalKey(this.#stateKey, () => void this.#hearOtherTab()),
      subscribeCourseContent(() => void this.#followCourses()),
    ];
    run();
    return () => {
      pages.abort(new Error("学习者空间已关闭，待同步记录保留。"));
      clearInterval(timer);
      for (const end of ends) end();
    };
  }

  /** The learner doesn't want to wait for the first run. */
  readonly goOn = (): void => this.#publish({ ready: true });

  readonly operations: Operations = {
    sync: () => this.#sync(),

    acceptCloud: (stream) =>
      this.#change(async (run) => {
        const contracts = await currentLessonContracts();
        await this.#verify(run);
        await run.write(mergeOf([], contracts, { forceStream: stream }), operationRefusal);
      }),

    resume: async () => {
      const isResumed = await this.#change(async (run) => {
        await this.#verify(run);
        await run.writeRecord(({ dataBlock: _lifted, ...record }) => ({ ...record, paused: false }), operationRefusal);
      });
      if (isResumed) void this.#sync();
      return isResumed;
    },

    clearArchives: (ids) =>
      this.#changeRecord(({ archives, ...record }) => ({
        ...record,
        archives: archives.filter(({ id }) => !ids.includes(id)),
      })),

    clearPreferenceArchives: (ids) =>
      this.#changeRecord(({ preferences, ...record }) => ({
        ...record,
        ...(preferences && {
          preferences: { ...preferences, archives: preferences.archives.filter(({ id }) => !ids.includes(id)) },
        }),
      })),

    clearPreferenceTransfers: (ids) =>
      this.#changeRecord(({ preferences, ...record }) => {
        const transfers = preferences?.transfers?.filter(
          ({ id, items }) => !ids.includes(id) || items.some(({ status }) => status === "queued"),
        );
        return { ...record, ...(preferences && { preferences: { ...preferences, ...(transfers && { transfers }) } }) };
      }),

    resolvePreference: async (kind, choice, { stamp, ...expected }) => {
      await this.#operate("偏好核对未完成。", stamp, async () => {
        await guardLearnerCloudWrite(this.workspace, stamp);
        const isActive = () => !this.#signal.aborted;
        await resolvePreferenceConflict(this.workspace, kind, choice, stamp, expected, isActive);
      });
      void this.#sync();
    },

    retireStream: (stream, { stamp, ...seen }) =>
      this.#operate("旧版记录尚未停止，原记录保留。", stamp, async (run) => {
        const lessons = listLessons();
        const contracts = await currentLessonContracts();
        if (lessons !== listLessons()) throw new Error("课程目录已变化，请重新核对旧版记录。");
        await run.write(
          (document, record) =>
            retireStaleStream(document, record, stream, contracts, seen, Date.now(), optionsCourseReference),
          "账号已重置或恢复，请重新核对旧版记录。",
        );
      }),
  };

  /** One run at a time. Whoever asks during a run gets another one, if that has anything to do. */
  #sync(manner: Manner = {}): Promise<void> {
    if (this.#running) {
      this.#isFollowUpWanted = true;
      return this.#running;
    }
    const running = this.#run(manner).finally(() => {
      if (this.#running === running) this.#running = undefined;
    });
    this.#running = running;
    return running;
  }

  async #run({ isQuiet = false, isIdle = false }: Manner): Promise<void> {
    const signal = this.#signal;
    let isComplete = false;
    const exchange = async (run: SyncRun) => {
      await assertNoOpenDataAction(this.workspace);
      const { paused, dataBlock } = await run.read();
      if (dataBlock) throw learningSpaceBlockError(dataBlock.kind);
      if (paused) return;
      this.#lastOutcome = await runLearningSync(run, isIdle ? this.#lastOutcome?.dataStamp : undefined);
      ({ isComplete } = this.#lastOutcome);
    };
    await this.#perform("学习同步暂时不可用。", isQuiet, () => this.#withRecords(undefined, exchange)).catch(
      () => undefined,
    );
    if (signal.aborted) return;

    const { journal } = this.status();
    const isFollowUpDue = isComplete && this.#isFollowUpWanted && journal && hasLearningSyncWork(journal);
    this.#isFollowUpWanted = false;
    this.#publish({ ready: true });
    if (isFollowUpDue) setTimeout(() => signal.aborted || void this.#sync({ isQuiet: true }), followUpDelay);
  }

  #changeRecord(change: (record: LearningSyncRecord) => LearningSyncRecord): Promise<boolean> {
    return this.#change((run) => run.writeRecord(change, operationRefusal));
  }

  #change(task: (run: SyncRun) => Promise<void>): Promise<boolean> {
    return this.#operate("学习记录操作失败。", this.store.getLocalWriteStamp(), task).then(
      () => true,
      () => false,
    );
  }

  /** Something that the learner decided, seeing the account cycle of the stamp. */
  #operate(fallback: string, stamp: LocalWriteStamp, task: (run: SyncRun) => Promise<void>): Promise<void> {
    return this.#perform(fallback, false, () =>
      this.#withRecords(stamp, async (run) => {
        learnerClientFor(this.workspace.userId);
        await task(run);
      }),
    );
  }

  async #verify(run: SyncRun): Promise<void> {
    await assertNoOpenDataAction(this.workspace);
    const { cloudGeneration = 0 } = await run.read();
    await verifyLearningSpace(this.workspace.userId, cloudGeneration, run.signal);
  }

  /** No other tab talks to the cloud about these records meanwhile. */
  #withRecords(stamp: LocalWriteStamp | undefined, task: (run: SyncRun) => Promise<void>): Promise<void> {
    const signal = this.#signal;
    const { workspace, store } = this;
    const enter = async () => {
      const run = new SyncRun(workspace, this.#stateKey, store, signal, stamp ?? store.getLocalWriteStamp());
      try {
        await task(run);
      } catch (error) {
        if (isLearningSpaceBlock(error)) {
          blockLearningSpace(workspace.userId, error);
          await run.writeRecord((record) => (record.dataBlock ? record : pauseJournalForBlock(record, error)));
        }
        throw error;
      }
    };
    return withStorageLock(lockNames.learningSync(this.#stateKey), enter, signal);
  }

  /** Shows that something is going on, and afterwards what became of it. */
  async #perform(fallback: string, isQuiet: boolean, task: () => Promise<void>): Promise<void> {
    let problem = "";
    this.#tasks += 1;
    this.#publish({ working: true, ...(!isQuiet && { problem }) });
    try {
      await task();
    } catch (error) {
      problem = errorText(error, fallback);
      throw error;
    } finally {
      problem = (await this.#reload()) || problem;
      this.#tasks -= 1;
      this.#publish({ working: this.#tasks > 0, problem });
    }
  }

  /** Until a run brings a lesson to its new version, the learner can't go on with it. */
  async #followCourses(): Promise<void> {
    await this.#running;
    if ((await currentLessonContracts()) !== this.#lastOutcome?.contracts) void this.#sync({ isQuiet: true });
  }

  async #hearOtherTab(): Promise<void> {
    await this.#reload();
    const { journal } = this.status();
    if (!journal) return;
    const work = learningSyncWork(journal);
    const isNews = work !== this.#heardWork;
    this.#heardWork = work;
    if (isNews && !journal.paused && hasLearningSyncWork(journal)) void this.#sync({ isQuiet: true });
  }

  /** Shows the records as they are now. Gives the sentence for a failure. News that arrive meanwhile are one more reading. */
  #reload(): Promise<string> {
    this.#isOutdated = true;
    this.#reading ??= this.#readNews().finally(() => (this.#reading = undefined));
    return this.#reading;
  }

  async #readNews(): Promise<string> {
    let problem = "";
    while (this.#isOutdated) {
      this.#isOutdated = false;
      problem = await this.#read().then(
        () => "",
        (error: unknown) => errorText(error, "同步记录无法读取。"),
      );
    }
    if (problem) this.#publish({ problem });
    return problem;
  }

  async #read(): Promise<void> {
    const { userId } = this.workspace;
    const action = await readDataAction(this.workspace);
    const isActionOpen = action !== null && isDataActionOpen(action);
    if (isActionOpen) blockLearningSpace(userId, new DataActionPendingError());
    const journal = await commitJournal.readLearningSyncRecord(this.#stateKey);
    if (journal.dataBlock && !isActionOpen) blockLearningSpace(userId, learningSpaceBlockError(journal.dataBlock.kind));
    const contracts = await currentLessonContracts().catch(() => undefined);
    this.#publish({ journal, staleStreams: contracts ? findStaleStreams(journal, contracts) : [] });
  }

  #publish(change: Partial<LearningSyncStatus>): void {
    const status = this.#live.get();
    const next = { ...status, ...change };
    if (!sameCanonicalJson(next, status)) this.#live.set(next);
  }
}
