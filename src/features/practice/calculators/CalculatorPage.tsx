import type { ReactNode } from "react";
import { BackLink } from "../../../ui/navigation/BackLink";
import { Columns, Page } from "../../../ui/primitives/Page";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { ToolCourseBridgeCard } from "../ToolCourseBridgeCard";
import { type CalculatorKind, calculators } from "./calculatorTexts";

type CalculatorPageProps = {
  kind: CalculatorKind;
  form: ReactNode;
  /** The result and what can be done with it. */
  children: ReactNode;
};

/** What all calculators have in common: the numbers at the left, what comes of them at the right. */
export function CalculatorPage({ kind, form, children }: CalculatorPageProps) {
  const translate = useInterfaceText();
  const { title, note } = calculators[kind];
  return (
    <Page>
      <PageHeading
        title={title}
        back={<BackLink fallback="/calculators" fallbackLabel="财务工具" className="back-link" />}
      />
      <p className="note">{translate(note)}</p>
      <Columns widths="400px 1fr" sticky="first">
        <>
          <ToolCourseBridgeCard toolId={kind} />
          {form}
        </>
        <>{children}</>
      </Columns>
    </Page>
  );
}
