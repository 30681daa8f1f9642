import { useEffect } from "react";
import { bringIntoView } from "../../../ui/motion/bringIntoView";
import { CompletionSparks } from "../../../ui/motion/CompletionSparks";
import { useSpringPop } from "../../../ui/motion/useSpringPop";
import { Feedback } from "../../../ui/primitives/Feedback";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { praiseIn } from "./studyPlace";

/** What the lesson says to a check. Give it another key for each, so that equal words are seen and heard again. */
export function AnswerFeedback({ message }: { message: string }) {
  const translate = useInterfaceText();
  const praise = praiseIn(message);
  const isRight = praise !== "";
  const mark = useSpringPop<HTMLSpanElement>(isRight);
  const translated = translate(praise);
  useEffect(() => bringIntoView(mark.current?.parentElement), [mark]);
  return (
    <Feedback verdict={isRight ? "right" : "wrong"} markRef={mark} sparks={isRight ? <CompletionSparks /> : undefined}>
      {praise && <strong>{translated}</strong>}
      {translated !== praise && " "}
      {translate(message.slice(praise.length))}
    </Feedback>
  );
}
