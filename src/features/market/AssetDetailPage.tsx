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
import { Page, StickyActions } from "../../ui/primitives/Page";
import { PageBackLink } from "../../ui/primitives/PageBackLink";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { Tag } from "../../ui/primitives/Tag";
import { Threads } from "../../ui/primitives/Threads";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { AssetChartPanel } from "./AssetChartPanel";
import { AwaitedPrice } from "./AwaitedPrice";
import { QuoteDetails } from "./QuoteDetails";
import { QuoteStatusPanel } from "./QuoteStatusPanel";
import { Refreshing } from "./Refreshing";
import { percentChange } from "./quoteTexts";
import "./AssetDetailPage.css";

export function AssetDetailPage() {
  const instrument = lookupCatalogInstrument(useParams()["symbol"]);
  return instrument ? <AssetDetail instrument={instrument} /> : <NotFoundPage />;
}

function AssetDetail({ instrument }: { instrument: Instrument }) {
  const translate = useInterfaceText();
  const { state } = useLocation();
  const feed = useMarketQuotes();
  const { symbol, name, category, option } = instrument;
  const quote = feed.quotes.get(symbol);
  const awaits = !quote && feed.waiting;
  const address = encodeURIComponent(symbol);
  return (
    <Page>
      <div className="asset-detail">
        <PageHeading
          back={<PageBackLink to={state?.backTo === "/portfolio" ? "/portfolio" : "/assets"} />}
          eyebrow={`${translate(category).toUpperCase()} · DEMO`}
          title={name}
          subtitle={symbol}
          right={<Tag tone="green">{translate("模拟账户")}</Tag>}
        />
        <QuoteStatusPanel feed={feed} />
        <KeyFigure
          label={translate("公开参考行情 · USD")}
          aside={<Refreshing feed={feed} />}
          value={<AwaitedPrice price={quote?.price} awaits={awaits} />}
          size="price"
        >
          <PriceChange quote={quote} awaits={awaits} />
          <QuoteDetails quote={quote} instrument={instrument} isAwaited={awaits} />
        </KeyFigure>
        <div className="stack asset-chart">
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
            <AssetChartPanel key={symbol} instrument={instrument} quote={quote} awaits={awaits} />
          )}
        </div>
        <Card tone="quiet">
          <h2>{translate("模拟账户说明")}</h2>
          <p>{translate("使用参考报价模拟成交，只更新本机虚拟资金和持仓。")}</p>
        </Card>
        <StickyActions>
          <Button id="buy" to={`/paper-order/${address}`}>
            {translate("模拟买入")}
            <Icon name="arrow" size={21} />
          </Button>
        </StickyActions>
      </div>
    </Page>
  );
}

function PriceChange({ quote, awaits }: { quote: ReferenceQuote | undefined; awaits: boolean }) {
  const translate = useInterfaceText();
  const change = quoteChangePercent(quote);
  const none = translate("涨跌幅暂无");
  return (
    <Amount trend={change === undefined ? 0 : change < 0 ? -1 : 1}>
      {change !== undefined ? (
        translate("{0} 参考变化", percentChange(change))
      ) : awaits ? (
        <Threads like={translate("{0} 参考变化", "+0.00%")}>{none}</Threads>
      ) : (
        none
      )}
    </Amount>
  );
}
