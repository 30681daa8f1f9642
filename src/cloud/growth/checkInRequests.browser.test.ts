import { expect, test, vi } from "vitest";
import { newUuid } from "../../domain/base/ids";
import {
  beginCheckinRequest,
  deleteLearnerGrowthRecord,
  dropCheckinRequest,
  readLearnerGrowthRecord,
  settleCheckinRequest,
  storeLearnerGrowthSnapshot,
  subscribeLearnerGrowth,
} from "./checkInRequests";

const newScope = () => ({ userId: newUuid(), project: "https://learner.example" });
const snapshot = {
  enabled: true,
  claimedToday: false,
  rewardDate: "2027-03-02",
  serverTime: "2027-03-01T23:30:00.000001+00:00",
  xpTotal: 40,
  checkinCount: 8,
  nextCycleDay: 2,
  nextRewardXp: 5,
  ruleVersion: 1,
};
const receiptOf = (eventId: string) => ({
  eventId,
  alreadyClaimed: false,
  rewardDate: "2027-03-02",
  cycleDay: 2,
  rewardXp: 5,
  ruleVersion: 1,
  xpTotal: 45,
  checkinCount: 9,
  serverTime: "2027-03-01T23:31:00Z",
});
const refused = { name: "GrowthStorageError" };

test("a request keeps its id and its day until its own receipt comes, and then no older state is believed", async () => {
  const scope = newScope();
  const changed = vi.fn<() => void>();
  const stop = subscribeLearnerGrowth(scope, changed);
  await expect(beginCheckinRequest(scope, "2027-03-02")).rejects.toMatchObject(refused);
  await storeLearnerGrowthSnapshot(scope, snapshot);
  await expect(beginCheckinRequest(scope, "2027-03-03")).rejects.toMatchObject(refused);

  const both = await Promise.all([beginCheckinRequest(scope, "2027-03-02"), beginCheckinRequest(scope, "2027-03-02")]);
  const { eventId } = both[0].pending!;
  expect(both[1].pending).toEqual({ eventId, rewardDate: "2027-03-02" });

  expect((await settleCheckinRequest(scope, receiptOf(newUuid()))).pending?.eventId).toBe(eventId);
  await expect(settleCheckinRequest(scope, { ...receiptOf(eventId), rewardXp: 5.5 })).rejects.toMatchObject({
    kind: "unconfirmed",
  });
  const otherDay = { rewardDate: "2027-03-03", serverTime: "2027-03-03T00:00:00+08:00" };
  await expect(settleCheckinRequest(scope, { ...receiptOf(eventId), ...otherDay })).rejects.toMatchObject(refused);
  expect(await settleCheckinRequest(scope, receiptOf(eventId))).toMatchObject({ pending: null, receipt: { eventId } });
  await expect(storeLearnerGrowthSnapshot(scope, snapshot)).rejects.toMatchObject(refused);
  stop();
  expect(changed).toHaveBeenCalledTimes(3);
});

test("of two answers within a millisecond the newer one counts, whichever comes first", async () => {
  const scope = newScope();
  const newer = { ...snapshot, serverTime: "2027-03-01T23:30:00.00001Z", xpTotal: 41 };
  await storeLearnerGrowthSnapshot(scope, newer);
  expect((await storeLearnerGrowthSnapshot(scope, snapshot)).snapshot).toEqual(newer);
});

test("a request for a day that is over can be dropped, and a deleted account keeps nothing and takes nothing", async () => {
  const scope = newScope();
  await storeLearnerGrowthSnapshot(scope, snapshot);
  const { pending } = await beginCheckinRequest(scope, "2027-03-02");
  await dropCheckinRequest(scope, newUuid());
  expect((await readLearnerGrowthRecord(scope)).pending).toEqual(pending);
  expect((await dropCheckinRequest(scope, pending!.eventId)).pending).toBeNull();

  await deleteLearnerGrowthRecord(scope);
  await expect(readLearnerGrowthRecord(scope)).rejects.toMatchObject(refused);
  await expect(storeLearnerGrowthSnapshot(scope, snapshot)).rejects.toMatchObject(refused);
});
