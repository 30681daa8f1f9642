/*
 * Checks how replies about a learner's cloud records are read: the state, the receipt of an erase,
 * and the manifest, pages and cancellation of an export. The cases start from one sound state with
 * generation 3 and spoil a single aspect at a time, so that each refusal can be traced to one
 * rule. The manifest that the export test parses is then what its pages are judged by.
 */
import { expect, test } from "vitest";
import { parseDataActionReceipt } from "./dataActionReply";
import { parseLearnerDataState } from "./learnerDataReply";
import { checkExportCancelled, parseLearnerExportManifest, parseLearnerExportPage } from "./learnerExportReply";

const ownerId = "11111111-1111-4111-8111-111111111111";
const requestId = "22222222-2222-4222-8222-222222222222";
/**
 * The 21 events are one more than the 20 items of the page below, so that page has to announce
 * another.
 */
const counts = { profile: 1, preferences: 0, heads: 2, events: 21, receipts: 0 };
const nothing = { profile: 0, preferences: 0, heads: 0, events: 0, receipts: 0 };
const state = {
  schemaVersion: 1,
  ownerId,
  generation: 3,
  closed: false,
  dataStamp: "a".repeat(64),
  counts,
  serverTime: "2027-01-05T08:00:00+08:00",
};

// The four sections that the reply leaves out come back as 0, as does `retainedActions`. 08:00 at
// +08:00 becomes midnight UTC.
test("a state comes out with every section counted and times in one form", () => {
  expect(parseLearnerDataState(state, ownerId)).toEqual({
    ...state,
    counts: { ...counts, practiceCases: 0, practiceVersions: 0, paperReviews: 0, paperReviewRequests: 0 },
    retainedActions: 0,
    serverTime: "2027-01-05T00:00:00.000Z",
  });
});

// 1,000,000,000 is one above the highest generation. The closed state is refused because its
// counts still hold records. `null` for `retainedActions` is not the same as leaving it out, which
// would count as 0.
test.each([
  [{ ownerId: requestId }, "归属或版本无效"],
  [{ generation: 1_000_000_000 }, "归属或版本无效"],
  [{ counts: { ...counts, profile: 2 } }, "清单无效"],
  [{ counts: { ...counts, notes: 0 } }, "清单无效"],
  [{ closed: true }, "尚未确认清除成功"],
  [{ retainedActions: null }, "操作记录数量无效"],
])("a state with %o is refused", (change, message) =>
  expect(() => parseLearnerDataState({ ...state, ...change }, ownerId)).toThrow(message),
);

test("a receipt tells of the space that it made, unless it is replayed", () => {
  const asked = { ownerId, requestId, operation: "erase" } as const;
  const closed = { ...state, closed: true, counts: nothing };
  const receipt = { ...asked, acceptedGeneration: 3, completedAt: state.serverTime, replayed: false, state: closed };
  const parse = (change: object) => parseDataActionReceipt({ ...receipt, ...change }, asked).state.generation;
  // A replayed receipt may come with a later state: generation 1 was accepted, and the space is
  // now open at generation 3.
  expect([parse({}), parse({ replayed: true, acceptedGeneration: 1, state })]).toEqual([3, 3]);
  // In turn: a fresh erase whose space is still open, a fresh receipt whose state is one
  // generation ahead, and a replay whose state lies behind the generation it accepted.
  for (const change of [{ state }, { acceptedGeneration: 2 }, { replayed: true, acceptedGeneration: 4 }])
    expect(() => parse(change)).toThrow("修订无效");
  expect(() => parse({ operation: "reopen" })).toThrow("回执无效");
});

test("an export's manifest and pages fit together, or nothing is read", () => {
  // A manifest has the state's members without `closed`, and with its own times in place of
  // `serverTime`.
  const { serverTime: createdAt, closed: _, ...frozen } = state;
  const sent = { ...frozen, exportId: requestId, createdAt, expiresAt: "2027-01-06T00:00:00Z" };
  const manifest = parseLearnerExportManifest(sent, ownerId, requestId);
  // An expiry equal to the creation time is refused too; it has to be later.
  expect(() => parseLearnerExportManifest({ ...sent, expiresAt: createdAt }, ownerId, requestId)).toThrow("有效期无效");

  const items = Array.from({ length: 20 }, () => ({ owner_id: ownerId }));
  const page = {
    ownerId,
    exportId: requestId,
    generation: 3,
    section: "events",
    items,
    cursor: 20,
    total: 21,
    hasMore: true,
  };
  const parse = (change: object) => parseLearnerExportPage({ ...page, ...change }, manifest, "events", 0).cursor;
  expect(parse({})).toBe(20);
  // In turn: the end is announced at 20 of 21, the cursor runs ahead of the items, an empty page
  // promises more, a row belongs to someone else, and the section isn't the one asked for. The
  // foreign row comes with cursor 1, so that its owner is the one thing wrong.
  for (const change of [
    { hasMore: false },
    { cursor: 21 },
    { items: [], cursor: 0 },
    { items: [{ owner_id: requestId }], cursor: 1 },
    { section: "heads" },
  ])
    expect(() => parse(change)).toThrow("分页归属或顺序无效");
  // Matching ids don't suffice: the reply lacks `cancelled: true`.
  expect(() => checkExportCancelled({ ownerId, exportId: requestId }, ownerId, requestId)).toThrow("尚未确认");
});
