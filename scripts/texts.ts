// `npm run texts`: what learners would still read in Chinese in the English interface, and English that nobody reads.
import { cleanQuestionnaireCopy } from "../src/domain/course/productNames";
import { chineseLines } from "../src/ui/text/chineseLines";
import { courseLines } from "../src/ui/text/courseTexts";
import english from "../src/ui/text/english.data";
import englishInterface from "../src/ui/text/englishInterface.data";
import type { TranslationTable } from "../src/ui/text/interfaceText";
import { findShownTexts } from "./shownTexts";

const sources = import.meta.glob<string>(
  [
    "../src/**/*.{ts,tsx}",
    "!../src/{content,ui/showcase,ui/text/english}/**",
    "!**/*.{test,bench,testing}.*",
    // Is searched for, and never shown.
    "!../src/domain/practice/lessonWords.ts",
  ],
  { eager: true, query: "?raw", import: "default" },
);
// Sentences whose pieces stand apart in the source can't be found there.
const subjects = import.meta.glob<TranslationTable>(
  ["../src/ui/text/english/*.ts", "!../src/ui/text/english/composed.ts"],
  { eager: true, import: "subject" },
);

// Old names and notes stay in records, and are looked up as the screen shows them.
const found = Object.entries(sources).map(([path, source]) => {
  const { copy } = cleanQuestionnaireCopy({ copy: findShownTexts(path, source) });
  return { path, lines: copy.lines.flatMap(chineseLines), untranslated: copy.untranslated };
});
const shown = new Set([...courseLines, ...found.flatMap(({ lines }) => lines)]);
/** A language's name for itself, and what is said in it when it has just been chosen. */
const sameInEnglish = ["简体中文", "中文", "页面现在是中文。"];
const missingIn = (table: TranslationTable) => (line: string) =>
  table[line] === undefined && !sameInEnglish.includes(line);

const lists = [
  print(
    "Goes to the screen without translate()",
    found.map(({ path, untranslated }) => [path, untranslated]),
  ),
  print("Has no English", [
    // The English of a course comes with the course only.
    ...found.map(({ path, lines }) => [path, lines.filter(missingIn(englishInterface))] as const),
    ["courses", courseLines.filter(missingIn(english))],
  ]),
  print(
    "Has English, but nothing shows it",
    Object.entries(subjects).map(([path, table]) => [path, Object.keys(table).filter((line) => !shown.has(line))]),
  ),
];
process.exit(lists.includes(true) ? 1 : 0);

function print(title: string, list: (readonly [path: string, lines: readonly string[]])[]): boolean {
  const filled = list.filter(([, lines]) => lines.length > 0);
  if (filled.length > 0) console.log(`\n# ${title}`);
  for (const [path, lines] of filled)
    console.log(
      `\n${path.replace("../", "")}\n${[...new Set(lines)].map((line) => `  ${JSON.stringify(line)}: "",`).join("\n")}`,
    );
  return filled.length > 0;
}
