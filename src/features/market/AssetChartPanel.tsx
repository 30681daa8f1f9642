import { Suspense } from "react";
import type { Instrument } from "../../domain/market/instrument";
import type { ReferenceQuote } from "../../domain/market/referenceQuote";
import { DetailsOnDemand } from "../../ui/primitives/DetailsOnDemand";
import { lazyComponent } from "../../ui/primitives/lazyComponent";
import { LazyPageBoundary } from "../../ui/primitives/LazyPageBoundary";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { AwaitedChart } from "./AwaitedChart";
import { ExternalMarketChart } from "./ExternalMarketChart";

const ReferencePriceChart = lazyComponent("ReferencePriceChart", () => import("./ReferencePriceChart"));

interface AssetChartPanelProps {
  instrument: Instrument;
  quote: ReferenceQuote | undefined;
  /** The quote is still on its way. */
  awaits: boolean;
}

/** The prices that orders are filled at, and on request what another provider shows. */
export function AssetChartPanel({ instrument, quote, awaits }: AssetChartPanelProps) {
  const translate = useInterfaceText();
  const { symbol, category } = instrument;
  const frame = <AwaitedChart isCoin={category === "加密资产"} />;
  return (
    <>
      <LazyPageBoundary resetKey={symbol}>
        <Suspense fallback={frame}>{awaits ? frame : <ReferencePriceChart symbol={symbol} quote={quote} />}</Suspense>
      </LazyPageBoundary>
      <DetailsOnDemand summary={translate("TradingView 独立市场图表（来源不同）")}>
        <ExternalMarketChart symbol={symbol} />
      </DetailsOnDemand>
    </>
  );
}
