import { useCallback, useContext } from "react";
import { hasChinese } from "../../domain/base/hasChinese";
import {
  fillPlaceholders,
  InterfaceTextContext,
  joinFacts,
  type TranslationTable,
  translateText,
} from "./interfaceText";

/**
 * Gives the function for sentences that rules put together with values, such as "CSV 第 3 行缺少时间或价格字段。". Their entry has
 * placeholders where the values stand.
 */
export function useComposedText(): (text: string) => string {
  const table = useContext(InterfaceTextContext);
  return useCallback((text) => joinFacts(table ? translateComposed(text, table) : text), [table]);
}

export function translateComposed(text: string, table: TranslationTable): string {
  if (text.includes("\n"))
    return text
      .split("\n")
      .map((line) => translateComposed(line, table))
      .join("\n");
  const translated = translateText(text, table);
  if (translated !== text || !hasChinese(text)) return translated;
  for (const [pattern, english] of composedEntries(table)) {
    const values = pattern.exec(text)?.slice(1);
    if (values)
      return fillPlaceholders(
        english,
        values.map((value) => translateComposed(value, table)),
      );
  }
  for (const [chinese, other] of separators)
    if (text.includes(chinese))
      return text
        .split(chinese)
        .map((part) => translateComposed(part, table))
        .join(other);
  return text;
}

/** Between texts that have entries of their own. */
const separators = [
  [" · ", " · "],
  ["：", ": "],
] as const;

const known = new WeakMap<TranslationTable, [RegExp, string][]>();

/** Entries with placeholders. Those with more words of their own come first, because they tell more about a text. */
function composedEntries(table: TranslationTable): [RegExp, string][] {
  const entries =
    known.get(table) ??
    Object.entries(table)
      .filter(([key]) => key.includes("{0}"))
      .toSorted(([a], [b]) => b.length - a.length)
      .map(([key, english]) => [composedPattern(key), english]);
  known.set(table, entries);
  return entries;
}

/** Names come first and are short. What follows may hold the separator as well, such as the source of prices. */
function composedPattern(key: string): RegExp {
  const literal = key.replace(/[$()*+.?[\\\]^{|}]/g, String.raw`\$&`);
  return new RegExp(`^${literal.replace(/\\\{\d+\\\}/g, "(.+?)")}$`);
}
