import { hasToolService } from "../../../cloud/services/toolService";
import { storableToolDraft } from "../../../domain/practice/toolDraft";
import { Card } from "../../../ui/primitives/Card";
import { Metric, MetricList } from "../../../ui/primitives/MetricList";
import { Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { Tag } from "../../../ui/primitives/Tag";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { DraftPage } from "../DraftPage";
import { useToolDraft } from "../useToolDraft";
import { ChartImagePreview } from "./ChartImagePreview";
import { LocalPracticeLab } from "./LocalPracticeLab";
import { TestCase } from "./TestCase";

export function TrendAveragesPage() {
  return (
    <DraftPage>
      <TrendAverages />
    </DraftPage>
  );
}

function TrendAverages() {
  const translate = useInterfaceText();
  const tool = useToolDraft("patterns", storableToolDraft);
  return (
    <Page>
      <PageHeading
        eyebrow="TREND AND AVERAGES"
        title="趋势与均线练习"
        subtitle="输入价格序列检查趋势与均价；同时保留图表图片预览和历史识别样例。"
        back={<PageBackLink to="/tools" />}
        right={<Tag>{translate("离线演示")}</Tag>}
      />
      <LocalPracticeLab kind="patterns" tool={tool} />
      <div className="lab-more">
        <ChartImagePreview />
        <div className="stack">
          <TestCase
            title={translate("审计测试案例")}
            about={translate("结果来自虚构 TEST 图表，不会随你选择的图片变化。")}
            show={translate("查看识别样例")}
            hide={translate("收起识别样例")}
          >
            <Tag tone="amber">{translate("75% · 仅测试样例")}</Tag>
            <h3>{translate("上升三角形")}</h3>
            <p>{translate("审计记录中的合成输入结果")}</p>
            <MetricList>
              <Metric label={translate("趋势")}>{translate("看涨")}</Metric>
              <Metric label={translate("阻力位")}>$150</Metric>
              <Metric label={translate("支撑位")}>$100</Metric>
              <Metric label={translate("当前价格")}>{translate("未提供")}</Metric>
            </MetricList>
            <p className="note">
              {translate(
                hasToolService
                  ? "真实图表识别能力和准确率未验证。本演示不生成买卖评级或交易建议。"
                  : "真实图表识别能力和准确率未验证。本演示不生成买卖评级或交易建议；所选图片仅在本机预览。",
              )}
            </p>
          </TestCase>
          {!hasToolService && (
            <Card tone="quiet">
              <h2>{translate("分析服务未接入")}</h2>
              <p>{translate("这页不上传图片、不调用 AI，也不会对你的图表生成识别结果。")}</p>
            </Card>
          )}
        </div>
      </div>
    </Page>
  );
}
