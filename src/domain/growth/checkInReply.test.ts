import { expect, test } from "vitest";
import { LearnerGrowthError, parseCheckinReceipt, parseGrowthSnapshot } from "./checkInReply";

const eventId = "00000000-0000-4000-8000-00000000000b";
const snapshot = {
  enabled: true,
  claimedToday: false,
  rewardDate: "2027-03-02",
  serverTime: "2027-03-01T23:30:00.123456+00:00",
  xpTotal: 35,
  checkinCount: 7,
  nextCycleDay: 1,
  nextRewardXp: 5,
  ruleVersion: 1,
};
const receipt = {
  eventId,
  alreadyClaimed: false,
  rewardDate: "2027-03-02",
  cycleDay: 7,
  rewardXp: 5,
  ruleVersion: 1,
  xpTotal: 35,
  checkinCount: 7,
  serverTime: "2027-03-02T07:59:59+08:00",
};

test("come back with their own members only", () => {
  expect(parseGrowthSnapshot({ ...snapshot, more: 1 })).toEqual(snapshot);
  expect(parseCheckinReceipt({ ...receipt, more: 1 }, eventId.toUpperCase())).toEqual(receipt);
});

test.each([
  { nextCycleDay: 2 },
  { checkinCount: 0, claimedToday: true },
  { rewardDate: "2027-03-01" },
  { serverTime: "2027-03-01T24:00:00Z" },
  { serverTime: "2027-03-01 23:30:00Z" },
  { nextRewardXp: 10_001 },
])("a state with %j is refused", (change) => {
  expect(() => parseGrowthSnapshot({ ...snapshot, ...change })).toThrow(new LearnerGrowthError("unconfirmed"));
});

test.each([
  { alreadyClaimed: true },
  { xpTotal: 4 },
  { checkinCount: 0 },
  { eventId: "00000000-0000-4000-8000-00000000000a" },
  { rewardDate: "2027-03-03" },
])("a receipt with %j is refused", (change) => {
  expect(() => parseCheckinReceipt({ ...receipt, ...change }, eventId)).toThrow(LearnerGrowthError);
});
