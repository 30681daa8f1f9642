const largestDollars = Number.MAX_SAFE_INTEGER / 100;

/** Rounds dollars to whole cents, halves away from zero. The shift happens in the decimal text, where 1.005 is exact. */
export function roundToCents(dollars: number): number {
  if (!Number.isFinite(dollars) || Math.abs(dollars) > largestDollars) return dollars;
  const [mantissa = "0", exponent = "0"] = String(Math.abs(dollars)).split("e");
  const cents = Math.round(Number(`${mantissa}e${Number(exponent) + 2}`));
  return cents === 0 ? 0 : (Math.sign(dollars) * cents) / 100;
}

export function toCents(dollars: number): number | undefined {
  const cents = Math.round(roundToCents(dollars) * 100);
  return Number.isSafeInteger(cents) ? cents + 0 : undefined;
}

export function isCentsRepresentable(dollars: number): boolean {
  return (
    Number.isFinite(dollars) &&
    Math.abs(dollars) <= largestDollars &&
    Math.abs(roundToCents(dollars) * 100) <= Number.MAX_SAFE_INTEGER
  );
}
