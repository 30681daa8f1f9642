import { settings } from "../../platform/settings/builtSettings";
import { BackControl } from "../../ui/navigation/BackControl";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { Tag } from "../../ui/primitives/Tag";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Stands at the addresses of tools that were announced and aren't there yet. */
export function ToolComingSoonPage() {
  const translate = useInterfaceText();
  return (
    <Page width="setting">
      <PageHeading
        title="功能正在准备中"
        back={
          <BackControl to="/tools" className="back-link">
            返回工具
          </BackControl>
        }
      />
      <Card>
        <div>
          <Tag tone="purple">{translate("待开放")}</Tag>
        </div>
        <p>{translate("这项工具正在开发中，开放后即可在这里使用。")}</p>
        <p>
          {translate(
            settings.readsCharts
              ? "现在可以上传图表或选择资产，生成期权分析报告。"
              : "现在可以选择资产，生成期权分析报告。",
          )}
        </p>
        <Button to="/tools/analyze">{translate("打开图表与期权分析")}</Button>
      </Card>
    </Page>
  );
}
