import { isUuid, uuid } from "../base/ids";
import { integer, isPlainRecord, mapOf, matching, record, text, type Clean } from "../base/schema";
import { sha256Digest } from "../base/sha256";
import { entryOf } from "../base/textMap";

/** The largest total of a session and of a lesson: a year. */
export const maxStudyMilliseconds = 31_536_000_000;
const maxSessions = 5000;

/** What one visit to a lesson added up to so far. It is kept so that a total reported again isn't counted twice. */
export type StudyTimeSession = Clean<typeof studyTimeSession>;

export interface StudyTimeRecord {
  /** Session id → receipt, in the order in which sessions came in. */
  readonly studyTimeSessions: Readonly<Record<string, StudyTimeSession>>;
  readonly studyTimeMillisecondsByLesson: Readonly<Record<string, number>>;
}

export const studyTimeSession = record({
  lesson: text(1, 240),
  /** The course content that the lesson belonged to. */
  source: text(0, 4096),
  milliseconds: integer(0, maxStudyMilliseconds),
});

const sessionMap = mapOf(studyTimeSession, maxSessions, uuid);
const archiveRootMap = mapOf(sha256Digest, 256, matching(/^[0-9a-f]{2}$/));

export function parseStudyTimeSessions(value: unknown = {}): Record<string, StudyTimeSession> {
  if (!isPlainRecord(value) || Object.keys(value).length > maxSessions)
    throw new Error("学习时长回执损坏或超过容量，原记录已保留。");
  const sessions = sessionMap(value);
  if (!sessions) throw new Error("学习时长回执损坏，原记录已保留。");
  return sessions;
}

/** Digests of receipts that were moved out of the document, by the first two digits of their session ids. */
export function parseArchiveRootIndex(value: unknown = {}): Record<string, string> {
  const roots = archiveRootMap(value);
  if (!roots) throw new Error("时长归档索引损坏，原记录已保留。");
  return roots;
}

/** Counts a session's total so far into its lesson. A total that was already counted leaves the document as it is. */
export function applyStudyTimeSession<D extends StudyTimeRecord>(
  document: D,
  sessionId: string,
  session: StudyTimeSession,
): D {
  const receipt = studyTimeSession(session);
  if (!isUuid(sessionId) || !receipt) throw new Error("学习时长事件无效。");
  const { studyTimeSessions: sessions, studyTimeMillisecondsByLesson: totals } = document;
  const { lesson, source, milliseconds } = receipt;
  const counted = sessions[sessionId];
  if (counted && (counted.lesson !== lesson || counted.source !== source)) throw new Error("学习时长会话归属不一致。");
  if (counted && counted.milliseconds >= milliseconds) return document;
  if (!counted && Object.keys(sessions).length >= maxSessions)
    throw new Error("主时长回执容量不足，待处理事件已保留。");
  const total = (entryOf(totals, lesson) ?? 0) + milliseconds - (counted?.milliseconds ?? 0);
  return {
    ...document,
    studyTimeSessions: { ...sessions, [sessionId]: receipt },
    studyTimeMillisecondsByLesson: { ...totals, [lesson]: Math.min(maxStudyMilliseconds, total) },
  };
}
