import type { PhoneBridge } from "./phoneBridge";
import { type TextStore, localTextStore } from "./textStore";

let connected: PhoneBridge | undefined;

/** The phone this page runs on; nothing in browsers. */
export function phone(): PhoneBridge | undefined {
  return connected;
}

/** To be awaited before the first render. Browsers never load the phone's code. */
export async function connectPhone(): Promise<void> {
  // The app's shell puts this object into the page before any script runs.
  if ("androidBridge" in globalThis) replacePhone((await import("./capacitorPhone")).capacitorPhone);
}

export function replacePhone(bridge: PhoneBridge | undefined): void {
  connected = bridge;
}

/** Under this prefix browsers keep in local storage what phones keep in their preferences. */
export const browserPreferencePrefix = "CapacitorStorage.";
const browserPreferences = localTextStore(browserPreferencePrefix);

export function devicePreferences(): TextStore {
  return connected?.preferences ?? browserPreferences;
}
