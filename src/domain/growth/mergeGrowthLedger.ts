/*
 * Merges a backup's ledger into the current one by building a new ledger and validating it before
 * it is returned. The two ids decide the way: with the same id, events are joined by key and the
 * larger baseline XP counts; with different ids, the imported events stay out of the list and
 * their worth goes into the baseline, with a note in the import history. Days, achievements and
 * paper cycles are united in both cases.
 */
import { sameCanonicalJson } from "../base/canonicalJson";
import {
  type GrowthEvent,
  type GrowthLedger,
  maxImports,
  spareBytes,
  totalGrowthXp,
  validateGrowthLedger,
} from "./growthLedgerFormat";
import { growthStudyDates } from "./growthSummary";

/** Folds the ledger of a backup into the current one. Throws, and so changes nothing, when the two contradict. */
export function mergeGrowthLedger(current: GrowthLedger, imported: GrowthLedger, now = Date.now()): GrowthLedger {
  const sameHistory = current.id === imported.id;
  const importedIds = (source: GrowthEvent["source"]) =>
    imported.events.filter((event) => event.source === source).map((event) => event.sourceId);
  // Imported event ids go into the baselines even when the events themselves are left out, so the
  // ledger still knows those lessons and assessments. For a paper cycle that both hold, the
  // current one stays.
  const merged: GrowthLedger = {
    ...current,
    baselineXp: sameHistory ? Math.max(current.baselineXp, imported.baselineXp) : raisedBaselineXp(current, imported),
    baselineCompletedLessonIds: union(
      current.baselineCompletedLessonIds,
      imported.baselineCompletedLessonIds,
      importedIds("lesson"),
    ),
    baselineAssessmentIds: union(
      current.baselineAssessmentIds,
      imported.baselineAssessmentIds,
      importedIds("assessment"),
    ),
    baselineStudyDates: union(current.baselineStudyDates, growthStudyDates(imported)).toSorted(),
    baselineLongestStreak: Math.max(current.baselineLongestStreak, imported.baselineLongestStreak),
    events: sameHistory ? joinEvents(current.events, imported.events) : current.events,
    paperCycles: [
      ...current.paperCycles,
      ...imported.paperCycles.filter((cycle) => !current.paperCycles.some(({ id }) => id === cycle.id)),
    ],
    earnedAchievementIds: union(current.earnedAchievementIds, imported.earnedAchievementIds),
  };
  if (sameHistory) return validateGrowthLedger(merged);
  // The same backup restored twice adds no second entry. One with the same id but other XP or
  // events gets an entry of its own.
  const importHistory = withImport(current.importHistory, imported, now);
  const noted = { ...merged, importHistory };
  // Who carries years of learning from device to device would soon find no backup restored any more.
  const hasRoom = importHistory.length <= maxImports && spareBytes(noted) >= 0;
  // Without room only the note is dropped; the merged baselines are kept.
  return validateGrowthLedger(hasRoom ? noted : merged);
}

/** The other history pays as one sum, so that the merged total is the larger of the two totals, never both. */
function raisedBaselineXp(current: GrowthLedger, imported: GrowthLedger): number {
  // With a current total of 300, of which 100 is baseline, and an imported total of 450, 200 was
  // earned here and the baseline rises to 450 - 200 = 250.
  const total = Math.max(totalGrowthXp(current), totalGrowthXp(imported));
  const earnedHere = totalGrowthXp(current) - current.baselineXp;
  return Math.max(current.baselineXp, total - earnedHere);
}

function joinEvents(current: readonly GrowthEvent[], imported: readonly GrowthEvent[]): GrowthEvent[] {
  const byKey = new Map(current.map((event) => [event.key, event]));
  for (const event of imported) {
    const known = byKey.get(event.key);
    // The same key with different content can't be settled here, so the whole merge stops before
    // anything is returned.
    if (known && !sameCanonicalJson(known, event)) throw new Error("成长备份事件冲突，原文保留。");
    byKey.set(event.key, event);
  }
  // The sort is stable: events of the same instant keep their order, current ones first.
  return [...byKey.values()].toSorted((a, b) => Date.parse(a.at) - Date.parse(b.at));
}

function withImport(history: GrowthLedger["importHistory"] = [], imported: GrowthLedger, now: number) {
  const { id, events } = imported;
  const xp = totalGrowthXp(imported);
  const isKnown = history.some(
    (entry) => entry.id === id && entry.xp === xp && sameCanonicalJson(entry.events, events),
  );
  return isKnown ? history : [...history, { id, xp, events, at: new Date(now).toISOString() }];
}

function union(...lists: (readonly string[] | undefined)[]): string[] {
  return [...new Set(lists.flatMap((list) => list ?? []))];
}
