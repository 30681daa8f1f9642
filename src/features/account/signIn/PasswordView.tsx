/*
 * Handles signing in and registering with one form, where the mode picks texts, checks and
 * request. Submitting first ties a waiting plan to the address and then makes the request.
 * Depending on the answer, the learner is sent on to confirm the address or back to signing in,
 * with the registration record updated before the view changes.
 */
import { useState } from "react";
import { learnerProjectUrl } from "../../../cloud/learner/learnerClient";
import { SignInError } from "../../../cloud/learner/signInService";
import { bindLearningPlanEmail } from "../../../state/questionnaire/planHandoff";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { blameOf, useTask } from "../../../ui/task/useTask";
import { useLearnerAuth } from "../learnerAuth";
import { AuthForm } from "./AuthForm";
import { type AuthViewProps, requestFailed } from "./authView";
import { EmailField } from "./EmailField";
import { newPasswordProblem, PasswordField, passwordTooShort } from "./PasswordField";

type PasswordViewProps = AuthViewProps & { mode: "login" | "register"; status: string };

/** Signs in to an account, or opens one. */
export function PasswordView({ mode, status, registration, notice, open }: PasswordViewProps) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const { signInWithPassword, signUpWithPassword } = useLearnerAuth();
  // The status is what the view before had to say, such as that the password has been updated.
  const action = useTask(requestFailed, status);
  const blame = blameOf(action, passwordTooShort);
  const [password, setPassword] = useState("");
  const { handoffId, verification, remember } = registration;
  const email = registration.email.trim();
  const isNew = mode === "register";
  const name = isNew ? choose("创建账号", "Create account") : choose("登录", "Sign in");

  async function signIn() {
    try {
      await signInWithPassword(email, password);
    } catch (failure) {
      // Any SignInError leads to the confirmation form, whatever its reason, so the page doesn't
      // tell a wrong password from an unconfirmed address. Other failures stay here as the outcome
      // of the task.
      if (!(failure instanceof SignInError)) throw failure;
      const isSame = verification?.email.toLowerCase() === email.toLowerCase();
      remember({ email, sentAt: isSame ? verification.sentAt : 0 });
      open("verify");
    }
  }

  async function signUp() {
    // A taken address arrives as a result and not as a failure, because it leads to another form.
    // With a session there is nothing left to do here.
    const { session, isTaken } = await signUpWithPassword(email, password).catch(resultOfRefusal);
    if (isTaken) {
      remember(undefined);
      open("login", "无法创建账号。请尝试登录，或通过「忘记密码？」找回密码。");
    } else if (!session) {
      // The time starts the wait before the confirmation form allows a resend.
      remember({ email, sentAt: Date.now() });
      open("verify");
    }
  }

  function submit() {
    // Only new passwords are checked. When signing in, a short one is tried as it is.
    const problem = isNew && newPasswordProblem(password);
    if (problem) return action.refuse(problem);
    // Empties the field before the request; signUp and signIn still use the value of this render.
    setPassword("");
    return void action.run(async () => {
      // Comes first and is awaited: if the plan can't be tied to the address, no request for the
      // account is made.
      if (handoffId !== undefined) await bindLearningPlanEmail(learnerProjectUrl, email, handoffId);
      await (isNew ? signUp() : signIn());
    });
  }

  return (
    <AuthForm
      title={name}
      notice={notice}
      button={name}
      action={action}
      blame={blame}
      onSubmit={submit}
      links={
        isNew ? (
          <Button variant="text" onClick={() => open("login")}>
            {choose("已有账号？登录", "Already have an account? Sign in")}
          </Button>
        ) : (
          <>
            <Button variant="text" onClick={() => open("reset")}>
              {choose("忘记密码？", "Forgot password?")}
            </Button>
            <Button variant="text" onClick={() => open("register")}>
              {choose("创建账号", "Create account")}
            </Button>
          </>
        )
      }
      note={handoffId !== undefined && translate("账号还没有学习计划时，会保存刚完成的问卷和学习计划。")}
    >
      <EmailField value={registration.email} onChange={registration.setEmail} />
      <PasswordField value={password} onChange={setPassword} isNew={isNew} blame={blame} />
    </AuthForm>
  );
}

/** Nobody learns from here whether an address has an account. */
function resultOfRefusal(failure: unknown) {
  // Runs as the catch of signUp, so what it returns must have the fields that signUp reads, and
  // what it throws ends up in the task.
  if (!(failure instanceof SignInError)) throw failure;
  if (failure.code === "user_already_exists" || failure.code === "email_exists")
    return { session: undefined, isTaken: true };
  throw new Error("注册未完成，请核对邮箱和密码，或稍后重试。");
}
