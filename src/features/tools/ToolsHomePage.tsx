import { useTextChoice } from "../../ui/device/settingsPreferences";
import { IconButton } from "../../ui/primitives/IconButton";
import { Page, Section } from "../../ui/primitives/Page";
import { SettingsGroup, SettingsRow } from "../../ui/primitives/SettingsRow";
import { ToolCard } from "./ToolCard";
import { OptionsAnalysisHero } from "../options/OptionsAnalysisHero";
import { PayoffStrip } from "./PayoffStrip";
import { labs, toolGroups } from "./toolList";
import "./ToolsHomePage.css";

/** Every tool in reach: the experiments first, the others as a quiet list. */
export function ToolsHomePage() {
  const choose = useTextChoice();
  return (
    <Page>
      <OptionsAnalysisHero />
      <Section
        title={choose("期权实验", "Options labs")}
        right={
          <IconButton to="/records" icon="calendar" variant="plain" label={choose("查看工具历史", "Tool history")} />
        }
      >
        <div className="tools-labs">
          {labs(choose).map(({ to, picture, name, use }) => (
            <ToolCard key={name} to={to} title={name} picture={picture === "payoffs" ? <PayoffStrip /> : picture}>
              {use}
            </ToolCard>
          ))}
        </div>
      </Section>
      <div className="tools-others">
        {toolGroups(choose).map(({ title, tools }) => (
          <SettingsGroup key={title} title={title}>
            {tools.map(({ to, icon, name, use }) => (
              <SettingsRow key={name} to={to} icon={icon} use={use}>
                {name}
              </SettingsRow>
            ))}
          </SettingsGroup>
        ))}
      </div>
    </Page>
  );
}
