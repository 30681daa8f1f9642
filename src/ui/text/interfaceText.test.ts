import { expect, test } from "vitest";
import { joinFacts, translateText } from "./interfaceText";

const table = { 保存设置: "Save Settings", "费用：$1": "Fee: $& $1" };

test.each([
  ["space around the text", "  保存设置  ", "  Save Settings  "],
  ["ideographic and unbroken spaces", "\u3000保存设置\u00a0", "\u3000Save Settings\u00a0"],
  ["lines by themselves", "保存设置\r\n\n没有译文\n保存设置", "Save Settings\r\n\n没有译文\nSave Settings"],
  ["a sentence that only begins like an entry", "保存设置。", "保存设置。"],
  ["dollar signs as they are", "费用：$1", "Fee: $& $1"],
  ["texts without Chinese words", "UTC：", "UTC："],
])("%s", (_, text, english) => expect(translateText(text, table)).toBe(english));

test.each([
  ["期权 · 30 天 · IV 30%", "期权\u00a0· 30\u00a0天\u00a0· IV\u00a030%"],
  ["Spot $100.00 · 30 days left", "Spot $100.00\u00a0· 30\u00a0days left"],
  ["这门课有 28 天。", "这门课有 28 天。"],
])("lines of facts break between facts, not before a unit: %s", (text, joined) => expect(joinFacts(text)).toBe(joined));
