import { buildCalculatorResult, type CalculatorInput } from "./calculators";
import { type CourseToolContext, courseToolRegistry } from "./courseTools";
import type { FinanceRun } from "./practiceRun";
import type { NewLocalActivity } from "./localActivities";
import { createRunHeader } from "./runHeader";

/** A calculation with all its assumptions and numbers, as the learner keeps it. */
export function financeActivity(input: CalculatorInput, teaching: CourseToolContext | undefined): NewLocalActivity {
  const result = buildCalculatorResult(input);
  const run: FinanceRun = {
    ...createRunHeader(undefined, "manual", "local-v2"),
    ...(teaching && { teaching }),
    kind: "finance",
    input: structuredClone(input),
    result,
  };
  return {
    kind: "finance",
    title: `${courseToolRegistry[input.calculatorKind].title} · 完整假设`,
    summary: result.summary,
    run,
  };
}
