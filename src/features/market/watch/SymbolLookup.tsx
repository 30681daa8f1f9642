import { type FormEvent, useState } from "react";
import { shareNamed } from "../../../domain/market/assetNames";
import {
  type MarketSymbol,
  parseMarketSymbol,
  type UsExchange,
  usExchanges,
} from "../../../domain/market/marketRegions";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { SelectField } from "../../../ui/primitives/SelectField";
import { TextField } from "../../../ui/primitives/TextField";
import { useInterfaceText } from "../../../ui/text/interfaceText";

interface SymbolLookupProps {
  region: "us" | "cn";
  exchange: UsExchange;
  onExchange: (exchange: UsExchange) => void;
  onFound: (symbol: MarketSymbol) => void;
}

/** The way to what the short list leaves out. */
export function SymbolLookup({ region, exchange, onExchange, onFound }: SymbolLookupProps) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const [typed, setTyped] = useState("");
  const [isRefused, setIsRefused] = useState(false);
  const lookUp = (event: FormEvent) => {
    event.preventDefault();
    const found = parseMarketSymbol((region === "us" && shareNamed(typed)) || typed, region, exchange);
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
          onChange={onExchange}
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
