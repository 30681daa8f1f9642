import { useCallback } from "react";
import { roundFigures } from "../../../domain/practice/recordIndex";
import { useComposedText } from "../../../ui/text/composedText";

/** Gives what the learner reads of a text in a record. */
export function useStoredText(): (text: string) => string {
  const compose = useComposedText();
  return useCallback((text) => roundFigures(compose(text)), [compose]);
}
