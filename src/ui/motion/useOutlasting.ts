import { useEffect, useState } from "react";

/**
 * True once something has gone on for so long that the learner should hear of it. Most answers and saves take less than the
 * usual time, and telling of them would only make the page jump.
 */
export function useOutlasting(isOn: boolean, milliseconds = 400): boolean {
  const [hasLasted, setHasLasted] = useState(false);
  useEffect(() => {
    if (!isOn) return undefined;
    const timer = setTimeout(() => setHasLasted(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setHasLasted(false);
    };
  }, [isOn, milliseconds]);
  return isOn && hasLasted;
}
