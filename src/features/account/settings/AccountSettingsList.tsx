import { SettingsGroup, SettingsRow } from "../../../ui/primitives/SettingsRow";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { accountSettingsGroups } from "./accountSettings";

export function AccountSettingsList() {
  const translate = useInterfaceText();
  return (
    <div className="settings-groups">
      {accountSettingsGroups.map((group) => (
        <SettingsGroup key={group.title} title={translate(group.title)}>
          {Object.entries(group.settings).map(([name, { icon, title, label = title, to }]) => (
            <SettingsRow key={name} id={`setting-${name}`} icon={icon} to={to ?? `/account/settings/${name}`}>
              {translate(label)}
            </SettingsRow>
          ))}
        </SettingsGroup>
      ))}
    </div>
  );
}
