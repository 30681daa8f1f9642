import { expect, test } from "vitest";
import { middleWordBreak } from "./wordBreak";

test.each([
  ["云端已确认", "本节完成"],
  ["28天 AI 交易员", "挑战"],
  ["机器人", "预设与规则"],
  ["完全退休年龄的", "月福利 (USD)"],
  ["隐含波动率", "回落的影响更大"],
  ["把学过的期权", "概念连起来"],
  ["你希望先在哪方面", "得到帮助？"],
  ["花 $500 买入", "行权价 $100 的 Call，"],
])("a line may end after %s", (line, rest) => {
  expect(middleWordBreak(line + rest)).toBe(line.length);
});

test.each(["期权（Call）", "$5.00/股", "Well done"])("%s holds together", (text) => {
  expect(middleWordBreak(text)).toBeUndefined();
});
