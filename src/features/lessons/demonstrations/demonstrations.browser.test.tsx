import { expect, test } from "vitest";
import { render } from "vitest-browser-react";
import { lessonVisualizations } from "../../../domain/course/lessonVisualizations";
import { BondReturnCalculator } from "./BondReturnCalculator";
import { ChartTypeLessonDemo } from "./ChartTypeLessonDemo";
import { IndicatorCombinationLessonDemo } from "./IndicatorCombinationLessonDemo";
import { KeyLevelsLessonDemo } from "./KeyLevelsLessonDemo";
import { LessonVisualization } from "./LessonVisualization";
import { MovingAverageLessonDemo } from "./MovingAverageLessonDemo";
import { MultiSourceDataDemo } from "./MultiSourceDataDemo";

test("every figure that lessons may name is there", async () => {
  const screen = await render(
    lessonVisualizations.map(({ id }) => <LessonVisualization key={id} visualization={id} />),
  );
  await expect.poll(() => screen.getByRole("region").elements()).toHaveLength(lessonVisualizations.length);
});

test.each([undefined, "", "moon-phases", "toString"])("a page that names %j shows no figure", async (id) => {
  const { container } = await render(<LessonVisualization visualization={id} />);
  expect(container).toBeEmptyDOMElement();
});

test.each([
  ["synthetic-long-option-payoff", "买入 Call", "38.00 159.00", "290.00 15.00", "$105", "$130.00: $25.00"],
  ["synthetic-long-option-payoff", "买入 Put", "38.00 15.00", "290.00 159.00", "$95", "$130.00: −$5.00"],
  ["strategy-income-payoff", "Covered Call", "40.00 151.32", "290.00 26.36", "$95", "$150.00: $15.00"],
  ["strategy-protective-payoff", "Collar", "40.00 119.13", "290.00 48.13", "$102", "$130.00: $8.00"],
])("%s draws the results of a %s, and tells them", async (id, name, start, end, breakEven, last) => {
  const screen = await render(<LessonVisualization visualization={id} />);
  await screen.getByRole("button", { name }).click();
  const curve = screen.container.querySelector(".curve")?.getAttribute("d");
  expect([curve?.startsWith(`M ${start} L`), curve?.endsWith(`L ${end}`)]).toEqual([true, true]);
  await expect.element(screen.getByText(`盈亏平衡 ${breakEven}`)).toBeVisible();
  await expect.element(screen.getByText(/^到期标的价格/)).toHaveTextContent(last);
});

test("a price chart gives way to the next one", async () => {
  const screen = await render(<ChartTypeLessonDemo />);
  for (const name of ["查看 K 线图", "查看收盘价线图"]) await screen.getByRole("button", { name }).click();
  await expect.element(screen.getByRole("img", { name: "收盘价：同一组虚构 OHLC 样例数据" })).toBeVisible();
  expect(screen.container.querySelectorAll(".tv-lightweight-charts")).toHaveLength(1);
});

test("the last average follows its window", async () => {
  const screen = await render(<MovingAverageLessonDemo />);
  await expect.element(screen.getByText("3 期均值：110.7")).toBeVisible();
  await screen.getByRole("button", { name: "5 期窗口" }).click();
  await expect.element(screen.getByText("5 期均值：109.2")).toBeVisible();
});

test("a hidden indicator takes its whole panel along, and the note speaks of what is left", async () => {
  const screen = await render(<IndicatorCombinationLessonDemo />);
  await expect.element(screen.getByText("最近值 65.8")).toBeVisible();
  await screen.getByRole("button", { name: "RSI (5)" }).click();
  await expect.element(screen.getByText("最近值")).not.toBeInTheDocument();
  await expect.element(screen.getByText("现在只有价格和 SMA。")).toBeVisible();
});

test("zones are hidden one by one, and then a hint takes their place", async () => {
  const screen = await render(<KeyLevelsLessonDemo />);
  await screen.getByRole("button", { name: "隐藏阻力候选区" }).click();
  await expect.element(screen.getByText("下方合成参考范围 94–96")).toBeVisible();
  await expect.element(screen.getByText("上方合成参考范围 102–104")).not.toBeInTheDocument();
  await screen.getByRole("button", { name: "隐藏支撑候选区" }).click();
  await expect.element(screen.getByText("先看看线在哪里反复掉头")).toBeVisible();
});

test("a reminder changes with the card, the others stay", async () => {
  const screen = await render(<MultiSourceDataDemo />);
  const reminders = screen.getByRole("list");
  await expect.element(reminders).toHaveTextContent(/参考期、发布与修订.*交易场所.*共同原始资料/);
  await screen.getByRole("button", { name: "公司披露" }).click();
  await expect.element(reminders).toHaveTextContent(/参考期、发布与修订.*报告期.*共同原始资料/);
});

test("a bond brings what the lesson says, and nothing while a number is missing", async () => {
  const screen = await render(<BondReturnCalculator />);
  const enter = (label: string, value: string) => screen.getByRole("textbox", { name: label }).fill(value);
  for (const [label, value] of [
    ["面值", "1,000"],
    ["买入价格", "950"],
    ["每年票息", "50"],
    ["持有年数", "2"],
    ["卖出价格", "970"],
  ] as const)
    await enter(label, value);
  await expect.element(screen.getByText("5.3%")).toBeVisible();
  await expect.element(screen.getByText("+12.6%")).toBeVisible();
  await enter("卖出价格", "850");
  await expect.element(screen.getByText("0.0%", { exact: true })).toBeVisible();
  await enter("卖出价格", "800");
  await expect.element(screen.getByText("−5.3%")).toBeVisible();
  await enter("持有年数", "1.5");
  await expect.element(screen.getByRole("alert")).toHaveTextContent("请填 1 到 100 的整数。");
  await expect.element(screen.getByText("简化总回报")).not.toBeInTheDocument();
});
