import type { ReactNode } from "react";
import { useAccountProfile } from "../../../cloud/account/useAccountProfile";
import { useOnline } from "../../../ui/device/useOnline";
import { BackControl } from "../../../ui/navigation/BackControl";
import { Button } from "../../../ui/primitives/Button";
import { Alert } from "../../../ui/primitives/Feedback";
import { Page } from "../../../ui/primitives/Page";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { Status } from "../../../ui/primitives/Status";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { ProfileIdentityEditor } from "./ProfileIdentityEditor";
import "./ProfileEditPage.css";

/** Name and portrait, as the account has them now: another device may have changed them since. */
export function ProfileEditPage() {
  const translate = useInterfaceText();
  const isOnline = useOnline();
  const { owner, snapshot, loading, error, retry } = useAccountProfile();
  if (loading)
    return (
      <EditFrame>
        <Status busy>{translate("正在读取账号资料…")}</Status>
      </EditFrame>
    );
  if (error)
    return (
      <EditFrame>
        <Alert>
          {translate(error)}
          {!isOnline && <p>{translate("现在没有网络。名字和头像存在账号里，网络恢复后会自动读取。")}</p>}
        </Alert>
        <Button variant="secondary" onClick={retry}>
          {translate("重试读取账号资料")}
        </Button>
      </EditFrame>
    );
  return (
    <EditFrame>
      <ProfileIdentityEditor key={owner} snapshot={snapshot} reload={retry} />
    </EditFrame>
  );
}

function EditFrame({ children }: { children: ReactNode }) {
  return (
    <Page>
      <PageHeading title="编辑资料" back={<BackControl to="/profile">返回我的</BackControl>} />
      {children}
    </Page>
  );
}
