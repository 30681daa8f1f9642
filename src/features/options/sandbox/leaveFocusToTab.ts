import { giveFocus } from "../../../ui/navigation/passFocusOn";

/** For a button that leads to another tab, and goes with its own. */
export function leaveFocusToTab(part: HTMLElement | null): () => void {
  const page = part?.closest(".stage-page");
  return () => {
    if (!part?.contains(document.activeElement)) return;
    // The other one is marked by then.
    queueMicrotask(() => giveFocus(page?.querySelector('[role="tab"][aria-selected="true"]')));
  };
}
