import { useCallback, useDeferredValue, useMemo } from "react";
import { useMarketQuotes } from "../../cloud/market/useMarketQuotes";
import { builtInAssets } from "../../domain/market/builtInAssets";
import { mergeInstruments } from "../../domain/market/instrument";
import { instrumentCategories, instrumentSearch } from "../../domain/market/instrumentSearch";
import { settings } from "../../platform/settings/builtSettings";
import { Icon } from "../../ui/icons/Icon";
import { useTypedQuery } from "../../ui/navigation/useTypedQuery";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Chips } from "../../ui/primitives/Chips";
import { Columns, Page } from "../../ui/primitives/Page";
import { PageBackLink } from "../../ui/primitives/PageBackLink";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { Tag } from "../../ui/primitives/Tag";
import { TextField } from "../../ui/primitives/TextField";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { type AssetFilter, AssetMatches, everything } from "./AssetMatches";
import { QuoteStatusPanel } from "./QuoteStatusPanel";
import "./PaperMarketPage.css";

export function PaperMarketPage() {
  const translate = useInterfaceText();
  const feed = useMarketQuotes();
  const [filter, setFilter] = useAddressedFilter();
  // The whole market arrives at once; the page stays at hand while its list is made.
  const symbols = useDeferredValue(feed.symbols);
  const quotes = useDeferredValue(feed.quotes);
  const search = useMemo(() => instrumentSearch(mergeInstruments(builtInAssets, symbols)), [symbols]);
  return (
    <Page>
      <div className="paper-market">
        <Columns widths="360px 1fr" sticky="first" search={filter}>
          <>
            <PageHeading
              back={<PageBackLink to="/portfolio" />}
              eyebrow="PAPER MARKET"
              title="模拟资产"
              subtitle={
                settings.hasSamplePrices
                  ? "合成参考报价 · 虚拟资金买卖；请核对来源与报价日期。"
                  : "真实参考报价 · 虚拟资金买卖；请核对来源与报价日期。"
              }
              right={<Tag>{translate("模拟交易")}</Tag>}
            />
            <TextField
              label={<span className="visually-hidden">{translate("搜索资产代码或名称")}</span>}
              type="search"
              icon="search"
              placeholder={translate("搜索代码或资产名称")}
              autoComplete="off"
              value={filter.query}
              onChange={(query) => setFilter({ ...filter, query })}
            />
            <Chips
              label={translate("资产类别")}
              options={instrumentCategories.map((value) => ({ value, label: translate(value) }))}
              value={filter.category}
              onChange={(category) => setFilter({ ...filter, category })}
            />
            <Button variant="secondary" to="/portfolio/options">
              {translate("期权模拟买卖 · 同一账户")}
              <Icon name="chevronLeft" size={18} />
            </Button>
            <QuoteStatusPanel feed={feed} />
          </>
          <>
            <AssetMatches
              search={search}
              quotes={quotes}
              isAwaited={feed.waiting}
              isPartial={feed.stockCoverage?.hasMore ?? false}
              filter={useDeferredValue(filter)}
              onFilter={setFilter}
            />
            {/* Belongs under the whole list, which is short until the market is here. */}
            {!feed.waiting && (
              <Card tone="quiet">
                <p>{translate("此列表提供公开行情参考；买卖只使用虚拟资金并记录到本机，不连接券商或交易所下单。")}</p>
              </Card>
            )}
          </>
        </Columns>
      </div>
    </Page>
  );
}

/** The filter stands in the address, where a reload, a shared link and the way back find it again. */
function useAddressedFilter() {
  const [parameters, change] = useTypedQuery();
  const filter = useMemo(() => readFilter(parameters), [parameters]);
  const setFilter = useCallback(
    ({ query, category }: AssetFilter) =>
      change({ q: query, category: category === everything.category ? "" : category }),
    [change],
  );
  return [filter, setFilter] as const;
}

function readFilter(parameters: URLSearchParams): AssetFilter {
  const category = instrumentCategories.find((known) => known === parameters.get("category"));
  return { query: parameters.get("q") ?? everything.query, category: category ?? everything.category };
}
