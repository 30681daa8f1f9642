import { nextAvailableLesson } from "../../domain/course/lessonWays";
import { useAppState } from "../../state/appState";
import { listLessons } from "../../state/courses/courseLists";
import { Button } from "../../ui/primitives/Button";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useLearningCards } from "./useLearningCards";

/** Leads to where the card is used, on the one day on which it can be. */
export function WayToStreakProtection() {
  const translate = useInterfaceText();
  const { completedLessonIds } = useAppState();
  const { wallet } = useLearningCards();
  if (!wallet?.protectionEligibility.eligible) return null;
  const lessons = listLessons();
  const latest = completedLessonIds
    .flatMap((id) => lessons.find((lesson) => lesson.id === id && lesson.publication) ?? [])
    .at(-1);
  if (!latest) return null;
  // The next lesson is closed until tomorrow and shows the card at once. A finished one has it below all else.
  const { id } = nextAvailableLesson(latest, lessons, completedLessonIds) ?? latest;
  return (
    <Button variant="secondary" to={`/lesson/${id}`}>
      {translate("去保护昨天的连胜")}
    </Button>
  );
}
