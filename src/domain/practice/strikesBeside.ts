import { dollars } from "../options/dollarTexts";
import { strategyStrikes } from "../options/optionStrategies";
import { ascending } from "../options/payoff";
import { isSpread } from "../options/priceLabInput";
import type { LocalActivity } from "./localActivities";

/** "$220.00 / $232.50", where a result's summary doesn't name them. Many saved results differ by nothing else. */
export function strikesBeside({ run }: LocalActivity): string | undefined {
  return strikesOf(run)
    ?.map((strike) => dollars(strike))
    .join(" / ");
}

function strikesOf(run: LocalActivity["run"]): number[] | undefined {
  if (run?.kind === "options")
    return run.result.view === "model" ? undefined : ascending(strategyStrikes(run.input.payoff));
  if (run?.kind !== "scenario" || !run.analysisInput) return undefined;
  const { strike, secondStrike } = run.analysisInput;
  return isSpread(run.analysisInput) ? [strike, secondStrike] : [strike];
}
