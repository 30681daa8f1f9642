import { useLearnerSession } from "../../cloud/session/learnerSession";
import { useAppState } from "../../state/appState";
import { isSameWriteStamp } from "../../state/localWriteStamp";
import { useTask } from "../../ui/task/useTask";
import { useEntryJourney } from "./entryJourney";

/** Ends the questionnaire: pays the start funds once, and marks the plan as made. What fails can be repeated. */
export function useEntryCompletion() {
  const { kind } = useLearnerSession().workspace;
  const { getLocalWriteStamp, completeQuestionnaire, completeOnboarding } = useAppState();
  const { entry, update } = useEntryJourney();
  const task = useTask("保存失败，请重试。");

  async function complete(signal: AbortSignal): Promise<void> {
    const stamp = getLocalWriteStamp();
    const { revision, completionMode } = entry;
    const isPaid = completionMode !== undefined || (await completeQuestionnaire(stamp));
    if (!isPaid || !(await completeOnboarding(stamp)))
      throw new Error("学习计划收尾尚未保存，请重试；已入账奖励不会重复发放。");
    if (signal.aborted) throw new Error("账号或流程已变化，请重新核对后继续。");
    const isStored = await update((journey) => {
      if (!isSameWriteStamp(getLocalWriteStamp(), stamp) || journey.revision !== revision)
        throw new Error("账号已重置或问卷已变化，请重新核对后继续。");
      return { ...journey, stage: "done", completionMode: kind === "learner" ? "account" : "basic" };
    });
    if (!isStored) throw new Error("本机引导尚未保存，请重试；已入账奖励不会重复发放。");
  }

  return {
    isRunning: task.busy,
    message: task.outcome?.text ?? "",
    clearMessage: task.forget,
    onContinue: () => void task.run(complete),
  };
}
