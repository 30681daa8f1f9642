/*
 * Shows the value of the simulated account with its unrealized result, links to the trading pages,
 * and a breakdown that can be opened. The figures come ready-made from the valuation, cash and
 * counts from the app state, and the formatting from the chosen display currency. A figure the
 * valuation leaves undefined is replaced by a placeholder, which depends on whether quotes are
 * still awaited.
 */
import type { MarketQuotes } from "../../cloud/market/useMarketQuotes";
import { initialPaperCash } from "../../domain/market/fundingLedger";
import type { Holding } from "../../domain/market/holding";
import type { PaperValuation } from "../../domain/market/paperOrder";
import { useAppState } from "../../state/appState";
import { useDisplayCurrency } from "../../ui/device/displayCurrency";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Icon } from "../../ui/icons/Icon";
import { Amount } from "../../ui/primitives/Amount";
import { Button } from "../../ui/primitives/Button";
import { Details } from "../../ui/primitives/Details";
import { KeyFigure } from "../../ui/primitives/KeyFigure";
import { Metric, MetricList } from "../../ui/primitives/MetricList";
import { InkPanel } from "../../ui/primitives/Panel";
import { Threads } from "../../ui/primitives/Threads";
import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";
import { LastSales } from "./LastSaleNote";
import { Refreshing } from "./Refreshing";
import { MoreLink } from "./MoreLink";
import { UnpricedHoldings } from "./UnpricedHoldings";

/**
 * The valuation is worked out by the caller, and nothing here checks it against the holdings or
 * the feed; all three should describe the same moment.
 */
interface AccountSummaryProps {
  holdings: readonly Holding[];
  valuation: PaperValuation;
  feed: MarketQuotes;
}

/** What the paper account is worth, what it is made of, and the ways to trade. */
export function AccountSummary({ holdings, valuation, feed }: AccountSummaryProps) {
  const { paperCash, positions, orders } = useAppState();
  const { currency, rateDate, format, signed } = useDisplayCurrency();
  const translate = useInterfaceText();
  const choose = useTextChoice();
  // Stands for figures that can't be given without prices. It is also the text inside the threads
  // while quotes are awaited.
  const unavailable = choose("待估值", "Unavailable");
  /** Shows threads until it is known whether there will be a figure. */
  const missing = (like: string) => (feed.waiting ? <Threads like={like}>{unavailable}</Threads> : unavailable);
  // Only undefined counts as missing; an account worth 0 is shown as a formatted zero. The
  // formatted 1000 is a sample in the display currency for the threads to resemble, never a figure
  // of the account.
  const value = (dollars: number | undefined) => (dollars === undefined ? missing(format(1000)) : format(dollars));
  // Like `value`, but for gains and losses: the number also goes to Amount as its trend, and the
  // sample is a signed 10, in keeping with the shorter signed figures.
  const change = (dollars: number | undefined) =>
    dollars === undefined ? missing(signed(10)) : <Amount trend={dollars}>{signed(dollars)}</Amount>;
  // Grants and net funding don't wait for quotes, so a missing one reads as still to be checked at
  // once, without threads even while the feed is waiting.
  const funding = (dollars: number | undefined) => (dollars === undefined ? translate("待核对") : format(dollars));
  // Shared by the panel and the breakdown, which show the same unrealizedPnl and so must name it
  // alike.
  const unrealizedLabel = choose("模拟浮动盈亏", "Simulated unrealized P&L");
  return (
    <>
      <InkPanel>
        <KeyFigure
          label={choose("模拟账户总资产", "Simulated account value")}
          aside={<Refreshing feed={feed} />}
          value={value(valuation.accountValue)}
          size="account"
        />
        <p className="secondary">
          {unrealizedLabel} <strong>{change(valuation.unrealizedPnl)}</strong>
        </p>
        <LastSales holdings={holdings} />
        <UnpricedHoldings holdings={holdings} feed={feed} />
        <p className="note">
          {currency !== "USD" && (
            <>
              {choose("参考汇率", "Reference rates")}
              {factSeparator}
              <time>{rateDate}</time>
              {factSeparator}
            </>
          )}
          {translate("持仓按公开参考报价估值 · 现金与交易仍为虚拟模拟")}
        </p>
      </InkPanel>
      <Button to="/assets">
        <Icon name="plus" /> {translate("模拟买入美股 / 期权 / 加密资产")}
      </Button>
      <Button to="/portfolio/options" variant="secondary">
        {translate("期权模拟买卖 · 同一账户")}
      </Button>
      <div className="ends secondary">
        <MoreLink to="/portfolio/ledger">{translate("资金流水")}</MoreLink>
        <span>{translate("{0} 项持仓 · {1} 笔模拟订单", positions.length, orders.length)}</span>
      </div>
      <Details summary={translate("账户明细与任务赠款")}>
        <MetricList>
          <Metric label={choose("可用模拟现金", "Available simulated cash")}>{format(paperCash)}</Metric>
          <Metric label={choose("持仓参考市值", "Estimated position value")}>{value(valuation.marketValue)}</Metric>
          <Metric label={unrealizedLabel}>{change(valuation.unrealizedPnl)}</Metric>
          <Metric label={translate("投资净盈亏")}>{change(valuation.investmentPnl)}</Metric>
          <Metric label={translate("任务赠款累计")}>{funding(valuation.grants)}</Metric>
          <Metric label={translate("累计净投入")}>{funding(valuation.netFunding)}</Metric>
        </MetricList>
        <p className="note">
          {translate(
            "投资净盈亏＝总资产－初始资金 {0}－任务赠款。赠款不算投资收益；报价日期和来源见持仓。缺价时总资产与盈亏待估值。",
            format(initialPaperCash),
          )}
        </p>
      </Details>
    </>
  );
}
