/*
 * Shows the pages of a lesson that the learner has already reached, for reading only, beside a
 * card that says why the lesson can't go on yet. The saved position is turned into steps, the
 * steps into page indexes and these into the pages that LessonPageBody renders. The state of the
 * learning cards picks the words on the card and drives its retry button.
 */
import type { ReactNode } from "react";
import type { Lesson } from "../../domain/course/lesson";
import type { SavedLessonPosition } from "../../domain/course/lessonAnswers";
import { lessonSteps, resolveResumeStep } from "../../domain/course/lessonFlow";
import { learningPathOf } from "../../domain/course/lessonWays";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Columns, Page } from "../../ui/primitives/Page";
import { useCourseEnglish } from "../../ui/text/courseEnglish";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { LessonPageBody } from "./LessonPageBody";
import type { LearningCards } from "../growth/useLearningCards";

type ReachedPagesProps = {
  lesson: Lesson;
  /**
   * "end" gives all pages. undefined is resolved like a saved position, with the first step to
   * fall back on.
   */
  position: SavedLessonPosition | "end" | undefined;
  cards: LearningCards;
  back: ReactNode;
};

/** What the learner has read of a lesson, to read again while nobody can say whether it is open. */
export function ReachedPages({ lesson, position, cards, back }: ReachedPagesProps) {
  const translate = useInterfaceText();
  // loading also disables the retry button, so refresh can't be pressed again during a check. The
  // error appears only for the obstacle "learning space", next to the link that leads to its
  // settings.
  const { loading, refresh, error, obstacle } = cards;
  // The result isn't used to hold the page back, unlike in CloudLessonPlayer, which renders
  // nothing until it is true.
  useCourseEnglish([lesson.courseId]);
  return (
    <Page width="lesson">
      {back}
      <Columns widths="400px 1fr" sticky="first">
        <>
          <h1>{translate(lesson.title)}</h1>
          <Card tone="notice">
            <p role="status" className="secondary">
              {translate(
                loading ? "正在核对账号资格，先只读展示已学内容。" : "暂无法连接课程解锁服务，以下是已到达的阅读内容。",
              )}
            </p>
            <p>{translate("只读显示不计时、不保存进度或提交答案。联网核对后可继续学习。")}</p>
            {obstacle === "learning space" && (
              <p>
                {translate(error)}{" "}
                <OriginLink to="/account/settings/data#data-actions">{translate("重新核对学习空间")}</OriginLink>
              </p>
            )}
            <Button disabled={loading} onClick={refresh}>
              {translate("重试连接")}
            </Button>
            <Button variant="text" to={learningPathOf(lesson.courseId)}>
              {translate("查看学习路径")}
            </Button>
          </Card>
        </>
        <>
          {reachedPages(lesson, position).map((page, index) => (
            <Card key={index}>
              <h2>{translate(page.heading)}</h2>
              <LessonPageBody {...page} body={page.body ?? ""} format={page.bodyFormat} />
            </Card>
          ))}
        </>
      </Columns>
    </Page>
  );
}

function reachedPages(lesson: Lesson, position: ReachedPagesProps["position"]) {
  if (position === "end") return lesson.pages;
  // slice leaves out its end, so the + 1 keeps the step the learner is at: step 2 gives the steps
  // 0, 1 and 2.
  const steps = lessonSteps(lesson).slice(0, (resolveResumeStep(lesson, position) ?? 0) + 1);
  // flatMap drops the empty arrays, so steps that aren't pages vanish. Two pages and a question,
  // reached up to step 2, give the indexes 0 and 1.
  const reached = new Set(steps.flatMap(({ type, index }) => (type === "page" ? index : [])));
  // Filtering the lesson's own list keeps its order, and a page appears once even if several steps
  // name it.
  return lesson.pages.filter((_, index) => reached.has(index));
}
