import { useInterfaceLocale } from "../../../ui/text/localTime";

/** "US$184.32". Prices below a dollar get the digits they need. */
export function usePriceText(currency: string): (price: number) => string {
  const locale = useInterfaceLocale();
  return (price) => {
    const maximumFractionDigits = price < 0.01 ? 8 : price < 1 ? 4 : 2;
    try {
      const style = { style: "currency", currency: currency || "USD", maximumFractionDigits } as const;
      return new Intl.NumberFormat(locale, style).format(price);
    } catch {
      // The service may name something that is no currency to the browser.
      return `${price.toFixed(price < 0.01 ? 8 : 2)} ${currency}`;
    }
  };
}
