import { Suspense, useState } from "react";
import type { ReferenceQuote } from "../../domain/market/referenceQuote";
import { Details } from "../../ui/primitives/Details";
import { lazyComponent } from "../../ui/primitives/lazyComponent";
import { LazyPageBoundary } from "../../ui/primitives/LazyPageBoundary";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { ExternalMarketChart } from "./ExternalMarketChart";

const ReferencePriceChart = lazyComponent("ReferencePriceChart", () => import("./ReferencePriceChart"));

interface AssetChartPanelProps {
  symbol: string;
  quote: ReferenceQuote | undefined;
}

/** The prices that orders are filled at, and on request what another provider shows. */
export function AssetChartPanel({ symbol, quote }: AssetChartPanelProps) {
  const translate = useInterfaceText();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <LazyPageBoundary resetKey={symbol}>
        <Suspense fallback={<Status busy>{translate("正在载入同源图表…")}</Status>}>
          <ReferencePriceChart symbol={symbol} quote={quote} />
        </Suspense>
      </LazyPageBoundary>
      <Details
        summary={translate("TradingView 独立市场图表（来源不同）")}
        onToggle={(event) => setOpen(event.currentTarget.open)}
      >
        {isOpen && <ExternalMarketChart symbol={symbol} />}
      </Details>
    </>
  );
}
