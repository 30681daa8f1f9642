import { practiceRecordHref } from "../../domain/practice/activityRestore";
import type { NewLocalActivity } from "../../domain/practice/localActivities";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Button } from "../../ui/primitives/Button";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { PushedOutNote } from "../practice/PushedOutNote";
import { useSavedOnce } from "../practice/useSavedOnce";

type SaveExperimentProps = {
  /** Everything that the result depends on, as one text. */
  signature: string;
  make: () => NewLocalActivity;
  disabled: boolean;
  /** The record that the page was opened with. */
  opened?: string | undefined;
  /** On the button, on the link to the record, and what is said afterwards. */
  texts: Record<"save" | "saving" | "saved" | "view" | "done" | "failed", string>;
};

/** The fields stay open while it saves: what is changed meanwhile can be saved as well. */
export function SaveExperiment({ signature, make, disabled, opened, texts }: SaveExperimentProps) {
  const { savedId, save, task } = useSavedOnce({
    madeFrom: signature,
    make,
    opened,
    done: texts.done,
    otherwise: texts.failed,
  });
  return (
    <>
      <Button disabled={disabled || savedId !== undefined} busy={task.busy} onClick={save}>
        {task.busy ? texts.saving : savedId ? texts.saved : texts.save}
      </Button>
      <PushedOutNote make={disabled || savedId ? undefined : make} />
      <TaskOutcome task={task} />
      {savedId && <OriginLink to={practiceRecordHref(`tool:${savedId}`)}>{texts.view}</OriginLink>}
    </>
  );
}
