import { type FormEvent, type ReactNode, useRef, useState } from "react";
import { errorText } from "../../../domain/base/errorText";
import { modelDollars } from "../../../domain/options/dollarTexts";
import { type CalculatorInput, defaultCalculatorInput } from "../../../domain/practice/calculators";
import {
  type ClaimEstimate,
  estimateSocialSecurityClaims,
  formatAgeMonths,
  type SocialSecurityInput,
} from "../../../domain/practice/socialSecurity";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { useWideWindow } from "../../../ui/device/useWideWindow";
import { useFeedbackTrigger } from "../../../ui/feedback/useFeedbackTrigger";
import { useChangePulse } from "../../../ui/motion/useChangePulse";
import { Button } from "../../../ui/primitives/Button";
import { Details } from "../../../ui/primitives/Details";
import { Alert } from "../../../ui/primitives/Feedback";
import { InputList } from "../../../ui/primitives/FieldLists";
import { KeyFigure } from "../../../ui/primitives/KeyFigure";
import { Metric, MetricList } from "../../../ui/primitives/MetricList";
import { SelectField } from "../../../ui/primitives/SelectField";
import { TextField } from "../../../ui/primitives/TextField";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { WholeWords } from "../../../ui/text/WholeWords";
import { LabField } from "../../../ui/primitives/LabField";
import { CalculatorPage } from "./CalculatorPage";
import { ClaimMonths } from "./ClaimMonths";
import { ClaimTable } from "./ClaimTable";
import { FinanceRecordSave } from "./FinanceRecordSave";
import "./SocialSecurityPage.css";

type SocialSecurityPageProps = {
  /** What it begins with. */
  input: CalculatorInput;
  /** Stands under the result. */
  children: ReactNode;
};

type Outcome = { estimate: ClaimEstimate; chosen: number } | { problem: string };

/** Compares the months in which an American can begin to draw the old-age benefit. */
export function SocialSecurityPage({ input: start, children }: SocialSecurityPageProps) {
  const translate = useInterfaceText();
  const isWide = useWideWindow();
  const arm = useFeedbackTrigger();
  const result = useRef<HTMLElement>(null);
  const [social, setSocial] = useState(start.social);
  const [outcome, setOutcome] = useState<Outcome>();

  const edit = (patch: Partial<SocialSecurityInput>) => {
    setSocial((before) => ({ ...before, ...patch }));
    setOutcome(undefined);
  };
  const compute = (event: FormEvent) => {
    event.preventDefault();
    try {
      const estimate = estimateSocialSecurityClaims(social);
      if (!outcome || "problem" in outcome) arm(false)("tool");
      setOutcome({ estimate, chosen: estimate.best.month });
      if (!isWide) requestAnimationFrame(() => result.current?.scrollIntoView());
    } catch (error) {
      setOutcome({ problem: errorText(error, "请检查输入") });
    }
  };
  return (
    <CalculatorPage
      kind="social-security"
      form={
        <form className="stack" noValidate onSubmit={compute}>
          <SocialFields social={social} onEdit={edit} />
          <div className="form-actions">
            <Button type="submit">{translate("计算领取方案")}</Button>
            <Button variant="text" onClick={() => edit(defaultCalculatorInput.social)}>
              {translate("重置")}
            </Button>
          </div>
          {outcome && "problem" in outcome && <Alert>{translate(outcome.problem)}</Alert>}
        </form>
      }
    >
      {outcome && "estimate" in outcome && (
        <section ref={result} className="claim-result">
          <ClaimResult {...outcome} onChoose={(chosen) => setOutcome({ ...outcome, chosen })} />
          <FinanceRecordSave isSecondary input={{ ...start, social }} />
        </section>
      )}
      {children}
    </CalculatorPage>
  );
}

type SocialFieldsProps = { social: SocialSecurityInput; onEdit: (patch: Partial<SocialSecurityInput>) => void };

function SocialFields({ social, onEdit }: SocialFieldsProps) {
  const translate = useInterfaceText();
  const { dob, pia, sex, mode, endAge, discount } = social;
  return (
    <InputList>
      <TextField
        label={translate("出生日期")}
        type="date"
        min="1943-01-01"
        max="2100-12-31"
        value={dob}
        onChange={(value) => onEdit({ dob: value })}
      />
      <LabField
        label={<WholeWords>{translate("完全退休年龄的月福利 (USD)")}</WholeWords>}
        step={100}
        max={20_000}
        value={pia}
        onChange={(value) => onEdit({ pia: value })}
      />
      <SelectField
        label={translate("生命表性别")}
        disabled={mode === "fixed"}
        options={[
          { value: "0", label: translate("男性") },
          { value: "1", label: translate("女性") },
        ]}
        value={`${sex}`}
        onChange={(value) => onEdit({ sex: value === "1" ? 1 : 0 })}
      />
      <SelectField
        label={translate("寿命假设")}
        options={[
          { value: "ssa", label: translate("SSA 生命表") },
          { value: "fixed", label: translate("固定寿命") },
        ]}
        value={mode}
        // An age that can't be seen can't be corrected.
        onChange={(value) => onEdit({ mode: value, endAge: defaultCalculatorInput.social.endAge })}
      />
      {mode === "fixed" && (
        <LabField
          label={translate("固定寿命 (岁)")}
          step={1}
          min={70}
          max={120}
          value={endAge}
          onChange={(value) => onEdit({ endAge: value })}
        />
      )}
      <LabField
        label={translate("年折现率 (%)")}
        step={0.1}
        max={20}
        value={discount}
        onChange={(value) => onEdit({ discount: value })}
      />
    </InputList>
  );
}

type ClaimResultProps = { estimate: ClaimEstimate; chosen: number; onChoose: (month: number) => void };

function ClaimResult({ estimate, chosen, onChoose }: ClaimResultProps) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const isWide = useWideWindow();
  const pulse = useChangePulse<HTMLDivElement>(chosen);
  const choose = useTextChoice();
  const { best, annual, filingDate } = estimate;
  const age = compose(formatAgeMonths(best.month));
  return (
    <>
      <div ref={pulse}>
        <KeyFigure size="account" label={translate("最高估算现值")} value={modelDollars(best.pv)}>
          {choose(`${age}（${filingDate(best.month)}）`, `${age} (${filingDate(best.month)})`)}
        </KeyFigure>
      </div>
      <ClaimMonths estimate={estimate} chosen={chosen} onChoose={onChoose} />
      <ClaimTable estimate={estimate} chosen={chosen} />
      <Details summary={translate("最佳方案年度领取示例")} open={isWide}>
        <MetricList>
          {annual.map(({ year, onward, amount }) => (
            <Metric key={year} label={onward ? translate("{0} 起的完整年度", year) : year}>
              {modelDollars(amount)}
            </Metric>
          ))}
        </MetricList>
      </Details>
    </>
  );
}
