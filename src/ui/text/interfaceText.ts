import { createContext, useCallback, useContext } from "react";
import { hasChinese } from "../../domain/base/hasChinese";

/** English texts by the Chinese text that stands in the interface. */
export type TranslationTable = Readonly<Record<string, string>>;

/** Holds the English texts while the interface is English and they have arrived. */
export const InterfaceTextContext = createContext<TranslationTable | undefined>(undefined);

interface Translate {
  (text: string, ...values: (string | number)[]): string;
  /** What isn't text comes back as it is. */
  <Value>(value: Value, ...values: (string | number)[]): Value;
}

/**
 * Gives the function that every text of the interface passes on its way to the screen. `translate("{0} 分钟", 5)` fills
 * the placeholders in either language. Values are never looked up: translate a Chinese one before it goes in.
 */
export function useInterfaceText(): Translate {
  const table = useContext(InterfaceTextContext);
  return useCallback(
    (text: unknown, ...values: (string | number)[]) =>
      typeof text === "string" ? joinFacts(fillPlaceholders(table ? translateText(text, table) : text, values)) : text,
    [table],
  ) as Translate;
}

/** Stands between facts on one line. No line begins with it. */
export const factSeparator = "\u00a0· ";

/** Keeps the dot between two facts at the end of the first, and the numbers in them with their units and with "IV". */
export function joinFacts(text: string): string {
  if (!text.includes(" · ")) return text;
  return text.replaceAll(" · ", factSeparator).replace(/(?<=\d) (?=[a-z\p{Script=Han}])|(?<=\bIV) (?=\d)/gu, "\u00a0");
}

/** Looks the text up line by line. White space around a line stays, and a line without an entry stays Chinese. */
export function translateText(text: string, table: TranslationTable): string {
  if (!hasChinese(text)) return text;
  if (text.includes("\n"))
    return text
      .split("\n")
      .map((line) => translateText(line, table))
      .join("\n");
  const key = text.trim();
  return text.replace(key, () => table[key] ?? key);
}

export function fillPlaceholders(text: string, values: readonly (string | number)[]): string {
  if (values.length === 0) return text;
  return text.replace(/\{(\d+)\}/g, (placeholder, position) => String(values[Number(position)] ?? placeholder));
}
