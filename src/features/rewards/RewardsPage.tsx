import type { DailyRewardClaim } from "../../domain/growth/dailyCheckIn";
import { useAppState } from "../../state/appState";
import { Button } from "../../ui/primitives/Button";
import { Details } from "../../ui/primitives/Details";
import { Metric, MetricList } from "../../ui/primitives/MetricList";
import { Columns, Page, Section } from "../../ui/primitives/Page";
import { PageBackLink } from "../../ui/primitives/PageBackLink";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { lazyComponent } from "../../ui/primitives/lazyComponent";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { DailyCheckinPanel } from "../growth/DailyCheckinPanel";
import { DailyReviewCard } from "./DailyReviewCard";
import { GrowthXpCard } from "../growth/GrowthXpCard";
import { ScenarioReviewCard } from "./ScenarioReviewCard";
import "./RewardsPage.css";

const TaskFundingPanel = lazyComponent("TaskFundingPanel", () => import("../market/funding/TaskFundingPanel"));

const shownAtOnce = 7;

/** All that learning brings: XP, check-ins, simulated funds and the daily exercises. */
export function RewardsPage() {
  const translate = useInterfaceText();
  return (
    <Page>
      <PageHeading back={<PageBackLink to="/profile" />} eyebrow="LEARNING REWARDS" title="积分与任务记录" />
      <Columns widths="400px 1fr">
        <>
          <GrowthXpCard />
          <DailyCheckinPanel />
          <CheckInHistory />
        </>
        <>
          <TaskFundingPanel />
          <DailyReviewCard />
          <ScenarioReviewCard />
          <CourseRewards />
          <Button variant="secondary" to="/growth">
            {translate("查看账号历史积分")}
          </Button>
        </>
      </Columns>
    </Page>
  );
}

/** The last week stands open. The next thing to do shouldn't wait below a month of rows. */
function CheckInHistory() {
  const translate = useInterfaceText();
  const latest = useAppState().dailyRewardClaims.slice(-30).toReversed();
  const earlier = latest.slice(shownAtOnce);
  return (
    <Section title={translate("签到领取记录")}>
      {latest.length === 0 && <p className="secondary">{translate("领取后会在这里记录日期与到账 XP。")}</p>}
      <CheckInList claims={latest.slice(0, shownAtOnce)} />
      {earlier.length > 0 && (
        <Details summary={translate("更早的签到（{0}）", earlier.length)}>
          <CheckInList claims={earlier} />
        </Details>
      )}
    </Section>
  );
}

function CheckInList({ claims }: { claims: readonly DailyRewardClaim[] }) {
  const translate = useInterfaceText();
  return (
    <MetricList>
      {claims.map(({ dateKey, day, amount }) => (
        <Metric key={dateKey} label={translate("{0} · 第 {1} 次签到", dateKey, day)}>
          +{amount} XP
        </Metric>
      ))}
    </MetricList>
  );
}

/** What the first courses paid, before XP and simulated funds took their place. */
function CourseRewards() {
  const translate = useInterfaceText();
  const { learningCapital, completedLessonIds } = useAppState();
  return (
    <Section title={translate("历史课程奖励")}>
      <p className="secondary">{translate("已获课程奖励记录。")}</p>
      <MetricList>
        <Metric label={translate("本机课程奖励")}>{learningCapital}</Metric>
        {learningCapital > 0 && completedLessonIds.includes("ai-trader-day1-node3") && (
          <Metric label={translate("如何开始使用人工智能")}>{translate("+1 学习资本")}</Metric>
        )}
      </MetricList>
    </Section>
  );
}
