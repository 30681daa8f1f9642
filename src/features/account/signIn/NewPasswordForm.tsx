/*
 * Asks for a new password twice and hands it to the caller's save once both entries pass the
 * check. The caller owns the task, so refusals from here and failures from save appear in the same
 * form.
 */
import { type ReactNode, useState } from "react";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { blameOf, type Task } from "../../../ui/task/useTask";
import { AuthForm } from "./AuthForm";
import { newPasswordProblem, PasswordField, passwordsDiffer, passwordTooShort } from "./PasswordField";

type NewPasswordFormProps = { action: Task; save: (password: string) => Promise<void>; links?: ReactNode };

export function NewPasswordForm({ action, save, links }: NewPasswordFormProps) {
  const choose = useTextChoice();
  const [password, setPassword] = useState("");
  const [confirmation, setConfirmation] = useState("");

  // The check names one problem at a time, so only one field is marked. "short" and "shorter"
  // differ, but the first field is blamed for the length.
  const tooShort = blameOf(action, passwordTooShort);
  const different = blameOf(action, passwordsDiffer);

  function submit() {
    const problem = newPasswordProblem(password, confirmation);
    if (problem) return action.refuse(problem);
    // Refused entries stay for correction, while accepted ones are cleared before the request.
    // save still gets the password, since the closure holds this render's value; after a failure
    // both must be typed again.
    setPassword("");
    setConfirmation("");
    return void action.run(() => save(password));
  }

  return (
    <AuthForm
      title={choose("设置新密码", "Set a new password")}
      button={choose("保存新密码", "Save new password")}
      action={action}
      blame={tooShort ?? different}
      onSubmit={submit}
      links={links}
    >
      <PasswordField
        label={choose("新密码", "New password")}
        isNew
        value={password}
        onChange={setPassword}
        blame={tooShort}
      />
      <PasswordField
        label={choose("确认新密码", "Confirm new password")}
        isNew
        value={confirmation}
        onChange={setConfirmation}
        blame={different}
      />
    </AuthForm>
  );
}
