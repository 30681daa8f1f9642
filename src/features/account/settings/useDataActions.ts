/*
 * Guides the learner through data actions that need a question before they run. Preparing one sets
 * `question`, and the answer is handed back to `confirm`, `goOn` or `giveUpDamaged`, which does
 * the work. `stored` mirrors what this device has recorded and is read again when the records
 * change, while `status` comes from `readDataActionStatus`. Most work passes through `run`, which
 * keeps notice, stored action and question in step.
 */
import { useEffect, useEffectEvent, useState } from "react";
import {
  type DamagedDataActionStop,
  prepareDamagedDataActionStop,
  stopDamagedDataAction,
} from "../../../cloud/account/damagedDataAction";
import {
  confirmDataAction,
  continueDataAction,
  type DataActionPreview,
  type DataActionRecheck,
  type DataActionStatusView,
  prepareDataActionRecheck,
  previewDataAction,
  readDataActionStatus,
} from "../../../cloud/account/dataActionFlow";
import { readDataAction } from "../../../cloud/learner/dataActions";
import { useLearningSync } from "../../../cloud/sync/learningSync";
import {
  type DataActionOperation,
  type DataActionRecord,
  isDataActionOpen,
} from "../../../domain/account/dataActionRecord";
import { errorText } from "../../../domain/base/errorText";
import { dataActionKey, type LearnerWorkspace, workspaceStorageKeys } from "../../../domain/learner/storageKeys";
import { privacyResetIdOf } from "../../../domain/sync/learningSyncRecord";
import { stoppable } from "../../../platform/stoppable";
import { hear } from "../../../platform/windowEvents";
import { commitJournal } from "../../../state/journal/commitJournal";
import { useTask } from "../../../ui/task/useTask";
import { useLearnerAuth } from "../learnerAuth";

/** What the learner is being asked. One question at a time. */
export type DataActionQuestion =
  | { readonly about: "confirm"; readonly preview: DataActionPreview }
  | { readonly about: "recheck"; readonly recheck: DataActionRecheck }
  | { readonly about: "damaged"; readonly stop: DamagedDataActionStop };

/**
 * Both parts are read together and replaced together. The action is null when none is recorded.
 */
interface StoredAction {
  readonly action: DataActionRecord | null;
  /** Names the last rebuild of the records on this device. */
  readonly resetId: string | undefined;
}

