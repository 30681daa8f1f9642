import { uuid } from "../../domain/base/ids";
import { isInstantText } from "../../domain/base/instants";
import { parsedRecord } from "../../domain/base/parsedRecord";
import { type Clean, conforms, integer, oneOf, optional, record, text, where } from "../../domain/base/schema";
import { studyTimeSession } from "../../domain/learner/studyTime";

/** What one visit to a lesson added up to when it was last reported. */
export type PendingStudyTimeEvent = Clean<typeof pendingEvent>;

const maxLength = 20_000;

const pendingEvent = where(
  record({
    format: oneOf("tarnel-study-time"),
    version: oneOf(1),
    scope: record({ project: text(0, 2048), account: text(0, 200), epoch: text(1, 100), source: text() }),
    session: uuid,
    /** New for every report, so that a late removal can't hit a newer one. */
    edit: uuid,
    lesson: text(),
    source: text(),
    milliseconds: integer(),
    /** Missing in the first events. */
    updatedAt: optional(where(text(0, 40), isInstantText)),
  }),
  (event) => event.scope.source === event.source && conforms(studyTimeSession, event),
);

export function parsePendingStudyTime(raw: string): PendingStudyTimeEvent | undefined {
  return raw.length <= maxLength ? pendingEvent(parsedRecord(raw)) : undefined;
}
