import { useState } from "react";
import { useSearchParams } from "react-router";
import { savedPriceLab } from "../../domain/practice/priceLabRun";
import { useAppState, useAppStateOnce } from "../../state/appState";
import { OptionPriceChangeLab } from "./priceLab/OptionPriceChangeLab";
import { AnalysisReportPage } from "./report/AnalysisReportPage";

/** Analyses of options: reports on charts, and the lab for its own records and on request. */
export function OptionsAnalysisPage() {
  const { accountStorageKey, accountEpoch } = useAppState();
  const [query] = useSearchParams();
  return <ChosenPage key={[accountStorageKey, accountEpoch, query.get("record"), query.get("mode")].join()} />;
}

/** The choice holds while the page is open: the record that it came from may drop out of a full list by the next save. */
function ChosenPage() {
  const readOnce = useAppStateOnce();
  const [query] = useSearchParams();
  const isAsked = query.get("mode") === "calculator";
  const [isLab, setLab] = useState(
    () => isAsked || savedPriceLab(readOnce().localActivities, query.get("record")) !== undefined,
  );
  return isLab ? <OptionPriceChangeLab onRecordDeleted={() => setLab(isAsked)} /> : <AnalysisReportPage />;
}
