import { useCallback } from "react";
import { shownSummary } from "../../domain/practice/shownSummary";
import { useComposedText } from "../../ui/text/composedText";

/** Gives what the learner reads of a text in a record. */
export function useStoredText(): (text: string) => string {
  const compose = useComposedText();
  return useCallback((text) => compose(shownSummary(text)), [compose]);
}
