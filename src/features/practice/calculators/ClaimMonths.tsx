import { type FormEvent, type KeyboardEvent, useState } from "react";
import { modelDollars } from "../../../domain/options/dollarTexts";
import { type ClaimEstimate, formatAgeMonths } from "../../../domain/practice/socialSecurity";
import { useAnnouncement } from "../../../ui/feedback/Announcer";
import { Button } from "../../../ui/primitives/Button";
import { TextField } from "../../../ui/primitives/TextField";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import "./ClaimMonths.css";

type ClaimMonthsProps = {
  estimate: ClaimEstimate;
  /** In months of age. */
  chosen: number;
  onChoose: (month: number) => void;
};

const monthsARow = 12;
const steps: Readonly<Record<string, number>> = {
  ArrowLeft: -1,
  ArrowRight: 1,
  ArrowUp: -monthsARow,
  ArrowDown: monthsARow,
  Home: -Infinity,
  End: Infinity,
};

/** Every month in which claiming can begin, darker the more it is worth. */
export function ClaimMonths({ estimate, chosen, onChoose }: ClaimMonthsProps) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const sentence = useAnnouncement<HTMLParagraphElement>(500);
  const { results, best, filingDate } = estimate;
  const { month, monthly, pv } = results.find((option) => option.month === chosen) ?? best;

  const move = (event: KeyboardEvent<HTMLElement>) => {
    const step = steps[event.key];
    if (step === undefined || event.altKey || event.ctrlKey || event.metaKey) return;
    event.preventDefault();
    const position = Math.max(0, Math.min(results.length - 1, chosen - results[0]!.month + step));
    onChoose(results[position]!.month);
    event.currentTarget.querySelectorAll<HTMLElement>("button")[position]?.focus();
  };
  return (
    <section className="claim-months">
      <header>
        <h2>{translate("逐月比较")}</h2>
        <p className="note">{translate("选择任一月份，比较月福利与现值。")}</p>
        <p className="note">{translate("数字是刚满的岁数，圆点是之后的每个月；颜色越深，估算现值越高。")}</p>
      </header>
      <div role="group" aria-label={translate("逐月比较")} onKeyDown={move}>
        {results.map((option) => (
          <button
            key={option.month}
            type="button"
            aria-label={`${filingDate(option.month)} ${compose(formatAgeMonths(option.month))}`}
            aria-pressed={option.month === chosen}
            tabIndex={option.month === chosen ? 0 : -1}
            data-best={option === best || undefined}
            data-band={bandOf(option.pv, best.pv)}
            onClick={() => onChoose(option.month)}
          >
            {option.month % 12 === 0 ? option.month / 12 : "·"}
          </button>
        ))}
      </div>
      <p ref={sentence}>
        {translate(
          "{0}：每月 {1}；估算现值 {2}；比最高值少 {3}。",
          compose(formatAgeMonths(month)),
          modelDollars(monthly),
          modelDollars(pv),
          modelDollars(Math.max(0, best.pv - pv)),
        )}
      </p>
      <MonthField key={best.month} estimate={estimate} onChoose={onChoose} />
    </section>
  );
}

function bandOf(pv: number, highest: number): number {
  if (highest === 0) return 0;
  const share = pv / highest;
  return share > 0.99 ? 3 : share > 0.95 ? 2 : 1;
}

function MonthField({ estimate, onChoose }: Omit<ClaimMonthsProps, "chosen">) {
  const translate = useInterfaceText();
  const { results, best, filingDate } = estimate;
  const [typed, setTyped] = useState(filingDate(best.month));
  const [isRefused, setIsRefused] = useState(false);
  const [first, last] = [results[0]!, results.at(-1)!].map(({ month }) => filingDate(month)) as [string, string];
  const compare = (event: FormEvent) => {
    event.preventDefault();
    const option = results.find(({ month }) => filingDate(month) === calendarMonth(typed));
    setIsRefused(!option);
    if (option) onChoose(option.month);
  };
  return (
    <form className="claim-month" noValidate onSubmit={compare}>
      <TextField
        label={translate("比较领取月份")}
        error={isRefused && translate("请填 {0} 到 {1} 之间的月份，例如 {2}。", first, last, filingDate(best.month))}
        type="month"
        min={first}
        max={last}
        value={typed}
        onChange={(value) => {
          setTyped(value);
          setIsRefused(false);
        }}
      />
      <Button type="submit" variant="quiet">
        {translate("比较此月份")}
      </Button>
    </form>
  );
}

/** Some browsers have no field for months and take any text, such as "2031/4". */
function calendarMonth(text: string): string {
  const [, year, month] = /^\s*(\d{4})\D+(\d{1,2})\D*$/.exec(text) ?? [];
  return `${year}-${month?.padStart(2, "0")}`;
}
