import { useMemo } from "react";
import { useLearningSync } from "../../cloud/sync/learningSync";
import { summarizeProtectedStreak } from "../../domain/growth/learningCards";
import { walletStreakSummary } from "../../domain/growth/walletStreak";
import { useAppState } from "../../state/appState";
import { useLearningCards } from "./useLearningCards";

/**
 * The study days and the streak that every page shows. An account's are what the account has confirmed, and null until it has;
 * a guest's are those of this device.
 */
export function useStudyStreak() {
  const { learningCards, studyDates, growthLedger } = useAppState();
  const heads = useLearningSync().journal?.heads;
  const { owner, wallet, walletTakenAt, now, loading, error, refresh } = useLearningCards();
  const streak = useMemo(() => {
    if (owner === null) return summarizeProtectedStreak(learningCards, studyDates, now);
    const { events } = growthLedger;
    return wallet && walletStreakSummary(wallet, { passedMs: Math.max(0, now - walletTakenAt), events, heads });
  }, [owner, wallet, walletTakenAt, learningCards, studyDates, growthLedger, heads, now]);
  return { streak, now, loading, error, refresh };
}
