/*
 * Saves a new password in the session that the mail link has opened, signs that session out and
 * then tells the parent through onLinkReset. Saving and signing out are separate steps with
 * isUpdated between them, so a failed sign-out can be tried again without another change of
 * password.
 */
import { useState } from "react";
import { learnerBackendClient } from "../../../cloud/learner/learnerClient";
import { SignInError } from "../../../cloud/learner/signInService";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { useTask } from "../../../ui/task/useTask";
import { AuthForm } from "./AuthForm";
import { requestFailed } from "./authView";
import { NewPasswordForm } from "./NewPasswordForm";

/** For learners whom the link of a recovery mail has signed in. Afterwards they sign in with the new password. */
export function LinkRecoveryView({ onLinkReset }: { onLinkReset: () => void }) {
  const choose = useTextChoice();
  const action = useTask(requestFailed);
  const [isUpdated, setUpdated] = useState(false);

  async function leave() {
    // A failure stops here, so the parent hears of the reset only once the session is closed.
    await learnerBackendClient?.signOut().catch((failure) => {
      throw failure instanceof SignInError ? new Error("密码已更新，暂时无法关闭找回密码会话，请重试。") : failure;
    });
    onLinkReset();
  }

  async function save(password: string) {
    await learnerBackendClient?.changePassword(password).catch((failure) => {
      throw failure instanceof SignInError ? new Error("密码未更新，请核对新密码或稍后重试。") : failure;
    });
    // Set before leaving. If the sign-out fails, the password form has already given way to a
    // button that repeats leave alone, and the shared task still carries the message.
    setUpdated(true);
    await leave();
  }

  if (!isUpdated) return <NewPasswordForm action={action} save={save} />;
  return (
    <AuthForm
      title={choose("设置新密码", "Set a new password")}
      button={choose("返回登录", "Back to sign-in")}
      action={action}
      onSubmit={() => void action.run(leave)}
    />
  );
}
