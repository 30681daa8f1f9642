import { type ReactNode, useEffect, useMemo, useState, useSyncExternalStore } from "react";
import { useEnglishInterface } from "../device/settingsPreferences";
import { courseTables } from "./courseEnglish";
import { InterfaceTextContext, type TranslationTable } from "./interfaceText";

type LoadTable = () => Promise<TranslationTable>;
type EnglishPackProviderProps = { children: ReactNode; parts?: readonly LoadTable[] };

/** Nobody waits for the titles of courses to read a button. Their contents come when they are opened. */
const english: readonly LoadTable[] = [
  async () => (await import("./englishInterface.data")).default,
  async () => (await import("./englishTitles.data")).default,
];

/**
 * Fetches the English texts one part after the other when the interface first becomes English, and keeps them for the life of
 * the page.
 */
export function EnglishPackProvider({ children, parts = english }: EnglishPackProviderProps) {
  const isEnglish = useEnglishInterface();
  const [tables, setTables] = useState<readonly TranslationTable[]>([]);
  const courses = useSyncExternalStore(courseTables.subscribe, courseTables.get);
  const loadNext = parts[tables.length];

  useEffect(() => {
    if (!isEnglish || !loadNext) return undefined;
    let current = true;
    loadNext().then(
      (loaded) => current && setTables((known) => [...known, loaded]),
      (error: unknown) => console.error("Unable to load the English translations.", error),
    );
    return () => {
      current = false;
    };
  }, [isEnglish, loadNext]);

  const table = useMemo<TranslationTable | undefined>(
    () => (tables.length > 0 ? Object.assign({}, ...courses.values(), ...tables) : undefined),
    [courses, tables],
  );
  return <InterfaceTextContext value={isEnglish ? table : undefined}>{children}</InterfaceTextContext>;
}
