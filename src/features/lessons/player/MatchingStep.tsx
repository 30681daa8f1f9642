import { Button } from "../../../ui/primitives/Button";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { AnswerFeedback } from "./AnswerFeedback";
import type { LessonStudy } from "./lessonStudy";
import { MatchingPairs } from "./MatchingPairs";
import { type StepFrame, StepLayout } from "./StepLayout";
import { praiseIn, type StudyPlace, withMatch } from "./studyPlace";

type MatchingStepProps = {
  study: LessonStudy;
  frame: StepFrame;
  onChange: (change: (place: StudyPlace) => StudyPlace) => void;
  onCheck: () => void;
  onContinue: () => void;
};

export function MatchingStep({ study, frame, onChange, onCheck, onContinue }: MatchingStepProps) {
  const translate = useInterfaceText();
  const { lesson, steps } = study;
  const { place, checkedMatching, feedback, checks } = study.get();
  const isLast = frame.step === steps.length - 1;
  const next = study.isChapterEnd ? "完成小节" : isLast ? "完成课程" : "继续学习";
  return (
    <StepLayout
      frame={frame}
      eyebrow={translate(isLast ? "最后一步 · 匹配练习" : "术语匹配")}
      title={translate("将标签与解释相匹配")}
      words={
        <p className="secondary">{translate(isLast ? "完成所有对应关系后结束课程。" : "完成对应关系后继续课程。")}</p>
      }
      mainButton={
        praiseIn(feedback) ? (
          <Button busy={frame.isLeaving} onClick={onContinue}>
            {translate(next)}
          </Button>
        ) : (
          <Button onClick={onCheck}>{translate("检查匹配")}</Button>
        )
      }
    >
      <MatchingPairs
        lesson={lesson}
        matching={place.matching}
        checked={checkedMatching}
        onMatch={(label, answer) => onChange((current) => withMatch(current, label, answer))}
      />
      {feedback && <AnswerFeedback key={`${checks}${feedback}`} message={feedback} />}
    </StepLayout>
  );
}
