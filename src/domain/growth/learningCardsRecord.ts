import { sameCanonicalJson } from "../base/canonicalJson";
import { areDistinct } from "../base/distinct";
import { addDays, canonicalInstantText, dayKey, shanghaiDayKey } from "../base/instants";
import { type Clean, isPlainRecord, list, mapOf, matching, oneOf, record, where } from "../base/schema";
import { entryOf } from "../base/textMap";

export const learningCardPolicy = {
  version: 1,
  timeZone: "Asia/Shanghai",
  /** A record gets its cards once, when it is created, and never more. */
  freeAcceleration: 1,
  freeProtection: 1,
  dailyAccelerations: 1,
  protectionWindowDays: 30,
  maxProtectionsInWindow: 2,
} as const;

/** Which lessons were open when their courses were first seen, what was completed since, and the cards used. */
export interface LearningCardsRecord {
  readonly version: 1;
  readonly activatedAt: string;
  /** The latest change. With a clock set back behind it nothing opens and nothing is dated. */
  readonly lastSeenAt: string;
  readonly courses: Readonly<Record<string, CourseSnapshot>>;
  /** Oldest first. */
  readonly completions: readonly LessonCompletion[];
  readonly accelerationUses: readonly AccelerationUse[];
  readonly protections: readonly StreakProtection[];
}

type CourseSnapshot = Clean<typeof courseSnapshot>;
type LessonCompletion = Clean<typeof lessonCompletion>;
type AccelerationUse = Clean<typeof accelerationUse>;
type StreakProtection = Clean<typeof streakProtection>;

/** Anything but control characters. */
export const idText = matching(/^[ -~\u0080-\uffff]{1,200}$/);

const maxCourses = 300;
const courseSnapshot = record({ legacyUnlockedLessonIds: where(list(idText, 500), areDistinct) });
const lessonCompletion = record({ lessonId: idText, courseId: idText, date: dayKey, at: canonicalInstantText });
const accelerationUse = record({
  requestId: idText,
  lessonId: idText,
  courseId: idText,
  date: dayKey,
  at: canonicalInstantText,
});
const streakProtection = record({ requestId: idText, date: dayKey, at: canonicalInstantText });

const frame = where(
  record({
    version: oneOf(learningCardPolicy.version),
    activatedAt: canonicalInstantText,
    lastSeenAt: canonicalInstantText,
    courses: (value) => (isPlainRecord(value) && Object.keys(value).length <= maxCourses ? value : undefined),
    completions: list(untouched, 10_000),
    accelerationUses: list(untouched, learningCardPolicy.freeAcceleration),
    protections: list(untouched, learningCardPolicy.freeProtection),
  }),
  ({ activatedAt, lastSeenAt }) => lastSeenAt >= activatedAt,
);

/** Gives a clean copy or throws. A damaged record must never be replaced by a new one, which would hold new cards. */
export function validateLearningCards(value: unknown): LearningCardsRecord {
  const cards = valid(frame(value), "学习卡片记录损坏，原文保留，不能重新发卡。");
  const courses = valid(mapOf(courseSnapshot, maxCourses, idText)(cards.courses), "课程解锁快照无效。");
  const isTimely = ({ at }: { at: string }) => at >= cards.activatedAt && at <= cards.lastSeenAt;
  const isOfCourse = (entry: LessonCompletion) =>
    isTimely(entry) && entry.date === shanghaiDayKey(Date.parse(entry.at)) && Object.hasOwn(courses, entry.courseId);
  const isOfDayBefore = (entry: StreakProtection) =>
    isTimely(entry) && entry.date === addDays(shanghaiDayKey(Date.parse(entry.at)), -1);

  const completions = valid(list(where(lessonCompletion, isOfCourse))(cards.completions), "学习日期记录无效。");
  if (!areDistinct(completions.map(({ lessonId }) => lessonId))) throw new Error("学习日期记录无效。");
  if (completions.some(({ at }, index) => index > 0 && at < completions[index - 1]!.at))
    throw new Error("学习日期顺序无效。");
  const accelerationUses = valid(
    list(where(accelerationUse, isOfCourse))(cards.accelerationUses),
    "加速卡使用记录无效。",
  );
  const protections = valid(list(where(streakProtection, isOfDayBefore))(cards.protections), "连胜保护记录无效。");
  if (!areDistinct([...accelerationUses, ...protections].map(({ requestId }) => requestId)))
    throw new Error("学习卡片操作编号重复。");
  return { ...cards, courses, completions, accelerationUses, protections };
}

