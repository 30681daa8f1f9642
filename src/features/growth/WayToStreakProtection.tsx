import { lastStudiedLesson } from "../../domain/course/courseProgress";
import { nextAvailableLesson } from "../../domain/course/lessonWays";
import { useAppState } from "../../state/appState";
import { listLessons } from "../../state/courses/courseLists";
import { Button } from "../../ui/primitives/Button";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useLearningCards } from "./useLearningCards";

/** Leads to where the card is used, on the one day on which it can be. */
export function WayToStreakProtection() {
  const translate = useInterfaceText();
  const { completedLessonIds, lessonCompletedAt } = useAppState();
  const { wallet } = useLearningCards();
  if (!wallet?.protectionEligibility.eligible) return null;
  const lessons = listLessons();
  const completed = lessons.filter(({ id, publication }) => publication && completedLessonIds.includes(id));
  const latest = lastStudiedLesson(completed, {}, lessonCompletedAt);
  if (!latest) return null;
  // The next lesson is closed until tomorrow and shows the card at once. A finished one has it below all else.
  const { id } = nextAvailableLesson(latest, lessons, completedLessonIds) ?? latest;
  return (
    <Button variant="secondary" to={`/lesson/${id}`}>
      {translate("去保护昨天的连胜")}
    </Button>
  );
}
