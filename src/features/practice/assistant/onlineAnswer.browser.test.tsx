import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { standInServices } from "../../../cloud/services/services.testing";
import { openTool } from "../openTool.testing";
import { CourseAssistantPage } from "./CourseAssistantPage";

vi.mock(
  "../../../platform/settings/builtSettings",
  async () => (await import("../../../cloud/services/services.testing")).builtSettings,
);

const services = standInServices();
const now = "2027-01-04T08:00:00Z";

/** Answers with the first passage, or never, however often it is asked. */
function answerQuestions({ isSilent = false } = {}) {
  let running: object;
  services.answer = async (request) => {
    if (request.url.endsWith("/health"))
      return Response.json({
        version: 1,
        capabilities: { market: "paused", coach: "available", vision: "not_configured" },
        storage: "ephemeral",
        requestLimit: 10,
      });
    if (request.method !== "POST") return Response.json(running);
    const { id, input } = await request.json();
    const [{ lessonId, excerpt }] = input.sources;
    const result = { kind: "coach", answer: excerpt, evidence: "supported", citations: [lessonId], model: "m" };
    const task = { version: 1, id, kind: "coach", createdAt: now, updatedAt: now };
    running = { ...task, status: "running" };
    return Response.json(
      isSilent ? running : { ...task, status: "succeeded", result: { ...result, generatedAt: now } },
    );
  };
}

async function askOnline() {
  const opened = await openTool(<CourseAssistantPage />, "/tool/mentor");
  const { screen, button } = opened;
  await userEvent.fill(screen.getByLabelText("课程问题或关键词"), "什么是 AI");
  await button("查询课程资料").click();
  await expect.element(screen.getByRole("region", { name: "资料查询结果" })).toBeVisible();
  await screen.getByText("可选在线课程问答").click();
  const submit = button("提交在线课程问答");
  await screen.getByRole("checkbox", { name: "我同意在点击提交后发送" }).click();
  await expect.element(submit).toHaveAttribute("aria-disabled", "true");
  expect(services.requests).toEqual([]);
  await button("检查服务连接").click();
  await submit.click();
  return opened;
}

test("a question goes out with its passages after consent and a check, and the answer is kept once", async () => {
  answerQuestions();
  const { screen, button, saved } = await askOnline();
  await expect.element(screen.getByRole("region", { name: "在线服务结果" })).toHaveTextContent("问题：什么是 AI");
  await button("保存服务结果").dblClick();
  await expect.element(button("删除服务记录")).toBeVisible();
  expect(saved().serviceHistory).toMatchObject([{ question: "什么是 AI", task: { status: "succeeded" } }]);
  await button("删除服务记录").click();
  await expect.poll(() => saved().serviceHistory).toEqual([]);
});

test("a learner who doesn't want to wait gets the button back, and no record changes", async () => {
  answerQuestions({ isSilent: true });
  const { screen, button, saved } = await askOnline();
  await expect.element(screen.getByText("任务状态：服务正在处理")).toBeVisible();
  await button("取消服务任务").click();
  await expect.element(screen.getByText("已请求取消任务。")).toBeVisible();
  await expect.element(button("提交在线课程问答")).not.toHaveAttribute("aria-disabled");
  await expect.element(button("提交在线课程问答")).toHaveFocus();
  expect(services.requests.at(-1)?.method).toBe("DELETE");
  expect(saved().serviceHistory).toBeUndefined();
});
