import { useLearningSync } from "../../../cloud/sync/learningSync";
import { shanghaiDayKey } from "../../../domain/base/instants";
import { buildStudyWeek } from "../../../domain/growth/studyCalendar";
import { lessonTimes } from "../../../domain/growth/syncedPace";
import { useAppState } from "../../../state/appState";
import { useGrowthClock } from "../../../ui/device/useGrowthClock";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { useStudyStreak } from "../../growth/useStudyStreak";

/** What the learner's record says about this week, and about all study so far. */
export function useStudyTotals() {
  const translate = useInterfaceText();
  const now = useGrowthClock();
  const { streak } = useStudyStreak();
  const heads = useLearningSync().journal?.heads;
  const { growthLedger, completedLessonIds, studyTimeMillisecondsByLesson } = useAppState();
  const synced = lessonTimes(heads ?? {});
  // The account's days are right even if this device's clock was wrong.
  const ownDates = growthLedger.events
    .filter(({ source, lessonId = "" }) => source === "lesson" && !(streak && synced.has(lessonId)))
    .map(({ dateKey }) => dateKey);
  const syncedDates = () => [...synced.values()].map(shanghaiDayKey);
  const milliseconds = Object.values(studyTimeMillisecondsByLesson).reduce((sum, time) => sum + time, 0);
  return {
    // The account knows the days of other devices, and this one the lessons that the account hasn't heard of yet. Without an
    // answer, those that have come from there tell their days.
    week: buildStudyWeek([...ownDates, ...(streak?.realStudyDates ?? syncedDates())], now),
    lessonCount: completedLessonIds.length,
    time: studyTimeText(milliseconds, translate),
  };
}

function studyTimeText(milliseconds: number, translate: ReturnType<typeof useInterfaceText>): string {
  const minutes = Math.floor(milliseconds / 60_000);
  if (minutes === 0 && milliseconds > 0) return translate("<1 分钟");
  const texts = minutes < 60 ? [] : [translate("{0} 小时", Math.floor(minutes / 60))];
  if (texts.length === 0 || minutes % 60 > 0) texts.push(translate("{0} 分钟", minutes % 60));
  return texts.join(" ");
}
