import { useEffect } from "react";
import { useInterfaceText } from "../text/interfaceText";
import { announce } from "./Announcer";

/**
 * Says how many entries a search has found once the learner has stopped typing, for each search anew. Nothing is said without
 * one, nor while it is under way.
 */
export function useSpokenMatches(search: unknown, count: number, hasMore = false): void {
  const translate = useInterfaceText();
  const sentence = translate(hasMore ? "匹配 {0} 项，还有更多" : "匹配 {0} 项", count);
  useEffect(() => {
    if (!search) return undefined;
    const settled = setTimeout(() => announce(sentence), 700);
    return () => clearTimeout(settled);
  }, [search, sentence]);
}
