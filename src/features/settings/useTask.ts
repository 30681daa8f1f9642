import { useEffect, useRef, useState } from "react";
import { LocalCopyExportError } from "../../state/exports/rawCopyExport";
import { ArchiveFileError } from "../../state/studyTime/archiveInspection";

/** Nothing broke, but the learner didn't get what they asked for. The message says why, unless the usual one does. */
export class TaskRefusal extends Error {}

export interface Task {
  readonly busy: boolean;
  /** How the last one went; missing when there is nothing to say. */
  readonly outcome: { readonly text: string; readonly failed: boolean } | undefined;
  /** Starts work unless some is under way. What it gives is told the learner. */
  readonly run: (work: (signal: AbortSignal) => Promise<string | undefined>, otherwise?: string) => Promise<void>;
  readonly stop: () => void;
  readonly forget: () => void;
}

/** What a learner starts on a page, one thing at a time. It ends with the page. Unexpected failures are told with `otherwise`. */
export function useTask(otherwise = "操作未完成，请重试。"): Task {
  const [busy, setBusy] = useState(false);
  const [outcome, setOutcome] = useState<Task["outcome"]>();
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
      result = text === undefined ? undefined : { text, failed: false };
    } catch (error) {
      result = { text: tellingMessage(error) || unexpected, failed: true };
    }
    const hasLeft = running.current !== task;
    if (hasLeft) return;
    running.current = undefined;
    setBusy(false);
    setOutcome(result);
  };
  return { busy, outcome, run, stop: () => running.current?.abort(), forget: () => setOutcome(undefined) };
}

function tellingMessage(error: unknown): string | undefined {
  const isTelling = [TaskRefusal, LocalCopyExportError, ArchiveFileError].some((kind) => error instanceof kind);
  return isTelling ? (error as Error).message : undefined;
}
