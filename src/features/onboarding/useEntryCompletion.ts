import { useEffect, useRef, useState } from "react";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { errorText } from "../../domain/base/errorText";
import { useAppState } from "../../state/appState";
import { isSameWriteStamp } from "../../state/localWriteStamp";
import { useEntryJourney } from "./entryJourney";

/** Ends the questionnaire: pays the start funds once, and marks the plan as made. What fails can be repeated. */
export function useEntryCompletion() {
  const { kind } = useLearnerSession().workspace;
  const { getLocalWriteStamp, completeQuestionnaire, completeOnboarding } = useAppState();
  const { entry, update } = useEntryJourney();
  const [isRunning, setRunning] = useState(false);
  const [message, setMessage] = useState("");
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  async function complete(): Promise<void> {
    const stamp = getLocalWriteStamp();
    const { revision, completionMode } = entry;
    const isPaid = completionMode !== undefined || (await completeQuestionnaire(stamp));
    if (!isPaid || !(await completeOnboarding(stamp)))
      throw new Error("学习计划收尾尚未保存，请重试；已入账奖励不会重复发放。");
    if (!isShown.current) throw new Error("账号或流程已变化，请重新核对后继续。");
    const isStored = await update((journey) => {
      if (!isSameWriteStamp(getLocalWriteStamp(), stamp) || journey.revision !== revision)
        throw new Error("账号已重置或问卷已变化，请重新核对后继续。");
      return { ...journey, stage: "done", completionMode: kind === "learner" ? "account" : "basic" };
    });
    if (!isStored) throw new Error("本机引导尚未保存，请重试；已入账奖励不会重复发放。");
  }

  return {
    isRunning,
    message,
    clearMessage: () => setMessage(""),
    onContinue: () => {
      if (isRunning) return;
      setRunning(true);
      setMessage("");
      complete()
        .catch((error: unknown) => setMessage(errorText(error, "保存失败，请重试。")))
        .finally(() => setRunning(false));
    },
  };
}
