import { useEffect, useState } from "react";
import { nextLocalMidnight } from "../../domain/base/instants";
import { dailyRewardStatus } from "../../domain/growth/dailyCheckIn";
import { guestWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { onReturn } from "../../platform/learnerReturn";
import { onChangeElsewhere } from "../../platform/otherTabs";
import { stoppable } from "../../platform/stoppable";
import { hear } from "../../platform/windowEvents";

/**
 * The current time for whatever changes with the day. It moves on when rewards start anew, with the flag also when lessons
 * open, whenever the learner comes back to the page, and after every change of the record.
 */
export function useGrowthClock(withLocalMidnight = false): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const renew = () => setNow(Date.now());
    const { nextResetAt } = dailyRewardStatus([], now);
    const next = withLocalMidnight ? Math.min(nextResetAt, nextLocalMidnight(now)) : nextResetAt;
    // Timers may run a little early.
    const timer = setTimeout(renew, Math.max(100, next - Date.now() + 30));

    return stoppable((signal) => {
      signal.addEventListener("abort", () => clearTimeout(timer));
      onReturn(renew, signal);
      hear("tarnel-account-updated", renew, signal);
      onChangeElsewhere(guestStateKey, renew, signal);
    });
  }, [now, withLocalMidnight]);
  return now;
}

const guestStateKey = workspaceStorageKeys(guestWorkspace).state;
