import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { openTool } from "../openTool.testing";
import { CourseAssistantPage } from "./CourseAssistantPage";

test("an answer stays under its own question, and is saved with its passages", async () => {
  const { screen, button, app, saved } = await openTool(<CourseAssistantPage />, "/tool/mentor");
  const question = screen.getByLabelText("课程问题或关键词");
  const answer = screen.getByRole("region", { name: "资料查询结果" });
  await userEvent.fill(question, "权");
  await expect.element(button("查询课程资料")).toBeDisabled();
  await userEvent.fill(question, "什么是 AI");
  await button("查询课程资料").click();
  await expect.element(answer.getByRole("article").first()).toHaveTextContent("AI");
  await button("保存完整查询").click();
  await expect.element(button("查询记录已保存")).toBeVisible();
  expect(app.value.localActivities[0]).toMatchObject({ kind: "mentor", title: "课程查询：什么是 AI" });

  await userEvent.fill(question, "zzzz");
  await expect.element(answer).toHaveTextContent("关于“什么是 AI”");
  await button("查询课程资料").click();
  await expect.element(answer).toHaveTextContent("这里不会编造答案");
  await expect.element(button("保存完整查询")).not.toBeInTheDocument();
  await expect.poll(() => saved().mentor).toMatchObject({ query: "zzzz", run: { result: { sources: [] } } });
  expect(saved().mentor?.savedId).toBeUndefined();
});

test("a question about the learner is answered from the record", async () => {
  const { screen, button } = await openTool(<CourseAssistantPage />, "/tool/mentor");
  await button("我的 XP").click();
  const answer = screen.getByRole("region", { name: "资料查询结果" });
  await expect.element(answer).toHaveTextContent("已完成 0 项学习；当前 0 XP，累计签到 0 次。可以继续「");
  await expect.element(answer.getByRole("link", { name: "继续学习：" })).toBeVisible();
});
