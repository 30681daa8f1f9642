import { plainSigns } from "../base/plainSigns";
import { assetsNamed } from "./assetNames";
import type { Instrument } from "./instrument";

export const instrumentCategories = ["全部", "股票", "期权", "加密资产"] as const;
export type CategoryFilter = (typeof instrumentCategories)[number];
export type InstrumentSearch = (query: string, category: CategoryFilter) => Instrument[];

/**
 * Looks for each word among the symbols and names, those too that the list doesn't show. What can be prepared is, so that twelve
 * thousand instruments take a fraction of a frame.
 */
export function instrumentSearch(instruments: readonly Instrument[]): InstrumentSearch {
  const entries = instruments.map((instrument) => ({
    instrument,
    text: `${instrument.symbol} ${instrument.name}`.toLocaleLowerCase(),
  }));
  return (query, category) => {
    const words = plainSigns(query).toLocaleLowerCase().split(/\s+/);
    const wanted = words.map((word) => ({ word, named: assetsNamed(word) }));
    const found = entries
      .filter(
        ({ instrument: { symbol, category: kind, option }, text }) =>
          (category === "全部" || kind === category) &&
          wanted.every(({ word, named }) => text.includes(word) || named.has(option?.underlying ?? symbol)),
      )
      .map(({ instrument }) => instrument);
    // Codes of a letter or two stand in hundreds of names.
    const exact = found.find(({ symbol }) => symbol.toLocaleLowerCase() === words.join(" "));
    return exact ? [exact, ...found.filter((instrument) => instrument !== exact)] : found;
  };
}
