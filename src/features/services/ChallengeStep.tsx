import { normalizeProductName } from "../../domain/course/productNames";
import {
  type BotStepId,
  botQuestionnaireSteps,
  type ChallengeAnswers,
  challengeAnswerTexts,
  challengeProfileRows,
  nextChallengeStep,
  setChallengeAnswer,
} from "../../domain/services/botChallenge";
import { botSetupImages, setupImagePath } from "../../domain/services/botPresets";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Button } from "../../ui/primitives/Button";
import { ChoiceCard, ChoiceList } from "../../ui/primitives/ChoiceCard";
import { Metric, MetricList } from "../../ui/primitives/MetricList";
import { QuestionnaireStep } from "../../ui/questionnaire/QuestionnaireStep";
import { QuestionOptions } from "../../ui/questionnaire/QuestionOptions";
import { useTicks } from "../../ui/questionnaire/useTicks";
import { EnglishGap } from "../../ui/text/EnglishGap";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { ChallengeEnd } from "./ChallengeEnd";
import { PresetChoice, PresetDetail, PresetSuggestion } from "./ChallengePresets";
import type { ChallengeStepProps } from "./challengeWalk";
import { PresetImage } from "./PresetImage";

/** Asks what the first questions depend on. */
export function ChallengeStart({ walk, direction }: ChallengeStepProps) {
  const translate = useInterfaceText();
  const answer = (start: 0 | 1) =>
    walk.go((quiz) => nextChallengeStep({ ...quiz, answers: setChallengeAnswer(quiz.answers, "start", start) }));
  const question = translate("你以前做过交易吗？");
  return (
    <QuestionnaireStep
      direction={direction}
      art="learning-hero"
      phoneArt="learning-hero"
      title={translate("28 天 AI 交易员挑战")}
    >
      <h2>{question}</h2>
      <ChoiceList label={question} effect={translate("选择后进入下一题")}>
        {(["是的", "不"] as const).map((label, start) => (
          <ChoiceCard key={label} chosen={walk.answers.start === start} onClick={() => answer(start as 0 | 1)}>
            {translate(label)}
          </ChoiceCard>
        ))}
      </ChoiceList>
      <p className="note">
        {translate("用于选择学习方向。")}
        <EnglishGap />
        {translate("回答保存在当前学习者空间，联网后同步问卷与 Bot 偏好。")}
      </p>
    </QuestionnaireStep>
  );
}

/** Whatever follows. */
export function ChallengeStep({ id, ...step }: ChallengeStepProps & { id: BotStepId }) {
  switch (id) {
    case "preset":
      return <PresetSuggestion {...step} />;
    case "bots":
      return <PresetChoice {...step} />;
    case "detail":
      return <PresetDetail {...step} />;
    case "end":
      return <ChallengeEnd {...step} />;
    default:
      return botQuestionnaireSteps[id].options ? (
        <Question id={id as QuestionId} {...step} />
      ) : (
        <Information id={id} {...step} />
      );
  }
}

type QuestionId = BotStepId & keyof ChallengeAnswers;

function Question({ id, walk, direction }: ChallengeStepProps & { id: QuestionId }) {
  const translate = useInterfaceText();
  const { title, note, options = [], icons = [], multi = false } = botQuestionnaireSteps[id];
  const chosen = [walk.answers[id] ?? []].flat();
  const tick = useTicks(`challenge ${id}`, (ticked) => walk.note((answers) => setChallengeAnswer(answers, id, ticked)));
  const choose = (option: number) =>
    multi
      ? tick(chosen.includes(option) ? chosen.filter((one) => one !== option) : [...chosen, option])
      : walk.go((quiz) => nextChallengeStep({ ...quiz, answers: setChallengeAnswer(quiz.answers, id, option) }));
  const images = id in botSetupImages ? botSetupImages[id as keyof typeof botSetupImages] : undefined;
  return (
    <QuestionnaireStep
      direction={direction}
      art={id === "loss" || id === "profit" ? "panel-quiet" : "panel-question"}
      title={translate(title)}
      words={note && <p className="secondary">{translate(note)}</p>}
      actions={
        multi && (
          <Button disabled={chosen.length === 0} onClick={() => walk.go(nextChallengeStep)}>
            {translate("下一步")}
          </Button>
        )
      }
    >
      <QuestionOptions
        legend={translate(title)}
        several={multi}
        chosen={chosen}
        onChoose={choose}
        options={options.map((label, index) => ({
          label: translate(label),
          sign: images ? <img className="challenge-sign" src={setupImagePath(images[index]!)} alt="" /> : icons[index],
          mark: images && icons[index],
        }))}
      />
    </QuestionnaireStep>
  );
}

/** Takes a breath between the questions, or sums them up. */
function Information({ id, walk, direction }: ChallengeStepProps & { id: BotStepId }) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const { title, note, art, skip } = botQuestionnaireSteps[id];
  const show = (text: string) => translate(normalizeProductName(text));
  const goOn = () => walk.go(nextChallengeStep);
  const goals = challengeAnswerTexts(walk.answers, "goal").map((goal) => translate(goal));
  const summary = {
    profile: challengeProfileRows(walk.answers),
    plan: [{ label: "学习目标", value: goals.join(choose("、", ", ")) }],
  }[id as string];
  return (
    <QuestionnaireStep
      direction={direction}
      art="panel-question"
      title={show(title)}
      words={note && <p className="secondary">{show(note)}</p>}
      actions={
        <>
          <Button onClick={goOn}>{translate("继续")}</Button>
          {skip && (
            <Button variant="text" onClick={goOn}>
              {translate("跳过")}
            </Button>
          )}
        </>
      }
    >
      {art && (
        <PresetImage
          className="challenge-art"
          file="tarnel-quiz-trend.svg"
          alt={translate("Strivana 学习与练习")}
          width={240}
          height={240}
        />
      )}
      {summary && (
        <MetricList>
          {summary.map(({ label, value }) => (
            <Metric key={label} label={translate(label)}>
              {translate(value)}
            </Metric>
          ))}
        </MetricList>
      )}
    </QuestionnaireStep>
  );
}
