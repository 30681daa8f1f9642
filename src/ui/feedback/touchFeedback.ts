import { phone } from "../../platform/phone";
import type { TouchStyle } from "../../platform/phoneBridge";

/** Selections follow each other quickly; taps on top of each other would feel like a fault. */
const selectionPause = 120;
let lastTouch = Number.NEGATIVE_INFINITY;

export function hapticsAvailable(): boolean {
  return phone()?.touchFeedback !== undefined;
}

/** Tells whether the phone could be felt. */
export async function performHaptic(style: TouchStyle): Promise<boolean> {
  const touchFeedback = phone()?.touchFeedback;
  if (!touchFeedback || document.hidden) return false;
  lastTouch = performance.now();
  return touchFeedback.perform(style).catch(() => false);
}

export function hasJustTouched(): boolean {
  return performance.now() - lastTouch < selectionPause;
}
