let orderedSymbol: string | undefined;

/** Tells the portfolio, which opens next, what has just been traded. */
export function rememberOrderedSymbol(symbol: string): void {
  orderedSymbol = symbol;
}

export function takeOrderedSymbol(): string | undefined {
  const symbol = orderedSymbol;
  orderedSymbol = undefined;
  return symbol;
}
