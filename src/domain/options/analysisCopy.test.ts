import { expect, test } from "vitest";
import { refusalOf } from "../base/refusal.testing";
import { defaultAnalysisCopy, validateAnalysisCopy } from "./analysisCopy";

const copy = defaultAnalysisCopy();

test("equal copies come out with equal JSON texts", () => {
  const reordered = Object.fromEntries(Object.entries(copy).toReversed());
  expect(JSON.stringify(validateAnalysisCopy(reordered))).toBe(JSON.stringify(copy));
  const longest = {
    ...copy,
    title: "期".repeat(60),
    subtitle: "权".repeat(240),
    learningNote: "\u{1f4d8}".repeat(250),
  };
  expect(validateAnalysisCopy(longest)).toEqual(longest);
});

test.each<[string, unknown, string]>([
  ["a list", [copy], "分析文案格式无效"],
  ["a sixth member", { ...copy, source: "" }, "分析文案版本无效"],
  ["another member in a text's place", { ...copy, title: undefined, heading: "图表" }, "分析文案版本无效"],
  ["the next format", { ...copy, schemaVersion: 2 }, "分析文案版本无效"],
  ["version 0", { ...copy, contentVersion: 0 }, "分析文案版本无效"],
  ["a version as text", { ...copy, contentVersion: "1" }, "分析文案版本无效"],
  ["a version beyond 31 bits", { ...copy, contentVersion: 2 ** 31 }, "分析文案版本无效"],
  ["a title too long", { ...copy, title: "期".repeat(61) }, "分析文案仅允许有长度限制的纯文本"],
  ["a blank subtitle", { ...copy, subtitle: " " }, "分析文案仅允许有长度限制的纯文本"],
  ["markup", { ...copy, learningNote: "<b>" }, "分析文案仅允许有长度限制的纯文本"],
  ["a line break", { ...copy, learningNote: "一\n二" }, "分析文案仅允许有长度限制的纯文本"],
  ["a text that is none", { ...copy, learningNote: 5 }, "分析文案仅允许有长度限制的纯文本"],
])("%s is refused", (_, value, message) => expect(refusalOf(() => validateAnalysisCopy(value))).toBe(message));
