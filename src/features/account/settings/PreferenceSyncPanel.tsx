/*
 * Compares the questionnaires on this device with those in the account and lets the learner settle
 * conflicts. Local values come from a hook that reads them again on change; cloud values, pending
 * requests, problems and archived copies come from the sync journal. Choosing a side changes
 * nothing yet: it records the state of both sides and opens a confirmation, and confirming passes
 * that record on to the resolution. Clearing archived copies is asked first in the same way. Both
 * kinds of question share one state, so opening one replaces the other.
 */
import { type ReactNode, useEffect, useState } from "react";
import { useLearningSync } from "../../../cloud/sync/learningSync";
import { differingAnswers } from "../../../domain/entry/differingAnswers";
import type { ConflictView } from "../../../domain/entry/preferenceQueue";
import {
  canonicalPreferenceJson,
  type PreferenceKind,
  preferenceKinds,
  type PreferenceValue,
  questionnaireKindLabel,
  summarizePreferenceValue,
} from "../../../domain/entry/preferenceValue";
import { errorText } from "../../../domain/base/errorText";
import { normalizeProductName } from "../../../domain/course/productNames";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../../domain/learner/storageKeys";
import { stoppable } from "../../../platform/stoppable";
import { hear } from "../../../platform/windowEvents";
import { useAppState } from "../../../state/appState";
import { commitJournal } from "../../../state/journal/commitJournal";
import type { LocalWriteStamp } from "../../../state/localWriteStamp";
import { readLocalPreference, readLocalPreferences } from "../../../state/questionnaire/localPreferences";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Alert } from "../../../ui/primitives/Feedback";
import { Columns } from "../../../ui/primitives/Page";
import { TallPanel } from "../../../ui/primitives/Panel";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useComposedText } from "../../../ui/text/composedText";
import { EnglishGap } from "../../../ui/text/EnglishGap";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { StudyPreferences } from "./StudyPreferences";
import "./PreferenceSyncPanel.css";

/** What the learner is being asked, together with what the question was about when it was asked. */
type Question =
  | {
      readonly about: "conflict";
      readonly kind: PreferenceKind;
      readonly choice: "cloud" | "local";
      /**
       * The state that was checked when the question came up: cloud revision, local answers,
       * pending requests and a stamp of local writes. It reaches the resolution unchanged, however
       * long the confirmation stays open.
       */
      readonly expected: ConflictView & { readonly stamp: LocalWriteStamp };
    }
  | { readonly about: "copies"; readonly ids: readonly string[] };

