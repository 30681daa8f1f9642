import { useDeviceSetting, writeDeviceSetting } from "../ui/device/settingsPreferences";
import { Columns, Page, Section } from "../ui/primitives/Page";
import { TallPanel } from "../ui/primitives/Panel";
import { Segmented } from "../ui/primitives/Segmented";
import { useInterfaceText } from "../ui/text/interfaceText";

/** The first screen while the pages are being built: what Strivana will be, and the settings that already work. */
export function AppRoot() {
  const translate = useInterfaceText();
  const theme = useDeviceSetting("theme");
  const language = useDeviceSetting("language");
  return (
    <Page>
      <Columns widths="440px 1fr">
        <TallPanel art="learning-hero" phoneArt="learning-hero">
          <h1>{translate("从第一张期权合约学起")}</h1>
          <p>{translate("每天一小节，先看懂，再用模拟资金试一试。")}</p>
        </TallPanel>
        <main>
          <Section title={translate("课程正在准备")}>
            <p>{translate("学习页面还在搭建。界面的主题和语言已经可以选择，并保存在这台设备上。")}</p>
          </Section>
          <Section title={translate("主题")}>
            <Segmented
              label={translate("主题")}
              value={theme}
              onChange={(value) => writeDeviceSetting("theme", value)}
              options={[
                { value: "light", label: translate("浅色") },
                { value: "dark", label: translate("深色") },
              ]}
            />
          </Section>
          <Section title={translate("语言")}>
            <Segmented
              label={translate("语言")}
              value={language}
              onChange={(value) => writeDeviceSetting("language", value)}
              options={[
                { value: "zh", label: translate("中文") },
                { value: "system", label: translate("跟随系统") },
                { value: "en", label: "English" },
              ]}
            />
          </Section>
        </main>
      </Columns>
    </Page>
  );
}
