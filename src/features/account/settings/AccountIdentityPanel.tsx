import { type FormEvent, useState } from "react";
import { learnerClientFor } from "../../../cloud/learner/learnerClient";
import { learnerAuthCallbackUrl } from "../../../cloud/session/emailLinks";
import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { Metric, MetricList } from "../../../ui/primitives/MetricList";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { EmailField } from "../signIn/EmailField";
import { useShownLearner } from "../useShownLearner";

export function AccountIdentityPanel() {
  const choose = useTextChoice();
  const { name, email } = useShownLearner();
  const { session } = useLearnerSession();
  const task = useTask("未能确认换绑申请，请检查邮箱地址和网络后重试。");
  const [isChanging, setChanging] = useState<boolean>();
  const [address, setAddress] = useState("");
  const wanted = address.trim();
  const isNew = wanted !== "" && wanted.toLowerCase() !== email.toLowerCase();

  function close() {
    setAddress("");
    setChanging(false);
    task.forget();
  }

  const requestChange = () =>
    task.run(async () => {
      const userId = session!.user.id;
      const changed = await learnerClientFor(userId).changeEmail(wanted, learnerAuthCallbackUrl());
      if (changed !== userId) throw new Error("Another account was changed");
      close();
      return "已申请换绑。请在发起申请的设备上，按旧邮箱和新邮箱收到的提示完成确认。";
    });

  return (
    <>
      <MetricList>
        <Metric label={choose("用户名", "Username")}>{name}</Metric>
        <Metric label={choose("电子邮箱", "Email")}>{email}</Metric>
      </MetricList>
      {isChanging ? (
        <form
          className="stack"
          onSubmit={(event: FormEvent) => {
            event.preventDefault();
            void requestChange();
          }}
        >
          <EmailField label={choose("新电子邮箱", "New email")} autoFocus value={address} onChange={setAddress} />
          <Button type="submit" busy={task.busy} disabled={!isNew}>
            {choose("发送确认邮件", "Send confirmation email")}
          </Button>
          <Button variant="text" disabled={task.busy} onClick={close}>
            {choose("取消", "Cancel")}
          </Button>
        </form>
      ) : (
        <Button variant="secondary" autoFocus={isChanging === false} onClick={() => setChanging(true)}>
          {choose("更改邮箱", "Change email")}
        </Button>
      )}
      <TaskOutcome task={task} />
    </>
  );
}
