/*
 * Shows the published courses as cards on two tabs, main paths and short courses. The open tab
 * comes from the address, and the tag of a course decides where it belongs. Lessons are grouped by
 * course so that each card gets its own, and a tab without courses shows a message instead.
 */
import { useMemo } from "react";
import { useSearchParams } from "react-router";
import { usePublishedCatalog } from "../../cloud/catalogue/useCourseCatalog";
import { groupBy } from "../../domain/base/groupBy";
import type { CourseCard } from "../../domain/course/lesson";
import { learningPathOf } from "../../domain/course/lessonWays";
import { useAppState } from "../../state/appState";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { BackControl } from "../../ui/navigation/BackControl";
import { Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { Tabs } from "../../ui/primitives/Tabs";
import { CatalogLine, EmptyLibrary } from "./CatalogMessages";
import { CourseLibraryCard } from "./CourseLibraryCard";
import { useQueryParameter } from "../../ui/navigation/useQueryParameter";

/** All published courses, long paths and short courses apart. */
export function PublishedCourseLibrary() {
  const choose = useTextChoice();
  const [query] = useSearchParams();
  const [tab, setTab] = useQueryParameter("tab");
  const { completedLessonIds } = useAppState();
  const { courses, lessons, configured, status } = usePublishedCatalog();
  // Grouped again only when the lessons change. A course without lessons has no entry, so its card
  // falls back to an empty list.
  const lessonsByCourse = useMemo(() => groupBy(lessons, ({ courseId }) => courseId), [lessons]);
  // A missing or unknown value means the main tab. Accordingly, choosing that tab hands setTab
  // undefined rather than a name of its own.
  const isMini = tab === "mini";
  // Both sides are booleans, so a course falls on exactly one of the two tabs.
  const shown = courses.filter((course) => isShortCourse(course) === isMini);
  // sourcecourse goes before course. The second is asked only if the first is absent, so an empty
  // sourcecourse still wins; with neither, the id is null.
  const sourceId = query.get("sourcecourse") ?? query.get("course");
  // courses holds both kinds and shown just those of the open tab. EmptyLibrary gets hasCourses
  // from the first, so it can tell an empty library from an empty tab.
  return (
    <Page>
      <PageHeading
        title={choose("学习路径", "Learning paths")}
        back={
          <BackControl
            to={learningPathOf(sourceId)}
            className="back-link"
            aria-label={choose("返回学习路径", "Back to learning path")}
          />
        }
      />
      {courses.length > 0 && configured && <CatalogLine status={status} />}
      <Tabs
        label={choose("课程类别", "Course categories")}
        options={[
          { value: "main", label: choose("主路径", "Main paths") },
          { value: "mini", label: choose("微课程", "Short courses") },
        ]}
        value={isMini ? "mini" : "main"}
        onChange={(value) => setTab(value === "mini" ? value : undefined)}
      >
        {shown.length > 0 ? (
          <ul className="course-library">
            {shown.map((course, index) => (
              <CourseLibraryCard
                key={course.id}
                course={course}
                isShort={isMini}
                isAlternate={index % 2 === 1}
                lessons={lessonsByCourse.get(course.id) ?? []}
                completedLessonIds={completedLessonIds}
              />
            ))}
          </ul>
        ) : (
          <EmptyLibrary isConfigured={configured} hasCourses={courses.length > 0} isMini={isMini} status={status} />
        )}
      </Tabs>
    </Page>
  );
}

function isShortCourse({ tag }: CourseCard): boolean {
  // Either word may stand anywhere in the tag, so 期权微课 counts as short. Every other tag, an empty
  // one too, makes the course a main path.
  return /微课|专题/.test(tag);
}
