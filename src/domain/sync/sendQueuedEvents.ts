import { withRefusal } from "./cloudComparison";
import type { CloudCourseState, CloudLearningEvent, LearningEventResult } from "./cloudLessonReply";
import { withAttempt, withResult } from "./cloudOutbox";
import type { LearningOutboxRecord } from "./cloudOutboxRecord";
import { LearningApiError } from "./learningApiError";

/** What lies between a lesson's record on this device and the server. */
interface LessonLine {
  readonly isOnline: () => boolean;
  /** Changes the stored record, and gives it as it stands afterwards. */
  readonly update: (change: (known: LearningOutboxRecord) => LearningOutboxRecord) => Promise<LearningOutboxRecord>;
  readonly submit: (event: CloudLearningEvent) => Promise<LearningEventResult>;
  readonly askForState: () => Promise<CloudCourseState>;
}

/** Two devices on which a lesson is open can overtake each other with every piece of study time. */
const maxOvertakings = 4;

/**
 * Sends what waits, one event after the other, and gives the record as it stands then. An event without an answer stays first,
 * and goes out again with the same id. A refusal that the learner has to know of is thrown.
 */
export async function sendQueuedEvents(line: LessonLine): Promise<LearningOutboxRecord> {
  let overtakings = 0;
  while (line.isOnline() && overtakings <= maxOvertakings) {
    const record = await line.update(withAttempt);
    const [first] = record.events;
    if (!first || record.conflict) return record;
    try {
      const result = await line.submit(first);
      await line.update((known) => withResult(known, record, result));
    } catch (error) {
      const settled = await settleRefusal(line, record, error);
      if (settled.conflict) throw error;
      overtakings += 1;
    }
  }
  return line.update((known) => known);
}

/** Throws the error itself when it says nothing about the event. */
async function settleRefusal(line: LessonLine, sent: LearningOutboxRecord, error: unknown) {
  const kind = error instanceof LearningApiError ? error.kind : undefined;
  if (kind !== "conflict" && kind !== "invalid" && kind !== "source") throw error;
  // Other devices' study time alone is no reason to ask the learner.
  const state = kind === "conflict" ? await line.askForState() : undefined;
  return line.update((known) => withRefusal(known, sent, kind, state));
}
