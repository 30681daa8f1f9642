import { sameCanonicalJson } from "../base/canonicalJson";
import { parsedRecord } from "../base/parsedRecord";
import { isPlainRecord, type PlainRecord } from "../base/schema";
import { writeEnvelopeOf } from "../base/writeEnvelope";
import { type GrowthLedger, totalGrowthXp, validateGrowthLedger } from "./growthLedgerFormat";
import { assertLearningCardsNotRegressed, validateLearningCards } from "./learningCardsRecord";

/**
 * Refuses a learner document that would take back anything the last committed one had earned: XP, achievements, card
 * uses, archives. Every commit passes here, so that no old page and no damaged copy can undo them.
 */
export function assertGrowthLedgerContinues(next: unknown, previous?: unknown): void {
  if (!isPlainRecord(next)) refuse();
  const { epoch, isTombstone } = writeEnvelopeOf(next);
  if (isTombstone) return;
  const last: PlainRecord = isPlainRecord(previous) && !writeEnvelopeOf(previous).isTombstone ? previous : {};

  if (last.learningCards !== undefined) {
    if (next.learningCards === undefined) refuse();
    assertLearningCardsNotRegressed(next.learningCards, last.learningCards);
  } else if (next.learningCards !== undefined) validateLearningCards(next.learningCards);

  if (next.growthLedger === undefined) {
    if (last.growthLedger !== undefined) refuse();
    return;
  }
  if (!epoch) refuse();
  const ledger = ledgerWithXp(next);
  if (last.growthLedger === undefined) return;
  // Most commits don't touch the ledger, and a valid one continues itself.
  if (next.xp === last.xp && sameCanonicalJson(next.growthLedger, last.growthLedger)) return;
  const lastLedger = ledgerWithXp(last);
  const keepsBaselines = epoch === writeEnvelopeOf(last).epoch ? hasSameBaselines : hasNoLowerBaselines;
  if (ledger.id !== lastLedger.id || !keepsBaselines(ledger, lastLedger) || !holdsHistory(ledger, lastLedger)) refuse();
}

/**
 * Which text to read as the stored document: the stored one, or the protected copy when the stored one is missing, of
 * another write epoch or a step back.
 */
export function chooseGrowthGuardCopy(stored: string | null, guardCopy: string | undefined): string | null {
  if (guardCopy === undefined) return stored;
  const guard = parsedRecord(guardCopy) ?? refuse();
  if (!continues(guard)) refuse();
  const { epoch, isTombstone } = writeEnvelopeOf(guard);
  if (isTombstone) return guardCopy;
  if (guard.growthLedger === undefined) refuse();
  // Both copies are written together, so they are almost always the same text.
  if (stored === null || stored === guardCopy) return guardCopy;
  const document = parsedRecord(stored);
  // What can't be read is shown to the restore, which reports it.
  if (!document || writeEnvelopeOf(document).isTombstone) return stored;
  return writeEnvelopeOf(document).epoch === epoch && continues(document, guard) ? stored : guardCopy;
}

function ledgerWithXp(document: PlainRecord): GrowthLedger {
  const ledger = validateGrowthLedger(document.growthLedger);
  return document.xp === totalGrowthXp(ledger) ? ledger : refuse();
}

const baselineLists = ["baselineCompletedLessonIds", "baselineAssessmentIds", "baselineStudyDates"] as const;
const baselineNumbers = ["baselineXp", "baselineLongestStreak"] as const;

function hasSameBaselines(ledger: GrowthLedger, last: GrowthLedger): boolean {
  return [...baselineLists, ...baselineNumbers].every((name) => sameCanonicalJson(ledger[name], last[name]));
}

/** A reset, restore or rebuild began a new epoch; it may have brought older learning in, but lost none. */
function hasNoLowerBaselines(ledger: GrowthLedger, last: GrowthLedger): boolean {
  return (
    baselineNumbers.every((name) => ledger[name] >= last[name]) &&
    baselineLists.every((name) => holdsAll(ledger[name], last[name]))
  );
}

function holdsHistory(ledger: GrowthLedger, last: GrowthLedger): boolean {
  const events = new Map(ledger.events.map((event) => [event.id, event]));
  const holdsSame = (entries: readonly unknown[] = [], wanted: readonly unknown[] = []) =>
    wanted.every((entry) => entries.some((held) => sameCanonicalJson(held, entry)));
  return (
    holdsAll(ledger.earnedAchievementIds, last.earnedAchievementIds) &&
    last.events.every((event) => sameCanonicalJson(events.get(event.id), event)) &&
    holdsSame(ledger.paperCycles, last.paperCycles) &&
    holdsSame(ledger.importHistory, last.importHistory)
  );
}

function holdsAll(ids: readonly string[] = [], wanted: readonly string[] = []): boolean {
  const held = new Set(ids);
  return wanted.every((id) => held.has(id));
}

function continues(next: PlainRecord, previous?: PlainRecord): boolean {
  try {
    assertGrowthLedgerContinues(next, previous);
    return true;
  } catch {
    return false;
  }
}

function refuse(): never {
  throw new Error("成长奖励记录无法安全续写，请保留原始数据并使用新版重新核对。");
}
