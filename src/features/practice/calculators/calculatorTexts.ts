import type { CalculatorInput } from "../../../domain/practice/calculators";

export type CalculatorKind = CalculatorInput["calculatorKind"];

/** Of all but the last. */
const moneyNote =
  "以美元计价，名义年利率按月复利，月末投入，期限四舍五入到整月。不含通胀、税费；固定利率为假设，不代表可获得收益。";

export const calculators: Readonly<Record<CalculatorKind, { title: string; use: string; note: string }>> = {
  compound: { title: "复利计算器", use: "查看本金、投入与复利假设", note: moneyNote },
  savings: { title: "储蓄目标计算器", use: "估算目标所需月投入", note: moneyNote },
  retirement: { title: "退休规划计算器", use: "比较期限与每月投入", note: moneyNote },
  "social-security": {
    title: "美国社保领取估算",
    use: "比较领取月份与假设现值",
    note: "沿用参考版美国模型：SSA 2022 生命表，2025 Trustees Report。仅比较假设下的现值，不含税费、配偶福利和未来政策变化。",
  },
};

export const calculatorKinds = Object.keys(calculators) as CalculatorKind[];
