/*
 * Shows a task's outcome as an Alert when it failed and as a Status otherwise, and renders nothing
 * while there is none, so callers needn't check.
 */
import { bringNearIntoView } from "../motion/bringIntoView";
import { Alert } from "../primitives/Feedback";
import { Status } from "../primitives/Status";
import { useComposedText } from "../text/composedText";
import type { Task } from "./useTask";

export function TaskOutcome({ task: { outcome } }: { task: Pick<Task, "outcome"> }) {
  const compose = useComposedText();
  if (!outcome) return null;
  const text = compose(outcome.text);
  const Answer = outcome.failed ? Alert : Status;
  return <Answer ref={bringNearIntoView}>{text}</Answer>;
}
