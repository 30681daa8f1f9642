/*
 * Merges cloud heads into a learner's local learning through a fixed series of passes over one
 * working state. Accepted events leave the queue first, then heads are adopted; two scans note
 * what older versions hold, lessons move to their current version, and cloud heads of that version
 * are applied. Completions that must survive are put back last, before changes behind uncompleted
 * lessons are left out and refreshes counted. The passes share a copied journal, a set of document
 * changes and three per-lesson maps, so moving a pass changes what later ones read.
 */
import { sameCanonicalJson } from "../base/canonicalJson";
import { markMigrationEvents } from "../account/migrationBatch";
import { legacyStepIdentity, type OptionsCourseReference } from "../course/courseVersion";
import type { SavedLessonPosition } from "../course/lessonAnswers";
import { maxStudyMilliseconds } from "../learner/studyTime";
import type { LearningSyncEvent } from "./learningEvent";
import { JournalRefusalError } from "./journalRefusal";
import { LearningChanges } from "./learningChanges";
import { type LearningHead, learningStreamKey, streamOf } from "./learningHead";
import { createConflictCopy, type LearningSyncRecord, maxConflictCopies } from "./learningSyncRecord";
import {
  isNewerManagedVersion,
  isOlderManagedVersion,
  type LessonContract,
  type LessonContracts,
  lessonKey,
  managedNumber,
} from "./lessonContracts";
import {
  attemptsFromHead,
  freshProgressForVersion,
  isHeadSameAsLocal,
  type LearningDocument,
  progressFromHead,
} from "./localLearning";
import { behindNewestHeads, findOvertakenStreams, overtakenMessage } from "./overtakenEvents";

/** What the learner reads when the account knows nothing of what was learned here, such as after a restored backup. */
const unknownLearningMessage = "发现尚未迁入的本机学习记录，请先核对再采用云端。";

interface MergeOptions {
  /** Ids of waiting events that the server has just accepted. */
  readonly acknowledged?: readonly string[];
  /** The stream whose cloud head the learner has chosen over this device's learning. */
  readonly forceStream?: string;
  /** The sequence that a pull has reached. */
  readonly cursor?: number;
}

/**
 * Folds cloud heads into a learner's document and sync record. Newer cloud revisions win, lessons move on to their
 * current content version, and learning that the cloud doesn't know is never written over: it becomes a problem for the
 * learner to settle, or leaves a copy.
 */
export function mergeLearningHeads<D extends LearningDocument>(
  document: D,
  record: LearningSyncRecord,
  heads: readonly LearningHead[],
  contracts: LessonContracts,
  { acknowledged = [], forceStream, cursor = 0 }: MergeOptions,
  now: number,
  reference: OptionsCourseReference,
): { state: D; journal: LearningSyncRecord } {
  const merge = new HeadMerge(document, record, contracts, now, reference);
  // Accepted events must leave the queue before heads are applied, because applyCurrentHeads
  // passes over a stream that still has a waiting event.
  const acknowledgedStreams = merge.acknowledge(new Set(acknowledged));
  for (const head of heads) merge.adoptHead(head);
  merge.settleCompletedLessons();
  // By now the journal holds the adopted heads, so the earlier ones have to come from the
  // untouched record.
  merge.queueBehindOtherDevices(record.heads);
  // This scan comes before findWaitingCompletions, which passes over lessons with an older
  // completion in the cloud. Both maps must be filled before any lesson moves, since moving
  // decides by them what to archive, clear or carry on.
  merge.findOlderLearning();
  merge.findWaitingCompletions();
  merge.moveToCurrentVersions();
  merge.goOnFromOlderProgress();
  // Runs before heads are applied: it drops the waiting events and the problem that would make
  // applyCurrentHeads pass over the chosen stream.
  if (forceStream !== undefined) merge.withdrawStream(forceStream);
  merge.applyCurrentHeads(acknowledgedStreams, forceStream);
  merge.keepWaitingCompletions();
  merge.honourOlderCompletions();
  merge.leaveOutClosedLessons();
  merge.countRefreshes();
  // The cursor can't fall back: with 40 in the record and no cursor given, the default 0 loses and
  // 40 stays.
  const journal = { ...merge.journal, cursor: Math.max(record.cursor, cursor) };
  // Most runs of a sync bring nothing new, and then nothing is to be written.
  return { state: merge.learning.written(), journal: sameCanonicalJson(journal, record) ? record : journal };
}