/** Throws when a newer record lost anything of the older one, as that would give cards back or close lessons. */
export function assertLearningCardsNotRegressed(next: unknown, previous: unknown): void {
  const after = validateLearningCards(next);
  const before = validateLearningCards(previous);
  if (after.activatedAt > before.activatedAt || after.lastSeenAt < before.lastSeenAt)
    throw new Error("学习卡片记录不能回退或重新发放。");
  for (const [courseId, { legacyUnlockedLessonIds }] of Object.entries(before.courses)) {
    const open = new Set(entryOf(after.courses, courseId)?.legacyUnlockedLessonIds);
    if (!Object.hasOwn(after.courses, courseId) || !legacyUnlockedLessonIds.every((id) => open.has(id)))
      throw new Error("已开放课程不能从解锁快照删除。");
  }
  const keepsAll =
    holdsAll(after.completions, before.completions, byLesson) &&
    holdsAll(after.accelerationUses, before.accelerationUses, byRequest) &&
    holdsAll(after.protections, before.protections, byRequest);
  if (!keepsAll) throw new Error("已确认的学习卡片使用或学习日期不能删除。");
}

/** Joins a backup's record to the current one. Throws when both tell different things about one lesson or card use. */
export function mergeLearningCards(current: unknown, backup: unknown): LearningCardsRecord {
  const ours = validateLearningCards(current);
  const theirs = validateLearningCards(backup);
  const courseIds = new Set([...Object.keys(ours.courses), ...Object.keys(theirs.courses)]);
  const joinedCourse = (courseId: string): CourseSnapshot => {
    const lessonIds = [ours, theirs].flatMap(
      ({ courses }) => entryOf(courses, courseId)?.legacyUnlockedLessonIds ?? [],
    );
    return { legacyUnlockedLessonIds: [...new Set(lessonIds)] };
  };
  return validateLearningCards({
    version: learningCardPolicy.version,
    activatedAt: ours.activatedAt < theirs.activatedAt ? ours.activatedAt : theirs.activatedAt,
    lastSeenAt: ours.lastSeenAt > theirs.lastSeenAt ? ours.lastSeenAt : theirs.lastSeenAt,
    courses: Object.fromEntries([...courseIds].map((courseId) => [courseId, joinedCourse(courseId)])),
    completions: joined(ours.completions, theirs.completions, byLesson),
    accelerationUses: joined(ours.accelerationUses, theirs.accelerationUses, byRequest),
    protections: joined(ours.protections, theirs.protections, byRequest),
  });
}

const byLesson = (entry: { lessonId: string }) => entry.lessonId;
const byRequest = (entry: { requestId: string }) => entry.requestId;

function holdsAll<T>(entries: readonly T[], wanted: readonly T[], keyOf: (entry: T) => string): boolean {
  const held = new Map(entries.map((entry) => [keyOf(entry), entry]));
  return wanted.every((entry) => sameCanonicalJson(held.get(keyOf(entry)), entry));
}

function joined<T extends { at: string }>(ours: readonly T[], theirs: readonly T[], keyOf: (entry: T) => string): T[] {
  const known = new Map(ours.map((entry) => [keyOf(entry), entry]));
  for (const entry of theirs) {
    const held = known.get(keyOf(entry));
    if (held && !sameCanonicalJson(held, entry)) throw new Error("学习卡片备份记录冲突，当前记录保留。");
    known.set(keyOf(entry), entry);
  }
  return [...known.values()].toSorted((a, b) => Date.parse(a.at) - Date.parse(b.at));
}

function valid<T>(value: T | undefined, message: string): T {
  if (value === undefined) throw new Error(message);
  return value;
}

function untouched(value: unknown): unknown {
  return value;
}
