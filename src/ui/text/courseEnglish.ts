import { useEffect, useSyncExternalStore } from "react";
import { LiveValue } from "../../platform/liveValue";
import { useEnglishInterface } from "../device/settingsPreferences";
import type { TranslationTable } from "./interfaceText";

const files = import.meta.glob<TranslationTable>("./englishCourses/*.data.ts", { import: "default" });
const fileOf = (courseId: string) => files[`./englishCourses/${courseId}.data.ts`];

/** The English of courses by their ids. What couldn't be fetched is empty, and asked for again by the next page. */
export const courseTables = new LiveValue<ReadonlyMap<string, TranslationTable | undefined>>(new Map());

/**
 * Brings the English of the courses whose contents a page shows. Each is as long as all pages together, so nobody gets more
 * than they read. Tells whether the wait is over.
 */
export function useCourseEnglish(courseIds: readonly string[]): boolean {
  const isEnglish = useEnglishInterface();
  const tables = useSyncExternalStore(courseTables.subscribe, courseTables.get);
  const wanted = isEnglish ? courseIds.filter(fileOf) : [];
  const missing = wanted.filter((id) => !tables.get(id)).join(" ");
  useEffect(() => {
    for (const id of missing.split(" ").filter(Boolean)) void fetchTable(id);
  }, [missing]);
  return wanted.every((id) => tables.has(id));
}

async function fetchTable(courseId: string): Promise<void> {
  const table = await fileOf(courseId)!().catch((error: unknown) => {
    console.error("Unable to load the English of a course.", error);
    return undefined;
  });
  courseTables.set(new Map(courseTables.get()).set(courseId, table));
}