class HeadMerge<D extends LearningDocument> {
  readonly learning: LearningChanges<D>;
  readonly journal: LearningSyncRecord;
  /** By lesson id, what the cloud knows of versions before the current one. */
  private readonly olderCompletions = new Map<string, LearningHead>();
  private readonly olderProgress = new Map<string, LearningHead>();
  /** Lesson id → the completion of an older version that the server has yet to confirm. */
  private readonly waiting = new Map<string, string>();

  constructor(
    document: D,
    record: LearningSyncRecord,
    private readonly contracts: LessonContracts,
    private readonly now: number,
    private readonly reference: OptionsCourseReference,
  ) {
    this.learning = new LearningChanges(document);
    const { heads, applied, problems, archives, refreshes } = record;
    // The containers that passes write into are copied one level deep, so the caller's record
    // stays as it was for the final comparison, and also when a pass throws. The pending list is
    // still shared with the record: replace it, don't change it in place.
    this.journal = {
      ...record,
      heads: { ...heads },
      applied: { ...applied },
      problems: { ...problems },
      archives: [...archives],
      refreshes: { ...refreshes },
    };
  }

  /** Gives the streams of the accepted events. */
  acknowledge(eventIds: ReadonlySet<string>): ReadonlySet<string> {
    if (eventIds.size === 0) return new Set();
    // Collected before the removal, since afterwards the events can no longer tell their streams.
    const streams = new Set(this.journal.pending.filter(({ id }) => eventIds.has(id)).map(streamOf));
    this.removePending(({ id }) => eventIds.has(id), "accepted");
    // A stream's problem stays as long as another of its events is still waiting.
    for (const stream of streams) if (!this.hasPending(stream)) delete this.journal.problems[stream];
    return streams;
  }

  /**
   * With revision 5 known, a head of revision 4 is ignored and one of revision 6 takes its place.
   * A second revision 5 must have the same content; if it differs, the whole merge stops, as
   * nothing here can tell which of the two is right.
   */
  adoptHead(head: LearningHead): void {
    const stream = streamOf(head);
    const known = this.journal.heads[stream];
    if (known && known.revision > head.revision) return;
    if (known?.revision === head.revision && !sameCanonicalJson(known, head))
      throw new Error("同一学习修订返回了不同内容，原记录保留，请重新核对服务。");
    this.journal.heads[stream] = head;
  }

  /** `known`: the heads that waiting events were made for. */
  queueBehindOtherDevices(known: LearningSyncRecord["heads"]): void {
    const overtaken = findOvertakenStreams(this.journal, known);
    if (overtaken.size === 0) return;
    this.journal.pending = behindNewestHeads(this.journal, overtaken);
    // Other conflicts are about learning that the account doesn't know.
    for (const stream of overtaken)
      if (this.journal.problems[stream]?.message === overtakenMessage) delete this.journal.problems[stream];
  }

  /** Whoever goes on with what the account doesn't know, and completes the lesson, has decided. A copy keeps what it will lack. */
  settleCompletedLessons(): void {
    const { pending, problems, archives } = this.journal;
    for (const event of pending) {
      const stream = streamOf(event);
      // `archives` is the very array that archive pushes to, so the length is up to date on each
      // round. At the limit the problem simply stays for the learner, where archive would throw
      // and end the merge.
      if (event.kind !== "complete" || !this.isUnknown(stream) || archives.length >= maxConflictCopies) continue;
      this.archive(stream, event.lessonId, "在此设备完成课节，保留本机答案副本");
      // Also keeps a second completion event of the same stream from leaving another copy.
      delete problems[stream];
    }
  }

