import { type Dispatch, type SetStateAction, useRef, useState } from "react";
import type { PracticeStore } from "../../cloud/practice/usePracticeStore";
import { errorText } from "../../domain/base/errorText";

export interface PracticeOutcome {
  readonly text: string;
  readonly failed?: boolean;
  /** It stays while the learner types on. */
  readonly isLasting?: boolean;
}

export type TellOutcome = Dispatch<SetStateAction<PracticeOutcome | undefined>>;

/** What an action came to; nothing when the page itself shows it. */
type PracticeAction = (isCurrent: () => boolean) => Promise<PracticeOutcome | undefined>;

/**
 * Runs what a learner starts on a page, one at a time, also for two presses before the page is drawn again. `tell` hears of the
 * outcome while it still concerns the page. `otherwise` stands for failures without a sentence.
 */
export function usePracticeAction(
  { capture }: PracticeStore,
  tell: TellOutcome,
): [busy: boolean, act: (action: PracticeAction, otherwise: string) => Promise<void>] {
  const isActing = useRef(false);
  const [busy, setBusy] = useState(false);

  async function act(action: PracticeAction, otherwise: string): Promise<void> {
    if (isActing.current) return;
    isActing.current = true;
    setBusy(true);
    tell(undefined);
    const isCurrent = capture();
    const outcome = await action(isCurrent).catch((error: unknown) => ({
      text: errorText(error, otherwise),
      failed: true,
    }));
    if (outcome && isCurrent()) tell(outcome);
    isActing.current = false;
    setBusy(false);
  }
  return [busy, act];
}
