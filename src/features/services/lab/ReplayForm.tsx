import { useState } from "react";
import { errorText } from "../../../domain/base/errorText";
import { type PracticeStrategy, practiceRuleProfiles } from "../../../domain/practice/ruleSimulator";
import { parseClosingPrices } from "../../../domain/prices/trendMetrics";
import { labRuleVersion, labTaskInput } from "../../../domain/services/labTask";
import { Alert } from "../../../ui/primitives/Feedback";
import { InputList } from "../../../ui/primitives/FieldLists";
import { LabField } from "../../../ui/primitives/LabField";
import { SelectField } from "../../../ui/primitives/SelectField";
import { TextArea } from "../../../ui/primitives/TextArea";
import { TextField } from "../../../ui/primitives/TextField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { BeginTask } from "./BeginTask";
import type { LabFormProps } from "./RetrievalForm";

const strategies = Object.keys(practiceRuleProfiles) as PracticeStrategy[];

/** Runs the learner's prices by one of the practice rules. */
export function ReplayForm({ isUnderstood, mayBegin, onSubmit }: LabFormProps) {
  const translate = useInterfaceText();
  const [strategy, setStrategy] = useState<PracticeStrategy>("rex");
  const [datasetLabel, setLabel] = useState("");
  const [prices, setPrices] = useState("");
  const [costs, setCosts] = useState({ initialCash: 10_000, feeBps: 10, slippageBps: 5 });
  const [problem, setProblem] = useState("");
  const canSubmit = mayBegin && prices.trim() !== "" && datasetLabel.trim() !== "";

  const submit = () => {
    try {
      const input = labTaskInput({
        kind: "bot-replay",
        strategy,
        prices: parseClosingPrices(prices),
        ...costs,
        datasetLabel,
      });
      if (!input) throw new Error("请核对问题、价格序列和规则参数。");
      setProblem("");
      void onSubmit(input);
    } catch (error) {
      setProblem(errorText(error, "价格格式无效。"));
    }
  };
  return (
    <form
      className="stack"
      noValidate
      onSubmit={(event) => {
        event.preventDefault();
        if (canSubmit) submit();
      }}
    >
      <SelectField
        label={translate("练习规则")}
        value={strategy}
        options={strategies.map((value) => ({ value, label: translate(practiceRuleProfiles[value].label) }))}
        help={translate(practiceRuleProfiles[strategy].rule)}
        onChange={setStrategy}
      />
      <TextField
        label={translate("数据来源说明")}
        placeholder={translate("例如：我输入的教育测试价格，不是实时行情")}
        maxLength={100}
        autoComplete="off"
        value={datasetLabel}
        onChange={setLabel}
      />
      <TextArea
        label={translate("5–2000 个正收盘价")}
        rows={4}
        spellCheck={false}
        autoComplete="off"
        value={prices}
        onChange={setPrices}
      />
      <InputList>
        <LabField
          label={translate("初始练习资金")}
          min={1}
          max={100_000_000}
          step={1000}
          value={costs.initialCash}
          onChange={(initialCash) => setCosts({ ...costs, initialCash })}
        />
        <LabField
          label={translate("费用 bps")}
          max={100}
          value={costs.feeBps}
          onChange={(feeBps) => setCosts({ ...costs, feeBps })}
        />
        <LabField
          label={translate("滑点 bps")}
          max={500}
          value={costs.slippageBps}
          onChange={(slippageBps) => setCosts({ ...costs, slippageBps })}
        />
      </InputList>
      {problem && <Alert>{translate(problem)}</Alert>}
      <BeginTask disabled={!canSubmit} isUnderstood={isUnderstood}>
        {translate("创建教育回放任务")}
      </BeginTask>
      <p className="note">
        {translate(
          "规则版本：{0}。输入收盘观察值，信号只使用之前的数据，下一观察值执行；含费用、滑点及买入持有基准。",
          labRuleVersion,
        )}
      </p>
    </form>
  );
}
