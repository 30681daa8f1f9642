/*
 * Moves chosen lessons of a guest's record into an account in two stages. Planning is
 * asynchronous: it checks the choice, builds the import events and notes the state of the
 * account's lessons. Applying is synchronous: it compares that state with the present one, merges
 * the learning and returns a new document and journal together. An error on the way returns
 * neither, so the caller must store both results or none. The plan's id, a hash of what was
 * agreed, ties the stages together and makes a repeated application harmless.
 */
import { canonicalJson } from "../base/canonicalJson";
import { uuidFromHash } from "../base/ids";
import { sha256 } from "../base/sha256";
import type { Lesson } from "../course/lesson";
import { attemptsPerQuestion, type QuizAttempts } from "../course/lessonAnswers";
import { buildImportEvents } from "./importEvents";
import { JournalRefusalError } from "./journalRefusal";
import { LearningChanges } from "./learningChanges";
import type { LearningEventDraft } from "./learningEvent";
import { streamOf } from "./learningHead";
import {
  appendLearningEvents,
  createConflictCopy,
  type LearningSyncRecord,
  maxConflictCopies,
} from "./learningSyncRecord";
import { type LearningDocument, type LessonLearning, lessonLearningSummary } from "./localLearning";
import type { GuestLessonPreview, GuestMigrationPreview } from "./guestPreview";
import type { LearnerProfile } from "../account/learnerProfile";
import type { GuestMigrationBatch } from "../account/migrationBatch";

/** What a learner agreed to bring into the account. The same choice for the same records is the same plan. */
export interface GuestMigrationPlan {
  /**
   * Also the id of the batch in the journal, by which `applyGuestMigration` recognizes a plan that
   * it has applied.
   */
  readonly id: string;
  readonly source: GuestMigrationPreview;
  readonly items: readonly PlannedLesson[];
  /**
   * Absent when the learner chose to bring lessons only.
   */
  readonly profile?: GuestMigrationBatch["profile"];
}

interface PlannedLesson {
  readonly lesson: GuestLessonPreview;
  /**
   * Checked when the plan is applied, once all its lessons are merged.
   */
  readonly requires: readonly string[];
  /**
   * Built while planning because that is asynchronous, and applying isn't.
   */
  readonly drafts: readonly LearningEventDraft[];
  /** The account's own record of the lesson, as it was then. */
  readonly targetSignature: string;
  /**
   * The revision of the journal's head for this lesson, 0 without one. It shows changes that the
   * signature, taken from the document, can't.
   */
  readonly targetRevision: number;
}

interface GuestMigrationChoice {
  readonly preview: GuestMigrationPreview;
  readonly lessonIds: ReadonlySet<string>;
  readonly includeProfile: boolean;
}

interface TargetAccount {
  readonly stateKey: string;
  readonly document: LearningDocument;
  readonly journal: LearningSyncRecord;
  /** Missing when the account's profile couldn't be read. An account may have none. */
  readonly cloud?: { readonly profile: LearnerProfile | undefined } | undefined;
}

const maxBatches = 50;
const accountChanged = "账号学习记录已变化，请重新预览并核对后迁入。";

/**
 * The chosen lessons that an account can hold: a record keeps nothing of a lesson before those are completed that it builds
 * on, in the account already or by this migration.
 */
export function openLessons(
  chosen: ReadonlySet<string>,
  previews: readonly GuestLessonPreview[],
  account: Pick<LearningDocument, "completedLessonIds">,
  lessons: readonly Lesson[],
): ReadonlySet<string> {
  // A chosen lesson that the guest only began doesn't open the ones after it.
  const carried = previews.filter(({ lessonId, completed }) => completed && chosen.has(lessonId));
  const completed = new Set([...account.completedLessonIds, ...carried.map(({ lessonId }) => lessonId)]);
  const open = [...chosen].filter((id) => requirementsOf(id, lessons).every((required) => completed.has(required)));
  // Dropping one lesson can close another, so the rest is checked again until nothing drops out.
  // Each round has fewer lessons, so it ends. With 2 and 3 chosen and 1 missing, the first round
  // drops 2 and the next drops 3.
  return open.length === chosen.size ? chosen : openLessons(new Set(open), previews, account, lessons);
}

