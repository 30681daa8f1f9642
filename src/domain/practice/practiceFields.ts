import { typedNumber } from "../base/typedNumber";
import { withFittingStrikes } from "../options/fittingStrikes";
import {
  type OptionStrategy,
  optionStrategyLabels,
  payoffFields,
  type PayoffInput,
  type StrategyField,
  strategyFields,
} from "../options/optionStrategies";
import type { PracticeInput } from "./practiceCase";
import { practiceRuleProfiles } from "./ruleSimulator";

export const practiceToolLabels: Readonly<Record<PracticeInput["kind"], string>> = {
  scenario: "价格情景",
  simulator: "规则策略回放",
  options: "期权到期盈亏",
};

export interface PracticeField {
  readonly key: Exclude<keyof PracticeInput, "kind" | "pricesText" | "strategy" | "optionStrategy">;
  readonly label: string;
  readonly unit: string;
}

/** The numbers that the chosen tool asks for. What was typed for others waits behind them. */
export function practiceFields({ kind, optionStrategy }: PracticeInput): PracticeField[] {
  if (kind === "scenario") return [{ key: "amplitude", label: "情景幅度", unit: "（%）" }];
  if (kind === "simulator")
    return [
      { key: "initialCash", label: "练习初始资金", unit: "（USD）" },
      { key: "feeBps", label: "费用", unit: "（bps）" },
      { key: "slippageBps", label: "滑点", unit: "（bps）" },
    ];
  return [
    { key: "quantity", label: "组合约组数", unit: "（每组乘数 100）" },
    ...strategyFields(optionStrategy).map(({ key, label, unit }) => ({
      key: nameOf(key),
      label,
      unit,
    })),
  ];
}

/** Chooses the strategy, and moves strikes that don't fit it. */
export function withTeachingStrategy(input: PracticeInput, optionStrategy: OptionStrategy): Partial<PracticeInput> {
  const typed = payoffFields.map(({ key }) => [key, typedNumber(input[nameOf(key)])] as const);
  const prices = Object.fromEntries(typed) as Omit<PayoffInput, "strategy">;
  const fitting = withFittingStrikes({ ...prices, strategy: optionStrategy });
  const moved = typed.filter(([key, price]) => Number.isFinite(fitting[key]) && fitting[key] !== price);
  return { optionStrategy, ...Object.fromEntries(moved.map(([key]) => [nameOf(key), String(fitting[key])])) };
}

function nameOf(key: StrategyField["key"]) {
  return key === "underlyingPrice" ? ("spot" as const) : key;
}

interface InputLine {
  readonly label: string;
  /** Empty for words. */
  readonly unit: string;
  readonly value: string;
}

/** What went into a version, line by line as its form shows it. */
export function practiceInputLines(input: PracticeInput): InputLine[] {
  const { kind, pricesText, strategy, optionStrategy } = input;
  const choice = {
    scenario: [],
    simulator: [{ label: "固定教学规则", unit: "", value: practiceRuleProfiles[strategy].label }],
    options: [{ label: "期权教学策略", unit: "", value: optionStrategyLabels[optionStrategy] }],
  };
  return [
    { label: "练习工具", unit: "", value: practiceToolLabels[kind] },
    ...choice[kind],
    ...(kind === "options" ? [] : [{ label: "手动价格序列", unit: "（USD / 单位标的）", value: pricesText.trim() }]),
    ...practiceFields(input).map(({ key, label, unit }) => ({ label, unit, value: input[key].trim() })),
  ];
}

export interface ChangedInput extends Pick<InputLine, "label" | "unit"> {
  /** Missing where the tool of that side doesn't ask for it. */
  readonly before: string | undefined;
  readonly after: string | undefined;
}

/** The lines that differ. Of long texts only the place where they part. */
export function changedInputs(before: PracticeInput, after: PracticeInput): ChangedInput[] {
  const [left, right] = [practiceInputLines(before), practiceInputLines(after)];
  const valueIn = (lines: typeof left, sought: string) => lines.find(({ label }) => label === sought)?.value;
  return [...new Map([...left, ...right].map((line) => [line.label, line])).values()]
    .map(({ label, unit }) => ({ label, unit, before: valueIn(left, label), after: valueIn(right, label) }))
    .filter((line) => line.before !== line.after)
    .map((line) => ({
      ...line,
      before: line.before && excerptAt(line.before, line.after),
      after: line.after && excerptAt(line.after, line.before),
    }));
}

const excerptLength = 40;
const lead = 12;

function excerptAt(text: string, other = ""): string {
  if (text.length <= excerptLength) return text;
  let same = 0;
  while (same < text.length && text[same] === other[same]) same += 1;
  const start = Math.max(0, Math.min(same - lead, text.length - excerptLength));
  const end = start + excerptLength;
  return `${start > 0 ? "…" : ""}${text.slice(start, end)}${end < text.length ? "…" : ""}`;
}
