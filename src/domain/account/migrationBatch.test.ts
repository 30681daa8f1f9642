/*
 * Checks that stored guest migrations are accepted or refused as a whole, and that marking events
 * changes none but queued ones. One well-formed batch feeds the tests, which spread it into
 * variants instead of changing it.
 */
import { anything, assert, oneof, property } from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { type GuestMigrationBatch, isValidGuestMigrationRecord, markMigrationEvents } from "./migrationBatch";

/**
 * Takes one digit: a second would make the last group 13 characters long, and the UUID check would
 * refuse it.
 */
const id = (last: number) => `00000000-0000-4000-8000-00000000000${last}`;
const batch: GuestMigrationBatch = {
  id: id(0),
  sourceFingerprint: "a".repeat(64),
  sourceCycle: "legacy-guest",
  createdAt: "2027-01-05T08:00:00.000Z",
  items: [
    {
      lessonId: "options-basics-day-1",
      title: "期权买卖的到底是什么",
      sourceKeys: ["b".repeat(64)],
      events: [
        { id: id(1), status: "queued" },
        { id: id(2), status: "queued" },
        { id: id(3), status: "accepted" },
      ],
    },
  ],
  profile: {
    requestId: id(0),
    expectedRevision: 0,
    status: "queued",
    input: {
      displayName: "Ada",
      avatar: "initial",
      language: "zh-CN",
      timeZone: "Asia/Shanghai",
      studyNotifications: false,
      rewardNotifications: false,
    },
  },
};
/**
 * Leaves the member out altogether, which is how a batch without a profile looks; `request` serves
 * the time zone case below.
 */
const { profile: request, ...lessonsOnly } = batch;

test.each<[string, unknown, boolean]>([
  ["lessons and a profile", batch, true],
  ["lessons alone", lessonsOnly, true],
  ["an id in capitals", { ...batch, id: id(0).replace("8000", "ABCD") }, false],
  ["251 lessons", { ...batch, items: Array(251).fill(batch.items[0]) }, false],
  [
    "a time zone that this platform can't show",
    { ...batch, profile: { ...request, input: { ...request!.input, timeZone: "Mars/Olympus" } } },
    false,
  ],
])("a migration of %s: %s", (_, value, valid) => expect(isValidGuestMigrationRecord(value)).toBe(valid));

// One half of the inputs are near misses of a real batch, the other half arbitrary values.
test("whatever stands in its place, a migration is only judged", () => {
  assert(
    property(oneof(damaged(batch), anything()), (value) => {
      // A throw fails this too, so the check must survive malformed input at any depth.
      expect(typeof isValidGuestMigrationRecord(value)).toBe("boolean");
    }),
  );
});

test("events end once", () => {
  // Event 1 is queued and named, so it stops; event 2 is queued but not named; event 3 is named
  // but already accepted, so it stays.
  const marked = markMigrationEvents([batch], new Set([id(1), id(3)]), "stopped");
  expect(marked![0]!.items[0]!.events.map(({ status }) => status)).toEqual(["stopped", "queued", "accepted"]);
  expect(markMigrationEvents(undefined, new Set(), "stopped")).toBeUndefined();
});
