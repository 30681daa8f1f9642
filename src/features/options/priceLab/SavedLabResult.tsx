import type { OptionsAnalysisResult } from "../../../domain/options/scenarioAnalysis";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { ProfitTable } from "./PriceLabPosition";

/** As it was saved, never calculated anew: the model may have changed since. */
export function SavedLabResult({
  result: { summary, rows },
}: {
  result: Pick<OptionsAnalysisResult, "summary" | "rows">;
}) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  return (
    <div className="stack">
      <p className="secondary">{compose(summary)}</p>
      <ProfitTable label={translate("原版本保存的整笔结果")} columns={["理论盈亏", "到期盈亏"]} rows={rows} />
    </div>
  );
}
