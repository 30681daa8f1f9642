import { onReturn } from "../platform/learnerReturn";

type Fetch = () => Promise<unknown>;

/** Not every browser tells. Then the line counts as good. */
interface Line {
  readonly saveData?: boolean;
  readonly effectiveType?: string;
}

/**
 * Fetches pages while nothing else happens, the likeliest first, so that they open at once and later without a network too.
 * A slow line gets the first alone, and whoever saves data none. What couldn't be fetched waits until the learner is back.
 */
export function fetchAhead(pages: readonly Fetch[], signal: AbortSignal): void {
  const waiting = new Set(pages);
  let isFetching = false;
  const goOn = async () => {
    if (isFetching) return;
    isFetching = true;
    for (const fetch of waiting) {
      await idleTime();
      if (signal.aborted || !isWorthIt(fetch === pages[0])) break;
      try {
        await fetch();
        waiting.delete(fetch);
      } catch {
        break;
      }
    }
    isFetching = false;
  };
  onReturn(() => void goOn(), signal);
  void goOn();
}

function isWorthIt(isNext: boolean): boolean {
  const { saveData = false, effectiveType = "4g" }: Line = (navigator as { connection?: Line }).connection ?? {};
  return navigator.onLine && !saveData && (isNext || effectiveType === "4g");
}

function idleTime(): Promise<unknown> {
  return new Promise((resolve) => {
    if ("requestIdleCallback" in window) requestIdleCallback(resolve);
    else setTimeout(resolve, 200);
  });
}
