import type { ReactNode } from "react";
import { Navigate, useLocation, useParams } from "react-router";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { BackControl } from "../../ui/navigation/BackControl";
import { IconButton } from "../../ui/primitives/IconButton";
import { Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { AccountOverview } from "./AccountOverview";
import { accountSection } from "./settings/accountSettings";
import { AccountSettingsList } from "./settings/AccountSettingsList";
import { SettingsFrame } from "./settings/SettingsFrame";
import "./SignedInAccountHome.css";

type SignedInAccountHomeProps = {
  /** What has just happened, told above the account. */
  notice?: ReactNode;
};

/** The learner's account, the list of its settings, and the page of each. */
export function SignedInAccountHome({ notice }: SignedInAccountHomeProps) {
  const translate = useInterfaceText();
  const { pathname, hash, state } = useLocation();
  const { section: name } = useParams();

  if (name !== undefined) return <SettingsPage name={name} />;
  if (/^\/account\/settings\/?$/.test(pathname))
    return (
      <SettingsFrame title="账号设置" back={<BackControl to="/profile">返回我的</BackControl>}>
        <AccountSettingsList />
      </SettingsFrame>
    );
  // Old links name this part of the page.
  if (hash === "#learning-sync") return <Navigate to="/account/settings/sync" replace state={state} />;
  return (
    <Page>
      {notice}
      <PageHeading
        title="我的账号"
        back={<BackControl to="/profile">返回我的</BackControl>}
        right={
          <IconButton
            icon="settings"
            variant="plain"
            to="/account/settings"
            id="account-settings"
            label={translate("账号设置")}
          />
        }
      />
      <AccountOverview />
    </Page>
  );
}

function SettingsPage({ name }: { name: string }) {
  const { workspace } = useLearnerSession();
  const section = accountSection(name);
  // Also for settings that have moved, and for those that are gone.
  if (!section?.Content) return <Navigate to={section?.to ?? "/account/settings"} replace />;
  if (workspace.kind === "guest") return null;
  const { title, icon, Content, hasPanel } = section;
  const back = <BackControl to="/account/settings">返回账号设置</BackControl>;
  const contents = (
    <div className="account-setting" key={workspace.userId}>
      <Content workspace={workspace} />
    </div>
  );
  return hasPanel ? (
    <Page>
      <PageHeading title={title} back={back} />
      {contents}
    </Page>
  ) : (
    <SettingsFrame title={title} back={back} icon={icon}>
      {contents}
    </SettingsFrame>
  );
}
