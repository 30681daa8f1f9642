import { expect, test, vi } from "vitest";
import { compareLabReplays, type LabTask, type LabTaskInput } from "../../domain/services/labTask";
import { finishedReplay, labScope } from "../../domain/services/labTasks.testing";
import { createLabTaskClient } from "./labTasks";
import { hurryTimeouts, signIn, standInServices } from "./services.testing";

vi.mock("../../platform/settings/builtSettings", async () => (await import("./services.testing")).builtSettings);

const services = standInServices();
const client = createLabTaskClient(labScope);
const input = {
  kind: "bot-replay",
  strategy: "rex",
  prices: [100, 101, 102, 103, 99, 98],
  initialCash: 10_000,
  feeBps: 10,
  slippageBps: 5,
  datasetLabel: "Made up",
} satisfies LabTaskInput;
const id = "00000000-0000-4000-8000-0000000000aa";
const done = finishedReplay(id, input);
const listOf = (...tasks: object[]) => ({ schemaVersion: 1, scope: labScope, tasks, usage: { accepted: 1, limit: 9 } });
/**
 * Differs from the client's scope in the generation alone, which is 3 there. The same learner's
 * earlier space has to be refused too.
 */
const older = { ...labScope, generation: 2 };
const foreign = "任务结果的身份、代次或版本不匹配，暂不显示。";

// A stray task fails the list even when a good one stands before it. "constructor" is a name that
// plain objects inherit, so that row shows that a code is looked up among own keys only and
// otherwise gets the general text.
test.each<[string, () => Response, string | LabTask[]]>([
  ["the learner's own tasks", () => Response.json(listOf(done)), [done]],
  ["a task of an erased space", () => Response.json(listOf(done, { ...done, scope: older })), foreign],
  ["a task that ran four times", () => Response.json(listOf({ ...done, attempt: 4 })), foreign],
  ["a list of an erased space", () => Response.json({ ...listOf(), scope: older }), "任务列表的空间或版本不匹配。"],
  ["the page itself", () => new Response("<html>"), "任务接口未启用或返回格式无效；原记录保持。"],
  ["no quota", () => refusal(429, "QUOTA_EXCEEDED"), "当前空间今日任务额度已用完。"],
  ["a token that stays refused", () => refusal(401, "AUTH_REQUIRED"), "请先登录学习者账号，再使用实验任务。"],
  ["an unknown refusal", () => refusal(500, "constructor"), "任务操作未完成，原记录保持。"],
  ["nobody there", unreachable, "无法连接任务服务，请检查网络后重试。"],
])("%s", async (_, answer, expected) => {
  services.answer = answer;
  // Success yields the tasks and failure the message, so one comparison covers both.
  const outcome = await client.list().then(
    ({ tasks }) => tasks,
    (error: Error) => error.message,
  );
  expect(outcome).toEqual(expected);
});

test("each request names learner and space, and nothing is sent for another learner", async () => {
  services.answer = () => Response.json(done);
  await client.submit(input, id);
  const [request] = services.requests;
  expect(await request!.json()).toEqual({ id, input });
  expect(Object.fromEntries(request!.headers)).toMatchObject({
    authorization: "Bearer token",
    "x-tarnel-lab-generation": "3",
    "x-tarnel-lab-owner": labScope.userId,
  });
  // The signed-in learner changes while the client keeps its scope. The session's user is compared
  // before sending, so the count below stays at 1, the earlier submission.
  signIn("00000000-0000-4000-8000-000000000002", "stranger");
  await expect(client.cancel(id)).rejects.toThrow("请先登录学习者账号，再使用实验任务。");
  expect(services.requests).toHaveLength(1);
});

test("a service that never answers is given up", async () => {
  hurryTimeouts();
  // Never settles, so the deadline has to end the request.
  services.answer = () => new Promise(() => {});
  await expect(client.submit(input, id)).rejects.toThrow("任务服务响应超时");
});

test("a picture has to be one, and its deletion has to be confirmed", async () => {
  // The answer succeeds, but its type isn't PNG, which is enough to refuse it.
  services.answer = () => new Response("…", { headers: { "content-type": "image/jpeg" } });
  await expect(client.imageBlob(id)).rejects.toThrow("图片响应无效。");
  // The deletion is confirmed, but for another id, and so doesn't count.
  services.answer = () => Response.json({ deleted: true, id: "another" });
  await expect(client.deleteImage(id)).rejects.toThrow("图片删除尚未确认，请重试。");
});

test("two replays are compared, and nothing else", () => {
  const maya = finishedReplay(id, { ...input, strategy: "maya" });
  const same = { sameDataset: true, sameRuleVersion: true, sameInputs: true };
  expect(compareLabReplays(done, done)).toEqual({
    ...same,
    returnDifference: 0,
    drawdownDifference: 0,
    feesDifference: 0,
  });
  // The difference is the second replay minus the first.
  expect(compareLabReplays(done, maya).feesDifference).toBeCloseTo(feesOf(maya) - feesOf(done));
  // The result is still attached, so it's the status alone that rules out the comparison.
  expect(() => compareLabReplays(done, { ...maya, status: "cancelled" })).toThrow("只能比较同一空间");
});

function feesOf({ result }: LabTask) {
  // NaN is close to no number, so a task without a replay fails the comparison of fees instead of
  // passing as 0.
  return result?.kind === "bot-replay" ? result.replay.totalFees : Number.NaN;
}

function refusal(status: number, code: string) {
  return Response.json({ error: { code } }, { status });
}

function unreachable(): never {
  throw new TypeError("Failed to fetch");
}
