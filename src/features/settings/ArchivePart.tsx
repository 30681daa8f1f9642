import { type ReactNode, useRef } from "react";
import type { ArchiveInspection, ArchiveInspectionReason } from "../../state/studyTime/archiveInspection";
import type { ArchiveRepairEntry } from "../../state/studyTime/archiveRepair";
import { Button } from "../../ui/primitives/Button";
import { Confirmation } from "../../ui/primitives/Confirmation";
import { Details } from "../../ui/primitives/Details";
import { RawText } from "../../ui/primitives/RawText";
import { RecordEntry } from "../../ui/primitives/RecordEntry";
import { Tag } from "../../ui/primitives/Tag";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { FileButton } from "../../ui/primitives/FileButton";
import { RecordList } from "./RecordList";
import type { ArchiveInspector, ArchiveReference } from "./useArchiveInspector";
import { useDisplayTime } from "../../ui/text/useDisplayTime";

const statuses = {
  ready: { text: "归档完整", tone: "green" },
  missing: { text: "归档缺失", tone: "amber" },
  damaged: { text: "归档损坏", tone: "amber" },
  unavailable: { text: "暂无法读取或校验", tone: "amber" },
} as const;

const reasons: Readonly<Record<ArchiveInspectionReason, string>> = {
  verified: "已核对引用、归属及完整性。",
  missing: "主记录仍引用这份归档，但未读取到文件；不会把旧请求当成新会话。",
  checksum: "原文与主记录的校验标识不一致，已保留原文。",
  format: "原文格式或归属不符合当前归档协议，已保留。",
  oversize: "原文超过可校验容量，已保留。",
  "read-failed": "存储读取失败或类型不受支持，不能认定归档缺失；原存储未修改。",
  "check-failed": "本次校验未完成，原存储未修改，请重试。",
};

const backupTexts = {
  count: "{0} 份修复前记录 · 第 {1}/{2} 页",
  label: "修复前记录分页",
  previous: "上一页修复记录",
  next: "下一页修复记录",
};

type ArchivePartProps = { reference: ArchiveReference; inspector: ArchiveInspector };

/** One part of the archive: how it is, what it holds, and how to put it back. */
export function ArchivePart({ reference, inspector }: ArchivePartProps) {
  const translate = useInterfaceText();
  const { format } = useDisplayTime();
  const { bucket, root } = reference;
  const { task, results, head, repair, backups } = inspector;
  const result = results[bucket];
  const status = result && statuses[result.status];
  const action = (text: string, onClick: () => void) => (
    <Button variant="quiet" disabled={task.busy} onClick={onClick}>
      {translate(text)}
    </Button>
  );
  return (
    <>
      <RecordEntry
        tags={<Tag tone={status?.tone ?? "neutral"}>{translate(status?.text ?? "尚未检查")}</Tag>}
        date={result && format(result.checkedAt)}
        title={translate("归档 {0}", bucket)}
      >
        {result && <Findings result={result} />}
        <Details summary={translate("查看校验标识")}>
          <RawText>{root}</RawText>
        </Details>
        <div className="row">
          {action("检查此归档", () => inspector.check(reference))}
          {action("查看归档原文开头", () => inspector.openHead(reference))}
          {action("导出归档检查记录", () => inspector.exportInspection(reference))}
          {action("查看修复前记录", () => inspector.openBackups(reference))}
          {(result?.status === "missing" || result?.status === "damaged") && (
            <FileButton
              variant="dark"
              label={translate("选择归档 {0} 的恢复文件", bucket)}
              disabled={task.busy}
              onChoose={(file) => inspector.chooseFile(reference, file)}
            >
              {translate("选择此归档的恢复文件")}
            </FileButton>
          )}
        </div>
      </RecordEntry>
      {repair?.bucket === bucket && (
        <Confirmation
          label={translate("归档修复确认")}
          confirm={translate("确认修复此归档")}
          cancel={translate("取消修复")}
          busy={task.busy}
          onConfirm={() => inspector.confirmRepair(repair)}
          onCancel={inspector.cancelRepair}
        >
          {translate(
            "仅恢复归档 {0} 当前摘要对应的完整原文。修复前的{1}将先保存为独立记录；不会修改已累计时长、奖励或自动重放待处理事件。",
            bucket,
            translate(repair.seen === undefined ? "缺失状态" : "原文"),
          )}
        </Confirmation>
      )}
      {backups[bucket] && (
        <Panel label={translate("归档 {0} 的修复前记录", bucket)}>
          <RepairBackups
            entries={backups[bucket]}
            busy={task.busy}
            onExport={(id) => inspector.exportBackup(reference, id)}
          />
        </Panel>
      )}
      {head?.bucket === bucket && (
        <Panel label={translate("所选归档原文开头")}>
          <p className="note">{translate("仅显示开头 1200 字符，导出文件保留完整的已读取原文。")}</p>
          {head.text === undefined ? (
            <p>{translate("本次没有读到可展示的文本原文，请保留缺失或读取失败的检查说明。")}</p>
          ) : (
            <RawText>{head.text}</RawText>
          )}
          <Button variant="text" onClick={inspector.closeHead}>
            {translate("收起归档原文")}
          </Button>
        </Panel>
      )}
    </>
  );
}

function Findings({ result: { reason, status, count = 0, sourceCount = 0 } }: { result: ArchiveInspection }) {
  const translate = useInterfaceText();
  return (
    <>
      <p>{translate(reasons[reason])}</p>
      {status === "ready" && <p>{translate("{0} 份回执 · {1} 个学习来源", count, sourceCount)}</p>}
    </>
  );
}

type RepairBackupsProps = { entries: readonly ArchiveRepairEntry[]; busy: boolean; onExport: (id: string) => void };

function RepairBackups({ entries, busy, onExport }: RepairBackupsProps) {
  const translate = useInterfaceText();
  const { format } = useDisplayTime();
  const line = useRef<HTMLParagraphElement>(null);
  return (
    <RecordList items={entries} line={line} texts={backupTexts} disabled={busy}>
      {({ id, createdAt, previous, characters }) => (
        <div key={id} className="ends">
          <span>
            {format(createdAt)}
            <br />
            {previous === "missing" ? translate("原分片缺失") : translate("原文 {0} 字符", characters)}
          </span>
          <Button variant="text" disabled={busy} onClick={() => onExport(id)}>
            {translate("导出这份修复前记录")}
          </Button>
        </div>
      )}
    </RecordList>
  );
}

/** What a button of the part above has opened. */
function Panel({ label, children }: { label: string; children: ReactNode }) {
  return (
    <section className="stack" aria-label={label}>
      {children}
    </section>
  );
}