export async function planGuestMigration(
  { preview, lessonIds, includeProfile }: GuestMigrationChoice,
  { stateKey, document, journal, cloud }: TargetAccount,
  lessons: readonly Lesson[],
  now: number,
): Promise<GuestMigrationPlan> {
  if (journal.paused) throw new Error("请先处理账号的同步暂停状态，再迁入游客记录。");
  const chosen = preview.lessons.filter(({ lessonId }) => lessonIds.has(lessonId));
  // Ids that the preview doesn't have find no lesson, which leaves `chosen` shorter than the
  // choice.
  if (chosen.length < lessonIds.size) throw new Error("所选课节不在本次游客预览中。");
  if (openLessons(lessonIds, preview.lessons, document, lessons).size < lessonIds.size)
    throw new Error("请先选择前面的课节。");
  const items = await Promise.all(
    chosen.map(async (lesson): Promise<PlannedLesson> => {
      // Events still waiting or a problem on the lesson's stream would mix with the import, so
      // they have to be settled first.
      if (isBusy(journal, lesson)) throw new Error(`${lesson.title} 有待处理的同步记录，请先同步或解决冲突。`);
      return {
        lesson,
        requires: requirementsOf(lesson.lessonId, lessons),
        drafts: await buildImportEvents(stateKey, preview.cycle, lesson, now),
        targetSignature: lessonSignature(document, lesson.lessonId),
        targetRevision: revisionOf(journal, lesson),
      };
    }),
  );
  const request = includeProfile ? profileRequest(preview, cloud) : undefined;
  // No lessons at all is fine as long as the profile comes along.
  if (items.length === 0 && !request) throw new Error("请至少选择一节课或资料。");

  // Everything that the agreement rests on, and no time: planning again for unchanged records
  // gives the same id, while a change to the guest's record or to a chosen lesson in the account
  // gives another. The items follow the order of the preview, so the order of choosing doesn't
  // matter.
  const digest = await sha256(
    JSON.stringify({
      scope: stateKey,
      source: preview.fingerprint,
      items: items.map(({ lesson, targetSignature, targetRevision }) => ({
        id: lesson.lessonId,
        target: targetSignature,
        revision: targetRevision,
      })),
      profile: request ? { input: request.input, revision: request.expectedRevision } : null,
    }),
  );
  const id = uuidFromHash(digest);
  // The request shares the plan's id, so planning the same again doesn't make a second request.
  const profile = request && ({ requestId: id, ...request, status: "queued" } as const);
  return { id, source: preview, items, ...(profile && { profile }) };
}

