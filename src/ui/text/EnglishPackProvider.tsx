import { type ReactNode, useEffect, useState } from "react";
import { useEnglishInterface } from "../device/settingsPreferences";
import { InterfaceTextContext, type TranslationTable } from "./interfaceText";

type EnglishPackProviderProps = { children: ReactNode; load?: () => Promise<TranslationTable> };

const loadEnglish = async () => (await import("./english.data")).default;

/** Fetches the English texts when the interface first becomes English, and keeps them for the life of the page. */
export function EnglishPackProvider({ children, load = loadEnglish }: EnglishPackProviderProps) {
  const english = useEnglishInterface();
  const [table, setTable] = useState<TranslationTable>();

  useEffect(() => {
    if (!english || table) return undefined;
    let current = true;
    load().then(
      (loaded) => current && setTable(loaded),
      (error: unknown) => console.error("Unable to load the English translations.", error),
    );
    return () => {
      current = false;
    };
  }, [english, table, load]);

  return <InterfaceTextContext value={english ? table : undefined}>{children}</InterfaceTextContext>;
}
