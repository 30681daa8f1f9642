import { useState } from "react";
import type { PracticeStore } from "../../cloud/practice/usePracticeStore";
import { canonicalJson } from "../../domain/base/canonicalJson";
import type { NewLocalActivity } from "../../domain/practice/localActivities";
import { useAppState } from "../../state/appState";
import { useTask } from "../../ui/task/useTask";

type ToSave = {
  /** Everything that the result depends on. */
  madeFrom: unknown;
  make: () => NewLocalActivity;
  /** Given where what is saved belongs to a learning space, which may change meanwhile. */
  store?: PracticeStore;
  /** The record that the page was opened with. */
  opened?: string | undefined;
  /** What the learner reads when it is saved, and when that isn't certain. */
  done: string;
  otherwise: string;
};

/** Keeps a tool's result among the learner's records, once for each state of what it was made from. */
export function useSavedOnce({ madeFrom, make, store, opened, done, otherwise }: ToSave) {
  const { addLocalActivity, localActivities } = useAppState();
  const task = useTask(otherwise);
  const signature = canonicalJson(madeFrom);
  const [last, setLast] = useState<{ signature: string; id?: string | undefined }>({ signature, id: opened });
  const isLast = last.signature === signature;
  const savedId = isLast && localActivities.some(({ id }) => id === last.id) ? last.id : undefined;

  const save = () =>
    void task.run(async () => {
      setLast({ signature });
      const isSameSpace = store?.capture() ?? (() => true);
      const id = await addLocalActivity(make());
      if (!id || !isSameSpace()) throw new Error(otherwise);
      setLast({ signature, id });
      return done;
    });
  const isCurrent = isLast && (savedId !== undefined || task.outcome?.failed === true);
  return {
    /** The record of this very state, until the learner deletes it. */
    savedId,
    save,
    task: { ...task, outcome: isCurrent ? task.outcome : undefined },
  };
}
