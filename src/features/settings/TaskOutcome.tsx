import { Alert } from "../../ui/primitives/Feedback";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";
import type { Task } from "./useTask";

export function TaskOutcome({ task: { outcome } }: { task: Task }) {
  const translate = useInterfaceText();
  if (!outcome) return null;
  const text = translate(outcome.text);
  return outcome.failed ? <Alert>{text}</Alert> : <Status>{text}</Status>;
}
