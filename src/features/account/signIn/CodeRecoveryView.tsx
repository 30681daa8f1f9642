/*
 * Leads from a forgotten password to a new one in three steps, chosen by the component's own
 * state. Without a time in sentAt it asks for the address, with one it asks for the code, and once
 * the code has opened a session it asks for the new password. All three steps share one task. The
 * session stays inside this view and is signed out when another replaces it or the view goes.
 */
import { useEffect, useRef, useState } from "react";
import { learnerBackendClient } from "../../../cloud/learner/learnerClient";
import { isRefusal, SignInError, type SignInSession, signInService } from "../../../cloud/learner/signInService";
import { learnerAuthCallbackUrl } from "../../../cloud/session/emailLinks";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { CodeField } from "../../../ui/primitives/CodeField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { blameOf, useTask } from "../../../ui/task/useTask";
import { AuthForm } from "./AuthForm";
import { type AuthViewProps, requestFailed } from "./authView";
import { maskEmail } from "./emailAddress";
import { EmailField } from "./EmailField";
import { NewPasswordForm } from "./NewPasswordForm";
import { useWait } from "./useWait";

/**
 * Both texts are given to the task as a failure and to blameOf as what to look for, so each must
 * stay one shared constant. What blameOf returns appears at the code field and keeps AuthForm from
 * showing the outcome a second time.
 */
const incompleteCode = "请输入邮件中的 8 位验证码。";
const wrongCode = "验证码无效或已过期，请重新获取。";

/** A forgotten password: address, code from the mail, new password. */
export function CodeRecoveryView({ registration, notice, open }: AuthViewProps) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const action = useTask(requestFailed);
  const blame = blameOf(action, incompleteCode, wrongCode);
  // Milliseconds of the last accepted request. 0 means that none is under way, and brings up the
  // address form.
  const [sentAt, setSentAt] = useState(0);
  const [code, setCode] = useState("");
  const [session, setSession] = useRecoverySession();
  const wait = useWait(sentAt);
  const email = registration.email.trim();

  async function send() {
    const callback = learnerAuthCallbackUrl();
    // LearnerAuthForm shows this view only when there is a client; without one the optional chain
    // would skip the request and its catch alike. A SignInError becomes one general text, and
    // other failures reach the task unchanged.
    await learnerBackendClient?.sendRecoveryMail(email, callback).catch((failure) => {
      throw failure instanceof SignInError ? new Error("暂时无法发送，请稍后重试。") : failure;
    });
    // Reached only when the request went through, so a failed first request leaves the learner at
    // the address form. After a resend the new time starts the wait over.
    setSentAt(Date.now());
  }

  const resend = () =>
    action.run(async () => {
      await send();
      return "若邮箱可用于找回密码，请查收最新邮件。";
    });

  function verify() {
    // Exactly eight digits: 1234567 is refused here and costs no request.
    if (!/^\d{8}$/.test(code)) return action.refuse(incompleteCode);
    return void action.run(async () => {
      const opened = await signInService.verifyCode("recovery", email, code).catch((failure) => {
        throw isWrongCode(failure) ? new Error(wrongCode) : failure;
      });
      // This setter comes from useRecoverySession and signs the session out at once if the view
      // has gone in the meantime.
      setSession(opened);
    });
  }

  async function save(password: string) {
    if (!session) return;
    await signInService.changePassword(session, password).catch((failure) => {
      throw failure instanceof SignInError ? new Error("密码未更新，请检查新密码或重新获取验证码。") : failure;
    });
    // Leaving for the sign-in form unmounts this view, and that ends the recovery session.
    open("login", "密码已更新，请使用新密码登录。");
  }

  const backToSignIn = (
    <Button variant="text" onClick={() => open("login")}>
      {choose("返回登录", "Back to sign-in")}
    </Button>
  );
  // Must come before the check of sentAt, which still holds the time of the mail while the session
  // is open.
  if (session) return <NewPasswordForm action={action} save={save} links={backToSignIn} />;
  if (sentAt === 0)
    return (
      <AuthForm
        title={choose("找回密码", "Reset password")}
        notice={notice}
        button={choose("发送验证码", "Send verification code")}
        action={action}
        onSubmit={() => void action.run(send)}
        links={backToSignIn}
      >
        <EmailField value={registration.email} onChange={registration.setEmail} />
      </AuthForm>
    );
  return (
    <AuthForm
      title={choose("验证邮箱", "Verify email")}
      button={choose("验证验证码", "Verify code")}
      action={action}
      blame={blame}
      onSubmit={verify}
      links={
        <>
          <Button variant="text" disabled={wait > 0} onClick={() => void resend()}>
            {wait > 0 ? translate("重新发送（{0} 秒）", wait) : choose("重新发送", "Resend")}
          </Button>
          <Button
            variant="text"
            onClick={() => {
              // The 0 brings back the address form. Code and outcome go too, or they would turn up
              // beside another address.
              setSentAt(0);
              setCode("");
              action.forget();
            }}
          >
            {choose("更换邮箱", "Use a different email")}
          </Button>
          {backToSignIn}
        </>
      }
    >
      <p className="secondary">{translate("若 {0} 可用于找回密码，请查收邮件并输入 8 位验证码。", maskEmail(email))}</p>
      <CodeField
        label={choose("验证码", "Verification code")}
        length={8}
        value={code}
        onChange={setCode}
        error={blame && translate(blame)}
      />
    </AuthForm>
  );
}

/** Also after too many tries, when only a new code helps. Without a network nobody has seen the code. */
function isWrongCode(failure: unknown): boolean {
  return failure instanceof SignInError && (isRefusal(failure) || failure.status === 429);
}

/** What the code has opened serves to set the password and never becomes the learner's session. It ends with the form. */
function useRecoverySession() {
  // A code may be confirmed after the learner has left. No cleanup would then end that session, so
  // the setter asks this ref first. The effect sets it to true on every mount, because React's
  // strict mode runs the cleanup once and then the effect again.
  const isOpen = useRef(false);
  const [session, setSession] = useState<SignInSession>();
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  // The cleanup holds the session of its own render, so it ends the old one when another takes its
  // place and the last one on unmount.
  useEffect(() => session && (() => end(session)), [session]);
  return [session, (opened: SignInSession) => (isOpen.current ? setSession(opened) : end(opened))] as const;
}

/**
 * Nobody waits for this, and a failure is dropped because the form that could show it may be gone.
 */
function end(session: SignInSession): void {
  signInService.signOut(session).catch(() => undefined);
}
