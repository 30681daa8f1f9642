import { useEffect, useState } from "react";
import { useLearningSync } from "../../../cloud/sync/learningSync";
import { openLesson } from "../../../content/builtInLessons";
import type { CompleteLesson, Lesson } from "../../../domain/course/lesson";
import { lessonFingerprint } from "../../../domain/course/lessonAnswers";
import { finishSaves, hasOpenSaves } from "../../../platform/openSaves";
import { stoppable } from "../../../platform/stoppable";
import { useAppState } from "../../../state/appState";
import { Page } from "../../../ui/primitives/Page";
import { Status } from "../../../ui/primitives/Status";
import { useCourseEnglish } from "../../../ui/text/courseEnglish";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { LessonPlayer } from "./LessonPlayer";

/** Of waiting for saves. Some may fail for good. */
const mostRounds = 3;

interface OpenedLesson {
  readonly key: string;
  readonly lesson: CompleteLesson;
  readonly chapterId: string | null;
}

/** Opens the lesson anew whenever it, or the learner's place in it, was changed from elsewhere. */
export function OpenLesson({ lesson, chapterId }: { lesson: Lesson; chapterId: string | null }) {
  const translate = useInterfaceText();
  const { accountStorageKey, accountEpoch } = useAppState();
  const refreshes = useLearningSync().journal?.refreshes?.[lesson.id] ?? 0;
  const key = JSON.stringify([accountStorageKey, accountEpoch, lessonFingerprint(lesson), chapterId, refreshes]);
  const [opened, setOpened] = useState<OpenedLesson>();
  const isReadable = useCourseEnglish([lesson.courseId]);
  useEffect(() => {
    const open = async (signal: AbortSignal) => {
      // What was chosen a moment ago still has to get into the place that the lesson opens at. Whoever goes on meanwhile isn't
      // interrupted before the next step is saved, too.
      for (let round = 0; round < mostRounds && hasOpenSaves(); round += 1) await finishSaves();
      const complete = await openLesson(lesson);
      if (!signal.aborted) setOpened({ key, lesson: complete, chapterId });
    };
    const fail = (error: unknown) =>
      setOpened(() => {
        throw error;
      });
    return stoppable((signal) => void open(signal).catch(fail));
  }, [key, lesson, chapterId]);
  if (opened && isReadable)
    return <LessonPlayer key={opened.key} lesson={opened.lesson} chapterId={opened.chapterId} />;
  return (
    <div className="lesson-opening">
      <Page width="lesson">
        <Status busy>{translate("正在打开课程…")}</Status>
      </Page>
    </div>
  );
}
