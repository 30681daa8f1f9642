import type { MarketQuotes } from "../../cloud/market/useMarketQuotes";
import { dailyOptionsFeedUrl } from "../../domain/market/optionsFeed";
import { isBeyondCalendar } from "../../domain/market/tradingCalendar";
import { settings } from "../../platform/settings/builtSettings";
import { useAppState } from "../../state/appState";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { BusyThreads } from "../../ui/primitives/BusyThreads";
import { IconButton } from "../../ui/primitives/IconButton";
import { KeyFigure } from "../../ui/primitives/KeyFigure";
import { StandingNotice } from "../../ui/primitives/StandingNotice";
import { Status } from "../../ui/primitives/Status";
import { Tag } from "../../ui/primitives/Tag";
import { useExplanation } from "../../ui/primitives/useExplanation";
import { CalendarEndNote } from "./CalendarEndNote";
import { MoreLink } from "./MoreLink";
import { OutsideLink } from "../../ui/navigation/OutsideLink";
import { formatUsd } from "./quoteTexts";
import { SamplePricesNote } from "./SamplePricesNote";

interface OptionFeedStatusProps {
  feed: MarketQuotes;
  trading: boolean;
}

/** Where the option prices come from, of which day they are, and what they are good for. */
export function OptionFeedStatus({ feed, trading }: OptionFeedStatusProps) {
  const choose = useTextChoice();
  const { button, place } = useExplanation(choose("期权行情说明", "Options quote information"));
  const { optionsSnapshot, loading, waiting, error, canRefresh, refresh } = feed;
  const { publisher } = settings.optionsSource;
  return (
    <>
      {trading && <SharedCash />}
      <div className="ends">
        <div className="option-source note">
          {publisher && (
            <p>
              <strong>{`${settings.hasSamplePrices ? "" : "DoltHub · "}${publisher}/options`}</strong>
            </p>
          )}
          <div className="row option-date">
            {optionsSnapshot && (
              <span>
                {choose("数据日期", "Data date")} <time>{optionsSnapshot.asOf}</time>
              </span>
            )}
            {(loading || waiting) && <Checking isFirst={!optionsSnapshot} />}
          </div>
          <Tag>{choose("日终参考 · 非实时", "End of day · Not live")}</Tag>
        </div>
        <span className="row">
          <IconButton
            label={choose("刷新期权报价", "Refresh option quotes")}
            icon={{ sign: "↻" }}
            disabled={loading || !canRefresh}
            onClick={refresh}
          />
          {button}
        </span>
      </div>
      <div {...place} className="stack note">
        <OptionFeedHelp retrievedAt={optionsSnapshot?.retrievedAt} />
      </div>
      <SamplePricesNote />
      <CalendarEndNote />
      <StandingNotice
        tone="failure"
        text={
          !optionsSnapshot && !loading && !waiting && !isBeyondCalendar()
            ? choose(
                "日更期权源暂不可用，请稍后刷新；不使用旧历史练习价格成交。",
                "Daily options feed unavailable. Refresh later; historical practice prices are not used for trades.",
              )
            : ""
        }
      />
      <StandingNotice
        tone="failure"
        text={
          error
            ? choose(
                "部分行情源更新失败；不可用的报价不参与估值或成交。",
                "Some feeds failed to update; unavailable quotes cannot value positions or fill orders.",
              )
            : ""
        }
      />
    </>
  );
}

/** In words until there is a date to look at, then as a sign. */
function Checking({ isFirst }: { isFirst: boolean }) {
  const choose = useTextChoice();
  const text = choose("正在核对公开报价…", "Checking public quotes…");
  return isFirst ? (
    <Status busy>{text}</Status>
  ) : (
    <>
      <BusyThreads />
      <span className="visually-hidden">{text}</span>
    </>
  );
}

function SharedCash() {
  const choose = useTextChoice();
  const { paperCash } = useAppState();
  return (
    <KeyFigure
      label={choose("与美股共用可用模拟现金", "Available simulated cash · shared with stocks")}
      value={formatUsd(paperCash)}
    >
      <MoreLink to="/portfolio">{choose("查看统一持仓与盈亏", "View shared positions and P&L")}</MoreLink>
    </KeyFigure>
  );
}

function OptionFeedHelp({ retrievedAt }: { retrievedAt: string | undefined }) {
  const choose = useTextChoice();
  const { optionsSource, optionsFeedAddress, optionSpecificationsPage } = settings;
  const feedAddress = dailyOptionsFeedUrl(optionsFeedAddress);
  return (
    <>
      {!settings.hasSamplePrices && (
        <p>
          {choose(
            "公开数据来自社区维护的真实日终记录，仅覆盖部分合约；没有固定分钟延迟保证。刷新读取日更服务已发布版本，不会把抓取时间当成报价日期。",
            "Community-maintained actual daily records cover only part of the market. No fixed minute delay is guaranteed. Refresh reads the published daily feed; retrieval time is not quote time.",
          )}
        </p>
      )}
      <p>
        {choose(
          "按卖价买开、买价卖平及估值，与美股使用同一模拟资金和持仓账本。权利金按OCC美股期权标准每点100美元计价；这不是对交割100股的断言。源未提供交割物，不模拟行权、指派或调整交割。",
          "Buy at ask, sell and value at bid using the same paper wallet as stocks. Premium is valued at the OCC standard USD100 per point, not a claim of 100 deliverable shares. Deliverables, exercise, assignment and adjusted settlement are not simulated.",
        )}
      </p>
      <p>
        {choose(
          "报价超过4个自然日或缺失、倒挂，以及到期日纽约16:00之后（半日市13:00），暂停模拟成交和估值；到期不自动归零，持仓成本与旧订单保留待核算。",
          "Quotes over four calendar days old, missing/crossed quotes, and contracts past 16:00 New York on expiry day (13:00 on early-close days) cannot trade or be valued. Expired positions retain cost and await review; they are not set to zero.",
        )}
      </p>
      <p className="row">
        {optionsSource.sourceUrl && (
          <OutsideLink to={optionsSource.sourceUrl}>{choose("报价来源", "Quote source")}</OutsideLink>
        )}
        <OutsideLink to={optionsSource.licenseUrl}>CC BY-SA 4.0</OutsideLink>
        <OutsideLink to={optionSpecificationsPage}>OCC</OutsideLink>
        {feedAddress && (
          <OutsideLink to={feedAddress.replace(/current-options\.json$/, "status")}>
            {choose("日更状态", "Update status")}
          </OutsideLink>
        )}
      </p>
      {retrievedAt && (
        <p>
          {choose("采集时间", "Retrieved")} {retrievedAt} ·{" "}
          {choose("部分合约，非完整期权链", "Partial coverage; not a complete chain")}
        </p>
      )}
    </>
  );
}
