import type { PracticeStrategy } from "../../../domain/practice/ruleSimulator";
import { defaultScenarioInput, storableToolDraft } from "../../../domain/practice/toolDraft";
import { editToolDraft } from "../../../domain/practice/toolWorkspace";
import { Button } from "../../../ui/primitives/Button";
import { Card } from "../../../ui/primitives/Card";
import { ChoiceCard, ChoiceList } from "../../../ui/primitives/ChoiceCard";
import { Alert } from "../../../ui/primitives/Feedback";
import { Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { Status } from "../../../ui/primitives/Status";
import { Tag } from "../../../ui/primitives/Tag";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { DraftPage } from "../DraftPage";
import { useToolDraft } from "../useToolDraft";
import { LocalPracticeLab, restoreProblems } from "./LocalPracticeLab";
import "./RuleSimulatorPage.css";

const rules: Readonly<Record<PracticeStrategy, { readonly name: string; readonly about: string }>> = {
  rex: { name: "Rex", about: "三期动量规则；60%仓位，8%回撤退出阈值。" },
  maya: { name: "Maya", about: "固定35%仓位；5%回撤退出阈值。" },
  byte: { name: "Byte", about: "三/五期均线规则；20%仓位，3%回撤退出阈值。" },
};

export function RuleSimulatorPage() {
  return (
    <DraftPage>
      <RuleSimulator />
    </DraftPage>
  );
}

function RuleSimulator() {
  const translate = useInterfaceText();
  const tool = useToolDraft("simulator", storableToolDraft);
  const { draft, change, restored } = tool;
  return (
    <Page>
      <PageHeading
        eyebrow="RULE-BASED SIMULATOR"
        title="选择交易规则"
        subtitle="选择参考角色后，用本 App 定义的规则运行本机纸面练习。"
        back={<PageBackLink to="/tools" />}
        right={<Tag>{translate("本机练习")}</Tag>}
      />
      <div className="stack simulator-rules">
        <p className="secondary">{translate("选择一个角色，查看本 App 为练习定义的规则，再运行价格序列模拟。")}</p>
        <ChoiceList label={translate("选择交易代理")}>
          {(Object.keys(rules) as PracticeStrategy[]).map((strategy) => (
            <ChoiceCard
              key={strategy}
              sign={rules[strategy].name[0]}
              chosen={draft?.strategy === strategy}
              onClick={() => change((before = defaultScenarioInput) => editToolDraft(before, { strategy }))}
            >
              <strong>{rules[strategy].name}</strong>
              <small>
                {translate(rules[strategy].about)
                  .split(/(?<=[；;])/)
                  .map((clause) => (
                    <span key={clause}>{clause}</span>
                  ))}
              </small>
            </ChoiceCard>
          ))}
        </ChoiceList>
        {draft ? (
          <Status>{translate("已选择 {0}。可在下方运行本机纸面练习。", rules[draft.strategy].name)}</Status>
        ) : (
          <>
            {restored && <Alert>{translate(restoreProblems[restored])}</Alert>}
            <Button disabled>{translate("请选择代理")}</Button>
          </>
        )}
      </div>
      {draft && <LocalPracticeLab key={draft.strategy} kind="simulator" tool={tool} />}
      <Card tone="quiet">
        <h2>{translate("资金安全边界")}</h2>
        <p>{translate("本机练习仅使用你输入的价格与假设资金，结果不会修改组合账户或发出真实订单。")}</p>
      </Card>
    </Page>
  );
}
