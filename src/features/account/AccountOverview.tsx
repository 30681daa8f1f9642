import { useLearningSync } from "../../cloud/sync/learningSync";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { Button } from "../../ui/primitives/Button";
import { Columns } from "../../ui/primitives/Page";
import { TallPanel } from "../../ui/primitives/Panel";
import { SettingsRow } from "../../ui/primitives/SettingsRow";
import { Tag } from "../../ui/primitives/Tag";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { LearnerDrop } from "./LearnerDrop";
import { syncNeedsCare, syncSummary } from "./syncSummary";
import { useShownLearner } from "./useShownLearner";
import "./AccountOverview.css";

export function AccountOverview() {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const { name, portrait, sign, email } = useShownLearner();
  const summary = syncSummary(useLearningSync());
  return (
    <div className="account-overview">
      <Columns widths="400px 1fr" sticky="first">
        <TallPanel art="panel-quiet" phoneArt="band-data">
          <div className="account-card" role="group" aria-label={translate("当前账号")}>
            <LearnerDrop portrait={portrait} sign={sign} size={76} />
            <div>
              <h2>{name}</h2>
              <p className="secondary">{email || translate("邮箱账号")}</p>
              <Tag tone="green">{choose("已登录", "Signed in")}</Tag>
            </div>
          </div>
        </TallPanel>
        <>
          <Button to="/learn">{choose("继续学习", "Continue learning")}</Button>
          <ul>
            {summary && (
              <SettingsRow icon="sync" to="/account/settings/sync" id="account-sync">
                {summary === syncNeedsCare ? <strong>{translate(summary)}</strong> : translate(summary)}
              </SettingsRow>
            )}
            <SettingsRow icon="profile" to="/account/settings/profile" id="account-profile">
              {translate("个人资料")}
            </SettingsRow>
            <SettingsRow icon="edit" to="/account/settings/preferences" id="account-preferences">
              {translate("问卷与偏好")}
            </SettingsRow>
            <SettingsRow icon="download" to="/account/settings/data" id="account-data">
              {translate("数据与安全")}
            </SettingsRow>
            <SettingsRow
              icon="arrow"
              to="/account/settings/import"
              id="account-import"
              note={translate("迁入游客记录")}
            >
              {translate("游客记录不会自动合并。")}
            </SettingsRow>
            <SettingsRow icon="book" to="/account/settings/legacy" id="account-legacy">
              {translate("历史设备记录")}
            </SettingsRow>
          </ul>
        </>
      </Columns>
    </div>
  );
}
