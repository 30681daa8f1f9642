import { expect, test } from "vitest";
import english from "./english.data";
import type { TranslationTable } from "./interfaceText";

const subjects = import.meta.glob<TranslationTable>("./english/*.ts", { eager: true, import: "subject" });
const entries = [english, ...Object.values(subjects)].flatMap((table) => Object.entries(table));

test("every entry is a line of Chinese with a line of English that has the same placeholders", () => {
  const isLine = (text: string) => text !== "" && text === text.trim() && !text.includes("\n");
  const hasChinese = (text: string) => /\p{Script=Han}/u.test(text);
  const placeholders = (text: string) => text.match(/\{\d+\}/g)?.join() ?? "";
  const malformed = entries.filter(
    ([chinese, text]) =>
      !(isLine(chinese) && hasChinese(chinese) && isLine(text) && !hasChinese(text)) ||
      placeholders(chinese) !== placeholders(text),
  );
  expect(malformed).toEqual([]);
});

test("subjects that share a text agree on its English", () => {
  const contradictions = Object.values(subjects).flatMap((table) =>
    Object.entries(table).filter(([chinese, text]) => english[chinese] !== text),
  );
  expect(contradictions).toEqual([]);
});
