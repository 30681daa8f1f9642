import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { SettingsGroup, SettingsRow } from "../../../ui/primitives/SettingsRow";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { AccountDataExportPanel } from "./AccountDataExportPanel";

/** What a learner can do with everything that is stored of them. */
export function DataSettings() {
  const translate = useInterfaceText();
  const { workspace } = useLearnerSession();
  if (workspace.kind === "guest") return null;
  return (
    <>
      <AccountDataExportPanel key={workspace.userId} workspace={workspace} quiet={false} />
      <SettingsGroup>
        <SettingsRow icon="lock" id="data-security" to="/account/settings/security">
          {translate("账号安全与注销")}
        </SettingsRow>
      </SettingsGroup>
    </>
  );
}
