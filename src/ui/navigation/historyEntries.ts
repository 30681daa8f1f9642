import { integer, isPlainRecord, text } from "../../domain/base/schema";
import type { NavigationRecord } from "./navigationRecord";

/** How far the page's long list was opened. */
interface ShownRows {
  readonly list: string;
  readonly count: number;
}

const remembered = 100;
const scrollPositions = new Map<string, number>();
const shownRows = new Map<string, ShownRows>();
/** The entry last shown at each position of the history. */
const historyEntryOwners = new Map<number, string>();

export function saveScrollPosition(scope: string, entryKey: string, offset: number): void {
  if (scope !== "") put(scrollPositions, historyEntryKey(scope, entryKey), Math.max(0, offset));
}

export function savedScrollPosition(scope: string, entryKey: string): number {
  return scrollPositions.get(historyEntryKey(scope, entryKey)) ?? 0;
}

export function saveRows(scope: string, rows: ShownRows): void {
  put(shownRows, historyEntryKey(scope, currentEntryKey()), rows);
}

/** On the page that is shown. */
export function savedRows(scope: string): ShownRows | undefined {
  return shownRows.get(historyEntryKey(scope, currentEntryKey()));
}

export function rememberHistoryEntry(scope: string, entryKey: string): void {
  const index = currentHistoryIndex();
  if (index === null || currentEntryKey() !== entryKey) return;
  historyEntryOwners.delete(index);
  put(historyEntryOwners, index, historyEntryKey(scope, entryKey));
}

/** True when one step back in the browser's history shows the recorded page. */
export function isPreviousHistoryEntry({ scope, key, index }: NavigationRecord): boolean {
  return (
    index !== null &&
    currentHistoryIndex() === index + 1 &&
    historyEntryOwners.get(index) === historyEntryKey(scope, key)
  );
}

/** The router counts the entries it makes and keeps the number in the browser's state. */
export function currentHistoryIndex(): number | null {
  return integer(0)(browserState()["idx"]) ?? null;
}

/**
 * False for a page that the learner has left by the browser's own way back or forward while the next one is still being drawn.
 * What it would write into its address then would go over the next page's.
 */
export function isShownEntry(scope: string, entryKey: string): boolean {
  const index = currentHistoryIndex();
  if (index === null || currentEntryKey() === entryKey) return true;
  // An entry that replaces this one is drawn a little later.
  return historyEntryOwners.get(index) === historyEntryKey(scope, entryKey);
}

/** Leaves a record in the entry that is being left, for a return through the browser's history. */
export function writeDeparture(departure: NavigationRecord): void {
  try {
    history.replaceState({ ...browserState(), navigationDeparture: departure }, "");
  } catch {
    // A browser may refuse too many changes in a row. Then only the scroll offset is lost.
  }
}

export function readDeparture(): unknown {
  return browserState()["navigationDeparture"];
}

/** The router names every entry but a visit's first. */
function currentEntryKey(): string {
  return text()(browserState()["key"]) ?? "default";
}

function browserState(): Readonly<Record<string, unknown>> {
  const state: unknown = history.state;
  return isPlainRecord(state) ? state : {};
}

function historyEntryKey(scope: string, entryKey: string): string {
  return `${scope}:${entryKey}`;
}

function put<Key, Value>(table: Map<Key, Value>, key: Key, value: Value): void {
  table.set(key, value);
  const [oldest] = table.keys();
  if (table.size > remembered && oldest !== undefined) table.delete(oldest);
}
