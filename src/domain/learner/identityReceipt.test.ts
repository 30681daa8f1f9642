/*
 * Checks how a stored receipt of an account deletion is read back and how several copies of it are
 * merged into one.
 */
import { expect, test } from "vitest";
import {
  type IdentityCleanupReceipt,
  mergeIdentityCleanupCopies,
  parseIdentityCleanupReceipt,
} from "./identityReceipt";

const ownerId = "00000000-0000-4000-8000-000000000001";
/**
 * The scope has to be the state key that follows from projectUrl and ownerId, so changing one of
 * the three alone makes the receipt invalid.
 */
const receipt: IdentityCleanupReceipt = {
  version: 1,
  scope: `tarnel-learner-state-v1:https%3A%2F%2Flearn.example:${ownerId}`,
  ownerId,
  projectUrl: "https://learn.example",
  requestId: "11111111-1111-4111-8111-111111111111",
  phase: "requested",
  createdAt: "2027-01-05T00:00:00.000Z",
};
const confirmed = { ...receipt, phase: "confirmed" } as const;

test("a receipt counts for its own learner and backend only", () => {
  // The commit revision may be stored with the receipt, but it is taken off on reading.
  expect(parseIdentityCleanupReceipt(JSON.stringify({ ...receipt, __commitRevision: 3 }))).toEqual(receipt);
  const damaged = [
    { projectUrl: "https://learn.example/" },
    { ownerId: "00000000-0000-4000-8000-000000000002" },
    { phase: "over" },
    { more: true },
  ];
  for (const change of damaged)
    expect(() => parseIdentityCleanupReceipt(JSON.stringify({ ...receipt, ...change }))).toThrow(
      "本机注销清理回执损坏",
    );
});

// Each pair is a copy and whether it lasts. In the second case a lasting "requested" copy doesn't
// help, since only a lasting copy of the furthest phase counts.
test.each([
  [
    "the furthest copy counts",
    [
      [receipt, true],
      [confirmed, true],
    ],
    { phase: "confirmed", temporary: false },
  ],
  [
    "one in memory is temporary",
    [
      [receipt, true],
      [confirmed, false],
    ],
    { phase: "confirmed", temporary: true },
  ],
] as const)("of several copies, %s", (_, copies, expected) =>
  expect(mergeIdentityCleanupCopies(copies.map(([copy, durable]) => ({ receipt: copy, durable })))).toMatchObject(
    expected,
  ),
);

test("copies of different requests end the cleanup", () => {
  // The request id is the same, yet a different creation time is enough to refuse the merge.
  const other = { ...confirmed, createdAt: "2027-01-06T00:00:00.000Z" };
  const copies = [receipt, other].map((copy) => ({ receipt: copy, durable: true }));
  expect(() => mergeIdentityCleanupCopies(copies)).toThrow("注销回执副本不一致");
});
