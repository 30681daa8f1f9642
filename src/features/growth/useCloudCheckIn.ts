import { useEffect, useEffectEvent, useState } from "react";
import {
  beginCheckinRequest,
  dropCheckinRequest,
  readLearnerGrowthRecord,
  settleCheckinRequest,
  storeLearnerGrowthSnapshot,
  subscribeLearnerGrowth,
} from "../../cloud/growth/checkInRequests";
import { claimLearnerCheckin, getLearnerGrowth } from "../../cloud/growth/checkInService";
import { addDays, shanghaiDayKey, shanghaiDayStart } from "../../domain/base/instants";
import type { LearnerGrowthRecord, LearnerGrowthScope } from "../../domain/growth/checkInRecord";
import { LearnerGrowthError } from "../../domain/growth/checkInReply";
import { onReturn } from "../../platform/learnerReturn";
import { stoppable } from "../../platform/stoppable";
import { useGrowthClock } from "../../ui/device/useGrowthClock";
import { useOnline } from "../../ui/device/useOnline";
import { useTask } from "../../ui/task/useTask";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Check-ins of an account: how they stand, and the one that the learner wants confirmed. `scope` stays the same object. */
export function useCloudCheckIn(scope: LearnerGrowthScope) {
  const translate = useInterfaceText();
  const task = useTask("云端签到结果未确认，请保留请求后重试。");
  const isOnline = useOnline();
  const today = shanghaiDayKey(useGrowthClock());
  const { record, isUnreadable } = useGrowthRecord(scope);
  const [isConfirmed, setConfirmed] = useConfirmation(record);

  const { pending, snapshot } = record ?? {};
  // Without a connection nobody can say how a later day stands, and a request for a day that is over earns nothing.
  const isCurrent = isOnline ? isConfirmed : snapshot?.rewardDate === today;
  const canBegin = snapshot?.enabled === true && !snapshot.claimedToday && isCurrent;

  const ask = async (otherwise?: string) => {
    setConfirmed(false);
    try {
      await storeLearnerGrowthSnapshot(scope, await getLearnerGrowth(scope.userId));
    } catch (error) {
      throw otherwise === undefined ? error : new Error(otherwise);
    }
    setConfirmed(true);
  };

  const claim = (mayBegin: boolean) =>
    task.run(async (signal) => {
      let known = await readLearnerGrowthRecord(scope);
      if (!known.pending && mayBegin) {
        if (!known.snapshot) throw new Error("请先刷新云端签到状态。");
        known = await beginCheckinRequest(scope, known.snapshot.rewardDate);
      }
      const request = known.pending;
      if (!request || signal.aborted) return undefined;
      if (!navigator.onLine) return "请求已保存在此设备，联网后可继续确认。";

      // Without an answer nobody knows how the day stands.
      setConfirmed(false);
      const receipt = await claimLearnerCheckin(request.eventId, scope.userId, request.rewardDate).catch(
        async (error: unknown) => {
          if (!(error instanceof LearnerGrowthError && error.kind === "expired")) throw error;
          await dropCheckinRequest(scope, request.eventId);
          await ask("原请求已结束，最新云端状态读取失败。请联网刷新后再签到。");
          throw error;
        },
      );
      await settleCheckinRequest(scope, receipt);
      await ask("签到已确认，但最新云端总量读取失败。请刷新；不会重复发奖。");
      return receipt.alreadyClaimed
        ? "服务器已确认当日领取，不重复发奖。"
        : translate("签到已确认：获得 {0} 云端 XP。", receipt.rewardXp);
    });

  // A request that waited for the connection goes out with it.
  const retry = useEffectEvent(() => void claim(false));
  useEffect(() => stoppable((signal) => onReturn((to) => to === "network" && retry(), signal)), []);

  return {
    record,
    isUnreadable,
    task,
    isOnline,
    isConfirmed: isConfirmed && isOnline,
    canClaim: record !== undefined && (Boolean(pending) || canBegin),
    claim: () => void claim(true),
    refresh: () => void task.run(() => ask()),
  };
}

function useGrowthRecord(scope: LearnerGrowthScope) {
  const [found, setFound] = useState<{ record?: LearnerGrowthRecord; isUnreadable: boolean }>({ isUnreadable: false });
  useEffect(() => {
    let isOpen = true;
    const read = async () => {
      const next = await readLearnerGrowthRecord(scope).then(
        (record) => ({ record, isUnreadable: false }),
        () => ({ isUnreadable: true }),
      );
      if (isOpen) setFound(next);
    };
    const stop = subscribeLearnerGrowth(scope, () => void read());
    void read();
    return () => {
      isOpen = false;
      stop();
    };
  }, [scope]);
  return found;
}

/** What the server said counts until its day ends, the connection changes, or the learner comes back to the page. */
function useConfirmation(record: LearnerGrowthRecord | undefined) {
  const [isConfirmed, setConfirmed] = useState(false);
  const { rewardDate, serverTime } = record?.snapshot ?? {};
  useEffect(() => {
    if (!isConfirmed || rewardDate === undefined || serverTime === undefined) return undefined;
    const left = shanghaiDayStart(addDays(rewardDate, 1)) - Date.parse(serverTime);
    return stoppable((signal) => {
      const forget = () => setConfirmed(false);
      const timer = setTimeout(forget, left);
      signal.addEventListener("abort", () => clearTimeout(timer));
      for (const change of ["online", "offline"]) window.addEventListener(change, forget, { signal });
      const lookAgain = () => document.visibilityState === "visible" && forget();
      document.addEventListener("visibilitychange", lookAgain, { signal });
    });
  }, [isConfirmed, rewardDate, serverTime]);
  return [isConfirmed, setConfirmed] as const;
}
