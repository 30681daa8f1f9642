import { hasChinese } from "../../domain/base/hasChinese";

/** The lines of a text as the interface looks them up. */
export function chineseLines(text: string): string[] {
  return text
    .split("\n")
    .map((line) => line.trim())
    .filter((line) => hasChinese(line));
}
