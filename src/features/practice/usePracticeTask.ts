import type { PracticeStore } from "../../cloud/practice/usePracticeStore";
import { type Task, useTask } from "../../ui/task/useTask";

export type PracticeTask = Omit<Task, "run"> & {
  /** The work learns whether the page still shows the learning space in which it began. */
  readonly run: (work: (isCurrent: () => boolean) => Promise<string | void>, otherwise?: string) => Promise<void>;
};

/** What a learner does with their practice, one thing at a time. Once another learning space is open, nobody hears how it went. */
export function usePracticeTask({ capture }: PracticeStore, otherwise?: string): PracticeTask {
  const task = useTask(otherwise);
  return {
    ...task,
    run: (work, unexpected) => {
      const isCurrent = capture();
      return task.run(async () => {
        try {
          const done = await work(isCurrent);
          return isCurrent() ? done : undefined;
        } catch (error) {
          if (isCurrent()) throw error;
          return undefined;
        }
      }, unexpected);
    },
  };
}
