import { useLocation, useParams } from "react-router";
import { useMarketQuotes } from "../../cloud/market/useMarketQuotes";
import { lookupCatalogInstrument } from "../../domain/market/builtInAssets";
import type { Instrument } from "../../domain/market/instrument";
import { quoteChangePercent, type ReferenceQuote } from "../../domain/market/referenceQuote";
import { Icon } from "../../ui/icons/Icon";
import { Amount } from "../../ui/primitives/Amount";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { KeyFigure } from "../../ui/primitives/KeyFigure";
import { NotFoundPage } from "../../ui/primitives/NotFoundPage";
import { Page } from "../../ui/primitives/Page";
import { PageBackLink } from "../../ui/primitives/PageBackLink";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { Tag } from "../../ui/primitives/Tag";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { AssetChartPanel } from "./AssetChartPanel";
import { QuoteDetails } from "./QuoteDetails";
import { QuoteStatusPanel } from "./QuoteStatusPanel";
import { formatUsd, signOf } from "./quoteTexts";
import "./AssetDetailPage.css";

export function AssetDetailPage() {
  const instrument = lookupCatalogInstrument(useParams()["symbol"]);
  return instrument ? <AssetDetail instrument={instrument} /> : <NotFoundPage />;
}

function AssetDetail({ instrument: { symbol, name, category, option } }: { instrument: Instrument }) {
  const translate = useInterfaceText();
  const { state } = useLocation();
  const feed = useMarketQuotes();
  const quote = feed.quotes.get(symbol);
  const address = encodeURIComponent(symbol);
  return (
    <Page>
      <PageHeading
        back={<PageBackLink to={state?.backTo === "/portfolio" ? "/portfolio" : "/assets"} />}
        eyebrow={`${translate(category).toUpperCase()} · DEMO`}
        title={name}
        subtitle={symbol}
        right={<Tag tone="green">{translate("模拟账户")}</Tag>}
      />
      <QuoteStatusPanel feed={feed} />
      <div className="asset-detail">
        <KeyFigure
          label={translate("公开参考行情 · USD")}
          value={quote ? formatUsd(quote.price) : translate("待报价")}
          size="price"
        >
          <PriceChange quote={quote} />
          <QuoteDetails quote={quote} />
        </KeyFigure>
        <div className="stack">
          {option ? (
            <Card>
              <h2>{translate("期权权利金点值 ×100美元 / 张")}</h2>
              <p>
                {translate("持仓按买价估值，买入用卖价，卖出用买价。源未提供交割物，不模拟行权、指派或自动到期结算。")}
              </p>
              <Button id="option-chain" variant="secondary" to={`/portfolio/options?contract=${address}`}>
                {translate("查看当前期权链与统一账户")}
              </Button>
            </Card>
          ) : (
            <AssetChartPanel key={symbol} symbol={symbol} quote={quote} />
          )}
        </div>
        <div className="stack">
          <Card tone="quiet">
            <h2>{translate("模拟账户说明")}</h2>
            <p>{translate("使用参考报价模拟成交，只更新本机虚拟资金和持仓。")}</p>
          </Card>
          <Button id="buy" to={`/paper-order/${address}`}>
            {translate("模拟买入")}
            <Icon name="arrow" size={21} />
          </Button>
        </div>
      </div>
    </Page>
  );
}

function PriceChange({ quote }: { quote: ReferenceQuote | undefined }) {
  const translate = useInterfaceText();
  const change = quoteChangePercent(quote);
  return (
    <Amount trend={change === undefined ? 0 : change < 0 ? -1 : 1}>
      {change === undefined
        ? translate("涨跌幅暂无")
        : translate("{0}{1}% 参考变化", signOf(change), Math.abs(change).toFixed(2))}
    </Amount>
  );
}
