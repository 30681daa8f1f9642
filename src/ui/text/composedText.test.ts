/*
 * Checks `translateComposed` on filled sentences, several lines, texts joined by separators, and a
 * text without an entry.
 */
import { expect, test } from "vitest";
import { translateComposed } from "./composedText";

/**
 * "{0}。" also fits the sentences with longer keys, so their rows pass only while longer keys are
 * tried first.
 */
const table = {
  "{0}。": "{0}.",
  "价格（${0}–${1}）无效。": "The price (${0}–${1}) is invalid.",
  "请填写有效的{0}。": "Please enter a valid {0}.",
  合约组数: "number of contracts",
};

test.each([
  ["values stay", "价格（$1.50–$2）无效。", "The price ($1.50–$2) is invalid."],
  [
    "values are translated, and other lines too",
    "合约组数\n请填写有效的合约组数。",
    "number of contracts\nPlease enter a valid number of contracts.",
  ],
  ["so are texts side by side", "合约组数：合约组数 · 2", "number of contracts: number of contracts · 2"],
  ["unknown sentences stay Chinese", "没有译文", "没有译文"],
])("%s", (_, text, english) => expect(translateComposed(text, table)).toBe(english));
