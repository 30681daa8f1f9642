import { useEffect, useState } from "react";

const pause = 60;

/** Seconds until the next mail may be asked for. A clock that was set back doesn't prolong them. */
export function useWait(sentAt: number): number {
  const [now, setNow] = useState(Date.now);
  const seconds = Math.min(pause, Math.max(0, Math.ceil(pause - (now - sentAt) / 1000)));
  const isWaiting = seconds > 0;
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isWaiting]);
  return seconds;
}
