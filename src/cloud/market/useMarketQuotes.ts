import { useEffect, useSyncExternalStore } from "react";
import type { DailyOptionsFeed } from "../../domain/market/optionsFeed";
import type { StockDirectory } from "../../domain/market/stockDirectory";
import { onReturn } from "../../platform/learnerReturn";
import { shared } from "../../platform/stoppable";
import { emptyMarket, type MarketQuoteState, marketQuoteStore } from "./marketQuoteStore";
import { currentMarketView, type MarketView } from "./marketView";

export interface MarketQuotes extends MarketView {
  readonly stockCoverage: StockDirectory["coverage"];
  readonly optionsSnapshot: DailyOptionsFeed | null;
  readonly loading: boolean;
  /** Until the first answer: a missing price is on its way, and nothing has failed. */
  readonly waiting: boolean;
  readonly error: string | null;
  readonly canRefresh: boolean;
  readonly refresh: () => void;
}

/** The store refuses a refresh within a minute, so one a minute has to come a little later. */
const refreshInterval = 60_500;
const emptyView: MarketView = { quotes: new Map(), symbols: [] };

/** The published prices, kept up to date while the page is looked at. Not active, it knows none and asks for none. */
export function useMarketQuotes(active = true): MarketQuotes {
  const state = useSyncExternalStore(
    active ? marketQuoteStore.subscribe : subscribeToNothing,
    active ? marketQuoteStore.get : getEmptyMarket,
  );
  useEffect(() => {
    if (!active) return undefined;
    void marketQuoteStore.refresh();
    return keepUpToDate();
  }, [active]);
  const { stocks, options, loading, hasAnswered, error, canRefresh } = state;
  const { quotes, symbols } = active ? currentMarketView(state) : emptyView;
  return {
    quotes,
    symbols,
    stockCoverage: stocks?.coverage,
    optionsSnapshot: options,
    loading,
    waiting: active && !hasAnswered,
    error,
    canRefresh,
    refresh,
  };
}

function refresh(): void {
  void marketQuoteStore.refresh(true);
}

/** Pages that show prices together share one timer. */
const keepUpToDate = shared((signal) => {
  const timer = setInterval(refreshOnVisible, refreshInterval);
  signal.addEventListener("abort", () => clearInterval(timer));
  onReturn((to) => (to === "page" ? void marketQuoteStore.refresh() : refreshAfterFailure()), signal);
});

function refreshOnVisible(): void {
  if (document.visibilityState === "visible") void marketQuoteStore.refresh();
}

/** Whoever lost the connection for a moment doesn't wait a minute for prices. */
function refreshAfterFailure(): void {
  if (marketQuoteStore.get().error !== null) refresh();
}

function subscribeToNothing() {
  return () => {};
}

function getEmptyMarket(): MarketQuoteState {
  return emptyMarket;
}
