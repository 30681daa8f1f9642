import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { formatCentsText, type FundingEntry, type FundingSnapshot } from "../../../domain/market/fundingSnapshotReply";
import { useOutlasting } from "../../../ui/motion/useOutlasting";
import { Button } from "../../../ui/primitives/Button";
import { KeyFigure } from "../../../ui/primitives/KeyFigure";
import { ListRow } from "../../../ui/primitives/ListRow";
import { Columns } from "../../../ui/primitives/Page";
import { MoreButton } from "../../../ui/primitives/MoreButton";
import { ProgressTrack } from "../../../ui/primitives/ProgressTrack";
import { Status } from "../../../ui/primitives/Status";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { factSeparator, useInterfaceText } from "../../../ui/text/interfaceText";
import { useDisplayTime } from "../../../ui/text/useDisplayTime";
import { useCloudFunding } from "./useCloudFunding";
import "./FundingLedgerPanel.css";

type FundingLedgerPanelProps = {
  workspace: LearnerWorkspace;
  /** Whether the lesson beside it is completed, which may have paid. */
  completed: boolean;
};

/** The simulated money that the account was granted for lessons in the cloud. Nothing here can change it. */
export function FundingLedgerPanel({ workspace, completed }: FundingLedgerPanelProps) {
  const translate = useInterfaceText();
  const time = useDisplayTime();
  const funding = useCloudFunding(workspace, completed);
  const { shown, task, isOnline } = funding;
  const cursor = shown?.cursor ?? null;
  const isReading = useOutlasting(task.busy && !funding.progress);
  const connection = translate(isOnline ? "已联网" : "当前离线");
  const readAt = shown
    ? translate("读取时间：{0}", time.format(shown.snapshot.serverTime))
    : translate("尚未读取云端资金。");
  return (
    <section className="cloud-funding" aria-label={translate("云端任务资金")} aria-busy={task.busy}>
      <Columns widths="460px 1fr">
        <>
          <h2>{translate("云端任务资金 · 模拟 USD")}</h2>
          {shown && <Totals snapshot={shown.snapshot} />}
        </>
        <>
          {shown && shown.entries.length > 0 && (
            <ol reversed start={shown.entries[0]!.sequence}>
              {shown.entries.map((entry) => (
                <Booking key={entry.sequence} entry={entry} time={time.format(entry.createdAt)} />
              ))}
            </ol>
          )}
          {cursor !== null && (
            <MoreButton disabled={task.busy || !isOnline} onClick={() => funding.readOlder(cursor)}>
              {translate("读取更早资金流水")}
            </MoreButton>
          )}
          {shown && (
            <p className="note">
              {translate(
                "已确认流水 {0} 条，当前显示 {1} 条。缓存保存最新一页；完整导出会逐页读取并对账。",
                shown.snapshot.lastSequence,
                shown.entries.length,
              )}
            </p>
          )}
          <p className="note">{isReading ? translate("正在读取资金记录…") : connection + factSeparator + readAt}</p>
          <Actions funding={funding} />
          <TaskOutcome task={task} />
          <p className="note">
            {translate(
              "独立于本机余额和 XP；这里不支持下单、充值或提现。完成合格课节后由服务器记账，不接受前端修改余额。",
            )}
          </p>
        </>
      </Columns>
    </section>
  );
}

/** While the ledger is exported, only the button that started it is left, and stops it. It keeps the focus all along. */
function Actions({ funding }: { funding: ReturnType<typeof useCloudFunding> }) {
  const translate = useInterfaceText();
  const { task, isOnline, progress } = funding;
  return (
    <div className="stack">
      {progress && <ExportProgress {...progress} />}
      {!progress && (
        <Button variant="secondary" disabled={!isOnline} busy={task.busy} onClick={funding.refresh}>
          {translate("读取云端任务资金")}
        </Button>
      )}
      <Button
        variant={progress ? "secondary" : "text"}
        disabled={progress ? progress.isStopping : task.busy || !isOnline}
        onClick={progress ? funding.stopExport : funding.exportLedger}
      >
        {translate(progress ? "取消资金流水导出" : "导出完整已确认资金流水")}
      </Button>
      {!progress && (
        <Button variant="text" disabled={task.busy} onClick={funding.exportSnapshot}>
          {translate("导出本设备资金快照")}
        </Button>
      )}
    </div>
  );
}

