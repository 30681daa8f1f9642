import { phone } from "../../platform/phone";
import { storedText } from "../../platform/textStore";

/**
 * Browsers give local storage about five million characters in all. A longer record would crowd out everything else, so
 * it lives in the journal alone. Phones read the copy, and have the room.
 */
const maxBrowserCopy = 1_000_000;

export function readWebCopy(key: string): string | null {
  return storedText(key);
}

/** Tells other tabs too, by their `storage` event. */
export function writeWebCopy(key: string, raw: string): void {
  try {
    if (hasWebCopy(raw)) {
      localStorage.setItem(key, raw);
      return;
    }
  } catch {
    // The journal has the record. Its older copy would only take room from what has no other place.
  }
  removeWebCopy(key);
}

export function removeWebCopy(key: string): void {
  try {
    localStorage.removeItem(key);
  } catch {
    // The journal has a newer record, which says the same.
  }
}

/** Whether local storage has just what a commit of this text leaves there. */
export function holdsWebCopy(key: string, raw: string): boolean {
  return readWebCopy(key) === (hasWebCopy(raw) ? raw : null);
}

function hasWebCopy(raw: string): boolean {
  return raw.length <= maxBrowserCopy || phone() !== undefined;
}
