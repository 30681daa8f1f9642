/*
 * Confirms a new account with the code from its mail, or sends another code. The address comes
 * from the registration record if there is one; otherwise the learner types it. Each successful
 * step updates that record: a resend notes the new time, and a confirmation or leaving the form
 * removes it.
 */
import { useState } from "react";
import { learnerBackendClient, learnerProjectUrl } from "../../../cloud/learner/learnerClient";
import { SignInError } from "../../../cloud/learner/signInService";
import { learnerSignupRedirectUrl } from "../../../cloud/session/emailLinks";
import { bindLearningPlanEmail } from "../../../state/questionnaire/planHandoff";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { CodeField } from "../../../ui/primitives/CodeField";
import { Status } from "../../../ui/primitives/Status";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { blameOf, useTask } from "../../../ui/task/useTask";
import { useLearnerAuth, wrongSignupCode } from "../learnerAuth";
import { AuthForm } from "./AuthForm";
import { type AuthViewProps, requestFailed } from "./authView";
import { emailAddress, maskEmail } from "./emailAddress";
import { EmailField } from "./EmailField";
import { useWait } from "./useWait";

/** Confirms the address of a new account with the code from its mail. */
export function VerifyEmailView({ registration, notice, open }: AuthViewProps) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const { verifySignupCode } = useLearnerAuth();
  const action = useTask(requestFailed);
  // Only this text is shown at the code field. Other failures appear below the buttons.
  const blame = blameOf(action, wrongSignupCode);
  // The main button takes 6 to 10 digits, so 12345 leaves it disabled and needs no message of its
  // own.
  const [code, setCode] = useState("");
  const { handoffId, isLoading, verification, remember } = registration;
  // Counted from the record's time, so a mail requested by the form before holds back the resend
  // here too.
  const wait = useWait(registration.sentAt);
  const email = registration.email.trim();
  // Gates both confirming and resending. It is false while the record loads, since the address may
  // still change then.
  const hasAddress = !isLoading && emailAddress(email) !== undefined;

  const verify = () =>
    action.run(async () => {
      // As when signing in, the plan is tied to the address before the code is used, and a failure
      // here leaves the code untried.
      if (handoffId !== undefined) await bindLearningPlanEmail(learnerProjectUrl, email, handoffId);
      await verifySignupCode(email, code);
      // Comes last: after a wrong code the record is still there for the next try.
      remember(undefined);
    });

  const resend = () =>
    action.run(async () => {
      const callback = learnerSignupRedirectUrl();
      // A failure ends the task before the record changes, so it neither starts a new wait nor
      // clears the code.
      await learnerBackendClient?.resendSignUpMail(email, callback).catch((failure) => {
        throw failure instanceof SignInError ? new Error("暂时无法重发，请稍后再试。") : failure;
      });
      // Records the address together with the time. Once the record is there, the masked address
      // takes the place of the email field.
      remember({ email, sentAt: Date.now() });
      // What has been typed came from an earlier mail, so the field is emptied for the new code.
      setCode("");
      return "已请求重发。若未收到邮件，可以检查垃圾邮件或改用密码登录。";
    });

  function leave(mode: "login" | "register") {
    // LearnerAuthForm takes a record as a reason to start registering at this form. Without this
    // line, a learner who wants another address could be led back here.
    remember(undefined);
    open(mode);
  }

  return (
    <AuthForm
      title={choose("验证邮箱", "Verify email")}
      notice={notice}
      button={choose("验证并登录", "Verify and sign in")}
      busyButton={choose("正在验证…", "Verifying…")}
      disabled={!hasAddress || !/^\d{6,10}$/.test(code)}
      action={action}
      blame={blame}
      onSubmit={() => void verify()}
      links={
        <>
          <Button variant="text" disabled={!hasAddress || wait > 0} onClick={() => void resend()}>
            {wait > 0
              ? choose(`重发验证码（${wait} 秒）`, `Resend code (${wait}s)`)
              : choose("重发验证码", "Resend code")}
          </Button>
          <Button variant="text" onClick={() => leave("register")}>
            {choose("更换邮箱", "Use a different email")}
          </Button>
          <Button variant="text" onClick={() => leave("login")}>
            {choose("改用密码登录", "Sign in with password")}
          </Button>
        </>
      }
      note={choose(
        "在另一台设备打开邮件里的确认链接后，请回到这里改用密码登录。",
        "If you open the confirmation link on another device, return here and sign in with your password.",
      )}
    >
      {verification && (
        <p className="secondary">
          {choose("如果", "If")} <strong>{maskEmail(verification.email)}</strong>{" "}
          {choose("收到验证码，请在这里输入。", "receives a verification code, enter it here.")}
        </p>
      )}
      {isLoading && <Status busy>{translate("正在读取注册记录…")}</Status>}
      {!isLoading && !verification && (
        <EmailField
          label={choose("注册邮箱", "Registration email")}
          value={registration.email}
          onChange={(address) => {
            // Code and outcome belong to the address they were meant for, so every edit of it
            // drops both.
            registration.setEmail(address);
            setCode("");
            action.forget();
          }}
        />
      )}
      <CodeField
        label={choose("验证码", "Verification code")}
        length={10}
        error={blame && translate(blame)}
        disabled={isLoading}
        value={code}
        onChange={setCode}
      />
    </AuthForm>
  );
}
