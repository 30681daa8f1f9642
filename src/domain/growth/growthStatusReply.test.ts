import { expect, test } from "vitest";
import { parseGrowthStatus } from "./growthStatusReply";

test("an account's older XP is shown to its owner only", () => {
  expect(parseGrowthStatus({ ownerId: "learner", xp: 340, history: [null, {}] }, "learner")).toEqual({
    xp: 340,
    historyCount: 2,
  });
  expect(parseGrowthStatus({ ownerId: "learner", xp: 0 }, "learner").historyCount).toBe(0);
  for (const answer of [null, { ownerId: "another", xp: 1 }, { ownerId: "learner" }])
    expect(() => parseGrowthStatus(answer, "learner")).toThrow("历史账号奖励暂不可读，请重试。");
});