/** Brings the learning into the account and queues it for the cloud, once, however often it is called. */
export function applyGuestMigration<D extends LearningDocument>(
  document: D,
  journal: LearningSyncRecord,
  plan: GuestMigrationPlan,
  now: number,
): { readonly state: D; readonly journal: LearningSyncRecord } {
  const { migrations = [] } = journal;
  const former = migrations.find(({ id }) => id === plan.id);
  // Comes before the check for a pause, so a plan that was already applied returns quietly even
  // while syncing is paused.
  if (former && !wasStopped(former)) return { state: document, journal };
  if (journal.paused) throw new JournalRefusalError("同步已暂停，尚未迁入记录。");
  if (migrations.length >= maxBatches)
    throw new JournalRefusalError("游客迁移记录达到50批，请先导出并处理历史，再继续迁入。");

  const learning = new LearningChanges(document);
  // Each lesson's events are added to the journal that the lesson before it left. The caller's
  // journal stays as it is.
  let next = journal;
  const items = plan.items.map((item) => {
    const { lessonId, title } = item.lesson;
    // Where this lesson's events will begin: with 2 waiting before and 1 draft, the batch notes
    // only the third. This relies on new events going to the end.
    const before = next.pending.length;
    next = withLesson(next, document, item, now);
    // Completed on either side makes the lesson historical, so that the migration pays no rewards
    // for it.
    if (item.lesson.completed || learning.of(lessonId).completed) learning.markHistorical(lessonId);
    learning.change(lessonId, mergedLearning(learning.of(lessonId), item.lesson, now));
    return {
      lessonId,
      title,
      sourceKeys: item.drafts.flatMap((draft) => (draft.kind === "import" ? draft.payload.sourceKey : [])),
      events: next.pending.slice(before).map(({ id }) => ({ id, status: "queued" as const })),
    };
  });
  // Only now are all lessons merged, so one may build on another from the same plan, whatever
  // their order. It fails when the account no longer has a completion that the plan counted on.
  const isOpen = plan.items.every(({ requires }) => requires.every((id) => learning.of(id).completed));
  if (!isOpen) throw new JournalRefusalError(accountChanged);

  const { fingerprint: sourceFingerprint, cycle: sourceCycle } = plan.source;
  const batch: GuestMigrationBatch = {
    id: plan.id,
    sourceFingerprint,
    sourceCycle,
    createdAt: new Date(now).toISOString(),
    items,
    ...(plan.profile && { profile: plan.profile }),
  };
  // Leaves out the stopped batch with the same id, so that ids stay unique. Without one, nothing
  // is filtered.
  const others = migrations.filter((one) => one !== former);
  return { state: learning.written(), journal: { ...next, migrations: [...others, batch] } };
}

/** What was on its way to the cloud was given up, as by a reset of the account's record. The same choice is new then. */
function wasStopped({ items, profile }: GuestMigrationBatch): boolean {
  // One stopped event is enough to let the whole plan be applied again. A batch without a profile
  // is judged by its events alone.
  const events = items.flatMap((item) => item.events);
  return profile?.status === "stopped" || events.some(({ status }) => status === "stopped");
}

function withLesson(
  journal: LearningSyncRecord,
  document: LearningDocument,
  { lesson, drafts, targetSignature, targetRevision }: PlannedLesson,
  now: number,
): LearningSyncRecord {
  const { lessonId, courseId, contentVersion } = lesson;
  // The signature covers this device's document and the revision covers the cloud's head. Either
  // one may have moved since the plan was made.
  const isUnchanged =
    lessonSignature(document, lessonId) === targetSignature && revisionOf(journal, lesson) === targetRevision;
  if (!isUnchanged || isBusy(journal, lesson)) throw new JournalRefusalError(accountChanged);
  const { archives, applied, refreshes = {} } = journal;
  // A copy is made only if there is something to lose, so a full archive doesn't stop lessons that
  // are new to the account.
  const isKnown = hasLearning(lessonLearningSummary(document, lessonId));
  if (isKnown && archives.length >= maxConflictCopies)
    throw new JournalRefusalError("本机副本达到50份，请先导出并处理。");
  // The signature was just found equal to the present record, so parsing it gives that record as
  // it is before the merge. It is a function so that no copy is made for an account without
  // learning.
  const copy = () =>
    createConflictCopy(streamOf(lesson), "确认迁入游客记录前的账号学习副本", [], JSON.parse(targetSignature), now);
  return appendLearningEvents(
    {
      ...journal,
      archives: isKnown ? [...archives, copy()] : archives,
      applied: { ...applied, [lessonId]: { courseId, contentVersion } },
      refreshes: { ...refreshes, [lessonId]: (refreshes[lessonId] ?? 0) + 1 },
    },
    drafts,
  );
}

/** Whether the account has anything of a lesson. */
export function hasLearning({ completed, progress, attempts, studyMilliseconds }: LessonLearning): boolean {
  // Attempts or progress alone are enough, even with no study time.
  return completed || progress !== undefined || attempts !== undefined || studyMilliseconds > 0;
}

