/*
 * Moves the complete profile between this device and the account, in either direction. Reading
 * comes first: it refreshes a shared store, and saving is disabled until that has succeeded.
 * Saving sends the local name, avatar and preferences along with the revision that was read, while
 * adopting replaces the local profile after a confirmation. The cloud version shown comes from the
 * shared store, so the card follows later changes there without another read.
 */
import { useState, useSyncExternalStore } from "react";
import { guardProfileSave } from "../../../cloud/account/guardProfileSave";
import { latestProfile, refreshProfileDocument, saveProfileDocument } from "../../../cloud/account/profileDocument";
import { useRequestId } from "../../../cloud/account/useRequestId";
import type { ProfileDocument } from "../../../domain/account/learnerProfile";
import type { ProfileDocumentSnapshot } from "../../../domain/account/profileReply";
import { normalizeLearnerDisplayName } from "../../../domain/course/productNames";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { useAppState } from "../../../state/appState";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Section } from "../../../ui/primitives/Page";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { localTime } from "../../../ui/text/localTime";
import { useInterfaceText } from "../../../ui/text/interfaceText";

/** Takes the whole profile, learning preferences included, from this device to the account or back. */
export function ProfileDocumentCard({ workspace }: { workspace: LearnerWorkspace }) {
  const translate = useInterfaceText();
  const { displayName, profileAvatar, learnerPreferences, setLearnerProfile, getLocalWriteStamp } = useAppState();
  const task = useTask("操作失败，请重试。");
  const request = useRequestId();
  const { userId } = workspace;
  /** The form above saves the same profile. */
  const latest = useSyncExternalStore(latestProfile.subscribe, latestProfile.get);
  const [isRead, setRead] = useState(false);
  // A snapshot counts only after this card has done its own read and if it belongs to this user.
  // When the store holds another owner's profile, the card treats the cloud version as unknown.
  const cloud = isRead && latest?.owner === userId ? latest.snapshot : undefined;
  const [isAsked, setAsked] = useState(false);
  const outline = ({ displayName: name, preferences }: Pick<ProfileDocument, "displayName" | "preferences">) =>
    `${translate(normalizeLearnerDisplayName(name))} · ${translate("每天 {0} 分钟", preferences.dailyMinutes)}`;

  const load = () =>
    task.run(async (signal) => {
      await refreshProfileDocument(userId, signal);
      setRead(true);
      // Asks the store itself, because the value captured by this closure is still the one from
      // before the refresh.
      return latestProfile.get()?.snapshot
        ? "云端版本已读取，请比较后选择操作。"
        : "当前账号尚未保存个人资料，可将本机资料保存到云端。";
    });

  const save = () =>
    task.run(async () => {
      // Runs before anything is sent; if it throws, the task ends here and the account keeps its
      // profile.
      await guardProfileSave(workspace, getLocalWriteStamp());
      // Revision 0 is sent when the read found no profile. If it found revision 7, the save goes
      // out with 7.
      const revision = cloud?.revision ?? 0;
      // The save replaces everything, and other devices show the portrait that the account has.
      const portrait = cloud?.profile.profilePortrait;
      // Without a portrait in the account the field is left out altogether instead of being set to
      // undefined.
      const profile: ProfileDocument = {
        displayName,
        profileAvatar,
        preferences: learnerPreferences,
        ...(portrait !== undefined && { profilePortrait: portrait }),
      };
      // The id is requested for the same user, profile and revision that the save then sends, so
      // these must not change between the two calls.
      const id = request.idFor(userId, profile, revision);
      await saveProfileDocument(userId, profile, revision, id);
      return "个人资料已保存到云端。";
    });

  const adopt = ({ profile }: ProfileDocumentSnapshot) =>
    task.run(async () => {
      // A false result is turned into an error, which leaves the confirmation open for another
      // try. Only a completed write closes it.
      if (!(await setLearnerProfile(profile, getLocalWriteStamp())))
        throw new Error("本机写入失败，未应用云端资料，请重试。");
      setAsked(false);
      return "云端资料已应用到当前账号本机。";
    });

  // Saving requires a finished read but not a found profile, which makes the first save of an
  // account possible. Adopting needs the profile itself, so its button is missing when there is
  // none.
  return (
    <Section title={translate("个人资料云存储")}>
      <p className="secondary">{translate("这里管理姓名、头像、学习与体验偏好和引导版本。模拟账本不会随资料上传。")}</p>
      <p>{translate("本机：{0}", outline({ displayName, preferences: learnerPreferences }))}</p>
      {cloud && (
        <p>
          {translate("云端：{0}", outline(cloud.profile))} · {translate("版本 {0}", cloud.revision)} ·{" "}
          {localTime(cloud.updatedAt)}
        </p>
      )}
      <div className="stack">
        <Button variant="secondary" busy={task.busy} onClick={() => void load()}>
          {translate("读取云端最新版本")}
        </Button>
        <Button variant="secondary" disabled={task.busy || !isRead} onClick={() => void save()}>
          {translate("保存本机资料到云端")}
        </Button>
        {cloud && !isAsked && (
          <Button variant="text" disabled={task.busy} onClick={() => setAsked(true)}>
            {translate("使用云端资料")}
          </Button>
        )}
        {cloud && isAsked && (
          <Confirmation
            label={translate("确认使用云端资料")}
            confirm={translate("确认应用云端资料")}
            cancel={translate("取消")}
            busy={task.busy}
            onConfirm={() => void adopt(cloud)}
            onCancel={() => setAsked(false)}
          >
            {translate("将替换本机姓名、头像和偏好，不修改课程进度或模拟资金。需要保留当前设置时，请先导出本机备份。")}
          </Confirmation>
        )}
        <TaskOutcome task={task} />
        <Button variant="text" to="/account/settings/sync">
          {translate("课程进度与问卷同步见“账号与同步”")}
        </Button>
      </div>
    </Section>
  );
}
