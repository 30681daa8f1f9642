import { chosenBotPreset } from "../../domain/entry/botPreferences";
import { botPresetFromSetup, botQuestionnaireSteps, nextChallengeStep } from "../../domain/services/botChallenge";
import { botDisplayOrder, botProfileList } from "../../domain/services/botPresets";
import { useWideWindow } from "../../ui/device/useWideWindow";
import { Button } from "../../ui/primitives/Button";
import { QuestionnaireStep } from "../../ui/questionnaire/QuestionnaireStep";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { BotCard } from "./BotCard";
import { BotList } from "./BotList";
import { BotMeters } from "./BotMeters";
import type { ChallengeStepProps } from "./challengeWalk";

/** The preset that fits the three answers on bots. */
export function PresetSuggestion({ walk, direction }: ChallengeStepProps) {
  const translate = useInterfaceText();
  const { title, note } = botQuestionnaireSteps.preset;
  const suggested = botPresetFromSetup(walk.answers);
  const goTo = (at: "explain" | "bots") =>
    walk.go((quiz) => ({ at, answers: { ...quiz.answers, viewedExplanation: at === "explain" } }));
  return (
    <QuestionnaireStep
      direction={direction}
      art="panel-quiet"
      title={translate(title)}
      words={<p className="secondary">{translate(note!)}</p>}
      actions={
        <>
          <Button onClick={() => goTo("bots")}>{translate("继续选择")}</Button>
          <Button variant="text" onClick={() => goTo("explain")}>
            {translate("了解机器人的工作原理")}
          </Button>
        </>
      }
    >
      {suggested !== undefined && (
        <>
          <BotCard index={suggested} suggested />
          <ul className="challenge-notes">
            {botProfileList[suggested]!.notes.map((line) => (
              <li key={line}>{translate(line)}</li>
            ))}
          </ul>
        </>
      )}
    </QuestionnaireStep>
  );
}

/** All six, the suggestion first. */
export function PresetChoice({ walk, direction }: ChallengeStepProps) {
  const translate = useInterfaceText();
  const isWide = useWideWindow();
  const { title, note } = botQuestionnaireSteps.bots;
  const suggested = botPresetFromSetup(walk.answers);
  const chosen = chosenBotPreset(walk.answers);
  const look = (
    <Button
      disabled={chosen === undefined}
      onClick={() =>
        walk.go((quiz) => ({ at: "detail", answers: { ...quiz.answers, bot: chosenBotPreset(quiz.answers)! } }))
      }
    >
      {translate("查看所选机器人")}
    </Button>
  );
  return (
    <QuestionnaireStep
      direction={direction}
      art="panel-quiet"
      title={translate(title)}
      words={
        <>
          <p className="secondary">{translate(note!)}</p>
          {isWide && look}
        </>
      }
      actions={!isWide && look}
      isLong
    >
      <BotList
        order={botDisplayOrder(suggested)}
        selected={chosen}
        suggested={suggested}
        onSelect={(bot) => walk.note((answers) => ({ ...answers, bot, botManual: true }))}
      />
    </QuestionnaireStep>
  );
}

export function PresetDetail({ walk, direction }: ChallengeStepProps) {
  const translate = useInterfaceText();
  const preset = walk.answers.bot ?? botPresetFromSetup(walk.answers) ?? 0;
  const { name, meters, stop, target } = botProfileList[preset]!;
  return (
    <QuestionnaireStep
      direction={direction}
      art="panel-quiet"
      title={name}
      actions={<Button onClick={() => walk.go(nextChallengeStep)}>{translate("完成设置预览")}</Button>}
    >
      <BotCard index={preset} />
      <BotMeters meters={meters} />
      <p className="note">
        {translate(
          "仅参考预设的展示参数，未启动运行：20/50 周期移动平均线与 ATR；止损 {0}%，止盈 {1}%。",
          stop,
          target,
        )}
      </p>
    </QuestionnaireStep>
  );
}
