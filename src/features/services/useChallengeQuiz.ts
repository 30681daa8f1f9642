import { useEffect, useMemo, useState, useSyncExternalStore } from "react";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { stoppable } from "../../platform/stoppable";
import { useAppState } from "../../state/appState";
import { onPreferenceNews } from "../../state/questionnaire/preferenceNews";
import { type ChallengeStatus, ChallengeStore } from "./challengeStore";

export interface ChallengeQuizRecord extends ChallengeStatus {
  readonly readFailed: boolean;
  /** For the learner; empty while all is well. */
  readonly error: string;
  readonly setState: ChallengeStore["setState"];
  readonly retry: ChallengeStore["retry"];
}

/**
 * The learner's answers to the bot questionnaire. Guests have no page that asks for them. `strict`: a record that can't be read
 * is to be looked after before anything else.
 */
export function useChallengeQuiz({ strict = false } = {}): ChallengeQuizRecord {
  const { workspace } = useLearnerSession();
  const { getLocalWriteStamp } = useAppState();
  if (workspace.kind === "guest") throw new Error("Guests have no bot questionnaire");
  const [store] = useState(() => new ChallengeStore(workspace, getLocalWriteStamp));
  const status = useSyncExternalStore(store.subscribe, store.get);
  useEffect(() => {
    const load = () => void store.load();
    load();
    return stoppable((signal) => onPreferenceNews(workspace, "challenge", load, signal));
  }, [store, workspace]);
  return useMemo(() => {
    const { readFailure, refusal } = status;
    const { setState, retry } = store;
    const readFailed = readFailure !== "";
    const failure =
      strict && readFailed ? "偏好无法安全读取，原文保留；请检查存储后重试，或先导出设备备份。" : readFailure;
    return { ...status, readFailed, error: refusal || failure, setState, retry };
  }, [status, store, strict]);
}
