/*
 * Edits the learner's bot preferences as a draft beside the stored questionnaire and writes them
 * only on save. The draft starts from the entry answers and the stored quiz, and each choice goes
 * through change, which also drops the last outcome. A base remembers what the draft was built on:
 * when the stored quiz or entry answers differ from it, the form locks until the learner reloads.
 * Saving builds the next quiz, checks the base once more at the moment of writing, and then moves
 * the base forward.
 */
import { useState } from "react";
import {
  buildBotPreferenceQuiz,
  chosenBotPreset,
  entryAnswersFingerprint,
  seedBotPreferenceAnswers,
  setBotPreferenceAnswer,
} from "../../domain/entry/botPreferences";
import {
  botPresetFromSetup,
  botQuestionnaireSteps,
  botSetupAnswerKeys,
  type ChallengeAnswers,
} from "../../domain/services/botChallenge";
import { botProfileList } from "../../domain/services/botPresets";
import { useWideWindow } from "../../ui/device/useWideWindow";
import { BackControl } from "../../ui/navigation/BackControl";
import { pathOnly } from "../../ui/navigation/navigationRecord";
import { useBackNavigation } from "../../ui/navigation/useBackNavigation";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { Columns, Page, Section, StickyActions } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { SelectField } from "../../ui/primitives/SelectField";
import { Status } from "../../ui/primitives/Status";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";
import { useInterfaceText } from "../../ui/text/interfaceText";
import type { Entry } from "../onboarding/entryJourney";
import { BotList } from "./BotList";
import type { ChallengeQuizRecord } from "./useChallengeQuiz";
import "./BotPreferenceEditor.css";

type BotPreferenceEditorProps = {
  quiz: ChallengeQuizRecord;
  entry: Entry;
  /** Begins again with what is stored by now. */
  onReload: () => void;
};

/**
 * Has to cover each key in botSetupAnswerKeys, since the form looks its labels up here.
 */
const botPreferenceFieldLabels = {
  frequency: "示例交易频率偏好",
  loss: "面对亏损的偏好",
  profit: "面对获利的偏好",
} as const;

const directory = "/bots";