  findOlderLearning(): void {
    for (const head of Object.values(this.journal.heads)) {
      if (!isOlderManagedVersion(this.contractOf(head), head.contentVersion)) continue;
      // One head is kept per lesson: the earliest completion, or else the progress of the newest
      // older version. With a current version numbered 5 and unfinished heads of 2 and 3, the head
      // of 3 stays. Both comparisons are strict, so the first head found wins a tie.
      const [found, isBetter] = head.progress.completed
        ? [this.olderCompletions, wasCompletedBefore]
        : [this.olderProgress, isNewerVersion];
      const best = found.get(head.lessonId);
      if (!best || isBetter(head, best)) found.set(head.lessonId, head);
    }
  }

  findWaitingCompletions(): void {
    const { pending, deviceId, applied } = this.journal;
    for (const event of pending) {
      const { id, kind, lessonId, contentVersion } = event;
      const entry = this.contractOf(event);
      const held = applied[lessonId];
      // The version matches on the first merge after an update. keepWaitingCompletions then
      // records the lesson under the current version, so on later merges only the stored event id
      // still links the two.
      const isHeldFor =
        held?.courseId === event.courseId &&
        (held.contentVersion === contentVersion || held.waitingForCompletion === id);
      if (
        kind === "complete" &&
        event.deviceId === deviceId &&
        isHeldFor &&
        isOlderManagedVersion(entry, contentVersion) &&
        this.learning.of(lessonId).completed &&
        !this.olderCompletions.has(lessonId) &&
        !this.currentHead(entry)?.progress.completed
      )
        this.waiting.set(lessonId, id);
    }
  }

  moveToCurrentVersions(): void {
    for (const [lessonId, { courseId, contentVersion, waitingForCompletion }] of Object.entries(this.journal.applied)) {
      const entry = this.contractOf({ courseId, lessonId });
      if (!entry) continue;
      const stream = learningStreamKey(courseId, lessonId, contentVersion);
      // The lesson was marked as waiting, but its event no longer qualifies, for instance because
      // it was accepted or stopped. The marker goes, and the completion with it, unless an older
      // completion or the head of the held version confirms it.
      if (waitingForCompletion !== undefined && !this.waiting.has(lessonId)) {
        this.journal.applied[lessonId] = { courseId, contentVersion };
        if (!this.olderCompletions.has(lessonId) && !this.journal.heads[stream]?.progress.completed)
          this.learning.change(lessonId, { completed: false, completedAt: undefined });
      }
      // Versions newer than the contract were already skipped through contractOf. What is left is
      // an older version, or one that doesn't count as older, from which moveLesson carries no
      // progress over.
      if (contentVersion !== entry.contract.contentVersion) this.moveLesson(entry, contentVersion, stream);
    }
  }

  private moveLesson(entry: LessonContract, version: string, stream: string): void {
    const { lesson } = entry;
    const local = this.learning.of(lesson.id);
    const { completed, progress, attempts } = local;
    const head = this.journal.heads[stream];
    const isOlder = isOlderManagedVersion(entry, version);
    const hasOlderCompletion = this.olderCompletions.has(lesson.id);
    // A copy is spared only if the cloud already holds the same: nothing waits to be sent, no
    // position is saved here, and either an older completion covers a completed lesson without
    // attempts or the head equals the local learning.
    const isInCloud =
      isOlder &&
      !progress &&
      !this.hasPending(stream) &&
      ((hasOlderCompletion && completed && !attempts) || (head !== undefined && isHeadSameAsLocal(local, head)));
    // Must come before the change below, because the copy is taken from the learning as it stands.
    if ((completed || progress || attempts) && !isInCloud)
      this.archive(stream, lesson.id, "课程版本更新，旧版学习记录保留");
    if (completed && !this.waiting.has(lesson.id)) this.learning.markHistorical(lesson.id);
    // Study time isn't part of this change, so it carries over to the new version. A position
    // carries over only from an older version, and not if the cloud knows an older completion.
    this.learning.change(lesson.id, {
      completed: false,
      completedAt: undefined,
      attempts: undefined,
      progress: isOlder && progress && !hasOlderCompletion ? this.freshProgress(entry, version, progress) : undefined,
    });
    this.holdAtCurrentVersion(entry);
  }

