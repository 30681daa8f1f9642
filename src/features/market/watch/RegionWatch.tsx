import { useRef, useState } from "react";
import {
  marketAssetOf,
  type MarketRegionId,
  marketRegions,
  type MarketSymbol,
  type UsExchange,
} from "../../../domain/market/marketRegions";
import { settings } from "../../../platform/settings/builtSettings";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { useWideWindow } from "../../../ui/device/useWideWindow";
import { OutsideLink } from "../../../ui/navigation/OutsideLink";
import { Card } from "../../../ui/primitives/Card";
import { Details } from "../../../ui/primitives/Details";
import { IconButton } from "../../../ui/primitives/IconButton";
import { SelectField } from "../../../ui/primitives/SelectField";
import { Tag } from "../../../ui/primitives/Tag";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { MarketChart } from "./MarketChart";
import { SymbolLookup } from "./SymbolLookup";

interface RegionWatchProps {
  region: MarketRegionId;
  /** Where US symbols without a prefix are looked up. */
  exchange: UsExchange;
  onExchange: (exchange: UsExchange) => void;
}

/** One market: where its prices come from, the symbol to look at, and its chart. */
export function RegionWatch({ region, exchange, onExchange }: RegionWatchProps) {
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
              exchange={exchange}
              onExchange={onExchange}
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

function keyOf({ exchange, symbol }: MarketSymbol): string {
  return `${exchange}:${symbol}`;
}
