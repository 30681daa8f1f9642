import { useState } from "react";
import { useSearchParams } from "react-router";
import { useMarketQuotes } from "../../cloud/market/useMarketQuotes";
import { lookupInstrument, optionUnderlyings } from "../../domain/market/instrument";
import { chosenOptions, openOptionChoice, type OptionChoice } from "../../domain/market/optionChoice";
import { isPriced } from "../../domain/market/optionsFeed";
import { hasExpired } from "../../domain/market/tradingCalendar";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Button } from "../../ui/primitives/Button";
import { Columns } from "../../ui/primitives/Page";
import { SelectField } from "../../ui/primitives/SelectField";
import { StatCard, StatRow } from "../../ui/primitives/StatCard";
import { Threads } from "../../ui/primitives/Threads";
import { LegacyOptionArchive } from "./LegacyOptionArchive";
import { OptionFeedStatus } from "./OptionFeedStatus";
import { OptionTrade } from "./OptionTrade";
import { formatUsd } from "./quoteTexts";
import { FundingWarning } from "./funding/FundingWarning";
import "./CurrentOptionsPanel.css";

/**
 * The options of one underlying at their last closing prices. For trading it takes orders for the account that holds shares
 * and coins as well, otherwise it leads there.
 */
export function CurrentOptionsPanel({ trading = false }: { trading?: boolean }) {
  const choose = useTextChoice();
  const feed = useMarketQuotes();
  const [query] = useSearchParams();
  const [choice, setChoice] = useState(() => openOptionChoice(query.get("contract") ?? ""));
  const { expiries, contracts, symbol, listed, instrument, quote } = chosenOptions(
    feed.optionsSnapshot,
    feed.quotes,
    choice,
  );
  /** As after a long weekend. */
  const isTooOld = !quote && isPriced(listed) && !!instrument?.option && !hasExpired(instrument.option.expiry);
  const pick = (change: Partial<OptionChoice>) => setChoice({ ...choice, contract: "", ...change });
  const price = (dollars: number | null) => (dollars === null ? "—" : formatUsd(dollars));

  return (
    <section
      className="stack"
      aria-label={
        trading
          ? choose("统一期权模拟账户", "Unified options paper account")
          : choose("公开期权日终行情", "Public options EOD quotes")
      }
    >
      <h2 className={trading ? "visually-hidden" : undefined}>
        {trading
          ? choose("期权模拟买卖", "Options paper trading")
          : choose("美股期权日终行情", "US options EOD quotes")}
      </h2>
      <Columns widths="400px 1fr">
        <>
          {trading && <FundingWarning />}
          <OptionFeedStatus feed={feed} trading={trading} />
          <div className="option-choice">
            <SelectField
              label={choose("标的", "Underlying")}
              options={optionUnderlyings.map((underlying) => ({ value: underlying, label: underlying }))}
              value={choice.underlying}
              onChange={(underlying) => pick({ underlying, expiry: "" })}
            />
            <SelectField
              label={choose("方向", "Right")}
              options={[
                { value: "", label: "Call / Put" },
                { value: "call", label: "Call" },
                { value: "put", label: "Put" },
              ]}
              value={choice.right}
              onChange={(right) => pick({ right })}
            />
            <SelectField
              label={choose("到期日", "Expiry")}
              options={[
                { value: "", label: choose("全部", "All") },
                ...expiries.map((expiry) => ({ value: expiry, label: expiry })),
              ]}
              value={choice.expiry}
              onChange={(expiry) => pick({ expiry })}
            />
            <SelectField
              label={choose("合约", "Contract")}
              options={[
                { value: "", label: choose("请选择合约", "Select a contract") },
                ...contracts.map((contract) => ({
                  value: contract.symbol,
                  label: lookupInstrument(contract.symbol)?.name ?? contract.symbol,
                })),
              ]}
              value={listed?.symbol ?? ""}
              onChange={(contract) => pick({ contract })}
            />
          </div>
        </>
        <>
          {(listed || feed.waiting) && (
            <StatRow>
              <StatCard
                label={choose("日终买价 / 估值", "EOD bid / mark")}
                value={listed ? price(listed.bid) : <Threads like="$0.00" />}
              />
              <StatCard
                label={choose("日终卖价 / 买入参考", "EOD ask / purchase")}
                value={listed ? price(listed.ask) : <Threads like="$0.00" />}
              />
            </StatRow>
          )}
          <p className="note">
            {choose(
              "USD / 权利金点 · 每张金额 = 权利金 × 100",
              "USD per premium point · Contract value = premium\u00a0×\u00a0100",
            )}
          </p>
          {!quote && !feed.waiting && (
            <p className="secondary">
              {choose(
                "暂无有效报价：可能缺失、过期、买卖价异常或已到期，暂停成交与估值。",
                "No usable quote: missing, stale, crossed or expired. Trading and valuation paused.",
              )}
            </p>
          )}
          {!feed.waiting && isTooOld && (
            <p className="secondary">
              {choose(
                "上面的收盘价太旧，不能再按它成交。下次美股收盘后会有新报价。",
                "The closing prices above are too old to trade at. New ones come after the next US close.",
              )}
            </p>
          )}
          {trading ? (
            <>
              <OptionTrade choice={choice} instrument={instrument} quote={quote} />
              <LegacyOptionArchive />
            </>
          ) : (
            <Button
              variant="secondary"
              to={`/portfolio/options${symbol ? `?contract=${encodeURIComponent(symbol)}` : ""}`}
            >
              {choose("前往统一账户模拟买卖", "Trade in the shared paper account")}
            </Button>
          )}
        </>
      </Columns>
    </section>
  );
}
