import { useEffect, useState } from "react";
import {
  type CorrectionPreview,
  currentCorrectionPreview,
} from "../../../domain/market/teachingAccount/paperLearningReply";
import type { OpenedPaperAccount, PaperControls } from "./usePaperDesk";

/** The correction that can be confirmed now. It goes within a second of running out. */
export function useCorrectionPreview(
  { learning, clockAhead }: PaperControls,
  { account }: OpenedPaperAccount,
): CorrectionPreview | undefined {
  const [now, setNow] = useState(Date.now);
  const preview = learning ? currentCorrectionPreview(learning, account.revision, now - clockAhead) : undefined;
  const isRunning = preview !== undefined;
  useEffect(() => {
    if (!isRunning) return undefined;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return preview;
}
