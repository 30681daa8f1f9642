import { stoppable } from "../../platform/stoppable";

/**
 * A word that a phone's keyboard has not finished yet ends when its field loses the focus, and the browser scrolls back to the
 * field for it. What is being pressed at that moment would move away, and nothing would happen.
 */
export function keepPressInPlace(): void {
  const hold = () => {
    const top = scrollY;
    const restore = () => {
      if (scrollY !== top) scrollTo({ top, behavior: "instant" });
    };
    // The press moves the focus at once, or not at all. What it does later may scroll: a tap comes as one piece.
    const release = stoppable((signal) => {
      document.addEventListener("focusout", restore, { once: true, signal });
      document.addEventListener("mouseup", () => release(), { capture: true, signal });
    });
    setTimeout(release);
  };
  document.addEventListener("mousedown", hold, { capture: true });
}
