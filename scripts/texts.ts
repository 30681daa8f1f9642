// `npm run texts`: what learners would still read in Chinese in the English interface, and English that nobody reads.
import { composedPattern } from "../src/ui/text/composedText";
import { courseLines } from "../src/ui/text/courseTexts";
import english from "../src/ui/text/english.data";
import type { TranslationTable } from "../src/ui/text/interfaceText";
import { findShownTexts } from "./shownTexts";

const sources = import.meta.glob<string>(
  ["../src/**/*.{ts,tsx}", "!../src/{content,ui/showcase,ui/text/english}/**", "!**/*.{test,bench,testing}.*"],
  { eager: true, query: "?raw", import: "default" },
);
const subjects = import.meta.glob<TranslationTable>("../src/ui/text/english/*.ts", { eager: true, import: "subject" });

const found = Object.entries(sources).map(([path, source]) => ({ path, ...findShownTexts(path, source) }));
const shown = new Set([...courseLines, ...found.flatMap(({ lines }) => lines)]);
const isShown = (line: string) =>
  shown.has(line) || (line.includes("{0}") && courseLines.some((each) => composedPattern(line).test(each)));
const isMissing = (line: string) => english[line] === undefined;

const lists = [
  print(
    "Goes to the screen without translate()",
    found.map(({ path, untranslated }) => [path, untranslated]),
  ),
  print("Has no English", [
    ...found.map(({ path, lines }) => [path, lines.filter(isMissing)] as const),
    ["courses", courseLines.filter(isMissing)],
  ]),
  print(
    "Has English, but nothing shows it",
    Object.entries(subjects).map(([path, table]) => [path, Object.keys(table).filter((line) => !isShown(line))]),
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
