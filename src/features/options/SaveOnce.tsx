import { useState } from "react";
import { practiceRecordHref } from "../../domain/practice/activityRestore";
import { useAppState } from "../../state/appState";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Button } from "../../ui/primitives/Button";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";

type SaveOnceProps = {
  /** All that is saved, as one text. The same isn't saved twice. */
  signature: string;
  /** Gives the id of the new record, or nothing when there is none. */
  save: () => Promise<string | null>;
  disabled: boolean;
  /** The record that the page was opened with, if it was. */
  opened?: string | undefined;
  /** On the button, on the link to the record, and what is said afterwards. */
  texts: Record<"save" | "saving" | "saved" | "view" | "done" | "failed", string>;
};

/** Keeps a result with all that went into it. What is changed meanwhile can be saved as well. */
export function SaveOnce({ signature, save, disabled, opened, texts }: SaveOnceProps) {
  const { localActivities } = useAppState();
  const task = useTask(texts.failed);
  const [last, setLast] = useState<{ signature: string; id?: string | undefined }>({ signature, id: opened });
  const isLast = last.signature === signature;
  const isSaved = isLast && localActivities.some(({ id }) => id === last.id);

  const keep = () =>
    task.run(async () => {
      setLast({ signature });
      const id = await save();
      if (!id) throw new Error(texts.failed);
      setLast({ signature, id });
      return texts.done;
    });
  return (
    <>
      <Button disabled={disabled || isSaved} busy={task.busy} onClick={() => void keep()}>
        {task.busy ? texts.saving : isSaved ? texts.saved : texts.save}
      </Button>
      {isLast && (isSaved || task.outcome?.failed) && <TaskOutcome task={task} />}
      {isSaved && <OriginLink to={practiceRecordHref(`tool:${last.id}`)}>{texts.view}</OriginLink>}
    </>
  );
}
