import { useMemo, useState } from "react";
import { useLocation, useNavigate } from "react-router";
import { useMarketQuotes } from "../../cloud/market/useMarketQuotes";
import { builtInAssets } from "../../domain/market/builtInAssets";
import { mergeInstruments } from "../../domain/market/instrument";
import { type CategoryFilter, instrumentCategories, instrumentSearch } from "../../domain/market/instrumentSearch";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Chips } from "../../ui/primitives/Chips";
import { EmptyState } from "../../ui/primitives/EmptyState";
import { Columns, Page } from "../../ui/primitives/Page";
import { PageBackLink } from "../../ui/primitives/PageBackLink";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { Tag } from "../../ui/primitives/Tag";
import { TextField } from "../../ui/primitives/TextField";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { AssetRow } from "./AssetRow";
import { QuoteStatusPanel } from "./QuoteStatusPanel";

const pageSize = 50;

export function PaperMarketPage() {
  const translate = useInterfaceText();
  const feed = useMarketQuotes();
  const { query, category, filter } = useAddressedFilter();
  const [visible, setVisible] = useState(pageSize);
  const instruments = useMemo(() => mergeInstruments(builtInAssets, feed.symbols), [feed.symbols]);
  const search = useMemo(() => instrumentSearch(instruments), [instruments]);
  const shares = useMemo(() => search("", "股票").length, [search]);
  const matches = search(query, category);
  const change = (newQuery: string, newCategory: CategoryFilter) => {
    setVisible(pageSize);
    filter(newQuery, newCategory);
  };
  return (
    <Page>
      <Columns widths="360px 1fr" sticky="first">
        <>
          <PageHeading
            back={<PageBackLink to="/portfolio" />}
            eyebrow="PAPER MARKET"
            title="模拟资产"
            subtitle="真实参考报价 · 虚拟资金买卖；请核对来源与报价日期。"
            right={<Tag>{translate("模拟交易")}</Tag>}
          />
          <TextField
            label={<span className="visually-hidden">{translate("搜索资产代码或名称")}</span>}
            type="search"
            icon="search"
            placeholder={translate("搜索代码或资产名称")}
            autoComplete="off"
            value={query}
            onChange={(text) => change(text, category)}
          />
          <Chips
            label={translate("资产类别")}
            options={instrumentCategories.map((value) => ({ value, label: translate(value) }))}
            value={category}
            onChange={(chosen) => change(query, chosen)}
          />
          <div className="stack">
            <Button variant="secondary" to="/portfolio/options">
              {translate("期权模拟买卖 · 同一账户")}
            </Button>
            <QuoteStatusPanel feed={feed} />
          </div>
        </>
        <>
          <p className="note" role="status">
            {translate(
              "已发布目录 {0} 只美股，匹配 {1} 项；报价缺失或过期时仍保留代码，暂停成交。",
              shares,
              matches.length,
            )}
            {feed.stockCoverage?.hasMore && translate("上游超过本次发布容量，目录非完整全市场。")}
          </p>
          {matches.length === 0 ? (
            <EmptyState icon="search" title={translate("没有找到匹配的资产")}>
              <p>{translate("调整搜索词或类别后再试。")}</p>
              <Button variant="text" onClick={() => change("", "全部")}>
                {translate("清除筛选")}
              </Button>
            </EmptyState>
          ) : (
            <ul>
              {matches.slice(0, visible).map((asset) => (
                <AssetRow key={asset.symbol} asset={asset} quote={feed.quotes.get(asset.symbol)} />
              ))}
            </ul>
          )}
          {matches.length > visible && (
            <Button variant="secondary" onClick={() => setVisible(visible + pageSize)}>
              {translate("显示更多（{0} / {1}）", visible, matches.length)}
            </Button>
          )}
          <Card tone="quiet">
            <p>{translate("此列表提供公开行情参考；买卖只使用虚拟资金并记录到本机，不连接券商或交易所下单。")}</p>
          </Card>
        </>
      </Columns>
    </Page>
  );
}

/** The filter stands in the address, so that a reload, a shared link and the way back find it again. */
function useAddressedFilter() {
  const { search, hash, state } = useLocation();
  const navigate = useNavigate();
  // What is typed shows at once; the address follows.
  const [{ query, category }, setFilter] = useState(() => readFilter(new URLSearchParams(search)));
  const filter = (newQuery: string, newCategory: CategoryFilter) => {
    setFilter({ query: newQuery, category: newCategory });
    const parameters = new URLSearchParams(search);
    parameters.delete("q");
    parameters.delete("category");
    if (newQuery) parameters.set("q", newQuery);
    if (newCategory !== "全部") parameters.set("category", newCategory);
    const options = { replace: true, state, preventScrollReset: true, flushSync: true };
    void navigate({ search: parameters.toString(), hash }, options);
  };
  return { query, category, filter };
}

function readFilter(parameters: URLSearchParams): { query: string; category: CategoryFilter } {
  const category = instrumentCategories.find((known) => known === parameters.get("category"));
  return { query: parameters.get("q") ?? "", category: category ?? "全部" };
}
