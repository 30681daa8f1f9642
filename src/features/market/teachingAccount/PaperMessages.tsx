import type { PaperOutcome } from "../../../cloud/market/teachingAccount/paperDesk";
import { Alert, Feedback } from "../../../ui/primitives/Feedback";
import { Status } from "../../../ui/primitives/Status";
import { useComposedText } from "../../../ui/text/composedText";

/** How the last thing went that the learner did. */
export function PaperMessages({ outcome: { error, caution, notice } }: { outcome: PaperOutcome }) {
  const compose = useComposedText();
  return (
    <>
      {error && <Alert>{compose(error)}</Alert>}
      {caution && <Feedback verdict="care">{compose(caution)}</Feedback>}
      {notice && <Status>{compose(notice)}</Status>}
    </>
  );
}
