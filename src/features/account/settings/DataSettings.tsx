import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { SettingsGroup, SettingsRow } from "../../../ui/primitives/SettingsRow";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { AccountDataExportPanel } from "./AccountDataExportPanel";
import { DataActionPanel } from "./DataActionPanel";
import { useDataActions } from "./useDataActions";

/** What a learner can do with everything that is stored of them. */
export function DataSettings({ workspace }: { workspace: LearnerWorkspace }) {
  const translate = useInterfaceText();
  const actions = useDataActions(workspace);
  return (
    <>
      <AccountDataExportPanel workspace={workspace} quiet={actions.question !== undefined} />
      <DataActionPanel actions={actions}>
        <SettingsGroup>
          <SettingsRow icon="lock" id="data-security" to="/account/settings/security">
            {translate("账号安全与注销")}
          </SettingsRow>
        </SettingsGroup>
      </DataActionPanel>
    </>
  );
}
