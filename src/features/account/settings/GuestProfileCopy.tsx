import { useState } from "react";
import { parseProfileDocument, type ProfileDocument } from "../../../domain/account/learnerProfile";
import { parsedRecord } from "../../../domain/base/parsedRecord";
import { normalizeLearnerDisplayName } from "../../../domain/course/productNames";
import { useAppState } from "../../../state/appState";
import { readGuestDocument } from "../../../state/guestDocument";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Section } from "../../../ui/primitives/Page";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";

/** Puts the guest's name, avatar and learning preferences in the place of the account's on this device. */
export function GuestProfileCopy() {
  const translate = useInterfaceText();
  const { setLearnerProfile, getLocalWriteStamp } = useAppState();
  const task = useTask("操作失败，请重试。");
  const [profile, setProfile] = useState<ProfileDocument>();

  const look = () => task.run(async () => setProfile(await readGuestProfile()));
  const copy = (guest: ProfileDocument) =>
    task.run(async () => {
      if (!(await setLearnerProfile(guest, getLocalWriteStamp()))) throw new Error("迁移未保存，请重试。");
      setProfile(undefined);
      return "游客资料已复制到当前账号本机；原游客记录保持完整。";
    });

  return (
    <Section title={translate("游客资料迁移")}>
      <p className="secondary">
        {translate("先预览此设备上游客的姓名、头像和学习偏好，再复制到当前账号。模拟资金和学习奖励不合并。")}
      </p>
      <div className="stack">
        {profile ? (
          <Confirmation
            confirm={translate("确认复制游客资料")}
            cancel={translate("取消")}
            busy={task.busy}
            onConfirm={() => void copy(profile)}
            onCancel={() => setProfile(undefined)}
          >
            {translate(
              "游客资料：{0} · 每天 {1} 分钟。复制会替换当前账号本机的姓名、头像和偏好，不会自动上传。",
              translate(normalizeLearnerDisplayName(profile.displayName)),
              profile.preferences.dailyMinutes,
            )}
          </Confirmation>
        ) : (
          <Button variant="secondary" busy={task.busy} onClick={() => void look()}>
            {translate("预览游客资料")}
          </Button>
        )}
        <TaskOutcome task={task} />
      </div>
    </Section>
  );
}

async function readGuestProfile(): Promise<ProfileDocument> {
  const raw = await readGuestDocument();
  if (raw === null) throw new Error("本机没有可迁移的游客资料。");
  const { displayName, profileAvatar, learnerPreferences: preferences } = parsedRecord(raw) ?? {};
  return parseProfileDocument({ displayName, profileAvatar, preferences });
}
