import { Alert } from "../primitives/Feedback";
import { Status } from "../primitives/Status";
import { useInterfaceText } from "../text/interfaceText";
import type { Task } from "./useTask";

export function TaskOutcome({ task: { outcome } }: { task: Task }) {
  const translate = useInterfaceText();
  if (!outcome) return null;
  const text = translate(outcome.text);
  return outcome.failed ? <Alert>{text}</Alert> : <Status>{text}</Status>;
}
