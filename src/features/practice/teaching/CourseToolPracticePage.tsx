/*
 * Prepares what the practice editor needs: the store, the open lessons, the lesson named in the
 * address and the task that reports saving. Until the store has a scope, a waiting page stands in
 * its place, so the editor can count on one. The key of the editor ties its local state to the
 * learning space and the lesson.
 */
import { usePracticeStore } from "../../../cloud/practice/usePracticeStore";
import { useQueryParameter } from "../../../ui/navigation/useQueryParameter";
import { Button } from "../../../ui/primitives/Button";
import { Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { Status } from "../../../ui/primitives/Status";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { DraftPage } from "../DraftPage";
import { PracticeEditor } from "./PracticeEditor";
import { useAccessibleCourses } from "../useAccessibleCourses";
import { usePracticeTask } from "../usePracticeTask";

/** Where a learner turns the goal of a lesson into an exercise with a tool. */
export function CourseToolPracticePage() {
  // The inner component is separate so that its hooks run below DraftPage and not beside it.
  return (
    <DraftPage>
      <PracticeOfSpace />
    </DraftPage>
  );
}

function PracticeOfSpace() {
  const translate = useInterfaceText();
  const store = usePracticeStore();
  const courses = useAccessibleCourses();
  const [lessonId, addressLesson] = useQueryParameter("lesson");
  // Outlives the editor, which starts anew when a blank case drops the lesson from the address.
  const task = usePracticeTask(store);
  const { scope, foreign } = store;
  // Comes after all the hooks, whose order has to be the same in each render.
  if (!scope)
    return (
      <Page>
        <PageHeading title="课程工具教学练习" back={<PageBackLink to="/tools" />} />
        <Status busy>{translate("正在核对当前学习空间，暂不写入练习。")}</Status>
        <Button variant="secondary" to="/account">
          {translate("打开账号与同步")}
        </Button>
      </Page>
    );
  // Undefined both when the address names no lesson and when it names one that isn't open.
  // isLessonClosed below tells the two apart by the raw id.
  const lesson = courses.find((course) => course.lessonId === lessonId);
  // A change of scope, of the foreign flag or of the lesson gives another key and so a fresh
  // editor. Dropping the lesson turns its part of the key from an id into an empty one, which is
  // enough to start anew.
  return (
    <PracticeEditor
      key={[...Object.values(scope), foreign, lesson?.lessonId].join()}
      store={store}
      scope={scope}
      courses={courses}
      lesson={lesson}
      isLessonClosed={lessonId !== null && !lesson}
      task={task}
      onBlankCase={() => addressLesson(undefined)}
    />
  );
}
