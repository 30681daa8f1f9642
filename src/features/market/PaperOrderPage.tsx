import { type FormEvent, useState } from "react";
import { useParams, useSearchParams } from "react-router";
import { useMarketQuotes } from "../../cloud/market/useMarketQuotes";
import { lookupCatalogInstrument } from "../../domain/market/builtInAssets";
import { type Instrument, instrumentNotional, quantityStep, type TradeSide } from "../../domain/market/instrument";
import { fillPrice } from "../../domain/market/orderTicket";
import { useAppState } from "../../state/appState";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { useFeedbackTrigger } from "../../ui/feedback/useFeedbackTrigger";
import { useOriginNavigate } from "../../ui/navigation/useOriginNavigate";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Alert } from "../../ui/primitives/Feedback";
import { focusFirstError } from "../../ui/primitives/Field";
import { KeyFigure } from "../../ui/primitives/KeyFigure";
import { NotFoundPage } from "../../ui/primitives/NotFoundPage";
import { Page, StickyActions } from "../../ui/primitives/Page";
import { PageBackLink } from "../../ui/primitives/PageBackLink";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { Tag } from "../../ui/primitives/Tag";
import { factSeparator, useInterfaceText } from "../../ui/text/interfaceText";
import { AwaitedPrice } from "./AwaitedPrice";
import { CashShortage } from "./CashShortage";
import { LastSaleNote } from "./LastSaleNote";
import { rememberOrderedSymbol } from "./orderedSymbol";
import { Quantity, useUnit } from "./Quantity";
import { QuantityField } from "./QuantityField";
import { QuoteDetails } from "./QuoteDetails";
import { QuoteStatusPanel } from "./QuoteStatusPanel";
import { Refreshing } from "./Refreshing";
import { formatUsd } from "./quoteTexts";
import { FundingWarning } from "./funding/FundingWarning";
import { unsavedOrderText, usePaperOrder } from "./usePaperOrder";
import "./PaperOrderPage.css";

export function PaperOrderPage() {
  const instrument = lookupCatalogInstrument(useParams()["symbol"]);
  const [query] = useSearchParams();
  const side = query.get("side") === "sell" ? "sell" : "buy";
  return instrument ? (
    <OrderTicket key={`${side} ${instrument.symbol}`} instrument={instrument} side={side} />
  ) : (
    <NotFoundPage />
  );
}

function OrderTicket({ instrument, side }: { instrument: Instrument; side: TradeSide }) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const navigate = useOriginNavigate();
  const armFeedback = useFeedbackTrigger();
  const feed = useMarketQuotes();
  const { paperCash, positions } = useAppState();
  const { symbol, name, category, option } = instrument;
  const isSale = side === "sell";
  const isCoin = category === "加密资产";

  const [typed, setTyped] = useState(isCoin ? { number: 0.001, text: "0.001" } : { number: 1, text: "1" });
  const [message, setMessage] = useState<string>();
  const quantity = typed.text === "" ? 0 : typed.number;
  const unit = useUnit(symbol, quantity);
  const quote = feed.quotes.get(symbol);
  const price = quote && fillPrice(quote, side);
  const held = positions.find((position) => position.symbol === symbol);
  const { busy, placeOrder } = usePaperOrder({ instrument, quote, quantity, leavesWhenFilled: true });

  const messages = {
    quote: "没有可用参考报价，请刷新后再进行模拟成交。",
    quantity: isCoin ? "请输入大于 0 且最多 6 位小数的数量。" : "请输入大于 0 的整数数量。",
    refused: "订单未成交：请核对最新报价、可用资金或持仓后重试。",
    unsaved: unsavedOrderText,
  };

  async function confirm(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    const form = event.currentTarget;
    const giveFeedback = armFeedback();
    setMessage(undefined);
    const outcome = await placeOrder(side);
    // The learner may be on another page by now.
    if (!outcome || !form.isConnected) return;
    if (outcome === "filled") {
      rememberOrderedSymbol(symbol);
      giveFeedback("order");
      // Going back leads past the ticket, which would offer the same order again.
      navigate("/portfolio", { replace: true }, null, true);
    } else {
      setMessage(messages[outcome]);
      requestAnimationFrame(() => focusFirstError(form));
    }
  }

  const awaits = !quote && feed.waiting;
  const hasAmount = price !== undefined && Number.isFinite(quantity);
  const amount = hasAmount ? instrumentNotional(instrument, quantity, price) : undefined;
  const amountLabel = translate(isSale ? "预计回收金额" : "预计金额");

  return (
    <Page>
      <div className="order-page">
        <PageHeading
          back={<PageBackLink to={`/asset/${encodeURIComponent(symbol)}`} />}
          eyebrow="PAPER ORDER"
          title={isSale ? "模拟卖出" : "模拟买入"}
          subtitle={name + factSeparator + symbol}
          right={<Tag tone="green">{translate("仅演示")}</Tag>}
        />
        <div className="stack">
          <FundingWarning />
          <QuoteStatusPanel feed={feed} />
        </div>
        <form className="order-ticket" noValidate onSubmit={(event) => void confirm(event)}>
          <KeyFigure
            label={translate("模拟成交参考价")}
            aside={<Refreshing feed={feed} />}
            value={<AwaitedPrice price={price} awaits={awaits} />}
            size="price"
          >
            <QuoteDetails quote={quote} instrument={instrument} isAwaited={awaits} />
            <p>{translate("确认时使用页面当前可用参考价，非实时报价且不代表真实可成交价格。")}</p>
          </KeyFigure>
          <QuantityField
            label={translate(isSale ? "卖出数量" : "买入数量")}
            step={quantityStep(instrument)}
            max={isSale ? held?.quantity : undefined}
            value={typed.number}
            onChange={(number, text) => {
              setTyped({ number, text });
              setMessage(undefined);
            }}
            busy={busy}
            estimate={amount === undefined ? "" : `${amountLabel} ${formatUsd(amount)}`}
            after={unit}
            error={message === messages.quantity && translate(message)}
            help={
              isSale ? (
                <>
                  {choose("可卖数量：", "You can sell: ")}
                  <Quantity symbol={symbol} quantity={held?.quantity ?? 0} />
                </>
              ) : (
                translate("可用模拟现金：{0}", formatUsd(paperCash))
              )
            }
          />
          <p className="ends order-estimate">
            <strong>
              {amountLabel}
              <span className="visually-hidden">{choose("：", ": ")}</span>
            </strong>
            <strong>
              <AwaitedPrice price={amount} awaits={awaits} />
            </strong>
          </p>
          {!isSale && <LastSaleNote instrument={instrument} />}
          {option && <p className="note">{translate("每点权利金 ×100美元 / 张 · 非实时")}</p>}
          {isSale && !held && <p className="secondary">{translate("当前没有可卖出的模拟持仓。")}</p>}
          <StickyActions>
            <Button type="submit" busy={busy} disabled={!quote || (isSale && !held)} data-belated-press="off">
              {translate(busy ? "正在处理…" : isSale ? "确认模拟卖出" : "确认模拟买入")}
            </Button>
            {message && message !== messages.quantity && <Alert>{translate(message)}</Alert>}
          </StickyActions>
          {!isSale && <CashShortage instrument={instrument} cost={amount} />}
        </form>
        <Card tone="notice">
          <h2>{translate("仅更新本机模拟账本")}</h2>
          <p>{translate("使用公开参考报价，仅操作虚拟资金，不向券商或交易所提交订单。")}</p>
        </Card>
      </div>
    </Page>
  );
}
