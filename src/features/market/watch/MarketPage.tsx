import { type FormEvent, useRef, useState } from "react";
import { useLearnerSession } from "../../../cloud/session/learnerSession";
import {
  marketAssetOf,
  type MarketRegionId,
  marketRegions,
  type MarketSymbol,
  parseMarketSymbol,
  type UsExchange,
  usExchanges,
} from "../../../domain/market/marketRegions";
import { settings } from "../../../platform/settings/builtSettings";
import { useEnglishInterface, useTextChoice } from "../../../ui/device/settingsPreferences";
import { useWideWindow } from "../../../ui/device/useWideWindow";
import { BackControl } from "../../../ui/navigation/BackControl";
import { OutsideLink } from "../../../ui/navigation/OutsideLink";
import { Button } from "../../../ui/primitives/Button";
import { Card } from "../../../ui/primitives/Card";
import { Chips } from "../../../ui/primitives/Chips";
import { Details } from "../../../ui/primitives/Details";
import { IconButton } from "../../../ui/primitives/IconButton";
import { Page } from "../../../ui/primitives/Page";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { SelectField } from "../../../ui/primitives/SelectField";
import { Tag } from "../../../ui/primitives/Tag";
import { TextField } from "../../../ui/primitives/TextField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { CurrentOptionsPanel } from "../CurrentOptionsPanel";
import { MarketChart } from "./MarketChart";
import "./MarketPage.css";

const regionIds = ["us", "cn", "hk"] as const satisfies readonly MarketRegionId[];

/** Markets to look at, without an account too. Nothing here is valued or traded. */
export function MarketPage() {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const isEnglish = useEnglishInterface();
  const isGuest = useLearnerSession().workspace.kind === "guest";
  const [view, setView] = useState<MarketRegionId | "options">("us");
  return (
    <Page>
      <PageHeading
        eyebrow="MARKET WATCH"
        title={choose("全球市场行情", "Global markets")}
        back={
          isGuest ? (
            <BackControl to="/onboarding">{translate("返回")}</BackControl>
          ) : (
            <BackControl to="/portfolio">{choose("返回模拟投资组合", "Back to simulated portfolio")}</BackControl>
          )
        }
      />
      <div className="market-views">
        <Chips
          label={translate("行情类型")}
          options={[
            ...regionIds.map((id) => {
              const { label, englishLabel } = marketRegions[id];
              return { value: id, label: isEnglish ? englishLabel : label };
            }),
            { value: "options" as const, label: choose("美股期权", "US options") },
          ]}
          value={view}
          onChange={setView}
        />
      </div>
      {view === "options" ? <CurrentOptionsPanel /> : <RegionWatch key={view} region={view} />}
      <footer className="market-end">
        <p className="note">
          {translate(
            "本页行情仅用于观察与学习，不构成投资建议。模拟资产使用另行标明来源、日期的公开参考报价进行估值和模拟成交；本页组件仅供观察，不参与模拟定价。资金与订单均为本机模拟。",
          )}
        </p>
        {isGuest ? (
          <Button to="/onboarding">{translate("开始学习期权")}</Button>
        ) : (
          <Button variant="secondary" to="/tool/options-sandbox">
            {choose("打开期权盈亏实验室", "Open the options payoff lab")}
          </Button>
        )}
      </footer>
    </Page>
  );
}

