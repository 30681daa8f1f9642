import { useEffect, useState, useSyncExternalStore } from "react";
import { findAccount } from "../../cloud/account/accountStanding";
import { learnerBackendClient } from "../../cloud/learner/learnerClient";
import { onReturn } from "../../platform/learnerReturn";
import { stoppable } from "../../platform/stoppable";
import { useLearnerAuth } from "./learnerAuth";

const subscribe = (listener: () => void) => learnerBackendClient?.subscribe(listener) ?? (() => {});

/** Whoever is signed in would think that it is about them. */
const leftLearner = () =>
  learnerBackendClient?.storedSession() ? null : (learnerBackendClient?.leftLearner() ?? null);

/** Who was signed in here last, if their account has been deleted on another device. Their records are still on this one. */
export function useDeletedElsewhere(): string | undefined {
  const { setNotice } = useLearnerAuth();
  const left = useSyncExternalStore(subscribe, leftLearner);
  const [deleted, setDeleted] = useState<string>();
  useEffect(() => {
    if (left === null) return undefined;
    const find = async () => {
      const standing = await findAccount(left);
      if (standing === "deleted") setDeleted(left);
      if (standing !== "present" || !learnerBackendClient) return;
      // The questionnaire has come in place of the pages, as if nothing had ever been learned here.
      if (learnerBackendClient.hasEnded) setNotice("登录已失效，请重新登录。这台设备上的学习记录都还在。");
      learnerBackendClient.settleLeftLearner(left);
    };
    void find();
    return stoppable((signal) => onReturn((to) => to === "network" && void find(), signal));
  }, [left, setNotice]);
  return deleted === left ? deleted : undefined;
}