  /** A lesson begun under an older version on another device goes on here. */
  goOnFromOlderProgress(): void {
    for (const [lessonId, head] of this.olderProgress) {
      const entry = this.contractOf(head)!;
      const { completed, progress } = this.learning.of(lessonId);
      // Any trace of the lesson here, or a cloud head for its current version, takes precedence
      // over older progress; applyCurrentHeads deals with such a head.
      const isKnown =
        completed || progress || this.isDone(lessonId) || this.journal.applied[lessonId] || this.currentHead(entry);
      if (isKnown) continue;
      this.learning.change(lessonId, {
        progress: this.freshProgress(entry, head.contentVersion, { ...head.progress, updatedAt: head.updatedAt }),
      });
      this.holdAtCurrentVersion(entry);
    }
  }

  /** The learner has chosen the cloud's record of a lesson. */
  withdrawStream(stream: string): void {
    const head = this.journal.heads[stream];
    if (!head) throw new Error("尚未取得此课节的云端版本，请先重试同步。");
    if (this.contractOf(head)?.contract.contentVersion !== head.contentVersion)
      throw new JournalRefusalError(
        "此云端记录属于旧版或已归档课节，不能作为当前版本采用。可核对后保留副本并停止旧版待同步记录。",
      );
    // The copy includes the stream's waiting events, so it has to be made before they are removed.
    this.archive(stream, head.lessonId, "用户核对后采用云端，保留本机冲突副本");
    this.removePending((event) => streamOf(event) === stream, "stopped");
    delete this.journal.problems[stream];
  }

  applyCurrentHeads(acknowledgedStreams: ReadonlySet<string>, forceStream: string | undefined): void {
    const { heads, applied, problems, pending } = this.journal;
    const pendingStreams = new Set(pending.map(streamOf));
    const studyTimes = new Map<string, number>();
    // Study time adds up over all versions of a lesson, which is why this loop includes heads that
    // the next one skips.
    for (const { courseId, lessonId, progress } of Object.values(heads)) {
      const key = lessonKey(courseId, lessonId);
      studyTimes.set(key, (studyTimes.get(key) ?? 0) + progress.studyMilliseconds);
    }
    for (const [stream, head] of Object.entries(heads)) {
      const { courseId, lessonId, contentVersion, progress, completedAt } = head;
      const entry = this.contractOf(head);
      if (entry?.contract.contentVersion !== contentVersion) continue;
      // The account may have heard meanwhile of what it didn't know.
      const isUnknown = this.isUnknown(stream);
      // Local events still on their way would be undone by the head, and other conflicts wait for
      // the learner. An unknown-learning conflict is checked again on each merge and clears once
      // head and local learning agree.
      if (pendingStreams.has(stream) || (problems[stream]?.kind === "conflict" && !isUnknown)) continue;

      const local = this.learning.of(lessonId);
      const isDone = this.isDone(lessonId);
      const isSettled = acknowledgedStreams.has(stream) || stream === forceStream;
      if (!applied[lessonId] && !(isDone && local.completed) && !isSettled && !isHeadSameAsLocal(local, head)) {
        // Reporting it again would renew its time, and the journal would then differ from the
        // record on each merge.
        if (!isUnknown) this.reportConflict(stream, unknownLearningMessage);
        continue;
      }
      // An accepted event isn't enough to take a completion back; only the learner's choice of
      // this stream is.
      if (!progress.completed && !isDone && local.completed && stream !== forceStream) {
        this.reportConflict(stream, "本机有完成记录，云端仍未完成；请核对后选择。");
        continue;
      }
      // If the head is unfinished but an older completion counts, neither branch runs, and the
      // later passes set the completion.
      if (progress.completed) {
        this.learning.markHistorical(lessonId);
        this.learning.change(lessonId, {
          completed: true,
          completedAt: completedAt ?? local.completedAt,
          progress: undefined,
        });
      } else if (!isDone) {
        this.learning.change(lessonId, {
          completed: false,
          completedAt: undefined,
          progress: progressFromHead(entry.lesson, head),
        });
      }
      // The larger total wins, so time isn't counted twice: cloud heads of 60000 and 30000 give
      // 90000, which replaces a local 70000 but not a local 100000. The cap applies afterwards.
      const studyTime = Math.max(local.studyMilliseconds, studyTimes.get(lessonKey(courseId, lessonId)) ?? 0);
      this.learning.change(lessonId, {
        attempts: attemptsFromHead(local.attempts, head),
        studyMilliseconds: Math.min(studyTime, maxStudyMilliseconds),
      });
      applied[lessonId] = { courseId, contentVersion };
      delete problems[stream];
    }
  }

