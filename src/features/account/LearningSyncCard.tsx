import { type ReactNode, useState } from "react";
import { type LearningSyncContextValue, useLearningSync } from "../../cloud/sync/learningSync";
import { preferenceKinds, questionnaireKindLabel } from "../../domain/entry/preferenceValue";
import { type LearningHead, streamOf } from "../../domain/sync/learningHead";
import type { LearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { overtakenMessage } from "../../domain/sync/overtakenEvents";
import { viewOfStream } from "../../domain/sync/staleStreams";
import { useAppState } from "../../state/appState";
import { listLessons } from "../../state/courses/courseLists";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Confirmation } from "../../ui/primitives/Confirmation";
import { Details } from "../../ui/primitives/Details";
import { Alert } from "../../ui/primitives/Feedback";
import { Section } from "../../ui/primitives/Page";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { localTime } from "../../ui/text/localTime";
import { PausedSync } from "./PausedSync";
import { countWaiting } from "./syncSummary";
import { useLearningSyncExport } from "./useLearningSyncExport";

/** What the learner is being asked. One question at a time. */
type Question =
  | { readonly about: "resume" }
  | { readonly about: "clear"; readonly ids: readonly string[] }
  | { readonly about: "adopt"; readonly stream: string };

type StopConfirmation = Parameters<LearningSyncContextValue["retireStream"]>[1] & { readonly stream: string };

/** The account setting where a learner looks after the sync and settles what it can't decide. */
export function LearningSyncCard() {
  return useLearningSync().enabled ? <SyncSettings /> : null;
}

function SyncSettings() {
  const translate = useInterfaceText();
  const sync = useLearningSync();
  const { journal, working, problem, staleStreams } = sync;
  const [question, setQuestion] = useState<Question>();
  const answer = (act: () => unknown) => {
    setQuestion(undefined);
    act();
  };
  const close = () => setQuestion(undefined);
  const { lastSuccessAt, paused = false, dataBlock, problems = {}, archives = [] } = journal ?? {};
  return (
    <Section id="learning-sync" label={translate("学习云同步")} title={translate("学习云同步")}>
      <p className="secondary">
        {translate(
          "同步当前账号的阅读位置、练习尝试、完成记录、学习时长与问卷偏好。模拟资金、签到 XP 与工具记录仍保存在各设备本机。",
        )}
      </p>
      <p className="note" role="status">
        {translate("待同步 {0} 条", journal ? countWaiting(journal) : "—")} ·{" "}
        {lastSuccessAt ? translate("上次核对 {0}", localTime(lastSuccessAt)) : translate("尚未完成云端核对")}
      </p>
      {problem && <Alert>{translate(problem)}</Alert>}
      <Button busy={working} disabled={paused} onClick={() => void sync.sync()}>
        {translate(working ? "正在同步…" : "同步学习记录")}
      </Button>
      <PausedSync
        isAsked={question?.about === "resume"}
        onAsk={(isAsked) => setQuestion(isAsked ? { about: "resume" } : undefined)}
        resume={sync.resume}
      />
      {Object.entries(problems).map(([stream, { kind, message }]) => {
        const head = journal!.heads[stream];
        const isAdoptable = kind === "conflict" && head !== undefined && !staleStreams.includes(stream);
        return (
          <Card key={stream}>
            <h3>{translate(lessonTitle(journal!, stream, "学习记录"))}</h3>
            <p className="secondary">{translate(message)}</p>
            {isAdoptable && message === overtakenMessage && (
              <p className="secondary">{translate("也可以在本机学完这节课，之后两边的记录会自动合并。")}</p>
            )}
            {isAdoptable && question?.about === "adopt" && question.stream === stream ? (
              <Confirmation
                label={translate("确认采用云端学习记录")}
                confirm={translate("保留副本并采用云端")}
                cancel={translate("继续保留本机记录")}
                busy={working}
                onConfirm={() => answer(() => sync.acceptCloud(stream))}
                onCancel={close}
              >
                <BothProgresses head={head} />
              </Confirmation>
            ) : (
              isAdoptable && (
                <Button
                  variant="secondary"
                  disabled={working || dataBlock !== undefined}
                  onClick={() => setQuestion({ about: "adopt", stream })}
                >
                  {translate("核对并采用云端记录")}
                </Button>
              )
            )}
          </Card>
        );
      })}
      {preferenceKinds.map((kind) => {
        const differing = journal?.preferences?.problems[kind];
        return (
          differing?.kind === "conflict" && (
            <Card key={kind}>
              <h3>{translate(questionnaireKindLabel(kind))}</h3>
              <p className="secondary">{translate(differing.message)}</p>
              <Button variant="secondary" to="/account/settings/preferences">
                {translate("比较并选择")}
              </Button>
            </Card>
          )
        );
      })}
      {journal && <StaleStreams journal={journal} />}
      <Details summary={translate("冲突副本与导出（{0} 份）", journal ? archives.length : "—")}>
        <ConflictCopies onClear={() => setQuestion({ about: "clear", ids: archives.map(({ id }) => id) })}>
          {question?.about === "clear" && (
            <Confirmation
              label={translate("确认清除冲突副本")}
              confirm={translate("确认清除副本")}
              cancel={translate("保留副本")}
              busy={working}
              onConfirm={() => answer(() => sync.clearArchives(question.ids))}
              onCancel={close}
            >
              {translate(
                "请先导出并确认已保存。将清除本次选中的 {0} 份副本，其后新增的副本保留。清除不可撤销，不影响云端历史或当前待同步记录。",
                question.ids.length,
              )}
            </Confirmation>
          )}
        </ConflictCopies>
      </Details>
    </Section>
  );
}

