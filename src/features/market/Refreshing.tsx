import type { MarketQuotes } from "../../cloud/market/useMarketQuotes";
import { BusyThreads } from "../../ui/primitives/BusyThreads";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Says that the prices are on their way. Later refreshes only show their sign. */
export function Refreshing({ feed: { waiting, loading } }: { feed: MarketQuotes }) {
  const translate = useInterfaceText();
  return waiting ? <Status busy>{translate("正在刷新报价")}</Status> : loading && <BusyThreads />;
}