  /** The learner did complete these lessons, whatever the server will say to it. */
  keepWaitingCompletions(): void {
    for (const [lessonId, eventId] of this.waiting) {
      const { courseId } = this.journal.applied[lessonId]!;
      const { contract } = this.contracts.get(lessonKey(courseId, lessonId))!;
      // moveLesson may have cleared the completion time earlier in this merge, so it is read from
      // the learning before the changes.
      this.learning.change(lessonId, {
        completed: true,
        completedAt: this.learning.before(lessonId).completedAt,
        progress: undefined,
      });
      this.journal.applied[lessonId] = {
        courseId,
        contentVersion: contract.contentVersion,
        waitingForCompletion: eventId,
      };
    }
  }

  honourOlderCompletions(): void {
    for (const [lessonId, head] of this.olderCompletions) {
      const { contract } = this.contractOf(head)!;
      const { progress, completedAt } = this.learning.of(lessonId);
      // The position is cleared just below, so this copy is what remains of it.
      if (progress) this.archive(streamOf(contract), lessonId, "收到旧版完成记录，保留本机续学副本");
      this.journal.applied[lessonId] ??= { courseId: contract.courseId, contentVersion: contract.contentVersion };
      this.learning.markHistorical(lessonId);
      this.learning.change(lessonId, {
        completed: true,
        completedAt: earlierTime(head.completedAt, completedAt),
        progress: undefined,
      });
    }
  }

  /**
   * What lies behind an uncompleted lesson comes in once that one is completed: documents don't keep it before, and each
   * merge would bring it anew.
   */
  leaveOutClosedLessons(): void {
    // A lesson without required lessons passes, since `every` is true for an empty list. The test
    // reads completions, so the passes that set them must be over.
    this.learning.withdraw((lessonId) => {
      const { courseId = "" } = this.journal.applied[lessonId] ?? {};
      const { requiresCompletedLessonIds = [] } = this.contracts.get(lessonKey(courseId, lessonId))?.lesson ?? {};
      return requiresCompletedLessonIds.every((id) => this.learning.of(id).completed);
    });
  }

  /** Open lesson pages start anew when their lesson's counter rises. */
  countRefreshes(): void {
    const refreshes = (this.journal.refreshes ??= {});
    for (const lessonId of this.learning.visiblyChanged()) {
      const count = (refreshes[lessonId] ?? 0) + 1;
      // Beyond the safe integer range adding 1 may give the same number, and open pages would see
      // no rise.
      if (!Number.isSafeInteger(count)) throw new Error("学习恢复标记超出范围，原记录保留。");
      refreshes[lessonId] = count;
    }
  }

