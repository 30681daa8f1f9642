import { useEffectEvent, useLayoutEffect } from "react";

type Ticks = readonly number[];

/**
 * For questions that take several answers. They show their ticks at once, and the record follows in a moment: a page that is
 * loaded anew in between makes them again. `question` has a name of its own in every questionnaire.
 */
export function useTicks(question: string, note: (ticks: Ticks) => Promise<unknown>): (ticks: Ticks) => Promise<void> {
  const key = `strivane:ticks:${question}`;
  const tick = async (ticks: Ticks) => {
    const text = JSON.stringify(ticks);
    keep(key, text);
    await note(ticks);
    // A later tick is still on its way.
    if (unstored(key) === text) sessionStorage.removeItem(key);
  };
  const repeat = useEffectEvent(() => {
    const text = unstored(key);
    if (text) void tick(JSON.parse(text));
  });
  useLayoutEffect(() => repeat(), []);
  return tick;
}

function unstored(key: string): string | null {
  try {
    return sessionStorage.getItem(key);
  } catch {
    return null;
  }
}

/** Browsers may refuse. Then only the record keeps the ticks. */
function keep(key: string, text: string): void {
  try {
    sessionStorage.setItem(key, text);
  } catch {}
}
