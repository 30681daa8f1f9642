import { sameCanonicalJson } from "../../../domain/base/canonicalJson";
import { entryOf } from "../../../domain/base/textMap";
import type { LessonQuestion } from "../../../domain/course/lesson";
import { isCorrectAnswer } from "../../../domain/course/lessonAnswers";
import { publishedQuestionId } from "../../../domain/sync/cloudPreview";
import { Button } from "../../../ui/primitives/Button";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { AnswerChoices } from "../player/AnswerChoices";
import { Explanation } from "../player/Explanation";
import { StepLayout } from "../player/StepLayout";
import { selectionOf } from "../player/studyPlace";
import type { CloudStepProps } from "./cloudStepProps";
import { CloudVerdict, verdictOf } from "./CloudVerdict";

type CloudQuestionProps = CloudStepProps & { question: LessonQuestion };

const verdicts = {
  right: "云端已确认回答正确。",
  waiting: "本机预览：回答正确，等待云端确认。",
  wrong: "当前答案未通过，请回看内容后重试。",
};

/** Published questions offer choices; none has to be put in order. */
export function CloudQuestion(props: CloudQuestionProps) {
  const { question, study, record, preview, place, frame, eyebrow, onwards, choose, check } = props;
  const translate = useInterfaceText();
  const id = publishedQuestionId(study.lesson, question);
  const selection = selectionOf(place, question);
  const isChecked = sameCanonicalJson(entryOf(preview.answers, id), selection);
  const isRight = isCorrectAnswer(question, selection);
  const isWaiting = record.events.some((event) => event.kind === "answer" && event.payload.questionId === id);
  const verdict = verdictOf(isRight, isWaiting);
  return (
    <StepLayout
      frame={frame}
      eyebrow={eyebrow}
      title={translate(question.prompt)}
      words={<p className="secondary">{translate(question.kind === "multi" ? "可选择多项" : "请选择一项")}</p>}
      mainButton={
        isChecked && isRight ? (
          onwards
        ) : (
          <Button
            disabled={study.isLocked || selection.length === 0}
            onClick={() => check(() => study.check(question))}
          >
            {translate("检查答案")}
          </Button>
        )
      }
    >
      <AnswerChoices
        question={question}
        selection={selection}
        isChecked={isChecked && verdict !== "waiting"}
        onChoose={(choice) => choose(() => study.choose(question, choice))}
      />
      {isChecked && <CloudVerdict verdict={verdict} texts={verdicts} />}
      {isChecked && question.explanation && <Explanation>{question.explanation}</Explanation>}
    </StepLayout>
  );
}
