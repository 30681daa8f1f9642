import { lowerCaseUuid, slug } from "../base/ids";
import { timeText } from "../base/instants";
import { type Clean, integer, oneOf, optional, record } from "../base/schema";
import { sha256Digest } from "../base/sha256";
import { entryOf } from "../base/textMap";
import { jsonBytes } from "../base/utf8";
import type { Lesson } from "../course/lesson";
import { isCorrectAnswer, type QuizAttempts, type SavedLessonPosition } from "../course/lessonAnswers";
import { resolveResumeStep } from "../course/lessonFlow";
import { buildContentVersion, contentVersion } from "./contentVersion";
import { attemptsOf, placeMembers, progressMembers, questionId, selection } from "./learningHead";

/** One thing a learner did in a lesson, on its way to the learner backend. */
export type LearningSyncEvent = EventMembers & EventContent;
/** An event before the sync record gives it its place in the stream. */
export type LearningEventDraft = Omit<EventMembers, "id" | "deviceId" | "sequence" | "expectedRevision"> & EventContent;

type EventMembers = Omit<Clean<typeof eventMembers>, "kind" | "payload">;
type EventContent = { [K in EventKind]: { kind: K; payload: Clean<(typeof payloads)[K]> } }[EventKind];
type EventKind = keyof typeof payloads;

/** What a write changed about a lesson, as the operation that made it says. */
export type LessonChange = { readonly lesson: Lesson } & (
  | { readonly kind: "position" | "complete" | "study" }
  | { readonly kind: "attempt"; readonly questionId: string; readonly answer: readonly string[] }
);

/** The parts of a learner document that events are made from. */
interface StudiedDocument {
  readonly lessonProgress: Readonly<Record<string, SavedLessonPosition>>;
  readonly quizAttempts: Readonly<QuizAttempts>;
  readonly studyTimeMillisecondsByLesson: Readonly<Record<string, number>>;
}

const maxEventBytes = 100_000;
const maxStudyChange = 300_000_000;
export const longestStudyEvent = 300_000;

const payloads = {
  position: record(placeMembers),
  attempt: record({ questionId, answer: selection }),
  complete: record(placeMembers),
  study: record({ milliseconds: integer(1, longestStudyEvent) }),
  /** Learning that a guest brings into an account. */
  import: record({
    ...progressMembers,
    historicalCompletedAt: optional(timeText),
    attempts: attemptsOf(record({ answer: selection, attemptedAt: timeText })),
    sourceKey: sha256Digest,
  }),
};

const eventMembers = record({
  courseId: slug(200),
  lessonId: slug(300),
  contentVersion,
  occurredAt: timeText,
  kind: oneOf("position", "attempt", "complete", "study", "import"),
  payload: (payload) => payload,
  id: lowerCaseUuid,
  deviceId: lowerCaseUuid,
  sequence: integer(1, 999_999_999),
  /** The revision of the cloud head that this event builds on. */
  expectedRevision: integer(0, 999_999_999),
});

export function isLearningSyncEvent(value: unknown): value is LearningSyncEvent {
  const event = eventMembers(value);
  const payload = event && payloads[event.kind](event.payload);
  return payload !== undefined && jsonBytes({ ...event, payload }) <= maxEventBytes;
}

/** The events for one change of the learner document, made from the document before and after it. */
export async function buildLearningEventDrafts(
  change: LessonChange,
  before: StudiedDocument,
  after: StudiedDocument,
  lessons: readonly Lesson[],
  now: number,
): Promise<LearningEventDraft[]> {
  const { id, courseId, syncVersion } = change.lesson;
  const lesson = lessons.find((entry) => entry.id === id && entry.courseId === courseId);
  if (!lesson || lesson.syncVersion !== syncVersion)
    throw new Error("课程已更新，本次记录未覆盖原进度，请重新打开课程后继续。");
  const version = await buildContentVersion(lesson);
  const stream = { courseId, lessonId: id, contentVersion: version.contentVersion };
  // By another time, the account would know it as another answer than a restored backup.
  const answered =
    change.kind === "attempt" ? entryOf(after.quizAttempts[id] ?? {}, change.questionId)?.at(-1) : undefined;
  return eventContents(change, lesson, before, after).map((content) => ({
    ...stream,
    occurredAt: answered?.attemptedAt ?? new Date(now).toISOString(),
    ...content,
  }));
}

function eventContents(
  change: LessonChange,
  lesson: Lesson,
  before: StudiedDocument,
  after: StudiedDocument,
): EventContent[] {
  const { kind } = change;
  if (kind === "attempt") return [{ kind, payload: { questionId: change.questionId, answer: [...change.answer] } }];
  if (kind === "study") return studyEvents(studyTimeOf(after, lesson) - studyTimeOf(before, lesson));
  if (kind === "position") return [{ kind, payload: savedPlace(lesson, after) }];
  // Completing a lesson removes its position.
  const place = savedPlace(lesson, before);
  return [{ kind, payload: { ...place, answers: { ...place.answers, ...rightAnswers(lesson, before) } } }];
}

function studyEvents(milliseconds: number): EventContent[] {
  if (integer(0, maxStudyChange)(milliseconds) === undefined)
    throw new Error("学习时长不正确或超过单次同步容量，本次原记录保留。");
  return Array.from({ length: Math.ceil(milliseconds / longestStudyEvent) }, (_, index) => ({
    kind: "study",
    payload: { milliseconds: Math.min(longestStudyEvent, milliseconds - index * longestStudyEvent) },
  }));
}

function studyTimeOf(document: StudiedDocument, { id }: Lesson): number {
  return document.studyTimeMillisecondsByLesson[id] ?? 0;
}

function savedPlace(lesson: Lesson, document: StudiedDocument) {
  const position = document.lessonProgress[lesson.id];
  if (!position) throw new Error("学习位置尚未保存，请重新打开课节后重试。");
  return {
    pageIndex: resolveResumeStep(lesson, position) ?? 0,
    answers: { ...position.answers },
    matching: { ...position.matching },
  };
}

/** The last right answer to each question. */
function rightAnswers(lesson: Lesson, document: StudiedDocument): Record<string, string[]> {
  const attempts = document.quizAttempts[lesson.id] ?? {};
  return Object.fromEntries(
    lesson.questions.flatMap((question) => {
      const right = entryOf(attempts, question.id)?.findLast(({ answer }) => isCorrectAnswer(question, answer));
      return right ? [[question.id, right.answer]] : [];
    }),
  );
}
