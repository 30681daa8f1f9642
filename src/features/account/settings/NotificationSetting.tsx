/*
 * Offers a switch for study reminders and explains what the device's permission allows. The stored
 * wish and the permission are kept apart: the switch is on only while both agree, so a permission
 * withdrawn later shows it as off without changing the stored wish. Turning on enables the
 * reminders before the wish is stored, and turning off cancels them before that. A write that
 * fails is reported through the alert in both directions.
 */
import { useEffect, useState } from "react";
import { onReturn } from "../../../platform/learnerReturn";
import { phone } from "../../../platform/phone";
import { stoppable } from "../../../platform/stoppable";
import { useDeviceSetting, useTextChoice, writeDeviceSetting } from "../../../ui/device/settingsPreferences";
import { disableStudyReminders, enableStudyReminders, getReminderPermission } from "../../../ui/device/studyReminders";
import { useAnnouncement } from "../../../ui/feedback/Announcer";
import { Alert } from "../../../ui/primitives/Feedback";
import { Switch } from "../../../ui/primitives/Switch";
import { useInterfaceText } from "../../../ui/text/interfaceText";

export function NotificationSetting() {
  const choose = useTextChoice();
  const isWanted = useDeviceSetting("notifications") === "on";
  // Undefined until the first read has finished; until then the switch is disabled and no
  // explanation is shown.
  const [permission, setPermission] = useState<string>();
  const [isBusy, setBusy] = useState(false);
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    const read = () => void getReminderPermission().then(setPermission, () => setFailed(true));
    read();
    // The learner may come back from the device's own settings.
    return stoppable((signal) => onReturn(read, signal));
  }, []);

  async function change(isOn: boolean) {
    setBusy(true);
    // A thrown error and a false result end alike, with the alert showing. A later success clears
    // it again.
    const isDone = await (isOn ? turnOn(setPermission) : turnOff()).catch(() => false);
    setFailed(!isDone);
    setBusy(false);
  }

  return (
    <>
      <Switch
        label={choose("开启消息通知", "Enable notifications")}
        checked={isWanted && permission === "granted"}
        disabled={isBusy || permission === undefined || permission === "unsupported"}
        onChange={(isOn) => void change(isOn)}
      />
      {permission && <Explanation permission={permission} />}
      {hasFailed && <Alert>{choose("通知设置未完成，请重试。", "Could not update notifications. Try again.")}</Alert>}
    </>
  );
}

/** Spoken once it changes: what the page opens with is read with it. */
function Explanation({ permission }: { permission: string }) {
  const translate = useInterfaceText();
  const text = useAnnouncement<HTMLParagraphElement>(300, true);
  return (
    <p className="secondary" role="status" aria-live="off" ref={text}>
      {translate(explanationOf(permission))}
    </p>
  );
}

/** A learner who says no has decided, and nothing has failed. */
async function turnOn(showPermission: (permission: string) => void): Promise<boolean> {
  const permission = await enableStudyReminders();
  showPermission(permission);
  // Anything but "granted" returns before a write is tried, so a refusal leaves the stored wish
  // alone. Only a granted permission with a failed write goes on to the next line, which takes the
  // reminders back; otherwise they could run on while the switch is off.
  if (permission !== "granted" || writeDeviceSetting("notifications", "on")) return true;
  await disableStudyReminders();
  return false;
}

async function turnOff(): Promise<boolean> {
  await disableStudyReminders();
  return writeDeviceSetting("notifications", "off");
}

function explanationOf(permission: string): string {
  if (permission === "unsupported") return "此设备上的当前版本不支持系统通知。";
  if (permission === "denied") return "通知权限已关闭。请在系统或网站权限设置中允许通知。";
  // Reached by "granted" and by values not named above, such as "prompt".
  return phone() ? "每天晚上 7 点发送学习提醒，以设备时间为准。" : "晚上 7 点后，App 保持打开时可发送一次学习提醒。";
}
