import { expect, test } from "vitest";
import { openTool } from "../openTool.testing";
import { DecisionPracticePage } from "./DecisionPracticePage";

test("each step waits for a choice, a shortcut leads on too, and a new round starts empty", async () => {
  const { screen, button } = await openTool(<DecisionPracticePage />, "/tool/decision-practice");
  const heading = screen.getByRole("heading", { level: 2 });
  for (const [title, shortcut, next] of [
    ["先核实信息", "涨幅很清楚，先当作现在的行情来分析", "继续"],
    ["区分事实与解释", "报道总有依据，先当作核实过的结论", "继续"],
    ["写下风险边界", "先凭直觉选个方向，事后再补记录", "完成练习"],
  ] as const) {
    await expect.element(heading).toHaveTextContent(title);
    await expect.element(button(next)).toBeDisabled();
    await button(shortcut).click();
    await expect.element(screen.getByRole("status")).toHaveTextContent(/先记下/);
    await button(next).click();
  }
  await expect.element(heading).toHaveTextContent("流程练习完成");
  await expect.element(heading).toHaveFocus();
  const entry = screen.getByLabelText("区分事实与解释");
  await entry.click();
  await expect.element(entry).toBeChecked();

  await button("重新练习").click();
  await expect.element(heading).toHaveTextContent("先核实信息");
  for (const name of ["继续", "继续", "完成练习"]) {
    await expect.element(button(name)).toBeDisabled();
    await screen.getByRole("group").getByRole("button").first().click();
    await button(name).click();
  }
  await expect.element(entry).not.toBeChecked();
});
