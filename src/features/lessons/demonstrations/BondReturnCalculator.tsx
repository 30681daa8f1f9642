import { useState } from "react";
import { typedNumber } from "../../../domain/base/typedNumber";
import { type BondTrade, bondReturn } from "../../../domain/practice/bondReturn";
import { Amount } from "../../../ui/primitives/Amount";
import { InputList } from "../../../ui/primitives/FieldLists";
import { Slider } from "../../../ui/primitives/Slider";
import { StatCard, StatRow } from "../../../ui/primitives/StatCard";
import { TextField } from "../../../ui/primitives/TextField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { Demonstration, Reading } from "./Demonstration";

const largestAmount = 1_000_000;
const fields = [
  { id: "faceValue", label: "面值", min: 1, max: largestAmount },
  { id: "purchasePrice", label: "买入价格", min: 1, max: largestAmount },
  { id: "coupon", label: "每年票息", min: 0, max: largestAmount },
  { id: "years", label: "持有年数", min: 1, max: 100 },
  { id: "salePrice", label: "卖出价格", min: 0, max: largestAmount },
] as const;

type Field = (typeof fields)[number];

/** A bond that was bought and sold at its face value, where both returns are simply the coupon. */
const opening = { faceValue: "1000", purchasePrice: "1000", coupon: "50", years: "1", salePrice: "1000" };

/** What a bond brings, worked out as the learner types. */
export function BondReturnCalculator() {
  const translate = useInterfaceText();
  const [texts, setTexts] = useState<Record<Field["id"], string>>(opening);
  const write = (id: Field["id"], text: string) => setTexts({ ...texts, [id]: text });
  const trade = {
    faceValue: typedNumber(texts.faceValue),
    purchasePrice: typedNumber(texts.purchasePrice),
    coupon: typedNumber(texts.coupon),
    years: typedNumber(texts.years),
    salePrice: typedNumber(texts.salePrice),
  };
  const errorOf = ({ id, min, max }: Field) => {
    const value = trade[id];
    const fits = value >= min && value <= max;
    // A coupon is paid in full or not at all.
    if (id === "years")
      return fits && Number.isInteger(value) ? undefined : translate("请填 {0} 到 {1} 的整数。", min, max);
    return fits ? undefined : translate("请填 {0} 到 {1} 的数字。", min, max.toLocaleString("en-US"));
  };
  const valid = fields.every((field) => !errorOf(field));

  return (
    <Demonstration
      label={translate("债券回报示例计算")}
      title={translate("债券回报示例计算")}
      kicker={translate("示例数字 · 只在本机计算")}
      note={translate("假设票息不再投资；未计税费、应计利息、违约及交易成本。未年化、不预测卖价，也不是到期收益率。")}
    >
      <InputList>
        {fields.map((field) => (
          <TextField
            key={field.id}
            label={translate(field.label)}
            inputMode="decimal"
            value={texts[field.id]}
            onChange={(text) => write(field.id, text)}
            error={errorOf(field)}
            help={field.id === "coupon" && valid && translate("面值的 {0}%", percent(trade.coupon / trade.faceValue))}
          />
        ))}
      </InputList>
      {valid && (
        <>
          <SalePriceSlider trade={trade} onChange={(price) => write("salePrice", String(price))} />
          <Returns trade={trade} />
        </>
      )}
    </Demonstration>
  );
}

type SalePriceSliderProps = { trade: BondTrade; onChange: (price: number) => void };

/** Lets the learner watch the return while the sale price moves, in round steps around the purchase price. */
function SalePriceSlider({ trade: { purchasePrice, salePrice }, onChange }: SalePriceSliderProps) {
  const translate = useInterfaceText();
  const step = 10 ** (Math.round(Math.log10(purchasePrice)) - 2);
  const round = (price: number) => Number((Math.round(price / step) * step).toFixed(2));
  const min = round(purchasePrice * 0.7);
  const max = round(purchasePrice * 1.3);
  return (
    <Slider
      label={translate("调一调卖出价格")}
      min={min}
      max={max}
      step={step}
      value={Math.min(Math.max(salePrice, min), max)}
      valueText={dollars(salePrice)}
      onChange={onChange}
    />
  );
}

function Returns({ trade }: { trade: BondTrade }) {
  const translate = useInterfaceText();
  const { purchasePrice, coupon, years, salePrice } = trade;
  const { currentYield, totalReturn } = bondReturn(trade);
  const price = dollars(purchasePrice);
  const coupons = dollars(coupon * years);
  return (
    <>
      <Reading>
        <StatRow>
          <StatCard label="当期收益率" value={`${percent(currentYield)}%`} />
          <StatCard label="简化总回报" value={<TotalReturn share={totalReturn} />} />
        </StatRow>
      </Reading>
      <p className="note demonstration-formulas">
        {translate("每年票息 ÷ 买入价格")}{" "}
        <span>
          = {dollars(coupon)} ÷ {price}
        </span>
        <br />
        {translate("(票息合计 + 卖价 − 买价) ÷ 买价")}{" "}
        <span>
          = ({coupons} + {dollars(salePrice)} − {price}) ÷ {price}
        </span>
      </p>
    </>
  );
}

function TotalReturn({ share }: { share: number }) {
  const rounded = Number(percent(share));
  const sign = rounded > 0 ? "+" : rounded < 0 ? "−" : "";
  return (
    <Amount trend={rounded}>
      {sign}
      {percent(Math.abs(share))}%
    </Amount>
  );
}

function percent(share: number): string {
  return (share * 100).toFixed(1);
}

function dollars(amount: number): string {
  return `$${amount.toLocaleString("en-US")}`;
}
