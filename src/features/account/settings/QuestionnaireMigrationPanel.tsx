/*
 * Leads the learner through three steps: preview the answers of one source, check the chosen ones
 * into a plan, and commit that plan after a confirmation. Each step works on the result of the one
 * before, which it gets as an argument. A new preview drops the selection and the plan, so a plan
 * never outlives the preview it was made from. After a commit the panel empties itself and starts
 * a sync.
 */
import { useState } from "react";
import {
  commitQuestionnaireImport,
  planQuestionnaireTransfer,
  previewQuestionnaireImport,
  type QuestionnaireImportPreview,
} from "../../../cloud/questionnaire/questionnaireImport";
import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { useLearningSync } from "../../../cloud/sync/learningSync";
import {
  isSamePreference,
  type PreferenceKind,
  questionnaireKindLabel,
  summarizePreferenceValue,
} from "../../../domain/entry/preferenceValue";
import type {
  QuestionnaireOrigin,
  QuestionnaireSource,
  QuestionnaireTransferPlan,
} from "../../../domain/entry/questionnaireTransfer";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { useAppState } from "../../../state/appState";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { useSpokenSentence } from "../../../ui/feedback/Announcer";
import { Button } from "../../../ui/primitives/Button";
import { Checkbox } from "../../../ui/primitives/Checkbox";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Section } from "../../../ui/primitives/Page";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useComposedText } from "../../../ui/text/composedText";
import { EnglishGap } from "../../../ui/text/EnglishGap";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { QuestionnaireTransfers } from "./QuestionnaireTransfers";

