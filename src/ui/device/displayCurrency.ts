import { roundToCents } from "../../domain/base/cents";
import { type DeviceSettingValue, useDeviceSetting, useEnglishInterface } from "./settingsPreferences";

type Currency = DeviceSettingValue<"currency">;

interface DisplayCurrency {
  currency: Currency;
  /** Day of the rates; stands beside amounts in other currencies than dollars. */
  rateDate: string;
  format: (dollars: number) => string;
  /** With a plus or minus in front. */
  signed: (dollars: number) => string;
}

const referenceRates = {
  date: "2026-11-27",
  source: "https://www.ecb.europa.eu/stats/policy_and_exchange_rates/euro_reference_exchange_rates/html/index.en.html",
  unitsPerEuro: { USD: 1.0957, CNY: 7.2912, HKD: 8.5774, GBP: 0.83504, JPY: 174.81, EUR: 1 } satisfies Record<
    Currency,
    number
  >,
};

/** Shows simulated dollars in the currency that the learner chose. Only the screen is converted, never a record. */
export function useDisplayCurrency(): DisplayCurrency {
  return displayCurrency(useDeviceSetting("currency"), useEnglishInterface());
}

export function displayCurrency(currency: Currency, english: boolean): DisplayCurrency {
  const inDollars = currency === "USD";
  const { unitsPerEuro, date } = referenceRates;
  const rate = unitsPerEuro[currency] / unitsPerEuro.USD;
  const formatter = currencyFormatter(inDollars ? "en-US" : english ? "en-GB" : "zh-CN", currency);
  // Half a cent is booked as a whole one.
  const format = (dollars: number) => formatter.format(inDollars ? roundToCents(dollars) : dollars * rate);
  const signed = (dollars: number) => `${dollars > 0 ? "+" : dollars < 0 ? "−" : ""}${format(Math.abs(dollars))}`;
  return { currency, rateDate: date, format, signed };
}

const formatters = new Map<string, Intl.NumberFormat>();

/** Making one takes longer than using it ten times, and every amount on a page needs the same. */
function currencyFormatter(locale: string, currency: Currency): Intl.NumberFormat {
  const key = `${locale} ${currency}`;
  const currencyDisplay = currency === "USD" ? "symbol" : "code";
  const formatter =
    formatters.get(key) ?? new Intl.NumberFormat(locale, { style: "currency", currency, currencyDisplay });
  formatters.set(key, formatter);
  return formatter;
}
