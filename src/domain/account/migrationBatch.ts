import { lowerCaseUuid } from "../base/ids";
import { timeText } from "../base/instants";
import { type Clean, conforms, integer, list, oneOf, optional, record, text, where } from "../base/schema";
import { sha256Digest } from "../base/sha256";
import { isTimeZone } from "../base/timeZone";
import { learnerProfileInput } from "./learnerProfile";

/** What a learner carried from the guest records of this device into the account at one time, and how far it got. */
export type GuestMigrationBatch = Clean<typeof guestMigrationBatch>;

const guestMigrationBatch = record({
  id: lowerCaseUuid,
  sourceFingerprint: sha256Digest,
  sourceCycle: text(0, 200),
  createdAt: timeText,
  items: list(
    record({
      lessonId: text(0, 300),
      title: text(0, 1000),
      sourceKeys: list(sha256Digest, 1000),
      events: list(record({ id: lowerCaseUuid, status: oneOf("queued", "accepted", "stopped") }), 1000),
    }),
    250,
  ),
  /** The guest's name and avatar on their way to the cloud profile. */
  profile: optional(
    record({
      requestId: lowerCaseUuid,
      expectedRevision: integer(0),
      status: oneOf("queued", "accepted", "conflict", "stopped"),
      message: optional(text(0, 2000)),
      input: where(learnerProfileInput, ({ timeZone }) => isTimeZone(timeZone)),
    }),
  ),
});

export function isValidGuestMigrationRecord(value: unknown): value is GuestMigrationBatch {
  return conforms(guestMigrationBatch, value);
}

/** Tells how the queued events of these ids ended. */
export function markMigrationEvents(
  batches: readonly GuestMigrationBatch[] | undefined,
  eventIds: ReadonlySet<string>,
  status: "accepted" | "stopped",
): GuestMigrationBatch[] | undefined {
  return batches?.map((batch) => ({
    ...batch,
    items: batch.items.map((item) => ({
      ...item,
      events: item.events.map((event) =>
        event.status === "queued" && eventIds.has(event.id) ? { ...event, status } : event,
      ),
    })),
  }));
}
