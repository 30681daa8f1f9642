import { useEffect, useRef, useState } from "react";
import { errorText } from "../../domain/base/errorText";

export interface Task {
  readonly busy: boolean;
  /** How the last one went; missing when there is nothing to say. */
  readonly outcome: { readonly text: string; readonly failed: boolean } | undefined;
  /**
   * Starts work unless some is under way. What it gives is told the learner, and so is what it throws, if that has a sentence
   * for learners. Otherwise they read `otherwise`.
   */
  readonly run: (work: (signal: AbortSignal) => Promise<string | void>, otherwise?: string) => Promise<void>;
  /** Says why nothing is started. */
  readonly refuse: (reason: string) => void;
  readonly stop: () => void;
  readonly forget: () => void;
}

/** Why the task failed, if it is one of the reasons that a field is to blame for. The form says it there. */
export function blameOf({ outcome }: Task, ...reasons: readonly string[]): string | undefined {
  return outcome?.failed && reasons.includes(outcome.text) ? outcome.text : undefined;
}

/**
 * What a learner starts on a page, one thing at a time. The signal ends with the page; work that has to outlast it takes no
 * notice. `done`: what the page before has done.
 */
export function useTask(otherwise = "操作未完成，请重试。", done = ""): Task {
  const [busy, setBusy] = useState(false);
  const [outcome, setOutcome] = useState<Task["outcome"]>(done ? { text: done, failed: false } : undefined);
  const running = useRef<AbortController>(undefined);
  useEffect(
    () => () => {
      running.current?.abort();
      running.current = undefined;
    },
    [],
  );

  const run: Task["run"] = async (work, unexpected = otherwise) => {
    if (running.current) return;
    const task = new AbortController();
    running.current = task;
    setBusy(true);
    setOutcome(undefined);
    let result: Task["outcome"];
    try {
      const text = await work(task.signal);
      result = text ? { text, failed: false } : undefined;
    } catch (error) {
      result = { text: errorText(error, unexpected), failed: true };
    }
    const hasLeft = running.current !== task;
    if (hasLeft) return;
    running.current = undefined;
    setBusy(false);
    setOutcome(result);
  };
  return {
    busy,
    outcome,
    run,
    refuse: (text) => setOutcome({ text, failed: true }),
    stop: () => running.current?.abort(),
    forget: () => setOutcome(undefined),
  };
}
