import type { KeyboardEvent } from "react";

/** Arrow keys, Home and End choose among the buttons of a group, and the focus follows. */
export function chooseByKey(event: KeyboardEvent<HTMLElement>): void {
  const buttons = [...event.currentTarget.querySelectorAll("button")];
  const current = buttons.findIndex((button) => button === document.activeElement);
  const next = {
    ArrowLeft: current - 1,
    ArrowRight: (current + 1) % buttons.length,
    Home: 0,
    End: -1,
  }[event.key];
  if (next === undefined || current < 0) return;
  event.preventDefault();
  const button = buttons.at(next);
  button?.focus();
  button?.click();
}
