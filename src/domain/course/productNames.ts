import { isPlainRecord } from "../base/schema";
import { optionsCourseId, optionsCourseNote } from "./optionsCourse";

const disclaimers = [
  "本问卷为项目自编内容，非 Tarnel 官方问卷。",
  /项目自编\s*·\s*/g,
  "（非官方）",
  "内容为项目自编，不是官方测评。",
  "内容为项目自编，不是官方问卷。",
];

/** Texts written under earlier names of the product keep them in storage and are only shown with the current one. */
export function normalizeProductName(text: string): string {
  return text.replace(/\b(?:Tarnel|Strivane)\b/gi, "Strivana");
}

export function normalizeLearnerDisplayName(name: string): string {
  return /^(?:Tarnel ?|Strivane )学习者$/.test(name) ? "Strivana 学习者" : name;
}

/** The name field shows an old default name under the new one; saving it untouched must not change the record. */
export function keepStoredDisplayName(input: string, stored: string): string {
  return input === normalizeLearnerDisplayName(stored) ? stored : input;
}

export function cleanQuestionnaireCopy<D extends { readonly copy: unknown }>(document: D): D {
  return { ...document, copy: withoutDisclaimers(document.copy) };
}

export function normalizeCourseSubtitle(courseId: string, subtitle: string): string {
  const oldNote = /用户提供.*自编|非\s*Tarnel\s*官方|本 App 自编/i;
  return courseId === optionsCourseId && oldNote.test(subtitle) ? optionsCourseNote : normalizeProductName(subtitle);
}

function withoutDisclaimers<T>(copy: T): T;
function withoutDisclaimers(copy: unknown): unknown {
  if (typeof copy === "string") {
    return normalizeProductName(
      disclaimers.reduce<string>((text, disclaimer) => text.replaceAll(disclaimer, ""), copy),
    );
  }
  if (Array.isArray(copy)) return copy.map(withoutDisclaimers);
  if (!isPlainRecord(copy)) return copy;
  return Object.fromEntries(Object.entries(copy).map(([name, member]) => [name, withoutDisclaimers(member)]));
}
