import { linesInside } from "./courseTexts";
import english from "./english.data";
import pages from "./englishInterface.data";
import type { TranslationTable } from "./interfaceText";

/** What is read in one course alone. */
export function englishOfCourse(courseId: string): TranslationTable {
  const lines = new Set(linesInside.get(courseId));
  return Object.fromEntries(
    Object.entries(english).filter(([chinese]) => lines.has(chinese) && !Object.hasOwn(pages, chinese)),
  );
}