/** One market: where its prices come from, the symbol to look at, and its chart. */
function RegionWatch({ region }: { region: MarketRegionId }) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const isWide = useWideWindow();
  const { source, delay, description, currency, label, assets } = marketRegions[region];
  const [chosen, setChosen] = useState<MarketSymbol>(assets[0]);
  const [reloads, setReloads] = useState(0);
  const chart = useRef<HTMLElement>(null);
  const shown = marketAssetOf(region, chosen);
  const listed: readonly MarketSymbol[] = assets;
  return (
    <div className="market-watch">
      <div>
        <section aria-label={translate("行情来源与延迟")}>
          <Details
            open={isWide}
            summary={
              <span className="market-source">
                <b>{translate("TradingView 官方行情组件 · {0}", translate(source))}</b>
                <Tag tone="amber">{translate(delay)}</Tag>
              </span>
            }
          >
            <div className="stack note">
              <p>{translate(description)}</p>
              <p>
                {translate(
                  "单位：{0}。休市时可能显示上一交易时段的数据；本页不把页面打开时间当作行情时间。",
                  translate(currency),
                )}
              </p>
            </div>
          </Details>
        </section>
        {region === "hk" && (
          <Card tone="quiet" role="status">
            <h2>{translate("港股个股行情暂未接入")}</h2>
            <p>{translate("TradingView 免费组件当前不支持公开展示 HKEX 个股。本页仅提供恒生指数日终行情。")}</p>
            <p>
              <OutsideLink to={new URL("markets/stocks-hong-kong/", settings.chartProviderPage).href}>
                {translate("前往 TradingView 查看港股个股")}
              </OutsideLink>
            </p>
          </Card>
        )}
        <section className="market-symbol" aria-label={translate("标的选择")}>
          <SelectField
            label={
              <>
                {choose("常用标的", "Popular symbols")}
                <span className="visually-hidden"> · {translate("行情标的")}</span>
              </>
            }
            options={[
              ...(listed.some((asset) => keyOf(asset) === keyOf(shown))
                ? []
                : [{ value: keyOf(shown), label: keyOf(shown) }]),
              ...assets.map((asset) => ({
                value: keyOf(asset),
                label: `${asset.symbol} · ${translate(asset.name)} · ${asset.exchange}`,
              })),
            ]}
            value={keyOf(shown)}
            onChange={(key) => setChosen(listed.find((asset) => keyOf(asset) === key) ?? shown)}
          />
          <IconButton
            icon="sync"
            label={choose("重新加载组件", "Reload chart")}
            onClick={() => setReloads(reloads + 1)}
          />
        </section>
        {region !== "hk" && (
          <Details open={isWide} summary={choose("查询其他标的", "Look up another symbol")}>
            <SymbolLookup
              region={region}
              onFound={(found) => {
                setChosen(found);
                // Phones show it below the form.
                chart.current?.scrollIntoView({ block: "nearest" });
              }}
            />
          </Details>
        )}
      </div>
      <MarketChart ref={chart} asset={shown} regionName={translate(label)} reloads={reloads} />
    </div>
  );
}

interface SymbolLookupProps {
  region: "us" | "cn";
  onFound: (symbol: MarketSymbol) => void;
}

function SymbolLookup({ region, onFound }: SymbolLookupProps) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const [typed, setTyped] = useState("");
  const [exchange, setExchange] = useState<UsExchange>("NASDAQ");
  const [isRefused, setIsRefused] = useState(false);
  const lookUp = (event: FormEvent) => {
    event.preventDefault();
    const found = parseMarketSymbol(typed, region, exchange);
    setIsRefused(!found);
    if (found) onFound(found);
  };
  const example = {
    us: choose("请输入有效的美股代码，例如 AMD 或 NYSE:DIS。", "Enter a valid US symbol, such as AMD or NYSE:DIS."),
    cn: choose(
      "请输入沪深六位代码，例如 600036 或 SZSE:002594。",
      "Enter a six-digit Shanghai or Shenzhen symbol, such as 600036 or SZSE:002594.",
    ),
  };
  return (
    <form className="market-lookup" aria-label={translate("查询其他市场标的")} onSubmit={lookUp}>
      <TextField
        label={translate("输入行情代码")}
        type="search"
        icon="search"
        placeholder={{ us: "AMD / NYSE:DIS", cn: "600036 / SZSE:002594" }[region]}
        autoCapitalize="characters"
        autoComplete="off"
        spellCheck={false}
        maxLength={40}
        value={typed}
        error={isRefused && example[region]}
        onChange={(text) => {
          setTyped(text);
          setIsRefused(false);
        }}
      />
      {region === "us" && (
        <SelectField
          label={
            <>
              {choose("交易所（无前缀时）", "Exchange (without prefix)")}
              <span className="visually-hidden"> · {translate("美股代码交易所")}</span>
            </>
          }
          options={usExchanges.map((name) => ({ value: name, label: name }))}
          value={exchange}
          onChange={setExchange}
        />
      )}
      <Button variant="secondary" type="submit">
        {choose("查看行情", "View market data")}
      </Button>
      <p className="note">
        {choose(
          "不再限于上方常用列表。按代码查询；是否有数据及其延迟由 TradingView 免费组件决定。无数据时组件会提示，本站不补造报价。",
          "You can look up symbols beyond the popular list. Availability and delay depend on the free TradingView widget. Missing quotes are not fabricated.",
        )}
      </p>
    </form>
  );
}

function keyOf({ exchange, symbol }: MarketSymbol): string {
  return `${exchange}:${symbol}`;
}
