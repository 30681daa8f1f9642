import { normalizeLearnerDisplayName } from "../../domain/course/productNames";
import { useInterfaceText } from "./interfaceText";

/** How a learner's stored name reads. Only the one that nobody chose is a text of ours. */
export function useShownName(): (stored: string) => string {
  const translate = useInterfaceText();
  return (stored) => {
    const name = normalizeLearnerDisplayName(stored);
    return name === "Strivana 学习者" ? translate(name) : name;
  };
}
