import { Route, Routes } from "react-router";
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { type CalculatorInput, defaultCalculatorInput } from "../../../domain/practice/calculators";
import { financeActivity } from "../../../domain/practice/financeRun";
import { openTool } from "../openTool.testing";
import { CalculatorsPage } from "./CalculatorsPage";

const route = (
  <Routes>
    <Route path="/calculators/:kind" element={<CalculatorsPage />} />
  </Routes>
);
const openCalculator = (address: string, saved: Partial<CalculatorInput> = {}) =>
  openTool(route, `/calculators/${address}`, {}, financeActivity({ ...defaultCalculatorInput, ...saved }, undefined));

test("a saved calculation opens with its numbers, and saving it again takes nothing from the learner", async () => {
  const { screen, app, other, button } = await openCalculator("compound?record={id}", { rate: 5 });
  const [rate, years] = [screen.getByLabelText("年利率 (%)"), screen.getByLabelText("年数")];
  const snapshot = screen.getByRole("region", { name: "原始财务快照" });
  await expect.element(rate).toHaveValue("5");
  await expect.element(snapshot).toHaveTextContent("预计名义余额 47,526.55 USD");

  await userEvent.fill(years, "0");
  await button("保存财务假设与完整结果").click();
  await expect.element(button("此版本已保存")).toBeVisible();
  await userEvent.fill(years, "1");
  await expect.element(button("保存财务假设与完整结果")).toBeEnabled();
  await userEvent.fill(years, "0");
  await expect.element(button("此版本已保存")).toBeVisible();
  expect(app.value.localActivities.map(({ run }) => run?.kind === "finance" && run.input.years)).toEqual([0, 10]);

  for (const { id } of app.value.localActivities) await other.removeLocalActivity(id);
  await expect.element(snapshot).not.toBeInTheDocument();
  await expect.element(button("保存财务假设与完整结果")).toBeEnabled();
  await expect.element(years).toHaveValue("0");
});

test("a record of another calculator lends no numbers", async () => {
  const { screen } = await openCalculator("savings?record={id}", { initial: 1 });
  await expect.element(screen.getByText("此记录已删除或类型不符")).toBeVisible();
  await expect.element(screen.getByLabelText("初始金额")).toHaveValue("10000");
});

test("what can't be calculated can't be saved", async () => {
  const { screen, button } = await openCalculator("retirement");
  await userEvent.fill(screen.getByLabelText("当前年龄"), "70");
  await expect.element(screen.getByRole("alert")).toHaveTextContent("目标退休年龄不能小于当前年龄");
  await expect.element(screen.getByText("预计余额")).not.toBeInTheDocument();
  await expect.element(button("保存财务假设与完整结果")).toBeDisabled();
});

test("months are compared by keys and by typing", async () => {
  const { screen, button } = await openCalculator("social-security");
  await button("计算领取方案").click();
  const chosen = screen.getByRole("group").getByRole("button", { pressed: true });
  await expect.element(chosen).toHaveAccessibleName("2031-04 65 岁 10 个月");
  chosen.element().focus();
  for (const [key, month] of [
    ["ArrowDown", "2032-04"],
    ["Home", "2027-07"],
    ["ArrowUp", "2027-07"],
    ["End", "2035-06"],
    ["ArrowRight", "2035-06"],
    ["ArrowLeft", "2035-05"],
  ] as const) {
    await userEvent.keyboard(`{${key}}`);
    await expect.element(chosen).toHaveAccessibleName(new RegExp(month));
    await expect.element(chosen).toHaveFocus();
  }

  // As in browsers without a field for months.
  const typed = screen.getByLabelText("比较领取月份");
  typed.element().setAttribute("type", "text");
  await userEvent.fill(typed, "2031/4");
  await button("比较此月份").click();
  await expect.element(chosen).toHaveAccessibleName(/2031-04/);
  await userEvent.fill(typed, "2026-1");
  await button("比较此月份").click();
  await expect.element(screen.getByText("请填 2027-07 到 2035-06 之间的月份")).toBeVisible();

  await userEvent.fill(screen.getByLabelText("年折现率 (%)"), "21");
  await expect.element(chosen).not.toBeInTheDocument();
  await button("计算领取方案").click();
  await expect.element(screen.getByRole("alert")).toHaveTextContent("请检查出生日期、福利金额和计算假设");
});
