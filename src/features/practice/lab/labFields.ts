import type { LabTool } from "../../../domain/practice/labRun";
import type { ToolInput } from "../../../domain/practice/toolDraft";

interface LabNumber {
  readonly name: "threshold" | "amplitude" | "initialCash" | "feeBps" | "slippageBps";
  readonly label: string;
  readonly min: number;
  readonly max: number;
  /** What an arrow key adds. */
  readonly step: number;
}

const threshold: LabNumber = { name: "threshold", label: "趋势阈值 (%)", min: 0.01, max: 100, step: 1 };

/** The numbers that each tool asks for, with the range in which it can calculate. */
export const labFields: Readonly<Record<LabTool, readonly LabNumber[]>> = {
  scenario: [threshold, { name: "amplitude", label: "情景幅度 (%)", min: 0, max: 100, step: 1 }],
  patterns: [threshold],
  simulator: [
    threshold,
    { name: "initialCash", label: "练习初始资金 (USD)", min: 1, max: 100_000_000, step: 1000 },
    { name: "feeBps", label: "单边费用 (bps)", min: 0, max: 100, step: 1 },
    { name: "slippageBps", label: "单边滑点 (bps)", min: 0, max: 500, step: 1 },
  ],
};

export function isInRange({ name, min, max }: LabNumber, input: ToolInput): boolean {
  const value = input[name] ?? 0;
  return value >= min && value <= max;
}
