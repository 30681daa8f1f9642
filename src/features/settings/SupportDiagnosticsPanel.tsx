import { useSyncExternalStore } from "react";
import { deliverPrivateExport, privacyResetStamp } from "../../cloud/account/privateExport";
import { type RequestDiagnosticEvent, serviceRecorder } from "../../cloud/requestDiagnostics";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { type LearningSyncContextValue, useLearningSync } from "../../cloud/sync/learningSync";
import { downloadFile } from "../../platform/files";
import { buildRecord } from "../../platform/settings/buildRecord";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Button } from "../../ui/primitives/Button";
import { Details } from "../../ui/primitives/Details";
import { Section } from "../../ui/primitives/Page";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { countSyncWork, keepsFailing, writeSupportReport } from "./supportReport";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";

const fileName = "strivana-support-report.json";
const failure = "诊断导出未完成，请重试。";

/** Shows learners who need help what their application and its connections are up to, and hands it to them as a file. */
export function SupportDiagnosticsPanel() {
  const translate = useInterfaceText();
  const { workspace } = useLearnerSession();
  const sync = useLearningSync();
  const diagnostics = useSyncExternalStore(serviceRecorder.subscribe, serviceRecorder.snapshot);
  const task = useTask(failure);
  const { events, dropped } = diagnostics;
  const failures = events.filter(({ outcome }) => outcome !== "ok" && outcome !== "canceled");
  const { revision, dirty, buildId } = buildRecord;

  const deliverReport = async (signal: AbortSignal) => {
    if (workspace.kind === "guest")
      return downloadFile({ name: fileName, content: writeSupportReport(diagnostics, sync, Date.now()) }, 30_000);
    const stamp = await privacyResetStamp(workspace);
    signal.throwIfAborted();
    const report = writeSupportReport(diagnostics, sync, Date.now());
    return deliverPrivateExport(fileName, report, translate("Strivana 技术诊断"), workspace, stamp, signal, translate);
  };
  const exportReport = () =>
    task.run(async (signal) => {
      await deliverReport(signal);
      return "已发起导出。请自行选择是否提供给支持人员，App 不会自动发送。";
    });
  const clear = () =>
    task.run(async () => {
      serviceRecorder.clear();
      return "仅清除本次会话诊断，学习和账户记录保留。";
    });

  return (
    <Section title={translate("版本与运行诊断")} label={translate("版本与运行诊断")}>
      <div className="stack">
        <p className="secondary">
          {translate("版本 {0}", revision === "unknown" ? translate("开发预览") : revision.slice(0, 12))}
          {dirty && translate(" · 本机修改")}
          <br />
          {translate("构建编号 {0}", buildId)}
        </p>
        <p className="secondary">
          {translate(
            "本次会话保留最近 {0} 条技术状态，失败 {1} 次，主动取消不计失败。",
            events.length,
            failures.length,
          )}
          {dropped > 0 && (
            <>
              <br />
              {translate("另有 {0} 条旧记录已移出。", dropped)}
            </>
          )}
        </p>
        {keepsFailing(events) && (
          <p role="status">
            {translate("近期请求连续失败，请检查连接，并到对应页面重试或查看同步状态；已保存记录保留。")}
          </p>
        )}
        <SyncLine sync={sync} />
        <Details summary={translate("查看最近请求状态")}>
          {events.length === 0 && <p className="secondary">{translate("尚无本次会话记录。")}</p>}
          <ul className="stack note">
            {events
              .slice(-12)
              .toReversed()
              .map((event) => (
                <RequestLine key={event.id} event={event} />
              ))}
          </ul>
        </Details>
        <p className="note">
          {translate(
            "诊断只包含版本、请求类别、状态、耗时和同步数量，不包含课程答案、个人资料、资金、密钥或原始请求。仅保留在当前页面会话，换号会清空，不自动上传。",
          )}
        </p>
        <div className="row">
          <Button variant="secondary" busy={task.busy} onClick={() => void exportReport()}>
            {translate(task.busy ? "正在导出…" : "导出技术诊断")}
          </Button>
          <Button variant="text" disabled={task.busy} onClick={() => void clear()}>
            {translate("清除本次会话诊断")}
          </Button>
        </div>
        <TaskOutcome task={task} />
      </div>
    </Section>
  );
}

function SyncLine({ sync: { enabled, ready, working, journal } }: { sync: LearningSyncContextValue }) {
  const translate = useInterfaceText();
  if (!enabled) return <p className="secondary">{translate("游客记录保存在本机；登录后可按账号核对学习同步。")}</p>;
  const { pending, conflicts } = countSyncWork(journal);
  const state = !ready ? "尚未读取" : journal?.paused ? "已暂停" : working ? "处理中" : "可核对";
  return (
    <p className="secondary">
      {translate("学习同步：{0}；待同步 {1} 条，需要核对 {2} 项。", translate(state), pending ?? "—", conflicts ?? "—")}
      <br />
      <OriginLink id="diagnostics-sync" to="/account#learning-sync">
        {translate("查看同步并处理待同步记录")}
      </OriginLink>
    </p>
  );
}

const areas: Readonly<Record<RequestDiagnosticEvent["area"], string>> = {
  auth: "账号验证",
  cms: "课程服务",
  media: "媒体",
  sync: "学习与资料同步",
  tools: "在线工具",
  ui: "页面模块",
  service: "其他账号请求",
};

function RequestLine({ event }: { event: RequestDiagnosticEvent }) {
  const translate = useInterfaceText();
  const { area, outcome, status = "—", durationMs, serverRequestId } = event;
  const result = outcome === "ok" ? "正常" : outcome === "canceled" ? "已取消" : "未完成";
  return (
    <li>
      {[translate(areas[area]), translate(result), status, `${durationMs} ms`].join(" · ")}
      {serverRequestId && (
        <>
          <br />
          {translate("服务追踪号 {0}", serverRequestId)}
        </>
      )}
    </li>
  );
}