/** The learner's way through erasing, reopening and rebuilding. Once begun, an action goes on without the page. */
export function useDataActions(workspace: LearnerWorkspace) {
  const task = useTask("操作尚未确认，原请求保留。");
  /** For what ends in a rebuild: all pages begin anew then, and this one at its top. */
  const { setNotice } = useLearnerAuth();
  /** Missing until it is read; "unreadable" when that failed. */
  const [stored, setStored] = useState<StoredAction | "unreadable">();
  const [status, setStatus] = useState<DataActionStatusView>();
  const [question, setQuestion] = useState<DataActionQuestion>();

  // A failed read keeps an earlier result and is marked as unreadable only if there is none. The
  // error goes on, so each caller decides whether to show it.
  const read = () =>
    readStored(workspace).then(setStored, (error: unknown) => {
      setStored((last) => last ?? "unreadable");
      throw error;
    });
  // For changes that arrive from outside. No task is running for them, so a failure is handed to
  // the task directly.
  const follow = useEffectEvent(() => {
    read().catch((error: unknown) => task.refuse(errorText(error, "无法读取账号数据操作。")));
  });
  useEffect(
    () =>
      stoppable((signal) => {
        const { state } = workspaceStorageKeys(workspace);
        // Subscribing returns the function that ends the subscription, and that becomes the abort
        // listener. So the subscription ends with the signal, when the page goes or the workspace
        // changes.
        signal.addEventListener(
          "abort",
          commitJournal.subscribeJournalKey(dataActionKey(state), () => follow()),
        );
        hear("tarnel-data-action-updated", ({ storageKey }) => storageKey === state && follow(), signal);
        follow();
      }),
    [workspace],
  );

  // Adds a text for the learner where the error has none of its own, and keeps the error as its
  // cause.
  const readAgain = () =>
    read().catch((cause: unknown) => {
      throw new Error(errorText(cause, "操作记录无法读取。"), { cause });
    });

  // Wraps the work of the actions below. It empties the old notice, does the work and reads the
  // stored action again, so the page shows the result. On failure it drops the question, which
  // must then be prepared anew.
  const run = (work: () => Promise<string | void>) =>
    task.run(async () => {
      setNotice("");
      try {
        const done = await work();
        // A damaged record can't be read before it is given up, which the learner knows.
        if (stored !== "unreadable") await readAgain();
        return done;
      } catch (error) {
        setQuestion(undefined);
        // The action may have got some way before it failed, so the record is read again. An error
        // of this read is swallowed, or it would hide the one that matters.
        await read().catch(() => undefined);
        throw error;
      }
    });
  // Preparing happens inside `run`, so a question appears only if its preparation succeeded.
  const ask = (prepare: () => Promise<DataActionQuestion>) => run(async () => setQuestion(await prepare()));

  const look = async () => setStatus(await readDataActionStatus(workspace));

  // Whoever the learning space refuses is led here to check it, and finds the way out without asking once more.
  const isRefused = useLearningSync().journal?.dataBlock !== undefined;
  // True only when the record has been read and holds no open action. While still loading or
  // unreadable it is false, so the look below waits.
  const isSettled =
    stored !== undefined && stored !== "unreadable" && !(stored.action && isDataActionOpen(stored.action));
  // Goes to the task directly instead of through `run`, so it leaves the notice and the question
  // alone.
  const lookAtOnce = useEffectEvent(() => void task.run(look));
  useEffect(() => {
    if (isRefused && isSettled) lookAtOnce();
  }, [isRefused, isSettled]);

  return {
    task,
    stored,
    status,
    question,
    look: () =>
      run(async () => {
        setQuestion(undefined);
        await look();
      }),
    preview: (operation: DataActionOperation) =>
      ask(async () => ({ about: "confirm", preview: await previewDataAction(workspace, operation) })),
    recheck: (requestId: string) =>
      ask(async () => ({ about: "recheck", recheck: await prepareDataActionRecheck(workspace, requestId) })),
    lookAtDamaged: () => ask(async () => ({ about: "damaged", stop: await prepareDamagedDataActionStop(workspace) })),
    cancel: () => setQuestion(undefined),

    /** Carries on with an open action, after whatever stopped it. */
    goOn: (requestId: string, recheck?: DataActionRecheck) =>
      run(async () => {
        // The phase decides what is said. Anything but complete means the old action was stopped,
        // and that is returned as the task's text. Completion is told through the notice, which
        // outlasts the page's new start.
        const { phase } = await continueDataAction(workspace, requestId, recheck);
        setQuestion(undefined);
        setStatus(undefined);
        if (phase !== "complete") return "旧操作已停止，本机记录保持，请重新查看状态。";
        setNotice("本次清理已核对。");
        return undefined;
      }),
    confirm: (preview: DataActionPreview) =>
      run(async () => {
        // Question and status are cleared only after this succeeds. The status described the time
        // before the action and would mislead now.
        await confirmDataAction(workspace, preview);
        setQuestion(undefined);
        setStatus(undefined);
        setNotice("本次操作已核对。请重新查看当前云端状态；新空间需明确恢复学习同步。");
      }),
    giveUpDamaged: (stop: DamagedDataActionStop) =>
      run(async () => {
        await stopDamagedDataAction(workspace, stop);
        // `run` still sees "unreadable" from when it began and skips its own reading, so it has to
        // happen here. It also comes before the question is closed: if the record still can't be
        // read, the error is shown.
        await readAgain();
        setQuestion(undefined);
      }),
  };
}

async function readStored(workspace: LearnerWorkspace): Promise<StoredAction> {
  // The two reads address the device differently, one by workspace and one by its state key. If
  // either fails, the whole read fails.
  const { state } = workspaceStorageKeys(workspace);
  const [action, record] = await Promise.all([
    readDataAction(workspace),
    commitJournal.readRawLearningSyncRecord(state),
  ]);
  return { action, resetId: privacyResetIdOf(record) };
}
