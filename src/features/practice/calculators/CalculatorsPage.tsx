import { useState } from "react";
import { useParams } from "react-router";
import { defaultCalculatorInput } from "../../../domain/practice/calculators";
import type { FinanceRun } from "../../../domain/practice/practiceRun";
import type { LocalActivity } from "../../../domain/practice/localActivities";
import { useAppState } from "../../../state/appState";
import { BackLink } from "../../../ui/navigation/BackLink";
import { useQueryParameter } from "../../../ui/navigation/useQueryParameter";
import { Page } from "../../../ui/primitives/Page";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { DraftPage } from "../DraftPage";
import { type CalculatorKind, calculatorKinds } from "./calculatorTexts";
import { FinanceCalculatorPage } from "./FinanceCalculatorPage";
import { SavedSnapshot } from "./SavedSnapshot";
import { SocialSecurityPage } from "./SocialSecurityPage";

/** The calculator that the address names, with the numbers of a saved record when it names one. */
export function CalculatorsPage() {
  const { kind: name } = useParams();
  const [recordId] = useQueryParameter("record");
  const kind = calculatorKinds.find((one) => one === name);
  if (!kind)
    return (
      <Page>
        <PageHeading
          title="没有此计算器"
          back={<BackLink fallback="/calculators" fallbackLabel="返回金融工具" className="back-link" />}
        />
      </Page>
    );
  return (
    <DraftPage>
      <Calculator key={`${kind} ${recordId}`} kind={kind} recordId={recordId} />
    </DraftPage>
  );
}

type CalculatorProps = { kind: CalculatorKind; recordId: string | null };

function Calculator({ kind, recordId }: CalculatorProps) {
  const translate = useInterfaceText();
  const { localActivities } = useAppState();
  const isThere = localActivities.some(({ id }) => id === recordId);
  // Of the opening: every save gives the records new objects, and none may wipe what the learner types.
  const [run] = useState(() => savedRun(localActivities, recordId, kind));
  const [input] = useState(() => run?.input ?? { ...defaultCalculatorInput, calculatorKind: kind });
  const CalculatorPage = kind === "social-security" ? SocialSecurityPage : FinanceCalculatorPage;
  return (
    <CalculatorPage input={input}>
      {run && isThere && <SavedSnapshot run={run} />}
      {recordId !== null && !run && <p role="status">{translate("此记录已删除或类型不符，显示默认输入。")}</p>}
    </CalculatorPage>
  );
}

function savedRun(
  activities: readonly LocalActivity[],
  recordId: string | null,
  kind: CalculatorKind,
): FinanceRun | undefined {
  const run = activities.find(({ id }) => id === recordId)?.run;
  return run?.kind === "finance" && run.input.calculatorKind === kind ? run : undefined;
}
