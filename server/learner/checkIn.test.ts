import { randomUUID } from "node:crypto";
import { expect, test } from "vitest";
import { shanghaiDayKey } from "../../src/domain/base/instants";
import { parseLearnerGrowthRecord, withGrowthSnapshot } from "../../src/domain/growth/checkInRecord";
import { type CheckinReceipt, parseCheckinReceipt, parseGrowthSnapshot } from "../../src/domain/growth/checkInReply";
import { parseGrowthStatus } from "../../src/domain/growth/growthStatusReply";
import { announceRestoration } from "./announceRestoration";
import { onEachDatabase, type TestLearner } from "./testing/backend";

onEachDatabase("check-in", (backend) => {
  const parametersOf = (learner: TestLearner, p_event_id: string) => ({
    p_event_id,
    p_expected_user_id: learner.id,
    p_expected_reward_date: shanghaiDayKey(backend.now),
  });
  const claim = async (learner: TestLearner, eventId = randomUUID()): Promise<CheckinReceipt> =>
    parseCheckinReceipt(await learner.call("claim_learner_checkin", parametersOf(learner, eventId)), eventId);
  const growthOf = async (learner: TestLearner) =>
    parseGrowthSnapshot(await learner.call("get_learner_growth", { p_expected_user_id: learner.id }));

  test("a day pays once, however many devices claim it at the same time", async () => {
    const learner = backend.learner();
    expect(await growthOf(learner)).toMatchObject({ enabled: true, claimedToday: false, nextCycleDay: 1, xpTotal: 0 });
    const receipts = await Promise.all(Array.from({ length: 8 }, () => claim(learner)));
    expect(receipts.filter(({ alreadyClaimed }) => !alreadyClaimed)).toMatchObject([{ rewardXp: 5, cycleDay: 1 }]);
    expect(await growthOf(learner)).toMatchObject({ claimedToday: true, checkinCount: 1, nextCycleDay: 2, xpTotal: 5 });
    const status = await learner.call("get_growth_status", { p_expected_owner: learner.id });
    expect(parseGrowthStatus(status, learner.id)).toEqual({ xp: 5, historyCount: 1 });
  });

  test("a claim whose answer was lost gets the very same one days later, a new one for a past day nothing", async () => {
    const learner = backend.learner();
    const eventId = randomUUID();
    const asked = parametersOf(learner, eventId);
    const receipt = await claim(learner, eventId);
    backend.now += 86_400_000;
    expect(await learner.call("claim_learner_checkin", asked)).toEqual(receipt);
    expect(await learner.codeOf("claim_learner_checkin", { ...asked, p_event_id: randomUUID() })).toBe("40001");
    expect(await claim(learner)).toMatchObject({ rewardXp: 5, cycleDay: 2, checkinCount: 2, xpTotal: 10 });
  });

  test("the eighth check-in begins the next round", async () => {
    const learner = backend.learner();
    const slots: number[] = [];
    for (let day = 0; day < 8; day += 1) {
      slots.push((await claim(learner)).cycleDay);
      backend.now += 86_400_000;
    }
    expect(slots).toEqual([1, 2, 3, 4, 5, 6, 7, 1]);
  });

  test("past the day's limit and while switched off, only known requests are answered", async () => {
    const learner = backend.learner();
    const first = randomUUID();
    await claim(learner, first);
    for (let request = 1; request < 20; request += 1) await claim(learner);
    const another = parametersOf(learner, randomUUID());
    expect(await learner.codeOf("claim_learner_checkin", another)).toBe("54000");
    await backend.query("update app.settings set value = 'false' where name = 'check-in'");
    expect(await learner.codeOf("claim_learner_checkin", another)).toBe("55000");
    expect((await growthOf(learner)).enabled).toBe(false);
    expect(await claim(learner, first)).toMatchObject({ rewardXp: 5 });
    await backend.query("update app.settings set value = 'true' where name = 'check-in'");
  });

  test("after a restored backup, a device that knew of more check-ins goes on with the round", async () => {
    const learner = backend.learner();
    await claim(learner);
    backend.now += 86_400_000;
    const scope = { userId: learner.id, project: "https://learner.example" };
    const known = { ...parseLearnerGrowthRecord(undefined, scope), receipt: await claim(learner) };
    const today = shanghaiDayKey(backend.now);
    await backend.query("delete from app.check_ins where owner_id = $1 and day = $2", [learner.id, today]);
    await announceRestoration(backend.database, backend.now);
    expect(withGrowthSnapshot(known, await growthOf(learner)).snapshot).toMatchObject({
      claimedToday: false,
      nextCycleDay: 2,
    });
  });
});
