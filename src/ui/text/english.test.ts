import { expect, test } from "vitest";
import { createAnalysisInput } from "../../domain/options/analysisInput";
import { createPriceLabDefaults } from "../../domain/options/priceLabInput";
import { analyzeOptionScenario } from "../../domain/options/scenarioAnalysis";
import { assetTypes, samplePricesNote, writeSeriesReport } from "../../domain/services/seriesReport";
import { translateComposed } from "./composedText";
import { linesInside } from "./courseTexts";
import english from "./english.data";
import type { TranslationTable } from "./interfaceText";

const subjects = import.meta.glob<TranslationTable>("./english/*.ts", { eager: true, import: "subject" });
const entries = [english, ...Object.values(subjects)].flatMap((table) => Object.entries(table));

test("every entry is a line of Chinese with a line of English that has the same placeholders", () => {
  const isLine = (text: string) => text !== "" && text === text.trim() && !text.includes("\n");
  const hasChinese = (text: string) => /\p{Script=Han}/u.test(text);
  // English may have them in another order.
  const placeholders = (text: string) =>
    text
      .match(/\{\d+\}/g)
      ?.toSorted()
      .join() ?? "";
  const malformed = entries.filter(
    ([chinese, text]) =>
      !(isLine(chinese) && hasChinese(chinese) && isLine(text) && !hasChinese(text)) ||
      placeholders(chinese) !== placeholders(text),
  );
  expect(malformed).toEqual([]);
});

test("every course brings its English with it", () => {
  const files = import.meta.glob("./englishCourses/*.data.ts");
  const courses = Object.keys(files).map((path) => path.replace(/.+\/|\.data\.ts/g, ""));
  expect(courses).toEqual([...linesInside.keys()].toSorted());
});

test("subjects that share a text agree on its English", () => {
  const contradictions = Object.values(subjects).flatMap((table) =>
    Object.entries(table).filter(([chinese, text]) => english[chinese] !== text),
  );
  expect(contradictions).toEqual([]);
});

test.each([100, 101, 70])("a report that ends at $%d is put together in English too", (last) => {
  const prices = [...Array<number>(19).fill(100), last];
  const dates = prices.map((_, day) => `2027-01-${String(day + 1).padStart(2, "0")}`);
  const asset = { symbol: "EDU", name: "EDU", exchange: "", currency: "USD", type: assetTypes.coin };
  const origin = { provider: "", sourceUrl: "", interval: "1day" } as const;
  const report = writeSeriesReport({ asset, prices, dates, asOf: dates.at(-1)!, ...origin }, "", 0, [samplePricesNote]);
  const texts = report.sections.flatMap(({ title, body }) => [title, body]);
  const shown = [...texts, ...report.limitations, report.model, asset.type].map((text) =>
    translateComposed(text, english),
  );
  expect(shown.filter((text) => /\p{Script=Han}/u.test(text))).toEqual([]);
});

test.each([
  ["typed in", createPriceLabDefaults()],
  ["of an example", createAnalysisInput([100, 100, 100, 100, 100])],
])("the result of a price experiment with prices %s is put together in English too", (_, input) => {
  expect(translateComposed(analyzeOptionScenario(input).summary, english)).not.toMatch(/\p{Script=Han}/u);
});

test.each([
  ["第 3 天 · 第 1 课", "Day 3 · Lesson 1"],
  ["第 3 天 · 本 App 自编课程", "Day 3 · Original course"],
  ["第 2 课 · 5–8分钟", "Lesson 2 · 5–8 min"],
  ["知识检查 · 风险关键题 · 判断题", "Knowledge check · Key risk · True or false"],
  ["62 岁 3 个月", "62 years 3 months"],
  [
    "看涨 Call 价差 · 买入 Call K$95 / 卖出 Call K$105 · 净支出 −$5.00/股",
    "Bull Call Spread · Buy call K$95 / sell call K$105 · Net cost −$5.00 per share",
  ],
])("%s is put together in English too", (chinese, text) => expect(translateComposed(chinese, english)).toBe(text));
