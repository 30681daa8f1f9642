/*
 * Turns the raw text of a guest's stored record into a preview of what an account could take over,
 * without writing anything. The text is checked and parsed first, then its maps and lesson ids are
 * gathered once and shared by the previews of the single lessons. Each lesson is judged against
 * the current course, and what doesn't fit is left out and mentioned in a note instead of failing
 * the whole preview. The fingerprint comes last, as it hashes the finished content.
 */
import { instantText } from "../base/instants";
import { parsedRecord } from "../base/parsedRecord";
import { integer, isPlainRecord, oneOf, type PlainRecord } from "../base/schema";
import { sha256 } from "../base/sha256";
import { entryOf } from "../base/textMap";
import { utf8Length } from "../base/utf8";
import type { Lesson } from "../course/lesson";
import {
  normalizeDraftAnswers,
  normalizeLessonProgress,
  normalizeMatchingAnswers,
  normalizeQuizAttempts,
  type SavedLessonPosition,
} from "../course/lessonAnswers";
import { resolveResumeStep } from "../course/lessonFlow";
import { cutDisplayName } from "../learner/learnerDocument";
import { maxStudyMilliseconds } from "../learner/studyTime";
import { buildContentVersion } from "./contentVersion";
import type { CarriedLesson } from "./importEvents";
import { type LearnerProfileInput, profileAvatarIds } from "../account/learnerProfile";

/** What a guest of this device may bring into an account. */
export interface GuestMigrationPreview {
  /** Names the guest's paper account, and with it the record. */
  readonly cycle: string;
  /** Missing when the guest's name can't be an account's. */
  readonly profile?: Pick<LearnerProfileInput, "displayName" | "avatar">;
  /** In the order of their courses. */
  readonly lessons: readonly GuestLessonPreview[];
  readonly warnings: readonly string[];
  /** Changes with everything above. */
  readonly fingerprint: string;
}

export interface GuestLessonPreview extends CarriedLesson {
  readonly flowVersion?: number;
  /** What of the lesson stays behind. */
  readonly notes: readonly string[];
}

const maxBytes = 20_971_520;
const maxCycleLength = 200;
/** The guest's clock may have been ahead. */
const clockTolerance = 86_400_000;
const avatar = oneOf(...profileAvatarIds);
const studyTime = integer(0, maxStudyMilliseconds);

/** Reads the record by today's courses. `raw`: as the guest's own pages find it. */
export async function previewGuestRecord(
  raw: string | null,
  lessons: readonly Lesson[],
  now: number,
): Promise<GuestMigrationPreview> {
  // Null and an empty text both count as no record. The size check comes before parsing, so an
  // oversized text is never parsed.
  if (!raw) throw new Error("这台设备没有游客学习记录。");
  if (utf8Length(raw) > maxBytes) throw new Error("游客记录超过安全读取容量，请先导出核对。");
  const stored = parsedRecord(raw);
  if (!stored) throw new Error("游客记录损坏，原文保留，请先导出。");

  const { cycleId } = mapIn(stored, "paperAccount");
  // An id that isn't text gives way to one fixed name, so previewing the same record again yields
  // the same cycle.
  const cycle = typeof cycleId === "string" ? cycleId : "legacy-guest";
  if (cycle.length > maxCycleLength) throw new Error("游客记录的来源标记异常，原数据保留，请先导出核对。");
  const guest = guestRecordOf(stored, lessons);
  // Filtering the courses, not the stored ids, gives the course order. Ids that no lesson has drop
  // out here: with five stored ids and three known lessons, the warning speaks of two.
  const known = lessons.filter(({ id }) => guest.lessonIds.has(id));
  const unknown = guest.lessonIds.size - known.length;
  const content = {
    cycle,
    ...profileOf(stored),
    lessons: await Promise.all(known.map((lesson) => previewLesson(lesson, guest, now))),
    warnings: unknown > 0 ? [`${unknown} 节已归档、未开放或无法识别的记录不迁入，原游客数据保留。`] : [],
  };
  // The hash depends on the order of the members as well as their values, so reordering them
  // changes the fingerprint of an unchanged record.
  return { ...content, fingerprint: await sha256(JSON.stringify(content)) };
}

type GuestRecord = ReturnType<typeof guestRecordOf>;

