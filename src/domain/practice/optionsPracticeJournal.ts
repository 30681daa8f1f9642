import { addressedId } from "../base/ids";
import { timeText } from "../base/instants";
import { type Clean, finite, integer, record, text } from "../base/schema";
import { optionStrategy } from "../options/optionStrategies";
import { type OptionsRun, validatePracticeRun } from "./practiceRun";
import { mostRecords, recordsWithRoom } from "./recordRoom";

/** A position the learner thought through, with the reasons for it. */
export type OptionsPracticeRecord = Clean<typeof journalEntry> & { run?: OptionsRun };

const note = text(0, 1200);
const journalEntry = record({
  id: addressedId(0, 100),
  createdAt: timeText,
  strategy: optionStrategy,
  contractSummary: text(0, 240),
  underlyingPrice: finite(0, 1_000_000),
  expirationPrice: finite(0, 1_000_000),
  quantity: integer(1, 1000),
  /** Dollars for a whole contract of 100 units, unlike in runs. */
  payoffPerUnit: finite(-1e12, 1e12),
  thesis: note,
  riskBoundary: note,
  marketNotes: note,
});

/** The journal in its stored order. Entries keep members unknown here; a run stays only if it shows the same position. */
export function normalizeOptionsPracticeJournal(value: unknown): OptionsPracticeRecord[] {
  if (!Array.isArray(value)) return [];
  const entries = value
    .filter((stored) => journalEntry(stored) !== undefined)
    .slice(0, mostRecords)
    .map(({ run: storedRun, ...entry }: OptionsPracticeRecord): OptionsPracticeRecord => {
      const run = validatePracticeRun(storedRun);
      return run?.kind === "options" && showsPosition(run, entry) ? { ...entry, run } : entry;
    });
  return recordsWithRoom(entries);
}

function showsPosition({ input }: OptionsRun, entry: OptionsPracticeRecord): boolean {
  return (
    input.payoff.strategy === entry.strategy &&
    input.quantity === entry.quantity &&
    input.payoff.underlyingPrice === entry.underlyingPrice &&
    input.payoff.expirationPrice === entry.expirationPrice
  );
}
