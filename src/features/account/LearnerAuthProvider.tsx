import { type ReactNode, useEffect, useState } from "react";
import { useLocation } from "react-router";
import { learnerBackendClient } from "../../cloud/learner/learnerClient";
import type { SignInClient } from "../../cloud/learner/signInClient";
import { isRefusal, SignInError, type SignInSession } from "../../cloud/learner/signInService";
import { learnerSignupRedirectUrl } from "../../cloud/session/emailLinks";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { forgetChosenCourse } from "../../state/chosenCourse";
import { useAnnouncement } from "../../ui/feedback/Announcer";
import { Button } from "../../ui/primitives/Button";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { type LearnerAuth, LearnerAuthContext, wrongSignupCode } from "./learnerAuth";
import { requestFailed } from "./signIn/authView";
import { forgetSignupVerifications } from "./signIn/signupVerification";
import "./LearnerAuthProvider.css";

/** Somebody signs in. Learning opens afterwards, unless they have left the entry of the history where they began. */
interface Opening {
  readonly place: string;
  readonly userId?: string | undefined;
}

export function LearnerAuthProvider({ children }: { children: ReactNode }) {
  const { session, ready, error, retry, recovery } = useLearnerSession();
  const { key: place } = useLocation();
  const [notice, setNotice] = useState("");
  const [lastError, setLastError] = useState("");
  if (error !== lastError) {
    setLastError(error);
    // Without a session the page itself says it.
    if (ready && error) setNotice(error);
  }
  const userId = session?.user.id;
  useEffect(() => {
    if (userId === undefined) return undefined;
    forgetSignupVerifications();
    // Whoever signs in next in this tab begins with their own course.
    return forgetChosenCourse;
  }, [userId]);
  const [begun, setBegun] = useState<Opening>();
  const opening = begun?.place === place && !recovery ? begun : undefined;

  async function open<Answer extends { session: SignInSession | undefined }>(
    sign: (client: SignInClient) => Promise<Answer>,
  ): Promise<Answer> {
    if (!learnerBackendClient) throw new Error("学习者认证服务未配置。");
    const own: Opening = { place };
    const settle = (outcome?: Opening) => setBegun((current) => (current === own ? outcome : current));
    setNotice("");
    setBegun(own);
    try {
      const answer = await sign(learnerBackendClient);
      settle(answer.session && { place, userId: answer.session.user.id });
      return answer;
    } catch (failure) {
      settle();
      throw failure;
    }
  }

  const auth: LearnerAuth = {
    session,
    ready,
    error,
    retry,
    notice,
    setNotice,
    openingLearning: opening !== undefined,
    shouldOpenLearning: ready && opening?.userId !== undefined && opening.userId === session?.user.id,
    signInWithPassword: (email, password) =>
      open(async (client) => ({ session: await client.signIn(email, password) })).catch((failure) => {
        throw signInFailure(failure);
      }),
    signUpWithPassword: (email, password) =>
      open((client) => client.signUp(email, password, learnerSignupRedirectUrl())),
    verifySignupCode: (email, code) =>
      open(async (client) => ({ session: await client.verifySignUpCode(email, code) })).catch((failure) => {
        throw codeFailure(failure);
      }),
  };
  return (
    <LearnerAuthContext value={auth}>
      {notice && <AccountNotice onClose={() => setNotice("")}>{notice}</AccountNotice>}
      {children}
    </LearnerAuthContext>
  );
}

function AccountNotice({ onClose, children }: { onClose: () => void; children: string }) {
  const translate = useInterfaceText();
  const text = useAnnouncement<HTMLParagraphElement>();
  return (
    <div className="account-notice" role="status" aria-live="off">
      <p ref={text}>{translate(children)}</p>
      <Button variant="text" aria-label={translate("关闭账号操作提示")} onClick={onClose}>
        {translate("关闭")}
      </Button>
    </div>
  );
}

/** The form reads the code of an unconfirmed address by itself. Only a real refusal puts the password in doubt. */
function signInFailure(failure: unknown): unknown {
  if (!(failure instanceof SignInError) || failure.code === "email_not_confirmed") return failure;
  if (failure.status === 429) return new Error("尝试次数过多，请稍后重试。");
  return new Error(isRefusal(failure) ? "登录失败，请检查邮箱和密码。" : requestFailed);
}

function codeFailure(failure: unknown): unknown {
  if (!(failure instanceof SignInError)) return failure;
  if (failure.status === 429) return new Error("尝试次数过多，请稍后重试。");
  return new Error(isRefusal(failure) ? wrongSignupCode : "暂时无法验证，请检查网络后重试。");
}
