import { type ReactNode, useEffectEvent, useLayoutEffect, useState } from "react";
import { openLesson } from "../../../content/builtInLessons";
import { hasChinese } from "../../../domain/base/hasChinese";
import type { CompleteLesson, Lesson } from "../../../domain/course/lesson";
import { searchWords, withoutTags } from "../../../domain/practice/courseSearch";
import { bestLines } from "../../../domain/services/courseAnswer";
import type { CourseToolContext } from "../../../domain/practice/courseTools";
import type { MentorRun } from "../../../domain/practice/practiceRun";
import { stoppable } from "../../../platform/stoppable";
import { useAppState } from "../../../state/appState";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Button } from "../../../ui/primitives/Button";
import { LineEnds } from "../../../ui/text/LineEnds";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { TeachingSnapshotAside } from "../TeachingSnapshotAside";
import "./CoachAnswer.css";

/** In characters, as long as whole lines fit. */
const longestPassage = 400;

type CoachAnswerProps = {
  run: MentorRun;
  /** The goal that applies to the tool now. */
  teaching: CourseToolContext | undefined;
  /** Those that are open to the learner now. */
  lessons: readonly Lesson[];
  /** What can be done with the answer. */
  children: ReactNode;
};

export function CoachAnswer({ run, teaching, lessons, children }: CoachAnswerProps) {
  const translate = useInterfaceText();
  const { input, result, calculatedAt } = run;
  const isProgress = result.intent === "progress";
  const time = localTime(calculatedAt);
  return (
    <section className="coach-answer" aria-label={translate("资料查询结果")}>
      <TeachingSnapshotAside captured={run.teaching} current={teaching} />
      <header>
        <h2 className="prompt">
          <LineEnds>{translate("关于“{0}”", translate(input.query))}</LineEnds>
        </h2>
        <p className="note">
          {translate(
            isProgress
              ? "个人学习记录快照 · {0}；点击重新查询可获取当前资料。"
              : "课程检索快照 · {0}；点击重新查询可获取当前资料。",
            time,
          )}
        </p>
      </header>
      {isProgress ? <Progress result={result} lessons={lessons} /> : <Passages run={run} lessons={lessons} />}
      <div className="coach-actions">{children}</div>
    </section>
  );
}

type LessonLookup = { lessons: readonly Lesson[] };

function Progress({ result, lessons }: LessonLookup & { result: MentorRun["result"] }) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const next = lessons.find(({ id }) => id === result.nextLessonId);
  return (
    <article>
      <p>{compose(result.summary)}</p>
      {next && (
        <Button variant="secondary" to={`/lesson/${next.id}`}>
          {translate("继续学习：{0}", translate(next.title))}
        </Button>
      )}
      <OriginLink to="/rewards">{translate("查看签到与奖励记录")}</OriginLink>
    </article>
  );
}

function Passages({ run: { input, result }, lessons }: LessonLookup & { run: MentorRun }) {
  const translate = useInterfaceText();
  const { completedLessonIds } = useAppState();
  const opened = useOpenedLessons(lessons.filter(({ id }) => result.sources.some(({ lessonId }) => lessonId === id)));
  if (result.sources.length === 0)
    return (
      <p>{translate("当前可访问课程中没有找到对应资料。可以换一个关键词，或前往课程目录浏览；这里不会编造答案。")}</p>
    );
  const words = searchWords(input.query);
  return result.sources.map(({ lessonId, title, heading, excerpt }) => {
    const isCompleted = completedLessonIds.includes(lessonId);
    const body = opened.get(lessonId)?.pages.find((page) => page.heading === heading)?.body;
    const passage =
      body === undefined ? excerpt.trim() : bestLines(translate(withoutTags(body)), words, longestPassage);
    return (
      <article key={`${lessonId} ${heading}`}>
        <h3>{translate(heading)}</h3>
        <p lang={hasChinese(passage) ? "zh-CN" : undefined}>
          <Marked text={passage} words={words} />
        </p>
        {lessons.some(({ id }) => id === lessonId) ? (
          <OriginLink to={`/lesson/${lessonId}`} state={isCompleted ? { review: true } : undefined}>
            {translate("查看所在课节：{0}", translate(title))}
          </OriginLink>
        ) : (
          <p className="note">{translate("此来源当前不可访问，可重新查询当前资料。")}</p>
        )}
      </article>
    );
  });
}

/**
 * The lessons with their texts. An answer keeps its passages in one piece, cut where they were; as long as their lessons are
 * there, learners read whole lines of those.
 */
function useOpenedLessons(lessons: readonly Lesson[]): ReadonlyMap<string, CompleteLesson> {
  const [opened, setOpened] = useState<ReadonlyMap<string, CompleteLesson>>(new Map());
  const ids = lessons.map(({ id }) => id).join(" ");
  const open = useEffectEvent((wanted: string) => {
    const own = lessons.filter(({ id }) => wanted.split(" ").includes(id));
    return Promise.all(own.map(openLesson));
  });
  // They are here already, so the first picture has them.
  useLayoutEffect(
    () =>
      stoppable(async (signal) => {
        const complete = await open(ids).catch(() => []);
        if (!signal.aborted) setOpened(new Map(complete.map((lesson) => [lesson.id, lesson])));
      }),
    [ids],
  );
  return opened;
}

/** The words that were searched for stand on cloth. Pairs of characters overlap, and join. */
function Marked({ text, words }: { text: string; words: readonly string[] }) {
  const plain = text.toLowerCase();
  const isMarked = Array.from({ length: text.length }, () => false);
  for (const word of words)
    for (let at = plain.indexOf(word); at >= 0; at = plain.indexOf(word, at + 1))
      isMarked.fill(true, at, at + word.length);
  const starts = isMarked.flatMap((marked, at) => (at === 0 || marked !== isMarked[at - 1] ? at : []));
  return starts.map((start, index) => {
    const part = text.slice(start, starts[index + 1]);
    return isMarked[start] ? <mark key={start}>{part}</mark> : part;
  });
}