/** The learner's questionnaires on this device and in the account, and the choice where they differ. */
export function PreferenceSyncPanel({ workspace }: { workspace: LearnerWorkspace }) {
  const translate = useInterfaceText();
  const { journal, working, resolvePreference, clearPreferenceArchives } = useLearningSync();
  const { getLocalWriteStamp } = useAppState();
  const task = useTask("偏好核对未完成。");
  const [question, setQuestion] = useState<Question>();
  // Undefined while there is no journal; the lines below then count no conflict and no copies.
  const queue = journal?.preferences;
  const { values, failure } = useLocalValues(workspace);
  const isBusy = working || task.busy;
  const close = () => setQuestion(undefined);
  // Problems of another kind show their message in the record but leave the panel's picture as it
  // is.
  const hasConflict = preferenceKinds.some((kind) => queue?.problems[kind]?.kind === "conflict");
  const copies = queue?.archives ?? [];

  const ask = (kind: PreferenceKind, choice: "cloud" | "local") =>
    task.run(async () => {
      // Taken before the read that is awaited next. A write that happens during the read is then
      // newer than the stamp and isn't covered by it.
      const stamp = getLocalWriteStamp();
      const { value } = await readLocalPreference(workspace, kind);
      const head = queue?.heads[kind];
      // Without a cloud record there is no revision to settle against, so the task fails and asks
      // for a sync first.
      if (!head) throw new Error("请先同步并读取云端偏好。");
      // With pending requests a (entry), b (challenge) and c (entry), a question about entry
      // records a and c. The queue of the other questionnaire has no part in it.
      const pendingIds = queue.pending.filter((request) => request.kind === kind).map(({ id }) => id);
      // The local answers are kept as canonical JSON, a plain string that can be compared later
      // and doesn't change with the object it came from.
      const expected = { revision: head.revision, local: canonicalPreferenceJson(kind, value), pendingIds, stamp };
      setQuestion({ about: "conflict", kind, choice, expected });
    });

  // The question closes on failure as well as on success, so another try has to start with a new
  // look at both sides.
  const resolve = ({ kind, choice, expected }: Extract<Question, { about: "conflict" }>) =>
    task.run(() => resolvePreference(kind, choice, expected).finally(close));

  // Takes the ids from the question and not from the current copies. With copies a and b when
  // asked, and c added before the learner confirms, just a and b are cleared.
  const clear = (ids: readonly string[]) =>
    task.run(async () => {
      // An unsuccessful clearing becomes an error before the question closes. Unlike a failed
      // resolution it stays open, and the learner can confirm the same ids again.
      if (!(await clearPreferenceArchives(ids))) throw new Error("副本尚未清除，请重试。");
      close();
    });

  // Near the end of the panel, an outcome of the task takes the place of a failure to read the
  // local answers, so at most one of the two messages shows.
  return (
    <section aria-label={translate("问卷与 Bot 偏好同步")}>
      <Columns widths="400px 1fr" sticky="first">
        <TallPanel
          art={hasConflict ? "panel-split" : "panel-quiet"}
          phoneArt={hasConflict ? "panel-split-phone" : "band-data"}
        >
          <h2>{translate("问卷与 Bot 偏好")}</h2>
          <p className="secondary">{translate("登录后同步回答、问卷位置和 Bot 预设选择。")}</p>
        </TallPanel>
        <>
          {preferenceKinds.map((kind) => (
            <PreferenceRecord
              key={kind}
              kind={kind}
              local={values?.[kind]}
              disabled={isBusy || journal?.paused === true}
              onChoose={(choice) => void ask(kind, choice)}
            >
              {question?.about === "conflict" && question.kind === kind && (
                <Confirmation
                  label={translate("确认偏好冲突处理")}
                  confirm={translate(question.choice === "cloud" ? "保留副本并采用云端偏好" : "保留副本并提交本机偏好")}
                  cancel={translate("取消偏好核对")}
                  busy={isBusy}
                  onConfirm={() => void resolve(question)}
                  onCancel={close}
                >
                  {translate(
                    question.choice === "cloud"
                      ? "将采用已核对的云端选择，当前本机选择与待同步请求先保留为副本。"
                      : "将保留本机选择，并基于已核对的云端版本重新提交；旧队列先保留为副本。",
                  )}
                  <EnglishGap />
                  {translate("记录变化时需要重新核对。")}
                </Confirmation>
              )}
            </PreferenceRecord>
          ))}
          <p className="note">
            {translate("偏好副本 {0} 份。", copies.length)}
            <EnglishGap />
            <OriginLink id="preference-sync" to="/account/settings/sync">
              {translate("学习同步页")}
            </OriginLink>
            <EnglishGap />
            {translate("中的“导出同步记录与副本”包含偏好原文与固定请求，可用于恢复核对。")}
          </p>
          {question?.about === "copies" ? (
            <Confirmation
              label={translate("确认清除偏好副本")}
              confirm={translate("确认清除偏好副本")}
              cancel={translate("保留偏好副本")}
              busy={isBusy}
              onConfirm={() => void clear(question.ids)}
              onCancel={close}
            >
              {translate(
                "请先导出并确认保存。仅清除选中的 {0} 份偏好副本，之后新增的副本与待同步请求保留。",
                question.ids.length,
              )}
            </Confirmation>
          ) : (
            copies.length > 0 && (
              <Button
                variant="text"
                disabled={isBusy}
                onClick={() => setQuestion({ about: "copies", ids: copies.map(({ id }) => id) })}
              >
                {translate("清除本机偏好副本")}
              </Button>
            )
          )}
          {task.outcome ? <TaskOutcome task={task} /> : failure && <Alert>{translate(failure)}</Alert>}
          <StudyPreferences />
        </>
      </Columns>
    </section>
  );
}

type PreferenceRecordProps = {
  kind: PreferenceKind;
  /** The device's answers, once they are read. */
  local: PreferenceValue | undefined;
  /**
   * Set while the sync or a task of the panel is working and while the journal is paused. It
   * blocks both choices of the record.
   */
  disabled: boolean;
  onChoose: (choice: "cloud" | "local") => void;
  /** The question that follows a choice. */
  children: ReactNode;
};

