import { useState } from "react";
import { hasToolService } from "../../../cloud/services/toolService";
import { storableToolDraft } from "../../../domain/practice/toolDraft";
import { Chips } from "../../../ui/primitives/Chips";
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
import { type PriceScenario, priceScenarioTargets } from "./priceScenarioTargets";
import { TestCase } from "./TestCase";

export function PriceScenarioPage() {
  return (
    <DraftPage>
      <PriceScenarios />
    </DraftPage>
  );
}

function PriceScenarios() {
  const translate = useInterfaceText();
  const tool = useToolDraft("scenario", storableToolDraft);
  return (
    <Page>
      <PageHeading
        eyebrow="PRICE SCENARIOS"
        title="价格情景计算"
        subtitle={
          hasToolService
            ? "输入价格与假设做本机计算，也可查看历史 TEST 示例。"
            : "输入价格与假设做本机计算，也可查看历史 TEST 示例。图片仅用于本机预览。"
        }
        back={<PageBackLink to="/tools" />}
        right={<Tag>{translate("离线演示")}</Tag>}
      />
      <LocalPracticeLab kind="scenario" tool={tool} />
      <div className="lab-more">
        <ChartImagePreview />
        <TestCase
          title={translate("内置测试案例")}
          about={translate("审计时使用了虚构 TEST 蜡烛图。按需展开其静态记录；数据与上方图片无关，也没有实时价格。")}
          show={translate("查看测试案例")}
          hide={translate("收起测试案例")}
        >
          <ScenarioSample />
        </TestCase>
      </div>
    </Page>
  );
}

/** What was once written about a made-up chart. It depends on nothing that the learner enters. */
function ScenarioSample() {
  const translate = useInterfaceText();
  const [chosen, setChosen] = useState<PriceScenario>("bullish");
  const { targets, conditions, risks } = priceScenarioTargets[chosen];
  const lists = [
    { title: chosen === "sideways" ? "审计记录中的情景条件" : "审计记录中的触发条件", lines: conditions },
    { title: "审计记录中的风险", lines: risks },
  ];
  return (
    <>
      <Tag>{translate("非行情数据")}</Tag>
      <h3>{translate("情景结果")}</h3>
      <p>{translate("当前价格：未提供 · 合成测试记录")}</p>
      <Chips<PriceScenario>
        label={translate("选择演示情景")}
        value={chosen}
        options={(Object.keys(priceScenarioTargets) as PriceScenario[]).map((value) => ({
          value,
          label: translate(priceScenarioTargets[value].label),
        }))}
        onChange={setChosen}
      />
      <MetricList>
        <Metric label={translate("短期目标区间")}>{targets[0]}</Metric>
        <Metric label={translate("中期目标区间")}>{targets[1]}</Metric>
        <Metric label={translate("长期目标区间")}>{targets[2]}</Metric>
      </MetricList>
      {lists.map(
        ({ title, lines }) =>
          lines.length > 0 && (
            <div key={title}>
              <strong>{translate(title)}</strong>
              <ul>
                {lines.map((line) => (
                  <li key={line}>{translate(line)}</li>
                ))}
              </ul>
            </div>
          ),
      )}
      <p className="note">
        {translate("静态测试输出，不是针对所选图片的分析、价格预测或投资建议；真实准确性未验证。")}
      </p>
    </>
  );
}
