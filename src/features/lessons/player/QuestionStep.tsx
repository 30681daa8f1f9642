import type { LessonQuestion } from "../../../domain/course/lesson";
import type { QuizAttempt } from "../../../domain/course/lessonAnswers";
import { announce } from "../../../ui/feedback/Announcer";
import { Button } from "../../../ui/primitives/Button";
import { OrderRow } from "./OrderRow";
import { Tag } from "../../../ui/primitives/Tag";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { AnswerChoices } from "./AnswerChoices";
import { AnswerFeedback } from "./AnswerFeedback";
import type { LessonStudy } from "./lessonStudy";
import { Explanation } from "./Explanation";
import { type StepFrame, StepLayout } from "./StepLayout";
import { judgeAnswer, praiseIn, selectionOf, type StudyPlace, withChoice, withMovedRow } from "./studyPlace";

type QuestionStepProps = {
  study: LessonStudy;
  question: LessonQuestion;
  attempts: readonly QuizAttempt[];
  frame: StepFrame;
  onChange: (change: (place: StudyPlace) => StudyPlace) => void;
  onCheck: () => void;
  onContinue: () => void;
};

const tasks = { ordering: "排列正确顺序", multi: "选择所有正确选项", single: "选择一个答案", boolean: "选择一个答案" };

export function QuestionStep({ study, question, attempts, frame, onChange, onCheck, onContinue }: QuestionStepProps) {
  const translate = useInterfaceText();
  const { place, task, feedback, checks, isReviewing } = study.get();
  const { kind, prompt, riskCritical, sourceNote, explanation } = question;
  const selection = selectionOf(place, question);
  const isPassed = praiseIn(feedback) !== "";
  // Whoever reviews wants to find the answer once more.
  const hasExplanation = study.isBehind || isReviewing ? feedback !== "" : attempts.length > 0;
  return (
    <StepLayout
      frame={frame}
      eyebrow={
        <>
          {translate(tasks[kind])}
          {riskCritical && <Tag tone="amber">{translate("关键风险检查")}</Tag>}
        </>
      }
      title={translate(prompt)}
      words={kind === "multi" && <p className="secondary">{translate("多选 · 已选 {0} 项", selection.length)}</p>}
      mainButton={
        isPassed ? (
          <Button busy={frame.isLeaving} onClick={onContinue}>
            {translate(study.isChapterEnd ? "完成小节" : "继续")}
          </Button>
        ) : (
          <Button disabled={selection.length === 0} onClick={onCheck}>
            {translate("检查答案")}
          </Button>
        )
      }
    >
      <div>
        {/* Anew with each check, so that each wrong answer shakes its head. Only what stays around it moves in with the step. */}
        <div key={checks} data-verdict={feedback && !isPassed ? "retry" : undefined}>
          {kind === "ordering" ? (
            <OrderingAnswer question={question} order={selection} onChange={onChange} />
          ) : (
            <AnswerChoices
              question={question}
              selection={selection}
              isChecked={feedback === judgeAnswer(question, selection).feedback}
              onChoose={(choice) => onChange((current) => withChoice(current, question, choice))}
            />
          )}
        </div>
      </div>
      {sourceNote && <p className="note">{translate(sourceNote)}</p>}
      {feedback && <AnswerFeedback key={`${checks}${feedback}`} message={feedback} />}
      {attempts.length > 0 && (
        <AttemptSummary attempts={attempts} isOutdated={task === "checking" || (study.isBehind && feedback !== "")} />
      )}
      {explanation && hasExplanation && <Explanation>{explanation}</Explanation>}
    </StepLayout>
  );
}

type AnswerProps = Pick<QuestionStepProps, "question" | "onChange">;

function OrderingAnswer({ question, order, onChange }: AnswerProps & { order: readonly string[] }) {
  const translate = useInterfaceText();
  return (
    <ol aria-label={translate("调整步骤顺序")}>
      {order.map((choice, row) => {
        const text = translate(choice);
        // At either end the button can't go on, and keeps the focus.
        const move = (by: 1 | -1) => ({
          "aria-disabled": order[row + by] === undefined,
          onClick: () => {
            if (order[row + by] === undefined) return;
            onChange((place) => withMovedRow(place, question, row, by));
            announce(translate("{0}：第 {1} 位，共 {2} 位", text, row + by + 1, order.length));
          },
        });
        return (
          <OrderRow
            key={choice}
            position={row + 1}
            actions={
              <>
                <button aria-label={translate("将{0}上移", text)} {...move(-1)}>
                  {translate("上移")}
                </button>
                <button aria-label={translate("将{0}下移", text)} {...move(1)}>
                  {translate("下移")}
                </button>
              </>
            }
          >
            {text}
          </OrderRow>
        );
      })}
    </ol>
  );
}

type AttemptSummaryProps = {
  attempts: readonly QuizAttempt[];
  /** A newer answer is being saved, or was only given to read the chapter again. The place stays, so that nothing below moves twice. */
  isOutdated: boolean;
};

function AttemptSummary({ attempts, isOutdated }: AttemptSummaryProps) {
  const translate = useInterfaceText();
  const isRight = attempts.at(-1)?.correct;
  return (
    <p className="ends note" style={{ visibility: isOutdated ? "hidden" : undefined }}>
      <span>
        {translate("本题得分")}
        {"\u00a0"}
        <strong>{isRight ? "1/1" : "0/1"}</strong>
      </span>
      <span>
        {translate(isRight ? "已尝试 {0} 次 · 最近一次正确" : "已尝试 {0} 次 · 可以调整答案后重试", attempts.length)}
      </span>
    </p>
  );
}
