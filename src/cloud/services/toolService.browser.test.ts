import { expect, test, vi } from "vitest";
import type { ToolServiceRequest } from "../../domain/services/toolService";
import { hurryTimeouts, standInServices } from "./services.testing";
import { checkToolServiceHealth, runToolServiceTask } from "./toolService";

vi.mock("../../platform/settings/builtSettings", async () => (await import("./services.testing")).builtSettings);

const services = standInServices();
const source = { lessonId: "a", title: "A", heading: "A", excerpt: "Calls gain when the price rises." };
const request: ToolServiceRequest = { kind: "coach", question: "Calls?", sources: [source] };
const now = "2027-01-04T08:00:00Z";
const result = {
  kind: "coach",
  answer: "They gain.",
  evidence: "supported",
  citations: ["a"],
  model: "m",
  generatedAt: now,
};

/** Each state once, and the last one from then on, for the task that was submitted. */
function answerTask(...states: readonly object[]) {
  const left = [...states];
  let id: unknown;
  services.answer = async (asked) => {
    if (asked.method === "POST") ({ id } = await asked.json());
    const state = left.length > 1 ? left.shift() : left[0];
    return Response.json({ version: 1, id, kind: "coach", createdAt: now, updatedAt: now, ...state });
  };
}

const methods = () => services.requests.map(({ method }) => method);
const run = (signal = new AbortController().signal) => {
  const states: string[] = [];
  const ended = runToolServiceTask(request, ({ status }) => states.push(status), signal);
  return {
    states,
    outcome: ended.then(
      ({ status }) => status,
      (error: Error) => error.message,
    ),
  };
};

test("a task is followed until it is done", async () => {
  answerTask({ status: "queued" }, { status: "running" }, { status: "succeeded", result });
  const { states, outcome } = run();
  expect(await outcome).toBe("succeeded");
  expect([states, methods()]).toEqual([
    ["queued", "running", "succeeded"],
    ["POST", "GET", "GET"],
  ]);
});

test.each([
  ["its own reason", { status: "failed", error: { code: "X", message: "资料不足。" } }, "资料不足。"],
  [
    "a lesson that wasn't sent",
    { status: "succeeded", result: { ...result, citations: ["b"] } },
    "服务结果缺少当前课程来源或有效结构。",
  ],
  ["another task", { id: "other", status: "running" }, "服务任务与当前输入不匹配。"],
  ["nonsense", { status: "done" }, "服务返回的结果格式不符合要求。"],
])("an answer with %s ends in a sentence of its own", async (_, state, sentence) => {
  answerTask(state);
  expect(await run().outcome).toBe(sentence);
});

test("time and learner end a task, and the service hears of it", async () => {
  hurryTimeouts();
  answerTask({ status: "running" });
  expect(await run().outcome).toBe("任务等待超时，已请求取消，可稍后重试。");
  expect(methods()).toEqual(["POST", "DELETE"]);

  const learner = new AbortController();
  const { outcome } = run(learner.signal);
  learner.abort(new Error("left"));
  expect(await outcome).toBe("left");
  expect(methods().at(-1)).toBe("DELETE");
});

test.each([
  ["exactly as long as allowed", JSON.stringify("价".repeat(299_998)), 200, "服务能力信息不符合当前版本。"],
  ["one character longer", JSON.stringify("价".repeat(299_999)), 200, "服务结果超出允许范围。"],
  ["a page", "<html>", 200, "服务返回的内容无法读取。"],
  ["busy", "", 429, "服务繁忙或请求额度已用完，请稍后再试。"],
  ["broken", "", 500, "服务暂不可用，请稍后重试。"],
])("a service that answers with %s says so", async (_, body, status, sentence) => {
  services.answer = () => new Response(body, { status });
  await expect(checkToolServiceHealth(new AbortController().signal)).rejects.toThrow(sentence);
});