export function BotPreferenceEditor({ quiz, entry, onReload }: BotPreferenceEditorProps) {
  const translate = useInterfaceText();
  const isWide = useWideWindow();
  const task = useTask("偏好未保存，请重试。");
  // Compared as text, so the order of keys counts as well as the values.
  const savedText = JSON.stringify(quiz.state);
  const entryText = entryAnswersFingerprint(entry.entry);
  // Computed at each render, but the draft takes only the first result. Later ones just decide
  // whether the question about trading experience is shown.
  const seed = seedBotPreferenceAnswers(entry.entry, quiz.state);
  const [answers, setAnswers] = useState(seed);
  /** What the learner's choices build on. */
  const [base, setBase] = useState({ savedText, entryText });

  // Not judged while a save runs: the learner's own write can change quiz.state before the base
  // has moved, and would pass for a change from another page.
  const isOutdated = !task.busy && (savedText !== base.savedText || entryText !== base.entryText);
  const isLocked = task.busy || isOutdated || entry.error !== "" || quiz.readFailed;
  const change = (next: (answers: ChallengeAnswers) => ChallengeAnswers) => {
    task.forget();
    setAnswers(next);
  };
  // Any failure leaves the draft and the base as they were, so the learner can correct it and
  // press again.
  const save = () =>
    task.run(async () => {
      // Throws when a needed answer is missing, before the store is touched, and the task shows
      // that message.
      const next = buildBotPreferenceQuiz(quiz.state, answers);
      // Checks the stored value itself, because quiz.state is from the render in which save began
      // and may be behind. Throwing here keeps another page's choices from being overwritten.
      const isStored = await quiz.setState((stored) => {
        if (JSON.stringify(stored) !== base.savedText)
          throw new Error("偏好或学习空间已变化，请读取最新偏好后重新确认。");
        return next;
      });
      if (!isStored) throw new Error("偏好尚未保存，原记录保持；请核对提示后重试。");
      // Without this the learner's own save would look outdated at once. entryText is from the
      // render that began the save, so entry answers changed meanwhile still count as a change.
      setBase({ savedText: JSON.stringify(next), entryText });
      return "Bot 偏好已保存。没有启动策略，也没有再次领取任务奖励。";
    });

  const chosen = chosenBotPreset(answers);
  // Keeps the first render's answer, as its setter is dropped. A preset present on opening gets a
  // silent status; one that first appears later doesn't.
  const [wasChosen] = useState(chosen !== undefined);
  // Built once and placed either in the left column of a wide window or below both columns of a
  // narrow one, never in both.
  const actions = (
    <StickyActions>
      <Button busy={task.busy} disabled={isLocked || changesNothing(quiz, answers)} onClick={save}>
        {translate(task.busy ? "正在保存偏好…" : "保存 Bot 偏好")}
      </Button>
      <CancelLink disabled={task.busy} />
      {quiz.error ? (
        <Alert>
          {task.outcome?.failed && translate(task.outcome.text)} {translate(quiz.error)}{" "}
          <Button variant="text" onClick={quiz.retry}>
            {translate("重新读取已保存偏好")}
          </Button>
        </Alert>
      ) : (
        <TaskOutcome task={task} />
      )}
    </StickyActions>
  );
  return (
    <div className="bot-editor">
      <Page>
        <Columns widths="400px 1fr" sticky="first">
          <>
            <PageHeading
              eyebrow="BOT PREFERENCES"
              title="Bot 偏好编辑"
              back={<BackControl to={directory}>返回预设目录</BackControl>}
            />
            {isOutdated && (
              <Alert>
                {translate("另一页面已更新偏好，当前未保存选择仍在此页。请核对后再读取最新设置。")}{" "}
                <Button variant="text" onClick={onReload}>
                  {translate("读取最新偏好并放弃本页修改")}
                </Button>
              </Alert>
            )}
            {entry.error && (
              <Alert>
                {translate(entry.error)}{" "}
                <Button variant="text" onClick={entry.retry}>
                  {translate("重新读取入门答案")}
                </Button>
              </Alert>
            )}
            <fieldset className="stack" disabled={isLocked}>
              <legend className="visually-hidden">{translate("三项展示偏好")}</legend>
              {seed.start === undefined && (
                <Choice
                  label="交易经历（保存偏好必填）"
                  placeholder="请主动选择"
                  help="尚未找到这项真实回答，只用于保存本次偏好，不会替你完成入门或领取奖励。"
                  options={["做过交易", "还没有"]}
                  chosen={answers.start}
                  onChoose={(start) => change((current) => ({ ...current, start: start as 0 | 1 }))}
                />
              )}
              {botSetupAnswerKeys.map((key) => (
                <Choice
                  key={key}
                  label={botPreferenceFieldLabels[key]}
                  placeholder="请选择"
                  options={botQuestionnaireSteps[key].options!}
                  chosen={answers[key]}
                  onChoose={(option) => change((current) => setBotPreferenceAnswer(current, key, option))}
                />
              ))}
            </fieldset>
            <p className="note">
              {translate(
                "已有 Bot 设置优先保留；仅旧版交易问卷的兼容回答可补充偏好。期权学习问卷不会代填交易经历或 Bot 偏好，请在这里主动选择。",
              )}
            </p>
            <p className="note">
              {translate(
                "这里只改变偏好预览：不启动机器人、教学回放或交易，也不改变入门完成状态、课程进度、XP 和模拟资金。",
              )}
            </p>
            {isWide && actions}
          </>
          <Section title={translate("选择一个展示预设")} label={translate("可比较的偏好预设")}>
            {chosen !== undefined && (
              <Status silent={wasChosen}>{translate("当前选择：{0} · 未运行", botProfileList[chosen]!.name)}</Status>
            )}
            <p className="note">
              {translate("可以采用符合偏好的建议，也可以手动选择。预设的频率、止损等数字均为展示参数。")}
            </p>
            <BotList
              order={[0, 1, 2, 3, 4, 5]}
              selected={chosen}
              suggested={botPresetFromSetup(answers)}
              isLocked={isLocked}
              onSelect={(bot) => change((current) => ({ ...current, bot, botManual: true }))}
            />
          </Section>
        </Columns>
        {!isWide && actions}
      </Page>
    </div>
  );
}

/** What can't be saved yet counts as a change: pressing the button says what is missing. */
function changesNothing({ state }: ChallengeQuizRecord, answers: ChallengeAnswers): boolean {
  try {
    // Compares what would be stored, not the draft itself, so the button is also disabled when
    // changes have been taken back and the built quiz comes out the same.
    return JSON.stringify(buildBotPreferenceQuiz(state, answers)) === JSON.stringify(state);
  } catch {
    return false;
  }
}

type ChoiceProps = {
  label: string;
  placeholder: string;
  help?: string;
  options: readonly string[];
  /**
   * A position in options, or undefined while unanswered. 0 is a real answer, so test for
   * undefined and not for a falsy value.
   */
  chosen: number | undefined;
  onChoose: (option: number) => void;
};

function Choice({ label, placeholder, help, options, chosen, onChoose }: ChoiceProps) {
  const translate = useInterfaceText();
  const choices = options.map((text, index) => ({ value: String(index), label: translate(text) }));
  // Offered only until there is an answer, so an answer can be changed but not emptied. onChange
  // ignores its empty value, because Number("") is 0 and would choose the first option.
  const open = { value: "", label: translate(placeholder) };
  return (
    <SelectField
      label={translate(label)}
      help={help && translate(help)}
      options={chosen === undefined ? [open, ...choices] : choices}
      value={chosen === undefined ? "" : String(chosen)}
      onChange={(value) => value !== "" && onChoose(Number(value))}
    />
  );
}

function CancelLink({ disabled }: { disabled: boolean }) {
  const translate = useInterfaceText();
  const { path, origin, onClick } = useBackNavigation(directory);
  // Promises the previous page only when there is an origin and the path isn't the directory
  // itself.
  const leadsElsewhere = origin !== null && pathOnly(path) !== directory;
  return (
    <Button variant="text" to={path} disabled={disabled} onClick={onClick}>
      {translate(leadsElsewhere ? "取消并返回上一页" : "取消并返回目录")}
    </Button>
  );
}
