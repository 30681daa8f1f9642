import { type FormEvent, useEffect, useRef, useState } from "react";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { Button } from "../../../ui/primitives/Button";
import { Checkbox } from "../../../ui/primitives/Checkbox";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { focusFirstError } from "../../../ui/primitives/Field";
import { Section } from "../../../ui/primitives/Page";
import { SelectField } from "../../../ui/primitives/SelectField";
import { Notice } from "../../../ui/primitives/Notice";
import { TextField } from "../../../ui/primitives/TextField";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { blameOf } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { useShownName } from "../../../ui/text/useShownName";
import { useShownLearner } from "../useShownLearner";
import { useCloudProfile, wrongName, wrongZone } from "./useCloudProfile";

const avatars = [
  { value: "initial", label: "姓名首字" },
  { value: "chart", label: "图表" },
  { value: "plant", label: "植物" },
  { value: "target", label: "目标" },
  { value: "brain", label: "学习" },
  { value: "rocket", label: "火箭" },
] as const;
const languages = [
  { value: "zh-CN", label: "简体中文" },
  { value: "en-US", label: "English" },
] as const;
const timeZones = ["Asia/Shanghai", "America/New_York", "Europe/London", "UTC"];

/** The profile as the account keeps it, beside the one of this device. Nothing is taken over unasked. */
export function CloudProfileEditor({ workspace }: { workspace: LearnerWorkspace }) {
  const translate = useInterfaceText();
  const profile = useCloudProfile(workspace);
  const { task, isRead, isChanged, readAgain, fillFromDevice, adopt } = profile;
  const [isDiscarding, setDiscarding] = useState(false);
  return (
    <Section title={translate("个人资料与偏好")} label={translate("云端个人资料")}>
      <p className="secondary">
        {translate(
          "读取不会覆盖本机资料。保存后可在其他设备读取；这里不上传模拟余额、奖励或工具记录。语言和提醒为账号偏好，提醒发送尚未启用。",
        )}
      </p>
      {task.busy && !isRead && <Notice tone="busy">{translate("正在读取云端资料…")}</Notice>}
      <ProfileForm profile={profile} />
      <div className="stack">
        {isDiscarding ? (
          <Confirmation
            label={translate("确认放弃资料修改")}
            confirm={translate("放弃表单并重新读取")}
            cancel={translate("继续编辑资料")}
            onConfirm={() => {
              setDiscarding(false);
              void readAgain();
            }}
            onCancel={() => setDiscarding(false)}
          >
            {translate("重新读取会放弃当前表单文字和待确认保存，再载入云端最新资料。本机学习记录和资产不变。")}
          </Confirmation>
        ) : (
          <Button
            variant="secondary"
            disabled={task.busy}
            onClick={() => (isChanged ? setDiscarding(true) : void readAgain())}
          >
            {translate("重新读取云端资料")}
          </Button>
        )}
        <Button variant="text" disabled={task.busy || !isRead} onClick={fillFromDevice}>
          {translate("将本机名称和头像填入表单")}
        </Button>
        {adopt && (
          <Button variant="text" disabled={task.busy} onClick={() => void adopt()}>
            {translate("采用已读取的云端资料到本机")}
          </Button>
        )}
      </div>
    </Section>
  );
}

function ProfileForm({ profile }: { profile: ReturnType<typeof useCloudProfile> }) {
  const translate = useInterfaceText();
  const showName = useShownName();
  const { portrait } = useShownLearner();
  const { task, input, change, isRead, canSave, save } = profile;
  const nameBlame = blameOf(task, wrongName);
  const zoneBlame = blameOf(task, wrongZone);
  const form = useRef<HTMLFormElement>(null);
  useEffect(() => {
    if (task.outcome?.failed) focusFirstError(form.current!);
  }, [task.outcome]);

  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (canSave) void save();
  };
  return (
    <form className="stack" ref={form} aria-label={translate("账号资料表单")} onSubmit={submit}>
      {/* What is typed before the account's profile is there would have to give way to it. */}
      <fieldset className="stack" disabled={!isRead}>
        <TextField
          label={translate("云端显示名称")}
          maxLength={64}
          required
          value={showName(input.displayName)}
          onChange={(displayName) => change({ displayName })}
          error={nameBlame && translate(nameBlame)}
        />
        <SelectField
          label={translate("云端头像样式")}
          options={avatars.map(({ value, label }) => ({ value, label: translate(label) }))}
          value={input.avatar}
          onChange={(avatar) => change({ avatar })}
          help={portrait && translate("你已有照片或璐墨头像，页面会优先显示它。")}
        />
        <SelectField
          label={translate("偏好语言")}
          options={languages}
          value={input.language}
          onChange={(language) => change({ language })}
        />
        <TextField
          label={translate("账号时区")}
          list="time-zones"
          maxLength={100}
          required
          value={input.timeZone}
          onChange={(timeZone) => change({ timeZone })}
          error={zoneBlame && translate(zoneBlame)}
        />
        <datalist id="time-zones">
          {timeZones.map((zone) => (
            <option key={zone} value={zone} />
          ))}
        </datalist>
        <Checkbox checked={input.studyNotifications} onChange={(isOn) => change({ studyNotifications: isOn })}>
          {translate("保存学习提醒偏好")}
        </Checkbox>
        <Checkbox checked={input.rewardNotifications} onChange={(isOn) => change({ rewardNotifications: isOn })}>
          {translate("保存奖励提醒偏好")}
        </Checkbox>
      </fieldset>
      {!nameBlame && !zoneBlame && <TaskOutcome task={task} />}
      <Button type="submit" busy={task.busy} disabled={!canSave}>
        {translate(task.busy ? "正在处理资料…" : "保存云端资料")}
      </Button>
    </form>
  );
}
