/** A number as the model pages show it. Small values get the digits they need, tiny ones an exponent. */
export function formatModelNumber(value: number, digits = 2): string {
  if (!Number.isFinite(value)) return "无法计算";
  const size = Math.abs(value);
  if (size > 0 && size < 1e-8) return value.toExponential(4);
  return decimals(digits, size > 0 && size < 0.01 ? Math.max(digits, 8) : digits).format(value + 0);
}

const formats = new Map<string, Intl.NumberFormat>();

/** American notation. Making a format takes a hundred times as long as using it, and a chart has a hundred numbers. */
export function decimals(minimumFractionDigits: number, maximumFractionDigits: number): Intl.NumberFormat {
  const key = `${minimumFractionDigits} ${maximumFractionDigits}`;
  const format = formats.get(key) ?? new Intl.NumberFormat("en-US", { minimumFractionDigits, maximumFractionDigits });
  formats.set(key, format);
  return format;
}

/** As short as the learner would write it. */
export function plainNumber(value: number): string {
  return Number.isFinite(value) ? String(Number(value.toFixed(4))) : "—";
}

/** Where a value stands between two others: 0 at the lower, 1 at the higher, beyond them outside. */
export function rangePosition(value: number, low: number, high: number): number {
  return high === low ? 0.5 : (value - low) / (high - low);
}
