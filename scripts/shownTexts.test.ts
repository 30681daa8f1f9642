import { expect, test } from "vitest";
import { findShownTexts } from "./shownTexts";

test.each([
  ["looked-up texts, line by line", `translate("甲 \\n乙"); const label: "类型" = "丙";`, "甲 乙 丙", ""],
  ["placeholders for composed values", "fail(`${row}行\\n第${row}行缺少${name}。`)", "{0}行 第{0}行缺少{1}。", ""],
  ["no names of fields", `row["列"] = { "行": 1 };`, "", ""],
  ["no texts with English beside them", "choose(`第${day}天`, `Day ${day}`)", "", ""],
  ["texts that nothing translates", `<p title="甲">乙{busy ? "丙" : translate("丁")}</p>`, "甲 乙 丙 丁", "甲 乙 丙"],
  [
    "texts for blocks, which translate few of their own",
    `import { PageHeading } from "../../ui/primitives/PageHeading";
     <PageHeading title="甲" eyebrow="乙"><Own title="丙" onClick={() => say("丁")} /></PageHeading>`,
    "甲 乙 丙 丁",
    "乙",
  ],
])("finds %s", (_, source, lines, untranslated) => {
  const found = findShownTexts(source.includes("<") ? "Page.tsx" : "rule.ts", source);
  expect([found.lines.join(" "), found.untranslated.join(" ")]).toEqual([lines, untranslated]);
});
