import { hasChinese } from "../../domain/base/hasChinese";
import { translateComposed } from "./composedText";
import { courseLines, courseTexts } from "./courseTexts";
import type { TranslationTable } from "./interfaceText";

const subjects = import.meta.glob<TranslationTable>("./english/*.ts", { eager: true, import: "subject" });

const written: TranslationTable = Object.assign(Object.fromEntries(courseTexts), ...Object.values(subjects));
const composed = courseLines
  .map((line) => [line, translateComposed(line, written)] as const)
  .filter(([, text]) => !hasChinese(text));

/** Every Chinese text of the interface and the courses with its English. */
const english: TranslationTable = Object.fromEntries(
  [...Object.entries(written), ...composed]
    .filter(([chinese]) => hasChinese(chinese))
    .toSorted(([a], [b]) => (a < b ? -1 : 1)),
);
export default english;
