import { useEffect, useState } from "react";

const pause = 60;

/** Seconds until the next mail may be asked for. A clock that was set back doesn't prolong them. */
export function useWait(sentAt: number): number {
  const [now, setNow] = useState(Date.now);
  const [counted, setCounted] = useState({ sentAt, seconds: 0 });
  const longest = pause - (counted.sentAt === sentAt ? counted.seconds : 0);
  const seconds = Math.min(longest, Math.max(0, Math.ceil(pause - (now - sentAt) / 1000)));
  const isWaiting = seconds > 0;
  useEffect(() => {
    if (!isWaiting) return undefined;
    let ticks = 0;
    const timer = setInterval(() => {
      setNow(Date.now());
      setCounted({ sentAt, seconds: (ticks += 1) });
    }, 1000);
    return () => clearInterval(timer);
  }, [isWaiting, sentAt]);
  return seconds;
}
