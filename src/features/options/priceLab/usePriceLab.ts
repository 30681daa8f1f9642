import { useMemo, useState } from "react";
import { errorText } from "../../../domain/base/errorText";
import { createPriceLabDefaults, withSpot, withStrategy } from "../../../domain/options/priceLabInput";
import { type OptionsAnalysisInput } from "../../../domain/options/analysisInput";
import { computePriceLab, type PriceLabResult } from "../../../domain/options/scenarioAnalysis";

export type PriceLab = ReturnType<typeof usePriceLab>;

/** What the learner has set, and what comes of it. Numbers that were emptied are NaN until something is typed. */
export function usePriceLab(opened: OptionsAnalysisInput | undefined) {
  const [input, setInput] = useState(() => opened ?? createPriceLabDefaults());
  // Typing 15 over 30 days passes 1 day, which must not cost the learner the elapsed days.
  const [elapsed, setElapsed] = useState(input.elapsed);
  const { result, problem } = useMemo(() => calculate(input), [input]);
  return {
    input,
    result,
    problem,
    change: (next: Partial<OptionsAnalysisInput>) => setInput({ ...input, ...next }),
    changeSpot: (spot: number) => setInput(withSpot(input, spot)),
    changeStrategy: (strategy: OptionsAnalysisInput["strategy"]) => setInput(withStrategy(input, strategy)),
    changeDays: (days: number) =>
      setInput({ ...input, days, elapsed: Number.isNaN(days) ? elapsed : Math.max(0, Math.min(elapsed, days)) }),
    changeElapsed: (next: number) => {
      setElapsed(next);
      setInput({ ...input, elapsed: next });
    },
  };
}

function calculate(input: OptionsAnalysisInput): { result?: PriceLabResult; problem?: string } {
  try {
    return { result: computePriceLab(input) };
  } catch (error) {
    return { problem: errorText(error, "请核对参数。") };
  }
}