/** The lesson goes on where the guest was. What the account has of it only grows. */
function mergedLearning(account: LessonLearning, guest: GuestLessonPreview, now: number): LessonLearning {
  const { pageIndex, answers, matching, flowVersion } = guest;
  // Completed on either side leaves no progress. Otherwise the guest's place and answers replace
  // the account's, which remain in the archived copy.
  const completed = account.completed || guest.completed;
  return {
    completed,
    completedAt: completed ? (account.completedAt ?? guest.completedAt) : undefined,
    progress: completed
      ? undefined
      : {
          pageIndex,
          ...(Object.keys(answers).length > 0 && {
            answers: Object.fromEntries(Object.entries(answers).map(([id, answer]) => [id, [...answer]])),
          }),
          matching: { ...matching },
          ...(flowVersion !== undefined && { flowVersion }),
          updatedAt: new Date(now).toISOString(),
        },
    attempts: mergedAttempts(account.attempts, guest.attempts),
    studyMilliseconds: Math.max(account.studyMilliseconds, guest.studyMilliseconds),
  };
}

function mergedAttempts(
  account: LessonLearning["attempts"],
  guest: GuestLessonPreview["attempts"],
): LessonLearning["attempts"] {
  // A shallow copy: the lists of the account's document are replaced below, not changed.
  const merged: QuizAttempts[string] = { ...account };
  for (const [questionId, attempts] of Object.entries(guest)) {
    const own = merged[questionId] ?? [];
    // Times are compared as instants, so two spellings of the same moment match. Answers must have
    // the same order.
    const isOwn = ({ answer, attemptedAt }: (typeof attempts)[number]) =>
      own.some(
        (one) =>
          Date.parse(one.attemptedAt) === Date.parse(attemptedAt) &&
          JSON.stringify(one.answer) === JSON.stringify(answer),
      );
    const added = attempts.flatMap((attempt) => (isOwn(attempt) ? [] : { ...attempt, source: "imported" as const }));
    // The account's attempts go first and the sort is stable, so they lead at equal times. Beyond
    // the limit the oldest are dropped, whichever side they came from.
    merged[questionId] = [...own, ...added]
      .toSorted((a, b) => Date.parse(a.attemptedAt) - Date.parse(b.attemptedAt))
      .slice(-attemptsPerQuestion);
  }
  // `hasLearning` takes any defined value for attempts, so an empty map must not be returned.
  return Object.keys(merged).length > 0 ? merged : undefined;
}

/** Equal texts mean that the account's record of a lesson is the same, in whatever order its members were stored. */
function lessonSignature(document: LearningDocument, lessonId: string): string {
  // The text also serves as the archived copy, where the study time is called `milliseconds`.
  const { studyMilliseconds: milliseconds, ...learning } = lessonLearningSummary(document, lessonId);
  return canonicalJson({ ...learning, milliseconds });
}

function isBusy({ pending, problems }: LearningSyncRecord, lesson: GuestLessonPreview): boolean {
  // Waiting events count for any version of the lesson, problems only for this stream.
  return pending.some(({ lessonId }) => lessonId === lesson.lessonId) || problems[streamOf(lesson)] !== undefined;
}

function revisionOf({ heads }: LearningSyncRecord, lesson: GuestLessonPreview): number {
  return heads[streamOf(lesson)]?.revision ?? 0;
}

function requirementsOf(lessonId: string, lessons: readonly Lesson[]): readonly string[] {
  // A lesson that isn't in the list has no requirements, and so counts as open.
  return lessons.find(({ id }) => id === lessonId)?.requiresCompletedLessonIds ?? [];
}

/** The account's own settings stay; only name and avatar are the guest's. */
function profileRequest({ profile }: GuestMigrationPreview, cloud: TargetAccount["cloud"]) {
  // A missing `cloud` means that the profile wasn't read, and defaults could then overwrite real
  // settings. An account that was read and has no profile gets the defaults below and an expected
  // revision of 0.
  if (!profile || !cloud) throw new Error("请先读取账号资料并核对游客名称／头像。");
  const {
    language = "zh-CN",
    timeZone = "Asia/Shanghai",
    studyNotifications = false,
    rewardNotifications = false,
    revision: expectedRevision = 0,
  } = cloud.profile ?? {};
  const input = { ...profile, language, timeZone, studyNotifications, rewardNotifications } as const;
  return { expectedRevision, input };
}