function BothProgresses({ head }: { head: LearningHead }) {
  const translate = useInterfaceText();
  const { completedLessonIds, lessonProgress } = useAppState();
  const { completed, pageIndex } = head.progress;
  const isCompletedHere = completedLessonIds.includes(head.lessonId);
  const shown = (isCompleted: boolean, step = 0) =>
    isCompleted ? translate("已完成") : translate("第 {0} 步", step + 1);
  return (
    <>
      <p>{translate("本机进度：{0}。", shown(isCompletedHere, lessonProgress[head.lessonId]?.pageIndex))}</p>
      <p>
        {translate(
          "云端进度：{0}。采用前会保留本机进度与待同步事件副本，当前未提交事件不再发送；不会补发 XP 或模拟资金。",
          shown(completed, pageIndex),
        )}
      </p>
      {!completed && isCompletedHere && (
        <p>
          <strong>{translate("这节课在本机已完成，云端尚未完成。采用后本机的完成会撤回，需要重新完成。")}</strong>
        </p>
      )}
    </>
  );
}

/** Waiting records of lesson versions that are no longer offered: the learner may stop them. */
function StaleStreams({ journal }: { journal: LearningSyncRecord }) {
  const translate = useInterfaceText();
  const { staleStreams, working, retireStream } = useLearningSync();
  const { getLocalWriteStamp } = useAppState();
  const [asked, setAsked] = useState<StopConfirmation>();
  const task = useTask("旧版记录未停止，原记录保留。");
  const awaited = new Set(Object.values(journal.applied).map(({ waitingForCompletion }) => waitingForCompletion));

  async function stop({ stream, ...confirmation }: StopConfirmation) {
    await task.run(() => retireStream(stream, confirmation));
    setAsked(undefined);
  }

  return (
    <>
      {staleStreams.map((stream) => {
        const view = viewOfStream(journal, stream);
        const isAwaited = view.pendingIds.some((id) => awaited.has(id));
        return (
          <Card key={stream}>
            <h3>{translate(lessonTitle(journal, stream, "旧版学习记录"))}</h3>
            <p className="secondary" role={isAwaited ? "status" : undefined}>
              {isAwaited
                ? translate(
                    "本机已完成，旧版完成记录正在等待服务器确认。此设备可保留复习入口，跨设备解锁以服务器回执为准。",
                  )
                : translate(
                    "这份记录属于旧版或已归档课节，待发 {0} 条。可先导出，再核对是否停止发送。",
                    view.pendingIds.length,
                  )}
            </p>
            {asked?.stream === stream ? (
              <Confirmation
                label={translate("确认停止旧版待同步记录")}
                confirm={translate("保留副本并停止旧版发送")}
                cancel={translate("保留旧版待同步记录")}
                busy={working}
                onConfirm={() => void stop(asked)}
                onCancel={() => setAsked(undefined)}
              >
                <p>{translate("将停止发送这 {0} 条旧版事件，并保留本机副本供导出。", asked.pendingIds.length)}</p>
                {asked.pendingIds.some((id) => awaited.has(id)) && (
                  <p>
                    {translate(
                      "本日的完成仍待确认。停止发送后，当前设备将重新按已确认记录判断本日和后续课程的解锁资格。",
                    )}
                  </p>
                )}
              </Confirmation>
            ) : (
              <Button
                variant="secondary"
                disabled={working}
                onClick={() => {
                  task.forget();
                  setAsked({ stream, ...view, stamp: getLocalWriteStamp() });
                }}
              >
                {translate("核对并停止旧版待同步记录")}
              </Button>
            )}
          </Card>
        );
      })}
      <TaskOutcome task={task} />
    </>
  );
}

function ConflictCopies({ onClear, children }: { onClear: () => void; children: ReactNode }) {
  const translate = useInterfaceText();
  const { journal, working } = useLearningSync();
  const { exportLearningSyncRecord, task } = useLearningSyncExport();
  return (
    <div className="stack">
      <p className="secondary">
        {translate(
          "副本仅保留在当前设备，不会自动上传。同步记录导出也包含待同步事件，请妥善保管。此文件用于核对／恢复，不是模拟资产备份。",
        )}
      </p>
      <Button variant="secondary" onClick={() => void exportLearningSyncRecord()}>
        {translate("导出同步记录与副本")}
      </Button>
      {journal && journal.archives.length > 0 && (
        <Button variant="text" disabled={working} onClick={onClear}>
          {translate("清除本机冲突副本")}
        </Button>
      )}
      {children}
      <TaskOutcome task={task} />
    </div>
  );
}

/** Lessons that are no longer offered go by their id. */
function lessonTitle({ heads, pending }: LearningSyncRecord, stream: string, otherwise: string): string {
  const { lessonId } = heads[stream] ?? pending.find((event) => streamOf(event) === stream) ?? {};
  return listLessons().find(({ id }) => id === lessonId)?.title ?? lessonId ?? otherwise;
}
