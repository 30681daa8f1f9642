import { finite, oneOf, record, text } from "../base/schema";
import {
  computeCompoundGrowth,
  computeSavingsGoal,
  type GrowthProjection,
  retirementProjection,
  type SavingsPlan,
} from "./moneyGrowth";
import { estimateSocialSecurityClaims, type SocialSecurityInput } from "./socialSecurity";

/** One record for all four calculators. Amounts are US dollars, the rate is percent a year, ages and terms are years. */
export type CalculatorInput = {
  calculatorKind: "compound" | "savings" | "retirement" | "social-security";
  initial: number;
  monthly: number;
  rate: number;
  years: number;
  goal: number;
  age: number;
  retirement: number;
  social: SocialSecurityInput;
};

export type CalculatorMetric = { label: string; value: number; unit: string };
export type CalculatorResult = { summary: string; metrics: CalculatorMetric[]; curve: { x: number; y: number }[] };

export const defaultCalculatorInput: Readonly<CalculatorInput> = {
  calculatorKind: "compound",
  initial: 10_000,
  monthly: 200,
  rate: 7,
  years: 10,
  goal: 25_000,
  age: 30,
  retirement: 65,
  social: { dob: "1965-06-15", pia: 2000, sex: 0, mode: "ssa", endAge: 90, discount: 2 },
};

/** What the money calculators make of their numbers. Only a savings plan has a payment. */
export function projectMoney(input: CalculatorInput): GrowthProjection | SavingsPlan {
  const { initial, monthly, rate, years } = input;
  switch (input.calculatorKind) {
    case "savings":
      return computeSavingsGoal(initial, input.goal, rate, years);
    case "retirement":
      return retirementProjection(initial, monthly, rate, input.age, input.retirement);
    default:
      return computeCompoundGrowth(initial, monthly, rate, years);
  }
}

/** Runs the calculator that the input names, in the form in which results are saved. */
export function buildCalculatorResult(input: CalculatorInput): CalculatorResult {
  if (input.calculatorKind === "social-security") return claimResult(input.social);
  const projection = projectMoney(input);
  if ("points" in projection)
    return {
      summary: growthSummary(projection.balance),
      metrics: growthMetrics(projection),
      curve: projection.points.map(({ year, balance }) => ({ x: year, y: balance })),
    };
  const payment = { label: "每月需存入", value: projection.payment, unit: "USD/月" };
  const outlook = projection.possible ? undefined : "零期限不足目标，目标不可达。";
  return {
    summary: growthSummary(projection.balance, outlook),
    metrics: [...growthMetrics(projection), payment],
    curve: [],
  };
}

function claimResult(social: SocialSecurityInput): CalculatorResult {
  const { best, results } = estimateSocialSecurityClaims(social);
  return {
    summary: `美国社保参考估算；最高现值领取年龄 ${best.month} 月龄；名义月福利 ${best.monthly} USD。`,
    metrics: [
      { label: "最高估算现值", value: best.pv, unit: "USD" },
      { label: "该方案月福利", value: best.monthly, unit: "USD/月" },
      { label: "领取月龄", value: best.month, unit: "月龄" },
    ],
    curve: results.map(({ month, pv }) => ({ x: month, y: pv })),
  };
}

function growthSummary(balance: number, outlook = "不含通胀、税费。"): string {
  return `按月复利、月末投入；预计名义余额 ${balance} USD；${outlook}`;
}

function growthMetrics({ balance, principal, interest }: GrowthProjection | SavingsPlan): CalculatorMetric[] {
  return [
    { label: "预计余额", value: balance, unit: "USD" },
    { label: "本金", value: principal, unit: "USD" },
    { label: "利息", value: interest, unit: "USD" },
  ];
}

const storedShape = record({
  calculatorKind: oneOf("compound", "savings", "retirement", "social-security"),
  initial: finite(),
  monthly: finite(),
  rate: finite(),
  years: finite(),
  goal: finite(),
  age: finite(),
  retirement: finite(),
  social: record({ dob: text(0, 10) }),
});

/** A deep copy of an input that its calculator accepts, or nothing. */
export function validateCalculatorInput(value: unknown): CalculatorInput | undefined {
  if (!storedShape(value)) return undefined;
  try {
    const input = structuredClone(value) as CalculatorInput;
    buildCalculatorResult(input);
    return input;
  } catch {
    return undefined;
  }
}
