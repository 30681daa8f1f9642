import { sha256 } from "../base/sha256";
import { jsonBytes } from "../base/utf8";
import type { QuizAttempts } from "../course/lessonAnswers";
import type { LearningEventDraft } from "./learningEvent";

/** What was learned in a lesson outside the account, graded against the lesson's current version. */
export interface CarriedLesson {
  readonly courseId: string;
  readonly lessonId: string;
  readonly contentVersion: string;
  readonly title: string;
  readonly completed: boolean;
  readonly completedAt?: string | undefined;
  readonly pageIndex: number;
  readonly matching: Readonly<Record<string, string>>;
  readonly answers: Readonly<Record<string, readonly string[]>>;
  readonly attempts: Readonly<QuizAttempts[string]>;
  readonly studyMilliseconds: number;
}

type ImportPayload = Extract<LearningEventDraft, { kind: "import" }>["payload"];
type SentAttempts = ImportPayload["attempts"];

const maxPayloadBytes = 80_000;

/**
 * The events that bring the lesson into the account; a long history takes several. `scope` and `cycle` name the record that it
 * comes from.
 */
export async function buildImportEvents(
  scope: string,
  cycle: string,
  { courseId, lessonId, contentVersion, title, completedAt, attempts, ...lesson }: CarriedLesson,
  now: number,
): Promise<LearningEventDraft[]> {
  const { pageIndex, matching, answers, completed, studyMilliseconds } = lesson;
  const base = {
    pageIndex,
    matching: { ...matching },
    answers: Object.fromEntries(Object.entries(answers).map(([id, answer]) => [id, [...answer]])),
    completed,
    studyMilliseconds,
    ...(completedAt !== undefined && { historicalCompletedAt: new Date(completedAt).toISOString() }),
  };
  const room = maxPayloadBytes - jsonBytes({ ...base, attempts: {} });
  if (room < 0) throw new Error(`${title} 的位置记录超过单次导入容量，请先导出核对。`);
  const stream = { courseId, lessonId, contentVersion };
  const drafts = groupsOf(attempts, room).map(async (group): Promise<LearningEventDraft> => {
    const payload = { ...base, attempts: group };
    const sourceKey = await sha256(JSON.stringify({ version: 1, scope, cycle, ...stream, payload }));
    return { ...stream, occurredAt: new Date(now).toISOString(), kind: "import", payload: { ...payload, sourceKey } };
  });
  return Promise.all(drafts);
}

/** The attempts in their order, cut where an event would grow too long. At least one group, maybe an empty one. */
function groupsOf(attempts: CarriedLesson["attempts"], room: number): SentAttempts[] {
  const groups: SentAttempts[] = [{}];
  let size = 0;
  for (const [questionId, ofQuestion] of Object.entries(attempts).toSorted(([a], [b]) => (a < b ? -1 : 1)))
    for (const { answer, attemptedAt } of ofQuestion) {
      const attempt = { answer: [...answer], attemptedAt: new Date(attemptedAt).toISOString() };
      const added = jsonBytes({ [questionId]: [attempt] });
      if (added > room) throw new Error("单条历史答题超过导入容量，原记录保留。");
      if (size + added > room) {
        groups.push({});
        size = 0;
      }
      (groups.at(-1)![questionId] ??= []).push(attempt);
      size += added;
    }
  return groups;
}
