import type { DayKey } from "../base/instants";
import { type Instrument, lookupInstrument, type OptionUnderlying, parseOptionSymbol } from "./instrument";
import { byContract, type DailyOptionsFeed, optionRowSymbol } from "./optionsFeed";
import type { OptionQuote, ReferenceQuotes } from "./referenceQuote";

/** What a learner has picked from the option chains. Empty texts leave the choice open. */
export interface OptionChoice {
  readonly underlying: OptionUnderlying;
  readonly right: "" | "call" | "put";
  readonly expiry: DayKey;
  readonly contract: string;
}

/** What the choice leaves of a chain, and the contract that it comes to. */
interface ChosenOptions {
  readonly expiries: readonly DayKey[];
  readonly contracts: readonly ListedOption[];
  readonly symbol: string | undefined;
  /** Of the contract, as far as it is among them. */
  readonly listed: ListedOption | undefined;
  readonly instrument: Instrument | undefined;
  readonly quote: OptionQuote | undefined;
}

interface ListedOption {
  readonly symbol: string;
  readonly bid: number | null;
  readonly ask: number | null;
}

/** Begins with a contract that a link named, or with the first underlying. */
export function openOptionChoice(contract: string): OptionChoice {
  return { underlying: parseOptionSymbol(contract)?.underlying ?? "AAPL", right: "", expiry: "", contract };
}

/** Without a chosen contract it is the first that can be traded. */
export function chosenOptions(
  feed: DailyOptionsFeed | null,
  quotes: ReferenceQuotes,
  { underlying, right, expiry, contract }: OptionChoice,
): ChosenOptions {
  const chain = feed?.symbols.find((block) => block.symbol === underlying)?.rows ?? [];
  const contracts = chain
    .filter((row) => (right === "" || row.side === right) && (expiry === "" || row.expiry === expiry))
    .map((row) => ({ ...row, symbol: optionRowSymbol(underlying, row) ?? "" }))
    .filter(({ symbol }) => symbol !== "");
  const symbol = contract || (contracts.find((listed) => quotes.has(listed.symbol)) ?? contracts[0])?.symbol;
  const instrument = lookupInstrument(symbol);
  const quote = symbol === undefined ? undefined : quotes.get(symbol);
  return {
    expiries: [...new Set(chain.map((row) => row.expiry))].toSorted(),
    contracts: contracts.toSorted(byContract),
    symbol,
    listed: contracts.find((listed) => listed.symbol === symbol),
    // A link may name a share as well, which isn't traded here.
    instrument: instrument?.option && instrument,
    quote: quote?.kind === "option-eod" ? quote : undefined,
  };
}
