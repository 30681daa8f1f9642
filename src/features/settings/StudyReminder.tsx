import { type MouseEvent, useEffect, useState } from "react";
import { dueReminderDay } from "../../domain/entry/studyReminder";
import { onReturn } from "../../platform/learnerReturn";
import { stoppable } from "../../platform/stoppable";
import { useAppState } from "../../state/appState";
import { Button } from "../../ui/primitives/Button";
import { StandingNotice } from "../../ui/primitives/StandingNotice";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Reminds on the page of the time that the learner has set aside for learning. */
export function StudyReminder() {
  const translate = useInterfaceText();
  const { learnerPreferences, lastStudyDate, lessonCompletedAt, learningCards, setLearnerPreferences } = useAppState();
  const { completions } = learningCards;
  const now = useMinutes(learnerPreferences.reminderEnabled);
  const day = dueReminderDay(learnerPreferences, { lastStudyDate, lessonCompletedAt, completions }, now);
  const putAway = ({ currentTarget }: MouseEvent) => {
    // The button goes with the reminder; the focus shall not.
    currentTarget.closest("main")?.focus({ preventScroll: true });
    void setLearnerPreferences({ reminderDismissedOn: day });
  };
  return (
    <StandingNotice
      tone="care"
      text={day ? translate("到学习时间了。") : ""}
      action={
        <Button variant="text" onClick={putAway}>
          {translate("知道了")}
        </Button>
      }
    />
  );
}

/** The time, renewed every minute as long as somebody wants to know it. */
function useMinutes(isWanted: boolean): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (!isWanted) return undefined;
    const renew = () => setNow(Date.now());
    renew();
    const timer = setInterval(renew, 60_000);
    return stoppable((signal) => {
      onReturn(renew, signal);
      signal.addEventListener("abort", () => clearInterval(timer));
    });
  }, [isWanted]);
  return now;
}
