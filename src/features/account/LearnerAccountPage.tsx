import { useLocation, useNavigate } from "react-router";
import { isInvalidEmailLink } from "../../cloud/session/emailLinks";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { Page } from "../../ui/primitives/Page";
import { lazyComponent } from "../../ui/primitives/lazyComponent";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useLearnerAuth } from "./learnerAuth";
import { AccountEntryFrame } from "./signIn/AccountEntryFrame";
import { LearnerAuthForm } from "./signIn/LearnerAuthForm";

/** Whoever signs in doesn't wait for it. */
const SignedInAccountHome = lazyComponent("SignedInAccountHome", () => import("./SignedInAccountHome"));

/** Everything under `/account`: signing in for guests, the account itself for learners. */
export function LearnerAccountPage({ entryOnly = false }: { entryOnly?: boolean }) {
  const translate = useInterfaceText();
  const navigate = useNavigate();
  const { search, hash } = useLocation();
  const { session, recovery, finishRecovery } = useLearnerSession();
  const { openingLearning, setNotice } = useLearnerAuth();
  const query = new URLSearchParams(search);
  const isFromInvalidLink = isInvalidEmailLink(search, hash);

  if (!recovery && query.get("email-link") === "other-device")
    return session ? (
      <Page width="setting">
        <OtherDevice />
      </Page>
    ) : (
      <AccountEntryFrame>
        <OtherDevice />
      </AccountEntryFrame>
    );
  if (session && !recovery)
    return openingLearning ? (
      <Page>
        <Status busy>{translate("正在打开学习首页…")}</Status>
      </Page>
    ) : (
      <SignedInAccountHome
        notice={
          isFromInvalidLink && (
            <Alert>{translate("这封邮件的链接已失效或已使用。当前账号已登录，可以继续学习。")}</Alert>
          )
        }
      />
    );

  const wanted = query.get("mode");
  const initialMode = wanted === "recovery" ? "reset" : wanted === "register" ? "register" : "login";
  return (
    <LearnerAuthForm
      // On phones, a mail's link that doesn't work leads to the form that is open already.
      key={`${initialMode} ${isFromInvalidLink}`}
      initialMode={initialMode}
      entryOnly={entryOnly}
      linkRecovery={recovery}
      onLinkReset={() => {
        finishRecovery(session?.user.id);
        setNotice("密码已更新，请使用新密码登录。");
        void navigate("/account", { replace: true });
      }}
    />
  );
}

/** A mail's link works only where it was asked for. */
function OtherDevice() {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const navigate = useNavigate();
  return (
    <>
      <h1>{translate("请返回注册设备")}</h1>
      <p>{translate("请回到完成问卷并注册的设备，用注册时的邮箱和密码登录。")}</p>
      <p className="secondary">
        {translate("问卷答案和学习计划仍保存在原设备。若登录时提示邮箱未验证，可在原设备重发验证邮件。")}
      </p>
      <Button onClick={() => void navigate("/account", { replace: true })}>
        {choose("前往登录", "Go to sign-in")}
      </Button>
    </>
  );
}