function guestRecordOf(stored: PlainRecord, lessons: readonly Lesson[]) {
  const { completedLessonIds } = stored;
  const completed = new Set(
    Array.isArray(completedLessonIds) ? completedLessonIds.filter((id) => typeof id === "string") : [],
  );
  const positions = normalizeLessonProgress(stored.lessonProgress);
  const attempts = mapIn(stored, "quizAttempts");
  const studyTimes = mapIn(stored, "studyTimeMillisecondsByLesson");
  // The attempts are kept both as stored and as normalized, because the difference tells how many
  // were lost. A lesson counts as touched by a completion, position, attempt or study time; a
  // completion time alone doesn't bring it in.
  return {
    completed,
    positions,
    attempts,
    gradedAttempts: normalizeQuizAttempts(attempts, lessons),
    studyTimes,
    completionTimes: mapIn(stored, "lessonCompletedAt"),
    lessonIds: new Set([completed, positions, attempts, studyTimes].flatMap(idsIn)),
  };
}

async function previewLesson(lesson: Lesson, guest: GuestRecord, now: number): Promise<GuestLessonPreview> {
  const { id, courseId, title, flowVersion } = lesson;
  // A time that can't be parsed gives NaN, which fails the comparison and is refused too. A time
  // 23 hours ahead of `now` passes, one 25 hours ahead doesn't.
  const isPast = (time: string) => Date.parse(time) <= now + clockTolerance;
  const position: SavedLessonPosition | undefined = entryOf(guest.positions, id);
  const attempts = Object.fromEntries(
    Object.entries(entryOf(guest.gradedAttempts, id) ?? {}).flatMap(([questionId, graded]) => {
      // The check has to come before `toISOString`, which throws on an invalid date.
      const kept = graded.flatMap(({ answer, attemptedAt, correct }) =>
        isPast(attemptedAt) ? { answer, attemptedAt: new Date(attemptedAt).toISOString(), correct } : [],
      );
      // A question that keeps no attempt is left out altogether, not carried as an empty list.
      return kept.length > 0 ? [[questionId, kept]] : [];
    }),
  );
  // Covers both losses, in normalizing and by time: of five stored attempts, one incompatible and
  // one too far ahead leave three, so two are reported.
  const dropped = countAttempts(entryOf(guest.attempts, id)) - countAttempts(attempts);
  const isCompleted = guest.completed.has(id);
  // A time stored for a lesson that isn't completed is ignored, and causes no note.
  const statedTime = isCompleted ? entryOf(guest.completionTimes, id) : undefined;
  const completionTime = instantText(statedTime);
  const completedAt = completionTime !== undefined && isPast(completionTime) ? completionTime : undefined;
  const statedStudyTime = entryOf(guest.studyTimes, id);
  // Undefined marks a stated time out of range or of the wrong type. It is carried as zero and
  // noted, while a missing time becomes zero silently.
  const studyMilliseconds = studyTime(statedStudyTime);
  return {
    lessonId: id,
    courseId,
    title,
    contentVersion: (await buildContentVersion(lesson)).contentVersion,
    completed: isCompleted,
    pageIndex: resolveResumeStep(lesson, position) ?? 0,
    answers: normalizeDraftAnswers(lesson, position?.answers),
    matching: normalizeMatchingAnswers(lesson, position?.matching),
    attempts,
    studyMilliseconds: studyMilliseconds ?? 0,
    ...(completedAt !== undefined && { completedAt }),
    ...(flowVersion !== undefined && { flowVersion }),
    notes: [
      ...(dropped > 0 ? [`有 ${dropped} 条不兼容、超期或无效尝试不迁入。`] : []),
      ...(statedTime !== undefined && completedAt === undefined
        ? ["原完成时间无法核验，迁入历史不附加推测日期。"]
        : []),
      ...(statedStudyTime !== undefined && studyMilliseconds === undefined ? ["无效学习时长不迁入。"] : []),
    ],
  };
}

/**
 * Name and avatar come together or not at all. A name that cutting would alter is refused, not
 * shortened.
 */
function profileOf({ displayName, profileAvatar }: PlainRecord): Pick<GuestMigrationPreview, "profile"> {
  const name = typeof displayName === "string" ? displayName.trim() : "";
  const sign = avatar(profileAvatar);
  return sign && cutDisplayName(name) === name ? { profile: { displayName: name, avatar: sign } } : {};
}

/**
 * Takes unknown input because it counts the raw stored attempts as well as the kept ones. Anything
 * that isn't a list counts as nothing.
 */
function countAttempts(questions: unknown): number {
  return isPlainRecord(questions)
    ? Object.values(questions).flatMap((list) => (Array.isArray(list) ? list : [])).length
    : 0;
}

/**
 * A missing or malformed map reads as empty, so one damaged part doesn't cost the guest the
 * others.
 */
function mapIn(stored: PlainRecord, name: string): PlainRecord {
  const map = stored[name];
  return isPlainRecord(map) ? map : {};
}

function idsIn(lessons: ReadonlySet<string> | object): string[] {
  return lessons instanceof Set ? [...lessons] : Object.keys(lessons);
}
