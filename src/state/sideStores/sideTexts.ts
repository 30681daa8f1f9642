import { parsedRecord } from "../../domain/base/parsedRecord";
import type { PlainRecord } from "../../domain/base/schema";
import { ChangeSignal } from "./changeSignal";

export interface SideText {
  readonly key: string;
  readonly raw: string;
  /** Held by this page only, and lost with it: local storage didn't take it. */
  readonly temporary: boolean;
}

interface SideTextRules {
  /** Follows the account in every key. The epoch comes next. */
  readonly folder: string;
  /** Whether local storage may take another text of an account that has so many, in place of so many of them. */
  readonly hasRoom: (live: number, replaced: number) => boolean;
  /** Whether a discard marker means this text, and not another that came under the same key later. */
  readonly hides: (marker: PlainRecord, raw: string) => boolean;
}

/**
 * Texts that wait beside the learner's document. Every edit has a key of its own in local storage, so that pages never
 * overwrite each other's.
 */
export class SideTexts {
  readonly changes = new ChangeSignal();
  /** Those changes that concern temporary texts. */
  readonly temporaryChanges = new ChangeSignal();
  readonly #temporary = new Map<string, string>();
  readonly #rules: SideTextRules;

  constructor(rules: SideTextRules) {
    this.#rules = rules;
  }

  readonly hasTemporary = (): boolean => this.#temporary.size > 0;

  /** Keeps a text in place of all older ones whose keys begin with `edits`. */
  replace(edits: string, edit: string, raw: string): SideText {
    const key = edits + edit;
    const temporary = !this.#store(edits, key, raw);
    const dropped = this.#drop((old) => old.startsWith(edits));
    if (temporary) this.#temporary.set(key, raw);
    this.#tell(temporary || dropped);
    return { key, raw, temporary };
  }

  /** The texts whose keys begin so. `failed` when those in local storage can't be read. */
  list(prefix: string): { texts: SideText[]; failed: boolean } {
    const texts = new Map<string, SideText>();
    let failed = false;
    try {
      for (const key of storedKeys(prefix)) {
        if (!this.#isHidden(key)) texts.set(key, { key, raw: localStorage.getItem(key) ?? "", temporary: false });
      }
    } catch {
      failed = true;
    }
    for (const [key, raw] of this.#temporary) if (key.startsWith(prefix)) texts.set(key, { key, raw, temporary: true });
    return { texts: [...texts.values()], failed };
  }

  /** Throws when local storage can't be read. */
  read(key: string): string | null {
    return this.#temporary.get(key) ?? localStorage.getItem(key);
  }

  /** Whether exactly this text still waits. */
  isLive(key: string, raw: string): boolean {
    try {
      return this.read(key) === raw && !this.#isHidden(key);
    } catch {
      return this.#temporary.get(key) === raw;
    }
  }

  /** Removes exactly this text. False when local storage failed. */
  remove(key: string, raw: string): boolean {
    return this.#end(key, raw, () => localStorage.removeItem(key));
  }

  /** For keys that this version doesn't write: the text stays, and only another one under its key shows again. */
  hide(key: string, raw: string, marker: PlainRecord): boolean {
    return this.#end(key, raw, () => localStorage.setItem(discardKey(key), JSON.stringify(marker)));
  }

  /** Removes everything of an account that doesn't belong to this epoch. False when local storage failed. */
  clear(account: string, epoch?: string): boolean {
    this.dropOtherEpochs(account, epoch);
    const isOutdated = this.#isOutsideEpoch(account, epoch);
    try {
      for (const key of storedKeys(account)) {
        const isMarker = key.startsWith(`${account}discard:`);
        const markerEpoch = isMarker ? parsedRecord(localStorage.getItem(key) ?? "")?.["epoch"] : undefined;
        if (isMarker ? epoch === undefined || markerEpoch !== epoch : isOutdated(key)) localStorage.removeItem(key);
      }
      return true;
    } catch {
      return false;
    } finally {
      this.changes.raise();
    }
  }

  dropOtherEpochs(account: string, epoch?: string): void {
    this.dropTemporary(this.#isOutsideEpoch(account, epoch));
  }

  dropTemporary(isOutdated: (key: string, raw: string) => boolean): void {
    if (this.#drop(isOutdated)) this.#tell(true);
  }

  #store(edits: string, key: string, raw: string): boolean {
    try {
      const live = storedKeys(`${accountOf(key)}${this.#rules.folder}:`).filter((old) => !this.#isHidden(old));
      const replaced = live.filter((old) => old.startsWith(edits));
      if (!this.#rules.hasRoom(live.length, replaced.length)) return false;
      localStorage.setItem(key, raw);
      for (const old of replaced) localStorage.removeItem(old);
      return true;
    } catch {
      return false;
    }
  }

  #isHidden(key: string): boolean {
    const marker = localStorage.getItem(discardKey(key));
    const hidden = marker === null ? undefined : parsedRecord(marker);
    return hidden !== undefined && this.#rules.hides(hidden, localStorage.getItem(key) ?? "");
  }

  #isOutsideEpoch(account: string, epoch: string | undefined): (key: string) => boolean {
    const folder = `${account}${this.#rules.folder}:`;
    const kept = epoch === undefined ? undefined : `${folder}${encodeURIComponent(epoch)}:`;
    return (key) => key.startsWith(folder) && !(kept !== undefined && key.startsWith(kept));
  }

  #end(key: string, raw: string, endStored: () => void): boolean {
    let ended = false;
    try {
      if (localStorage.getItem(key) === raw) {
        endStored();
        ended = true;
      }
    } catch {
      return false;
    }
    const dropped = this.#drop((held, text) => held === key && text === raw);
    if (ended || dropped) this.#tell(dropped);
    return true;
  }

  #drop(isOutdated: (key: string, raw: string) => boolean): boolean {
    const outdated = [...this.#temporary].filter(([key, raw]) => isOutdated(key, raw));
    for (const [key] of outdated) this.#temporary.delete(key);
    return outdated.length > 0;
  }

  #tell(concernsTemporary: boolean): void {
    this.changes.raise();
    if (concernsTemporary) this.temporaryChanges.raise();
  }
}

/** Temporary texts first, then the newest. */
export function newestFirst<Text extends SideText>(
  texts: readonly Text[],
  writtenAt: (text: Text) => string | undefined,
): Text[] {
  return texts.toSorted(
    (a, b) =>
      Number(b.temporary) - Number(a.temporary) ||
      compareTexts(writtenAt(b) ?? "", writtenAt(a) ?? "") ||
      compareTexts(a.key, b.key),
  );
}

function compareTexts(a: string, b: string): number {
  return a === b ? 0 : a < b ? -1 : 1;
}

function storedKeys(prefix: string): string[] {
  return Object.keys(localStorage).filter((key) => key.startsWith(prefix));
}

function discardKey(key: string): string {
  return `${accountOf(key)}discard:${encodeURIComponent(key)}`;
}

/** Store, project and account begin every key; none of them contains a colon. */
function accountOf(key: string): string {
  return key.split(":", 3).join(":") + ":";
}
