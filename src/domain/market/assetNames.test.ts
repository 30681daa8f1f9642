/*
 * Pins which names `shareNamed` turns into a symbol, surrounding spaces included, and which give
 * undefined.
 */
import { expect, test } from "vitest";
import { shareNamed } from "./assetNames";

test.each([
  [" 特斯拉 ", "TSLA"],
  ["amazon", "AMZN"],
  ["脸书", "META"],
  ["谷歌", "GOOGL"],
  // The code of another company.
  ["HP", undefined],
  ["比特币", undefined],
  ["美国", undefined],
])("%s is the name of %s", (name, symbol) => expect(shareNamed(name)).toBe(symbol));
