import { compareLabReplays, type LabTask } from "../../../domain/services/labTask";
import { Facts } from "../../../ui/primitives/Facts";
import { Metric } from "../../../ui/primitives/MetricList";
import { Tag } from "../../../ui/primitives/Tag";
import { factSeparator, useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { titleOf } from "./LabTaskEntry";
import { signed } from "./LabTaskResultView";

type ReplayComparisonProps = { first: LabTask; second: LabTask };

/** How the second replay differs, and whether the rule alone can be the reason. */
export function ReplayComparison({ first, second }: ReplayComparisonProps) {
  const translate = useInterfaceText();
  const { sameDataset, sameRuleVersion, sameInputs, ...differences } = compareLabReplays(first, second);
  const { returnDifference, drawdownDifference, feesDifference } = differences;
  // Two replays may have the same rule. Their times tell them apart, as in the list.
  const named = (task: LabTask) => [titleOf(task, translate), localTime(task.updatedAt)].join(factSeparator);
  const tags = [
    [sameDataset, sameDataset ? "数据相同" : "数据不同，不能直接归因于规则"],
    [sameRuleVersion, sameRuleVersion ? "规则版本相同" : "规则版本不同"],
    [sameInputs, sameInputs ? "完整输入相同" : "完整输入不同"],
  ] as const;
  return (
    <section className="lab-comparison" aria-label={translate("两次教育回放对比")} ref={bringIntoView}>
      <h2>{translate("两次教育回放对比")}</h2>
      <p className="row">
        {tags.map(([isSame, text]) => (
          <Tag key={text} tone={isSame ? "green" : "neutral"}>
            {translate(text)}
          </Tag>
        ))}
      </p>
      <div className="secondary">
        <p>{translate("第一项：{0}", named(first))}</p>
        <p>{translate("第二项：{0}", named(second))}</p>
      </div>
      <p className="secondary">{translate("第二项相对第一项：")}</p>
      <Facts className="lab-figures">
        <Metric label={translate("收益率变化")}>
          {signed(returnDifference)} <small>{translate("个百分点")}</small>
        </Metric>
        <Metric label={translate("最大回撤变化")}>
          {signed(drawdownDifference)} <small>{translate("个百分点")}</small>
        </Metric>
        <Metric label={translate("费用变化")}>{signed(feesDifference)}</Metric>
      </Facts>
      <p className="note">{translate("历史规则演算不预测未来收益，也不自动替换账户或 Bot 偏好。")}</p>
      <p className="note">{translate("要比较别的，先取消上面的一个勾选。")}</p>
    </section>
  );
}

function bringIntoView(comparison: HTMLElement | null) {
  comparison?.scrollIntoView({ block: "nearest" });
}
