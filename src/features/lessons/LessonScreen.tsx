/*
 * Decides from the address and the learner's records whether a lesson route shows the lesson or a
 * notice in its place. The order of the checks matters: the lesson must be found, and the records
 * must be those the screen was opened with. Then the cloud player takes over, or the local
 * prerequisites and the requested chapter are checked before the daily gate and the local player.
 */
import { Suspense, useState } from "react";
import { useParams, useSearchParams } from "react-router";
import { useCourseCatalog } from "../../cloud/catalogue/useCourseCatalog";
import { missingPrerequisites } from "../../domain/course/courseProgress";
import type { Lesson } from "../../domain/course/lesson";
import { listLessonChapters, resolveResumeStep } from "../../domain/course/lessonFlow";
import { useAppState } from "../../state/appState";
import { isSameWriteStamp } from "../../state/localWriteStamp";
import { lazyComponent } from "../../ui/primitives/lazyComponent";
import { Page } from "../../ui/primitives/Page";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { UnknownCourse } from "./CatalogMessages";
import { isCloudLessonEligible } from "./cloud/cloudLesson";
import { CloudLessonCard } from "./cloud/CloudLessonCard";
import { LessonDailyGate } from "./LessonDailyGate";
import { CourseCacheRecoveryPanel } from "./CourseCacheRecoveryPanel";
import { ClosedChapter, LockedLesson, ResetNotice } from "./LessonNotices";
import { OpenLesson } from "./player/OpenLesson";

const CloudLessonPlayer = lazyComponent("CloudLessonPlayer", () => import("./cloud/CloudLessonPlayer"));

/** Opens a lesson, or says why it can't be opened now. */
export function LessonScreen() {
  const { lessonId } = useParams();
  const [query] = useSearchParams();
  const { lessons } = useCourseCatalog();
  const { completedLessonIds, lessonProgress, accountEpoch: epoch, paperAccount } = useAppState();
  const stamp = { cycleId: paperAccount?.cycleId, epoch };
  // useState keeps the stamp of the first render, while stamp is made anew on each one. When a
  // reset makes them differ, the notice stays until onReopen stores the current stamp.
  const [openedWith, setOpenedWith] = useState(stamp);

  const lesson = findLesson(lessons, lessonId, query);
  if (!lesson)
    return (
      <>
        <Page>
          <CourseCacheRecoveryPanel />
        </Page>
        <UnknownCourse />
      </>
    );
  // Returning here unmounts an open player, so that a lesson begun on the old records can't go on
  // writing into the new ones.
  if (!isSameWriteStamp(stamp, openedWith))
    return <ResetNotice lesson={lesson} onReopen={() => setOpenedWith(stamp)} />;
  // There the account decides what comes before the lesson.
  if (isInCloud(query))
    return (
      <Suspense fallback={<CloudLessonOpening />}>
        <CloudLessonPlayer lesson={lesson} />
      </Suspense>
    );
  if (missingPrerequisites(lesson, completedLessonIds).length > 0) return <LockedLesson lesson={lesson} />;

  // A chapter in the address counts for published lessons alone. A missing or empty value becomes
  // null, and the chapter check is skipped.
  const chapterId = (lesson.publication && query.get("chapter")) || null;
  if (chapterId !== null) {
    const chapter = listLessonChapters(lesson).find(({ id }) => id === chapterId);
    const step = resolveResumeStep(lesson, lessonProgress[lesson.id]) ?? 0;
    // With no resume step, 0 is used, so a chapter that starts at 0 is open to a beginner. At step
    // 2 a chapter starting at 2 opens and one starting at 3 stays closed. Completing the lesson
    // opens all its chapters.
    const isReached = completedLessonIds.includes(lesson.id) || (chapter && chapter.startIndex <= step);
    // An unknown chapter is refused even in a completed lesson; exists lets the notice tell it
    // from one not yet reached.
    if (!chapter || !isReached) return <ClosedChapter lesson={lesson} exists={chapter !== undefined} />;
  }
  return (
    <LessonDailyGate lesson={lesson}>
      <OpenLesson lesson={lesson} chapterId={chapterId} />
      {isCloudLessonEligible(lesson) && (
        <Page width="lesson">
          <CloudLessonCard lesson={lesson} />
        </Page>
      )}
    </LessonDailyGate>
  );
}

/** Links to a learner's progress in the cloud name the lesson by its place in the catalogue. */
function findLesson(lessons: readonly Lesson[], lessonId: string | undefined, query: URLSearchParams) {
  const [course, name] = [query.get("course"), query.get("lesson")];
  // Both names are needed, or the id in the path decides. Once both are given there is no way back
  // to that id: a pair that isn't in the catalogue finds nothing.
  if (isInCloud(query) && course && name)
    return lessons.find(({ publication }) => publication?.courseId === course && publication.lessonId === name);
  return lessons.find(({ id }) => id === lessonId);
}

function isInCloud(query: URLSearchParams): boolean {
  return query.get("mode") === "cloud";
}

function CloudLessonOpening() {
  const translate = useInterfaceText();
  return (
    <Page width="lesson">
      <Status busy>{translate("正在打开云端续学…")}</Status>
    </Page>
  );
}
