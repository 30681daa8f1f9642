import type { GrowthSource } from "../../domain/growth/growthLedgerFormat";
import { summarizeGrowth } from "../../domain/growth/growthSummary";
import { useAppState } from "../../state/appState";
import { Details } from "../../ui/primitives/Details";
import { Metric, MetricList } from "../../ui/primitives/MetricList";
import { InkPanel } from "../../ui/primitives/Panel";
import { ProgressTrack } from "../../ui/primitives/ProgressTrack";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useGrowthClock } from "../../ui/device/useGrowthClock";

const sourceLabels: Readonly<Record<GrowthSource, string>> = {
  checkin: "签到",
  lesson: "新课",
  assessment: "综合测验",
  review: "知识复习",
  scenario: "情景复盘",
  weekly: "每周任务",
};

/** The learner's level, what today has brought, and where the last XP came from. */
export function GrowthXpCard() {
  const translate = useInterfaceText();
  const { growthLedger } = useAppState();
  const { level, xp, todayXp, levelStartXp, nextLevelXp } = summarizeGrowth(growthLedger, useGrowthClock());
  const latest = growthLedger.events.slice(-30).toReversed();
  return (
    <div>
      <InkPanel>
        <h2>{translate("我的积分")}</h2>
        <p className="xp-level">{translate("等级 {0} · 累计 {1} XP", level, xp)}</p>
        <ProgressTrack
          light
          label={translate("距离下一等级")}
          value={xp - levelStartXp}
          max={nextLevelXp - levelStartXp}
        />
        <p className="secondary">
          {translate("今日获得 {0} XP", todayXp)} · {translate("只统计这台设备")}
        </p>
      </InkPanel>
      <Details summary={translate("查看近期积分记录")}>
        {latest.length === 0 && <p className="secondary">{translate("暂无积分记录。")}</p>}
        <MetricList>
          {latest.map(({ id, dateKey, source, amountXp }) => (
            <Metric key={id} label={`${dateKey} · ${translate(sourceLabels[source])}`}>
              +{amountXp} XP
            </Metric>
          ))}
        </MetricList>
      </Details>
    </div>
  );
}