type ExportProgressProps = NonNullable<ReturnType<typeof useCloudFunding>["progress"]>;

function ExportProgress({ read, total, isStopping }: ExportProgressProps) {
  const translate = useInterfaceText();
  const text = translate("正在核对资金流水：{0} / {1} 条", read, total);
  return (
    <>
      <ProgressTrack value={read} max={total} label={text} />
      <Status busy>{isStopping ? translate("已请求取消，当前读取结束后停止，不生成部分文件。") : text}</Status>
    </>
  );
}

function Totals({ snapshot }: { snapshot: FundingSnapshot }) {
  const translate = useInterfaceText();
  const { balanceCents, openingCents, totalGrantsCents, rule } = snapshot;
  const version = rule.version;
  return (
    <>
      {!snapshot.enabled && (
        <p className="note">{translate("云端任务资金尚未开启；已有流水可查看。开启后也不补发过去完成记录。")}</p>
      )}
      {balanceCents === null ? (
        <p>
          {translate(
            "尚未建立云端任务资金记录。开启后首次完成合格课节时建立 {0} 模拟 USD 的初始记录，并按任务规则入账。",
            formatCentsText(rule.openingCents),
          )}
        </p>
      ) : (
        <KeyFigure
          label={translate("已确认云端余额：")}
          value={formatCentsText(balanceCents)}
          unit={translate("模拟 USD")}
          size="account"
        >
          {translate(
            "初始：{0} · 累计任务赠款：{1} 模拟 USD；赠款不是投资收益。",
            formatCentsText(openingCents ?? 0),
            formatCentsText(totalGrantsCents),
          )}
        </KeyFigure>
      )}
      <Quota
        text={translate(
          "北京时间 {0}：已到账 {1} 节、{2} 模拟 USD",
          snapshot.rewardDate,
          snapshot.dailyPaidCount,
          formatCentsText(snapshot.dailyPaidCents),
        )}
        value={snapshot.dailyPaidCount}
        max={rule.dailyLessonLimit}
      >
        {translate(
          "规则 {0} 每日最多 {1} 节 / {2}。额度用完的合格完成仍计入周任务，不排队次日补发。",
          version,
          rule.dailyLessonLimit,
          formatCentsText(rule.dailyCapCents),
        )}
      </Quota>
      <Quota
        text={translate(
          "本周（北京时间 {0} 起）：{1} / {2} 个不同合格课节 · {3}",
          snapshot.rewardWeek,
          snapshot.weeklyCompleted,
          rule.weeklyTarget,
          translate(snapshot.weeklyPaid ? "本周赠款已记账" : "本周赠款尚未记账"),
        )}
        value={snapshot.weeklyCompleted}
        max={rule.weeklyTarget}
      >
        {translate("周赠款 {0} 模拟 USD，不占课程日额度。", formatCentsText(rule.weeklyCents))}
      </Quota>
      <p className="note">
        {translate(
          "规则 {0}：合格课节首次完成赠款 {1} 模拟 USD；需完成全部阅读、必要测验与匹配。复习和工具不发任务资金。",
          version,
          formatCentsText(rule.lessonCents),
        )}
      </p>
    </>
  );
}

type QuotaProps = { text: string; value: number; max: number; children: string };

function Quota({ text, value, max, children }: QuotaProps) {
  return (
    <div className="funding-quota">
      <p>{text}</p>
      <ProgressTrack value={value} max={max} label={text} />
      <p className="note">{children}</p>
    </div>
  );
}

const names = { opening: "初始模拟资金", weekly: "周任务赠款", lesson: "合格课节赠款" };

function Booking({ entry, time }: { entry: FundingEntry; time: string }) {
  const translate = useInterfaceText();
  const { sequence, kind, amountCents, balanceAfterCents, reason, ruleVersion } = entry;
  return (
    <ListRow
      title={`${sequence}. ${translate(names[kind])}`}
      detail={time + factSeparator + translate("规则 {0}", ruleVersion)}
      figure={translate("+{0} 模拟 USD", formatCentsText(amountCents))}
      change={translate("发生后余额：{0} 模拟 USD", formatCentsText(balanceAfterCents))}
    >
      {reason === "daily_cap" && translate("当日课程额度已用完")}
    </ListRow>
  );
}
