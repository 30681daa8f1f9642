/*
 * Chooses the view for signing in, registering, confirming an address or replacing a password, and
 * frames it with a way back. The address of the page is judged on the first render to find the
 * starting mode; an effect then removes the private parts from it. From there on the views change
 * the mode themselves through open, and they share one registration, so a typed address outlives
 * the change.
 */
import { useEffect, useState } from "react";
import { type Path, useLocation, useNavigate } from "react-router";
import { learnerBackendClient } from "../../../cloud/learner/learnerClient";
import { hasEmailLinkErrorCode, isInvalidEmailLink, linkErrorParameters } from "../../../cloud/session/emailLinks";
import { settings } from "../../../platform/settings/builtSettings";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { BackControl } from "../../../ui/navigation/BackControl";
import { Alert } from "../../../ui/primitives/Feedback";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { AccountEntryFrame } from "./AccountEntryFrame";
import { assessmentLoginEmail } from "./assessmentLogin";
import type { AuthMode } from "./authView";
import { CodeRecoveryView } from "./CodeRecoveryView";
import { LinkRecoveryView } from "./LinkRecoveryView";
import { PasswordView } from "./PasswordView";
import { useRegistration } from "./useRegistration";
import { VerifyEmailView } from "./VerifyEmailView";
import "./LearnerAuthForm.css";

type LearnerAuthFormProps = {
  /**
   * Read on the first render only. A later change of this prop doesn't move the learner to another
   * form.
   */
  initialMode: "login" | "register" | "reset";
  /** The page is a guest's way from the questionnaire into an account. */
  entryOnly?: boolean;
  /** The learner came by the link of a recovery mail. */
  linkRecovery?: boolean;
  /** That learner has a new password and is signed out. */
  onLinkReset: () => void;
};

/** Signs learners in, opens accounts and replaces forgotten passwords. */
export function LearnerAuthForm({
  initialMode,
  entryOnly = false,
  linkRecovery = false,
  onLinkReset,
}: LearnerAuthFormProps) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const location = useLocation();
  const navigate = useNavigate();
  // Kept as state because the effect below rewrites the very address that this reads.
  const [isFromInvalidLink] = useState(() => !linkRecovery && isInvalidEmailLink(location.search, location.hash));
  // Whoever has forgotten the password has no address to confirm, and would wait for a mail that never comes.
  const [firstMode] = useState(() =>
    isFromInvalidLink && learnerBackendClient?.awaitsRecovery() ? "reset" : initialMode,
  );
  // A bad link leads to confirming the address unless a recovery was awaited: with initialMode
  // "login" the learner starts at "verify", but with an awaited recovery at "reset".
  const mayVerify = isFromInvalidLink && firstMode !== "reset";
  const registration = useRegistration(mayVerify);
  const { handoffId, hasFoundPlan, verification } = registration;
  // Registering with a record of a pending confirmation also starts at "verify". This runs once,
  // so a record that changes later doesn't switch the mode.
  const [{ mode, status }, setView] = useState<{ mode: AuthMode; status: string }>(() => ({
    mode: mayVerify || (firstMode === "register" && verification) ? "verify" : firstMode,
    status: "",
  }));

  // What a link has said about somebody doesn't stay in the address.
  useEffect(() => {
    // The effect runs again after its own navigation and relies on getting undefined for the
    // cleaned address; otherwise it would go round forever. Replacing the entry keeps the Back
    // button from returning to the private parts, and the state is passed on because navigating
    // would drop it.
    const cleaned = withoutPrivateParts(location);
    if (cleaned) void navigate(cleaned, { replace: true, state: location.state });
  }, [location, navigate]);

  // Follows the current mode, so the advice changes when the learner moves from confirming to
  // signing in.
  const notice = isFromInvalidLink && (
    <Alert>
      {mode === "verify"
        ? choose(
            "旧邮件链接可能已失效或已使用。请重发验证码并在此输入。",
            "The old email link is unavailable. Send a new code and enter it here.",
          )
        : choose(
            "旧邮件链接无法使用。若邮箱已验证，可直接登录。",
            "The old email link is unavailable. If your email is verified, sign in.",
          )}
      {hasFoundPlan && ` ${translate("你的问卷答案和学习计划仍保存在本机。")}`}
    </Alert>
  );
  // Without a line, open clears the status, so an old message doesn't come back with the next
  // form.
  const view = { registration, notice, open: (next: AuthMode, line = "") => setView({ mode: next, status: line }) };
  const isFromAssessment = new URLSearchParams(location.search).get("from") === "assessment";
  const back = () => {
    // Goes before the other ways back, but only if the settings name a page for it. Otherwise the
    // choice below applies.
    if (isFromAssessment && settings.assessmentPage)
      return (
        <BackControl to={settings.assessmentPage} fixedDestination>
          {choose("返回官网测评", "Back to website assessment")}
        </BackControl>
      );
    return entryOnly || handoffId !== undefined ? (
      <BackControl to="/onboarding">{choose("返回问卷", "Back to questionnaire")}</BackControl>
    ) : (
      <BackControl to="/profile">{choose("返回我的", "Back to profile")}</BackControl>
    );
  };

  const form = () => {
    // Comes first, so the views below can count on a client.
    if (!learnerBackendClient)
      return (
        <>
          <h1>{choose("登录", "Sign in")}</h1>
          <Alert>{translate("账号服务暂不可用，请稍后重试。")}</Alert>
        </>
      );
    // A recovery link outranks the mode, whatever it is. The way back is left out for it as well.
    if (linkRecovery) return <LinkRecoveryView onLinkReset={onLinkReset} />;
    if (mode === "verify") return <VerifyEmailView {...view} />;
    if (mode === "reset") return <CodeRecoveryView {...view} />;
    // The key makes signing in and registering separate instances. Without it a typed password and
    // the last outcome would stay when the learner switches between them.
    return <PasswordView key={mode} mode={mode} status={status} {...view} />;
  };

  return <AccountEntryFrame back={!linkRecovery && back()}>{form()}</AccountEntryFrame>;
}

/** The address without the mail address that the assessment handed over, and without the service's account of a bad link. */
function withoutPrivateParts({ pathname, search, hash }: Path): Path | undefined {
  // Here the address is in play, so the whole hash goes and the query stays as it is.
  if (assessmentLoginEmail(search, hash) !== undefined) return { pathname, search, hash: "" };
  if (!hasEmailLinkErrorCode(search, hash)) return undefined;
  // The rest of the query survives: from=assessment together with error parameters becomes
  // ?from=assessment&email-link=invalid. The way back still depends on that first part.
  const query = new URLSearchParams(search);
  for (const name of linkErrorParameters) query.delete(name);
  query.set("email-link", "invalid");
  return { pathname, search: `?${query}`, hash: "" };
}