  private freshProgress(
    { lesson }: LessonContract,
    version: string,
    { pageIndex, stepIdentity, updatedAt }: Pick<SavedLessonPosition, "pageIndex" | "stepIdentity" | "updatedAt">,
  ): SavedLessonPosition {
    // Positions saved without a step identity get one worked out from their page index and the
    // version they were saved under.
    const identity = stepIdentity ?? legacyStepIdentity(lesson, version, pageIndex, this.reference);
    return freshProgressForVersion(lesson, identity, updatedAt);
  }

  /** Nothing for a lesson that is held in a newer version than this page or this run has heard of. */
  private contractOf({ courseId, lessonId }: Pick<LearningHead, "courseId" | "lessonId">): LessonContract | undefined {
    const entry = this.contracts.get(lessonKey(courseId, lessonId));
    const held = this.journal.applied[lessonId];
    // If the lesson is held in version 7 and this contract is numbered 6, callers get nothing and
    // leave the lesson alone, so an outdated page can't move it back.
    return held?.courseId === courseId && isNewerManagedVersion(entry, held.contentVersion) ? undefined : entry;
  }

  private currentHead(entry: LessonContract | undefined): LearningHead | undefined {
    return entry && this.journal.heads[streamOf(entry.contract)];
  }

  /** Completed under an older version, which the current one can't take back. */
  private isDone(lessonId: string): boolean {
    return this.olderCompletions.has(lessonId) || this.waiting.has(lessonId);
  }

  private hasPending(stream: string): boolean {
    return this.journal.pending.some((event) => streamOf(event) === stream);
  }

  /**
   * Migration batches are marked with the same ids that leave the queue, so the two stay in step.
   */
  private removePending(isRemoved: (event: LearningSyncEvent) => boolean, status: "accepted" | "stopped"): void {
    const { pending, migrations } = this.journal;
    const removed = new Set(pending.filter(isRemoved).map((event) => event.id));
    this.journal.pending = pending.filter((event) => !removed.has(event.id));
    if (migrations) this.journal.migrations = markMigrationEvents(migrations, removed, status);
  }

  private holdAtCurrentVersion({ contract: { courseId, lessonId, contentVersion } }: LessonContract): void {
    this.journal.applied[lessonId] = { courseId, contentVersion };
  }

  private isUnknown(stream: string): boolean {
    // The message text itself identifies this kind of conflict. Rewording the constant would leave
    // stored problems unrecognised, and they would then block their streams like other conflicts.
    return this.journal.problems[stream]?.message === unknownLearningMessage;
  }

  private reportConflict(stream: string, message: string): void {
    this.journal.problems[stream] = { kind: "conflict", message, at: new Date(this.now).toISOString() };
  }

  private archive(stream: string, lessonId: string, reason: string): void {
    const { archives, pending } = this.journal;
    if (archives.length >= maxConflictCopies)
      throw new JournalRefusalError("学习冲突副本达到50份，请先导出并处理副本，再继续采用云端记录。");
    const events = pending.filter((event) => streamOf(event) === stream);
    archives.push(createConflictCopy(stream, reason, events, this.learning.of(lessonId), this.now));
  }
}

/** The earliest completion counts; one without a time only when there is no other. */
function wasCompletedBefore({ completedAt = "~" }: LearningHead, other: LearningHead): boolean {
  // Times are compared as text. "~" sorts after the digits, so a missing time loses to an ISO
  // time, and two missing ones leave the first head in place.
  return completedAt < (other.completedAt ?? "~");
}

function isNewerVersion(head: LearningHead, other: LearningHead): boolean {
  return managedNumber(head.contentVersion) > managedNumber(other.contentVersion);
}

function earlierTime(time: string | undefined, other: string | undefined): string | undefined {
  // Here the times are parsed: 09:00 and 10:00 of one day give 09:00 in either order. If one is
  // missing the other is used, and if both are, the result is undefined.
  return time === undefined || (other !== undefined && Date.parse(other) <= Date.parse(time)) ? other : time;
}
