import { useEffect, useEffectEvent, useState } from "react";
import {
  getLeaderboardPreference,
  getLearningWeeklyPreference,
  setLeaderboardPreference,
  setLearningWeeklyPreference,
} from "../../cloud/growth/leaderboard";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { useLearningSync } from "../../cloud/sync/learningSync";
import type { LeaderboardPreference } from "../../domain/growth/leaderboardReply";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { SettingsGroup, SettingsRow } from "../../ui/primitives/SettingsRow";
import { Status } from "../../ui/primitives/Status";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Whether strangers see the learner on the leaderboard. */
export function LeaderboardParticipationPanel() {
  const { session } = useLearnerSession();
  const { journal } = useLearningSync();
  const userId = session?.user.id;
  const space = `${userId} ${journal?.cloudGeneration ?? 0} ${journal?.dataBlock?.kind}`;
  return userId !== undefined && <Participation key={space} userId={userId} />;
}

interface Preferences {
  readonly total: LeaderboardPreference;
  /** Missing when it can't be read, which keeps nobody from the rest. */
  readonly weekly?: LeaderboardPreference | undefined;
}

function Participation({ userId }: { userId: string }) {
  const translate = useInterfaceText();
  const task = useTask("参榜设置加载失败。");
  const [preferences, setPreferences] = useState<Preferences>();

  const load = () =>
    task.run(async (signal) => {
      const [total, weekly] = await Promise.all([
        getLeaderboardPreference(userId, signal),
        getLearningWeeklyPreference(userId, signal).catch(() => undefined),
      ]);
      setPreferences({ total, weekly });
    });
  const open = useEffectEvent(load);
  useEffect(() => void open(), []);

  const save = (work: () => Promise<Partial<Preferences>>, done: string) =>
    task.run(async () => {
      try {
        const saved = await work();
        setPreferences((known) => known && { ...known, ...saved });
      } catch (error) {
        // Nobody knows what holds now.
        setPreferences(undefined);
        throw error;
      }
      return done;
    }, "参榜设置保存失败。");

  if (task.outcome?.failed)
    return (
      <Alert>
        {translate(task.outcome.text)}
        <Button variant="text" onClick={() => void load()}>
          {translate("重试")}
        </Button>
      </Alert>
    );
  if (!preferences) return <Status busy>{translate("正在加载参榜设置…")}</Status>;

  const { total, weekly } = preferences;
  const toggle = () => {
    const choice = { alias: total.alias, optIn: !total.optIn };
    return save(
      async () => ({ total: await setLeaderboardPreference(userId, choice, total.revision) }),
      choice.optIn ? "已恢复参榜。" : "已退出排行榜。",
    );
  };
  const leaveWeekly = ({ alias, revision }: LeaderboardPreference) =>
    save(
      async () => ({ weekly: await setLearningWeeklyPreference(userId, { alias, optIn: false }, revision) }),
      "已退出旧版周榜。",
    );
  return (
    <>
      <SettingsGroup>
        <SettingsRow icon="edit" id="leaderboard-profile" to="/profile/edit">
          {translate("编辑排行榜使用的姓名和头像")}
        </SettingsRow>
      </SettingsGroup>
      <div className="stack">
        <Button variant={total.optIn ? "secondary" : "primary"} busy={task.busy} onClick={() => void toggle()}>
          {translate(total.optIn ? "退出排行榜" : "恢复参榜")}
        </Button>
        {weekly?.optIn && (
          <Button variant="text" disabled={task.busy} onClick={() => void leaveWeekly(weekly)}>
            {translate("退出旧版周榜")}
          </Button>
        )}
      </div>
      <TaskOutcome task={task} />
    </>
  );
}