/** One questionnaire on both sides. */
function PreferenceRecord({ kind, local, disabled, onChoose, children }: PreferenceRecordProps) {
  const compose = useComposedText();
  const translate = useInterfaceText();
  // Reads the same journal as the panel. Without a journal the pending list falls back to an empty
  // one, so the count shows 0.
  const { heads, problems, pending = [] } = useLearningSync().journal?.preferences ?? {};
  const label = translate(questionnaireKindLabel(kind));
  const head = heads?.[kind];
  const problem = problems?.[kind];
  // A problem that isn't a conflict shows just its message. A conflict adds the two buttons as
  // soon as there is a cloud record, and the comparison of answers only once the local ones have
  // been read too.
  return (
    <div className="preference-record">
      <h3>{label}</h3>
      <p>{translate("本机：{0}", local ? compose(summarizePreferenceValue(local)) : translate("正在读取…"))}</p>
      <p>
        {translate("云端：{0}", head ? compose(summarizePreferenceValue(head.value)) : translate("尚无已核对记录"))}
        {translate(" · 待同步 {0} 条", pending.filter((request) => request.kind === kind).length)}
      </p>
      {problem && <p role="status">{translate(problem.message)}</p>}
      {problem?.kind === "conflict" && head && local && <DifferingAnswers local={local} cloud={head.value} />}
      {problem?.kind === "conflict" && head && (
        <div>
          <Button variant="secondary" disabled={disabled} onClick={() => onChoose("cloud")}>
            {translate("核对并采用云端{0}", label)}
          </Button>
          <Button variant="secondary" disabled={disabled} onClick={() => onChoose("local")}>
            {translate("核对并保留本机{0}", label)}
          </Button>
        </div>
      )}
      {children}
      {kind === "challenge" && (
        <OriginLink id="preference-challenge" to="/challenge">
          {translate("打开 Bot 偏好问卷")}
        </OriginLink>
      )}
    </div>
  );
}

/** What the choice is about: both sides often look alike in one line. */
function DifferingAnswers({ local, cloud }: { local: PreferenceValue; cloud: PreferenceValue }) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  // The labels A and B become "A; B" in English. An empty selection becomes the words for not
  // answered, so that side isn't left blank in the comparison.
  const shown = (chosen: readonly string[]) =>
    chosen.length > 0 ? chosen.map((label) => translate(label)).join(choose("、", "; ")) : translate("未回答");
  // Each pair is taken as local first and cloud second, matching the order of the arguments.
  // Swapping them would put the answers under the wrong labels.
  return (
    <ul>
      {differingAnswers(local, cloud).map(({ question, chosen: [mine, theirs] }) => (
        <li key={question}>
          <strong>{translate(normalizeProductName(question))}</strong>
          <span>{translate("本机：{0}", shown(mine))}</span>
          <span>{translate("云端：{0}", shown(theirs))}</span>
        </li>
      ))}
    </ul>
  );
}

/** The device's own answers, also as other pages change them. */
function useLocalValues(workspace: LearnerWorkspace) {
  // Each read replaces the whole object: a failure drops the values shown before, and a success
  // drops the earlier failure.
  const [found, setFound] = useState<{
    readonly values?: Readonly<Record<PreferenceKind, PreferenceValue>>;
    readonly failure?: string;
  }>({});
  // Depends on the workspace, since both the values and the storage key listened to belong to it.
  // Another workspace ends the old listeners and starts with a fresh read.
  useEffect(() => {
    const read = () => {
      readLocalPreferences(workspace).then(
        ({ entry, challenge }) => setFound({ values: { entry: entry.value, challenge: challenge.value } }),
        (error) => setFound({ failure: errorText(error, "偏好无法读取，原记录保留。") }),
      );
    };
    read();
    return stoppable((signal) => {
      // Changes are heard in two ways, through this window event and through the journal key of
      // the workspace's state. Either one reads both questionnaires again.
      hear("tarnel-preferences-updated", read, signal);
      // The subscription's return value is used as the abort listener, so the subscription ends
      // together with the signal.
      signal.addEventListener("abort", commitJournal.subscribeJournalKey(workspaceStorageKeys(workspace).state, read));
    });
  }, [workspace]);
  return found;
}
