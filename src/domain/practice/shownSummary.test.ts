import { expect, test } from "vitest";
import { shownSummary } from "./shownSummary";

test.each([
  ["预计名义余额 54713.57525366362 USD；", "预计名义余额 54,713.58 USD；"],
  ["名义余额 4.9123456789e+53 USD；", "名义余额 4.91e+53 USD；"],
  ["余额 1e-7 USD；", "余额 0.0000001 USD；"],
  [
    "最高现值领取年龄 790 月龄 · 理论价 $10.4506/股 · 2027-01-05",
    "最高现值领取年龄 790 月龄 · 理论价 $10.4506/股 · 2027-01-05",
  ],
  ["long-call · 1 张 · 价格 ±10%", "买入 Call · 1 张 · 价格 ±10%"],
  ["末值 1,112.00，幅度 ±7.125%", "末值 1,112.00，幅度 ±7.125%"],
])("%s", (summary, shown) => expect(shownSummary(summary)).toBe(shown));
