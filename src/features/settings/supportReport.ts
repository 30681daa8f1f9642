import type { serviceRecorder } from "../../cloud/requestDiagnostics";
import type { LearningSyncContextValue } from "../../cloud/sync/learningSync";
import { buildRecord } from "../../platform/settings/buildRecord";
import { countWaiting } from "../account/syncSummary";

type Sync = Pick<LearningSyncContextValue, "enabled" | "ready" | "working" | "journal">;
type Diagnostics = ReturnType<typeof serviceRecorder.snapshot>;

/** How much waits for the cloud, and how much the learner has to look at; null before the record is read. */
export function countSyncWork(journal: Sync["journal"]) {
  if (!journal) return { pending: null, conflicts: null };
  const problems = [journal.problems, journal.preferences?.problems ?? {}].flatMap((found) => Object.keys(found));
  return { pending: countWaiting(journal), conflicts: problems.length };
}

/** What helps to find a fault, and nothing about the learner. */
export function writeSupportReport({ events, dropped }: Diagnostics, sync: Sync, now: number): string {
  const { enabled, ready, working, journal } = sync;
  const report = {
    format: "tarnel-support-diagnostics",
    version: 1,
    exportedAt: new Date(now).toISOString(),
    build: buildRecord,
    network: { events, dropped },
    sync: {
      enabled,
      ready,
      working,
      ...countSyncWork(journal),
      paused: journal?.paused ?? null,
      lastSuccessAt: journal?.lastSuccessAt ?? null,
    },
    externalServices: { realMarket: false, paidAi: false, realPayment: false },
  };
  return JSON.stringify(report, undefined, 2);
}

/** Three failures in a row, among the last five requests and not counting what the learner cancelled. */
export function keepsFailing(events: Diagnostics["events"]): boolean {
  const latest = events.slice(-5).filter(({ outcome }) => outcome !== "canceled");
  return latest.length >= 3 && latest.slice(-3).every(({ outcome }) => outcome !== "ok");
}
