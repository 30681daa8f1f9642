import { decimals, formatModelNumber } from "./modelNumbers";

/** "−$1,250.00". Small amounts get the digits they need. */
export function modelDollars(amount: number, digits = 2): string {
  return `${amount < 0 ? "−" : ""}$${formatModelNumber(Math.abs(amount), digits)}`;
}

/** To the cent, or with more digits where that would leave less than a cent of it. */
export function dollars(amount: number, smallestDigits = 2): string {
  const size = Math.abs(amount);
  const digits = size < 0.01 ? smallestDigits : 2;
  const text = decimals(2, digits).format(size);
  return `${amount < 0 && /[1-9]/.test(text) ? "−" : ""}$${text}`;
}

/** With a plus before what comes on top. */
export function dollarChange(amount: number, smallestDigits = 2): string {
  const text = dollars(amount, smallestDigits);
  return amount > 0 && /[1-9]/.test(text) ? `+${text}` : text;
}

const compact = new Intl.NumberFormat("en-US", { notation: "compact", maximumFractionDigits: 1 });

/** For the axes of a chart: "−$1.2K". */
export function shortDollars(amount: number): string {
  return `${amount < 0 ? "−" : ""}$${compact.format(Math.abs(amount))}`;
}