/** Brings answers into the account that it doesn't know yet: a guest's, or older ones of this device. */
export function QuestionnaireMigrationPanel({ workspace }: { workspace: LearnerWorkspace }) {
  const choose = useTextChoice();
  const compose = useComposedText();
  const translate = useInterfaceText();
  const { session } = useLearnerSession();
  const { getLocalWriteStamp } = useAppState();
  const { journal, working, sync } = useLearningSync();
  const task = useTask("问卷迁入未完成，原记录保留。");
  const [preview, setPreview] = useState<QuestionnaireImportPreview>();
  const [chosen, setChosen] = useState<readonly PreferenceKind[]>([]);
  const [plan, setPlan] = useState<QuestionnaireTransferPlan>();
  // A running sync blocks the panel just as its own task does, so no step starts while the journal
  // is being worked on.
  const isBusy = working || task.busy;
  // The user id steps in when there is no session and also when the email is empty.
  const account = session?.user.email || workspace.userId;
  const label = (kind: string) => translate(questionnaireKindLabel(kind));
  const title = preview
    ? translate("选择问卷来源：{0}", translate(preview.origin === "guest" ? "本机游客" : "当前账号旧记录"))
    : "";
  const nothing = translate("此来源没有可迁移的有效问卷回答。");
  // Speaks the title of a new preview or, if that has no sources, the sentence that there is
  // nothing to bring in. Before a preview exists the text is empty.
  useSpokenSentence(preview?.sources.length === 0 ? nothing : title);

  // Sets the three states together, since selection and plan mean nothing without their preview.
  // Called without an argument, it clears the panel.
  function show(found?: QuestionnaireImportPreview) {
    setPreview(found);
    setChosen([]);
    setPlan(undefined);
  }

  const look = (origin: QuestionnaireOrigin) =>
    task.run(async (signal) => {
      // The old preview goes before the new read starts. If that read fails, no outdated sources
      // are left to choose from.
      show();
      const found = await previewQuestionnaireImport(workspace, origin, getLocalWriteStamp(), signal);
      // A guest's study plan comes along when its owner signs in.
      const sources = found.sources.filter(({ kind }) => origin === "local" || kind !== "entry");
      // The filtered list replaces the one that was found, so the checkboxes and the message for
      // an empty source agree. A guest with entry and challenge answers offers just challenge,
      // while local records keep both.
      show({ ...found, sources });
    }, "问卷预览未完成，原记录保留。");

  const check = (seen: QuestionnaireImportPreview) =>
    task.run(async () => {
      // Once a plan is set, the checkboxes are disabled and the check button gives way to the
      // confirmation, so the selection can't drift from the plan. Cancelling there removes the
      // plan alone and keeps preview and selection.
      setPlan(await planQuestionnaireTransfer(workspace, seen, chosen));
    }, "问卷核对未完成。");

  const commit = (agreed: QuestionnaireTransferPlan) =>
    task.run(async (signal) => {
      // Commits the plan that was confirmed and not the current selection. If this throws, the
      // lines below are skipped, and preview and plan stay for another try.
      await commitQuestionnaireImport(workspace, agreed, signal);
      show();
      // The import has finished by now and the sync isn't awaited, so neither a slow nor a failed
      // sync changes the message below.
      void sync();
      return "已保存问卷迁入批次并加入同步。来源记录保留，历史奖励不会再次发放。";
    });

  return (
    <Section title={translate("问卷迁入与首次上传")} label={translate("问卷迁入与首次上传")}>
      <p className="secondary">
        {translate("将本机游客的 Bot 偏好迁入当前账号，或明确上传当前账号尚未同步的旧问卷。")}
      </p>
      <p className="note">
        {translate("只处理答案、问卷位置与 Bot 选择。来源原文保留；资金、XP、订单和工具记录不迁入。")}
      </p>
      <div className="stack">
        <Button variant="secondary" disabled={isBusy || journal?.paused} onClick={() => void look("guest")}>
          {translate("预览游客 Bot 偏好")}
        </Button>
        <Button variant="secondary" disabled={isBusy || journal?.paused} onClick={() => void look("local")}>
          {translate("预览本账号旧问卷")}
        </Button>
      </div>
      {preview && (
        <fieldset className="stack" disabled={plan !== undefined}>
          <legend>{title}</legend>
          <p className="secondary">
            {translate("目标账号：")}
            <EnglishGap />
            <strong>{account}</strong>
          </p>
          {preview.warnings.map((warning) => (
            <p key={warning} className="secondary" role="status">
              {compose(warning)}
            </p>
          ))}
          {preview.sources.length === 0 && <p>{nothing}</p>}
          {preview.sources.map((source) => {
            const { kind, value } = source;
            // Judged by the sync state held in the preview and not by the live journal. What has
            // changed since then shows only after a new preview.
            const { note, isOffered } = standingOf(source, preview);
            return (
              <Checkbox
                key={kind}
                checked={chosen.includes(kind)}
                disabled={!isOffered || isBusy}
                onChange={(isOn) => setChosen(isOn ? [...chosen, kind] : chosen.filter((other) => other !== kind))}
              >
                <strong>{label(kind)}</strong>
                <small>{translate("来源：{0}", compose(summarizePreferenceValue(value)))}</small>
                <small>{translate("账号本机：{0}", compose(summarizePreferenceValue(preview.target[kind])))}</small>
                <small>{translate(note)}</small>
              </Checkbox>
            );
          })}
        </fieldset>
      )}
      {preview && !plan && preview.sources.length > 0 && (
        <Button disabled={isBusy || chosen.length === 0} onClick={() => void check(preview)}>
          {translate("核对问卷迁入内容")}
        </Button>
      )}
      {plan && (
        <Confirmation
          label={translate("确认问卷迁入")}
          confirm={translate("确认问卷迁入当前账号")}
          cancel={translate("返回修改问卷选择")}
          busy={isBusy}
          onConfirm={() => void commit(plan)}
          onCancel={() => setPlan(undefined)}
        >
          <p>
            <strong>{translate(plan.origin === "guest" ? "确认迁入游客问卷？" : "确认上传本账号旧问卷？")}</strong>
          </p>
          <p>
            {translate(
              "目标账号：{0}。所选：{1}。来源及当前账号选择会保留；来源、目标或云端记录变化时需要重新预览。历史完成不会触发新的任务奖励。",
              account,
              plan.items.map(({ source }) => label(source.kind)).join(choose("、", ", ")),
            )}
          </p>
        </Confirmation>
      )}
      <TaskOutcome task={task} />
      <QuestionnaireTransfers isBusy={isBusy} />
    </Section>
  );
}

/** What would become of the account's own answers. */
function standingOf({ kind, value }: QuestionnaireSource, { sync }: QuestionnaireImportPreview) {
  // Undefined when the account has no cloud record of this questionnaire, which rules out the
  // first case below and picks the second note at the end.
  const head = sync.heads[kind];
  // Tested first, so answers equal to the cloud's get this note even if a request for the same
  // questionnaire is still pending.
  if (head && isSamePreference(kind, head.value, value))
    return { note: "与云端相同，已经核对，无需重复上传。", isOffered: false };
  // One problem or pending request of the same kind is enough to block the import. With only a
  // challenge request pending, entry is still offered.
  if (sync.problems[kind] || sync.pending.some((request) => request.kind === kind))
    return { note: "请先处理此问卷的待同步记录或冲突。", isOffered: false };
  // Both notes belong to an offered source. They tell the learner whether the import would update
  // an existing cloud record or create the first one.
  const note = head ? "账号已有云端记录；确认后以所选来源更新，当前本机先保留副本。" : "账号尚无此问卷的云端记录。";
  return { note, isOffered: true };
}
