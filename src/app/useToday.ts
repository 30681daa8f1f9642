import { useEffect, useState } from "react";
import { nextLocalMidnight } from "../domain/base/instants";

/** A moment of the current day. It moves on at midnight, and when the learner comes back to the page. */
export function useToday(): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    let midnight: ReturnType<typeof setTimeout>;
    const renew = () => {
      const current = Date.now();
      setNow(current);
      clearTimeout(midnight);
      midnight = setTimeout(renew, nextLocalMidnight(current) - current + 25);
    };
    const renewWhenVisible = () => document.visibilityState === "visible" && renew();
    renew();
    window.addEventListener("focus", renew);
    document.addEventListener("visibilitychange", renewWhenVisible);
    return () => {
      clearTimeout(midnight);
      window.removeEventListener("focus", renew);
      document.removeEventListener("visibilitychange", renewWhenVisible);
    };
  }, []);
  return now;
}
