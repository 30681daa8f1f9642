import type { ReactNode } from "react";
import { entryOf } from "../../../domain/base/textMap";
import type { QuizAttempt } from "../../../domain/course/lessonAnswers";
import { listLessonChapters } from "../../../domain/course/lessonFlow";
import { lessonStanding } from "../../../domain/growth/lessonStanding";
import type { useFeedbackTrigger } from "../../../ui/feedback/useFeedbackTrigger";
import { useStepLock } from "../../../ui/motion/useStepLock";
import { useOutlasting } from "../../../ui/motion/useOutlasting";
import { useStepHeading } from "../../../ui/navigation/useStepHeading";
import { Button } from "../../../ui/primitives/Button";
import { Page } from "../../../ui/primitives/Page";
import { ProgressTrack } from "../../../ui/primitives/ProgressTrack";
import { Status } from "../../../ui/primitives/Status";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import type { LessonStudy } from "./lessonStudy";
import { MatchingStep } from "./MatchingStep";
import { PageStep } from "./PageStep";
import { QuestionStep } from "./QuestionStep";
import type { StudyPlace } from "./studyPlace";

type StudyScreenProps = {
  study: LessonStudy;
  attempts: Readonly<Record<string, readonly QuizAttempt[]>>;
  arm: ReturnType<typeof useFeedbackTrigger>;
  backControl: ReactNode;
  /** What the learner has to know before going on. */
  notices: ReactNode;
  onContinue: () => Promise<void>;
};

/** One step of the lesson, and how far the learner has come. */
export function StudyScreen({ study, attempts, arm, backControl, notices, onContinue }: StudyScreenProps) {
  const translate = useInterfaceText();
  const lock = useStepLock();
  const { place, task, isGoingOn } = study.get();
  const { lesson, steps, question } = study;
  const isWaiting = useOutlasting(task !== "none");
  const heading = useStepHeading(place.step);

  const change = (choose: (place: StudyPlace) => StudyPlace) => {
    if (study.choose(choose)) arm(false)("selection");
  };
  const check = () =>
    lock.run(async () => {
      const fire = arm();
      const isRight = question ? await study.check() : study.checkMatching();
      if (isRight !== undefined) fire(isRight ? "correct" : "retry");
    });
  const goOn = () => lock.run(() => void onContinue());
  const goBack = () =>
    lock.run(async () => {
      const fire = arm(false);
      if (await study.goBack()) fire("selection");
    }, "back");

  const saving = task === "saving" ? "正在保存学习进度…" : isGoingOn ? "答案保存后自动继续…" : "正在保存答案…";
  const frame = {
    wait: isWaiting && <Status busy>{translate(saving)}</Status>,
    isLeaving: isWaiting && (task === "saving" || isGoingOn),
    step: place.step,
    direction: lock.direction,
    heading,
    backButton: (
      <Button variant="text" disabled={place.step === study.firstStep} onClick={goBack}>
        {translate("上一步")}
      </Button>
    ),
  };
  const step = steps[place.step];
  const page = step?.type === "page" ? lesson.pages[step.index] : undefined;
  return (
    <div className="lesson-study" aria-busy={task !== "none"} data-moving={lock.busy || task === "saving" || undefined}>
      <Page width="lesson">
        <StudyProgress study={study} backControl={backControl} />
        {notices}
        <StudyState study={study} />
        {page && (
          <PageStep
            study={study}
            page={page}
            frame={frame}
            standing={lessonStanding(lesson, attempts, place.matching)}
            onContinue={goOn}
          />
        )}
        {question && (
          <QuestionStep
            study={study}
            question={question}
            attempts={entryOf(attempts, question.id) ?? []}
            frame={frame}
            onChange={change}
            onCheck={check}
            onContinue={goOn}
          />
        )}
        {step?.type === "matching" && (
          <MatchingStep study={study} frame={frame} onChange={change} onCheck={check} onContinue={goOn} />
        )}
      </Page>
    </div>
  );
}

function StudyProgress({ study, backControl }: Pick<StudyScreenProps, "study" | "backControl">) {
  const translate = useInterfaceText();
  const chapter = shownChapter(study);
  const done = study.get().place.step + 1 - (chapter?.startIndex ?? 0);
  const all = chapter ? chapter.endIndex - chapter.startIndex : study.steps.length;
  return (
    <header className="lesson-toolbar">
      {backControl}
      <ProgressTrack
        value={done}
        max={all}
        label={chapter ? translate("{0}，小节进度", translate(chapter.title)) : translate("当日进度")}
      />
      <strong>
        {done}/{all}
      </strong>
    </header>
  );
}

function StudyState({ study }: { study: LessonStudy }) {
  const translate = useInterfaceText();
  const { lesson, steps, question } = study;
  const { step } = study.get().place;
  const chapter = shownChapter(study);
  const percent = Math.round(((step + 1) / steps.length) * 100);
  const kind = question
    ? translate("练习 {0} / {1}", lesson.questions.indexOf(question) + 1, lesson.questions.length)
    : translate(steps[step]?.type === "matching" ? "知识匹配" : "课程阅读");
  return (
    <p className="ends note">
      <span>{chapter ? `${translate(chapter.title)} · ${kind}` : kind}</span>
      <span>{chapter ? translate("当日 {0}%", percent) : `${percent}%`}</span>
    </p>
  );
}

/** Chapters that were made of the pages alone go without saying. */
function shownChapter({ lesson, chapter, get }: LessonStudy) {
  if (!lesson.chapters) return undefined;
  const { step } = get().place;
  return (
    chapter ?? listLessonChapters(lesson).find(({ startIndex, endIndex }) => step >= startIndex && step < endIndex)
  );
}
