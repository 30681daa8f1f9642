import { useEffect, useRef } from "react";
import { bringIntoView } from "../../../ui/motion/bringIntoView";
import { Feedback } from "../../../ui/primitives/Feedback";
import { useInterfaceText } from "../../../ui/text/interfaceText";

/** How a check went. A right answer turns green once the server has confirmed it. */
type Verdict = "right" | "wrong" | "waiting";

export function verdictOf(isRight: boolean, isWaiting: boolean): Verdict {
  if (!isRight) return "wrong";
  return isWaiting ? "waiting" : "right";
}

export function CloudVerdict({ verdict, texts }: { verdict: Verdict; texts: Record<Verdict, string> }) {
  const translate = useInterfaceText();
  const place = useRef<HTMLDivElement>(null);
  useEffect(() => bringIntoView(place.current), []);
  return (
    <div ref={place}>
      <Feedback verdict={verdict}>{translate(texts[verdict])}</Feedback>
    </div>
  );
}
