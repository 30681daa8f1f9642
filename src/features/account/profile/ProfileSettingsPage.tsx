import { useState } from "react";
import { dailyRewardStatus } from "../../../domain/growth/dailyCheckIn";
import { useAppState } from "../../../state/appState";
import { useGrowthClock } from "../../../ui/device/useGrowthClock";
import type { IconName } from "../../../ui/icons/Icon";
import { Button } from "../../../ui/primitives/Button";
import { IconButton } from "../../../ui/primitives/IconButton";
import { Metric, MetricList } from "../../../ui/primitives/MetricList";
import { Columns, Page, Section } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { TallPanel } from "../../../ui/primitives/Panel";
import { ProgressTrack } from "../../../ui/primitives/ProgressTrack";
import { SettingsRow } from "../../../ui/primitives/SettingsRow";
import { Tag } from "../../../ui/primitives/Tag";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { DailyRewardDialog } from "../../growth/DailyRewardDialog";
import { LearnerDrop } from "../LearnerDrop";
import { useShownLearner } from "../useShownLearner";
import { useStudyTotals } from "./useStudyTotals";
import "./ProfileSettingsPage.css";

type Way = readonly [icon: IconName, title: string, to: string, detail: string];

const ways: readonly Way[] = [
  ["profile", "学习者账号", "/account", "邮箱登录、个人资料云存储与退出"],
  ["settings", "学习与体验设置", "/settings", "学习目标、提醒、阅读与动态效果"],
  ["book", "帮助与隐私", "/help", "本机数据、恢复、服务与使用说明"],
  ["lock", "账号安全与注销", "/account/settings/security", "管理学习者身份与永久注销"],
  ["shield", "学习卡片", "/learning-cards?from=settings", "查看加速卡与连胜保护卡"],
  ["chart", "练习记录", "/records", "统一查找教学版本、工具和期权日志"],
];
const checkedLesson = "ai-trader-day1-node3";

/** What the learner has done so far, and the way to everything that belongs to it. */
export function ProfileSettingsPage() {
  const translate = useInterfaceText();
  const [isRewardOpen, setRewardOpen] = useState(false);
  return (
    <Page>
      <PageHeading
        eyebrow="SETTINGS"
        title="设置"
        back={<PageBackLink to="/profile" />}
        right={
          <>
            <IconButton icon="calendar" label={translate("打开每日奖励")} onClick={() => setRewardOpen(true)} />
            <Tag>{translate("体验模式")}</Tag>
          </>
        }
      />
      <Columns widths="400px 1fr" sticky="first">
        <TallPanel art="panel-quiet" phoneArt="band-data">
          <LearnerSummary />
        </TallPanel>
        <>
          <Totals />
          <StudyWeek />
          <CheckedProgress />
          <Ways />
        </>
      </Columns>
      {isRewardOpen && <DailyRewardDialog onClose={() => setRewardOpen(false)} />}
    </Page>
  );
}

function LearnerSummary() {
  const translate = useInterfaceText();
  const { name, portrait, sign } = useShownLearner();
  return (
    <div className="activity-learner">
      <LearnerDrop portrait={portrait} sign={sign} />
      <div>
        <h2>{name}</h2>
        <p className="secondary">{translate("保持好奇，持续练习")}</p>
        <Button variant="text" id="activity-name" to="/profile/edit">
          {translate("编辑名称")}
        </Button>
      </div>
      <section>
        <h3>{translate("头像样式")}</h3>
        <Button variant="text" id="activity-avatar" to="/profile/edit">
          {translate("更换头像")}
        </Button>
        <p className="note">{translate("账号资料与头像在账号页统一编辑。")}</p>
      </section>
    </div>
  );
}

function Totals() {
  const translate = useInterfaceText();
  const { lessonCount, time } = useStudyTotals();
  const { learningCapital, xp, positions, dailyRewardClaims, localActivities } = useAppState();
  return (
    <>
      <div className="activity-totals">
        <MetricList>
          <Metric label={translate("学习资本")}>{learningCapital}</Metric>
          <Metric label={translate("演示经验")}>{xp} XP</Metric>
          <Metric label={translate("学习时长")}>{time}</Metric>
          <Metric label={translate("完成学习项")}>{lessonCount}</Metric>
          <Metric label={translate("模拟持仓")}>{positions.length}</Metric>
          <Metric label={translate("签到次数")}>{dailyRewardClaims.length}</Metric>
          <Metric label={translate("工具记录")}>{localActivities.length}</Metric>
        </MetricList>
      </div>
      <p className="note">
        {translate("前台学习时长先保存在本机，并尝试同步到当前账号。切到后台或离开课程时暂停计时，返回后继续累计。")}
      </p>
    </>
  );
}

function StudyWeek() {
  const translate = useInterfaceText();
  const { week } = useStudyTotals();
  return (
    <Section title={translate("本周学习")} right={<Tag>{translate("本机记录")}</Tag>}>
      <ol className="activity-week" aria-label={translate("本周每日课程完成记录")}>
        {week.map(({ dateKey, weekday, studied, isToday }) => (
          <li key={dateKey} data-studied={studied || undefined} aria-current={isToday ? "date" : undefined}>
            {translate(weekday)}
            <span role="img" aria-label={translate(studied ? "当天完成过课程" : "当天未记录课程")}>
              <b>{studied ? "✓" : "·"}</b>
            </span>
            <time dateTime={dateKey}>{dateKey.slice(5).replace("-", "/")}</time>
          </li>
        ))}
      </ol>
      <p className="note">{translate("完成课程后记录当天学习。日期按北京时间计算。")}</p>
    </Section>
  );
}

function CheckedProgress() {
  const translate = useInterfaceText();
  const isDone = useAppState().completedLessonIds.includes(checkedLesson);
  return (
    <Section
      title={translate("已核验课程进度")}
      right={<Tag tone={isDone ? "green" : "neutral"}>{translate(isDone ? "示例课已完成" : "待开始")}</Tag>}
    >
      <ProgressTrack value={isDone ? 1 : 0} max={1} label={translate("已核验课程进度")} />
      <p className="note">{translate("目前仅有一节完成审计的示例课；这不代表整日或 28 天课程完成。")}</p>
    </Section>
  );
}

function Ways() {
  const translate = useInterfaceText();
  const { clockBackwards, claimedToday, amount } = dailyRewardStatus(useAppState().dailyRewardClaims, useGrowthClock());
  const reward = clockBackwards ? "请核对设备日期" : claimedToday ? "今日已领取 XP" : "今日可领取 {0} XP";
  const allWays: readonly Way[] = [
    ...ways,
    ["calendar", "每日奖励", "/rewards", translate(reward, amount)],
    ["crown", "成就", "/achievements", "学习里程碑与徽章"],
  ];
  return (
    <Section title={translate("成长与账户")}>
      <ul className="activity-ways">
        {allWays.map(([icon, title, to, detail]) => (
          <SettingsRow key={to} id={`activity-${icon}`} icon={icon} to={to} note={translate(detail)}>
            {translate(title)}
          </SettingsRow>
        ))}
      </ul>
    </Section>
  );
}
