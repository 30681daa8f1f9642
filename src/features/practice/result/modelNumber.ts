import { formatModelNumber } from "../../../domain/options/modelNumbers";

/** With a minus that stands apart from a hyphen. */
export function shownNumber(value: number, digits = 2): string {
  return formatModelNumber(value, digits).replace("-", "−");
}

/** For the ends of an axis, where a long number has no room. */
export function axisNumber(value: number): string {
  if (Math.abs(value) < 100_000) return shownNumber(value, 0);
  return value.toLocaleString("en-US", { notation: "compact", maximumFractionDigits: 1 }).replace("-", "−");
}
