import { useMemo } from "react";
import { learnerProjectUrl } from "../../cloud/learner/learnerClient";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Alert } from "../../ui/primitives/Feedback";
import { KeyFigure } from "../../ui/primitives/KeyFigure";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useCloudCheckIn } from "./useCloudCheckIn";

/** The account's own daily check-in, whose XP every device of the account sees. */
export function CloudCheckinPanel() {
  const { session } = useLearnerSession();
  return session && <AccountCheckIn key={session.user.id} userId={session.user.id} />;
}

function AccountCheckIn({ userId }: { userId: string }) {
  const translate = useInterfaceText();
  const scope = useMemo(() => ({ userId, project: learnerProjectUrl }), [userId]);
  const { record, isUnreadable, task, isOnline, isConfirmed, canClaim, claim, refresh } = useCloudCheckIn(scope);
  const { pending, receipt, snapshot } = record ?? {};
  return (
    <>
      <p className="secondary">
        {translate("云端 XP 单独记录，可在同一账号的其他设备查看；不与本机 XP 或模拟资金合并。")}
      </p>
      {isUnreadable && <Alert>{translate("无法读取本机签到请求。请保留站点数据后重试。")}</Alert>}
      {snapshot ? (
        <>
          <KeyFigure label={translate("云端 XP")} value={snapshot.xpTotal}>
            {translate(
              "{0}：{1}（北京时间）",
              translate(isConfirmed ? "服务器状态" : "最近保存的状态，需联网刷新"),
              snapshot.rewardDate,
            )}
          </KeyFigure>
          <p>
            {snapshot.claimedToday
              ? translate("该日已领取。")
              : snapshot.enabled
                ? translate("下一次为第 {0} 次，{1} XP。", snapshot.nextCycleDay, snapshot.nextRewardXp)
                : translate("云端签到尚未启用。")}
          </p>
        </>
      ) : (
        record && <p>{translate("请先读取服务器状态。不会上传本机学习记录。")}</p>
      )}
      {pending && (
        <Card tone="notice">{translate("{0} 的签到请求待确认，重试不会重复发奖。", pending.rewardDate)}</Card>
      )}
      {!isOnline && (
        <p className="note">
          {translate("当前离线。有待发送请求时会在此页面恢复联网后重试；日期已结束的请求不会补签。")}
        </p>
      )}
      <div className="stack">
        <Button disabled={!canClaim} busy={task.busy} onClick={claim}>
          {translate(claimText(task.busy, pending !== null && pending !== undefined, isOnline))}
        </Button>
        <Button variant="secondary" disabled={task.busy || !isOnline} onClick={refresh}>
          {translate("刷新云端签到")}
        </Button>
      </div>
      <TaskOutcome task={task} />
      {receipt && (
        <p className="note">
          {translate(
            "最近确认：{0}，{1}。",
            receipt.rewardDate,
            receipt.alreadyClaimed ? translate("当日已领取") : translate("获得 {0} XP", receipt.rewardXp),
          )}
        </p>
      )}
    </>
  );
}

function claimText(isBusy: boolean, isPending: boolean, isOnline: boolean): string {
  if (isBusy) return "正在确认云端签到…";
  if (isPending) return "重试云端签到";
  return isOnline ? "领取云端签到 XP" : "保存待联网签到";
}
