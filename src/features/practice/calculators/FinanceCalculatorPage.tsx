import { type ReactNode, useState } from "react";
import { errorText } from "../../../domain/base/errorText";
import { modelDollars } from "../../../domain/options/dollarTexts";
import { type CalculatorInput, projectMoney } from "../../../domain/practice/calculators";
import type { GrowthProjection, SavingsPlan } from "../../../domain/practice/moneyGrowth";
import { useAnnouncement } from "../../../ui/feedback/Announcer";
import { useChangePulse } from "../../../ui/motion/useChangePulse";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Alert } from "../../../ui/primitives/Feedback";
import { InputList } from "../../../ui/primitives/FieldLists";
import { KeyFigure } from "../../../ui/primitives/KeyFigure";
import { Metric, MetricList } from "../../../ui/primitives/MetricList";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { LabField } from "../../../ui/primitives/LabField";
import { CalculatorPage } from "./CalculatorPage";
import { FinanceRecordSave } from "./FinanceRecordSave";
import { YearBars, YearTable } from "./YearBars";
import "./FinanceCalculatorPage.css";

const fields = {
  initial: { label: "初始金额", step: 100, max: 1e12 },
  monthly: { label: "每月投入", step: 10, max: 1e12 },
  goal: { label: "储蓄目标", step: 100, max: 1e12 },
  rate: { label: "年利率 (%)", step: 0.1, max: 100 },
  age: { label: "当前年龄", step: 1, max: 100 },
  retirement: { label: "目标退休年龄", step: 1, max: 100 },
  years: { label: "年数", step: 1, max: 100 },
};
const fieldsOf = {
  compound: ["initial", "monthly", "rate", "years"],
  savings: ["initial", "goal", "rate", "years"],
  retirement: ["initial", "monthly", "rate", "age", "retirement"],
} as const;

type FinanceCalculatorPageProps = {
  /** What it begins with. */
  input: CalculatorInput;
  /** Stands under the result. */
  children: ReactNode;
};

/** Savings, loans to oneself and pensions: the result follows each key. */
export function FinanceCalculatorPage({ input: start, children }: FinanceCalculatorPageProps) {
  const translate = useInterfaceText();
  const [input, setInput] = useState(start);
  const kind = start.calculatorKind as keyof typeof fieldsOf;
  const { projection, problem } = attempt(input);
  const pulse = useChangePulse<HTMLDivElement>(input);
  // Not while a field is being typed anew.
  const outcome = useAnnouncement<HTMLDivElement>(500, true);
  return (
    <CalculatorPage
      kind={kind}
      form={
        <InputList>
          {fieldsOf[kind].map((name) => (
            <LabField
              key={name}
              {...fields[name]}
              label={translate(fields[name].label)}
              value={input[name]}
              onChange={(value) => setInput((before) => ({ ...before, [name]: value }))}
            />
          ))}
        </InputList>
      }
    >
      <section className="calculator-result" aria-label={translate("计算结果")}>
        <div ref={pulse} className="calculator-figures">
          <div ref={outcome}>
            {projection ? <KeyResult projection={projection} /> : <Alert silent>{translate(problem)}</Alert>}
          </div>
          {projection && <Shares projection={projection} />}
        </div>
        {projection && "points" in projection && (
          <>
            <h2>{translate("年度余额")}</h2>
            <YearBars points={projection.points} />
            <YearTable points={projection.points} />
          </>
        )}
      </section>
      <FinanceRecordSave input={input} disabled={!projection} />
      {children}
      <p>
        <OriginLink to="/preferences/bots">{translate("调整学习偏好预设")}</OriginLink>
      </p>
    </CalculatorPage>
  );
}

type Projection = GrowthProjection | SavingsPlan;

function attempt(input: CalculatorInput): { projection?: Projection; problem?: string } {
  try {
    return { projection: projectMoney(input) };
  } catch (error) {
    return { problem: errorText(error, "请检查输入") };
  }
}

function KeyResult({ projection }: { projection: Projection }) {
  const translate = useInterfaceText();
  if ("points" in projection)
    return <KeyFigure size="account" label={translate("预计余额")} value={modelDollars(projection.balance)} />;
  if (!projection.possible) return <p>{translate("请设置大于零的年数")}</p>;
  return <KeyFigure size="account" label={translate("每月需存入")} value={modelDollars(projection.payment)} />;
}

/** What the balance is made of. The swatches are those of the bars. */
function Shares({ projection }: { projection: Projection }) {
  const translate = useInterfaceText();
  const { balance, principal, interest } = projection;
  if ("points" in projection)
    return (
      <dl className="calculator-shares">
        <div>
          <dt data-part="principal">{translate("本金")}</dt>
          <dd>{modelDollars(principal)}</dd>
        </div>
        <div>
          <dt data-part="interest">{translate("利息")}</dt>
          <dd>{modelDollars(interest)}</dd>
        </div>
      </dl>
    );
  return (
    <MetricList>
      <Metric label={translate("预计余额")}>{modelDollars(balance)}</Metric>
      <Metric label={translate("本金")}>{modelDollars(principal)}</Metric>
      <Metric label={translate("利息")}>{modelDollars(interest)}</Metric>
    </MetricList>
  );
}
