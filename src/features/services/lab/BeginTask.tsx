import type { ReactNode } from "react";
import { Button } from "../../../ui/primitives/Button";
import { useInterfaceText } from "../../../ui/text/interfaceText";

type BeginTaskProps = { disabled: boolean; isUnderstood: boolean; children: ReactNode };

/** Submits a form. On phones, the confirmation that it waits for is out of view. */
export function BeginTask({ disabled, isUnderstood, children }: BeginTaskProps) {
  return (
    <>
      <Button type="submit" disabled={disabled}>
        {children}
      </Button>
      {!isUnderstood && <ConfirmationNote />}
    </>
  );
}

/** Says why a task can't begin yet. */
export function ConfirmationNote() {
  const translate = useInterfaceText();
  return <p className="note">{translate("先勾选页面上方的“我理解……”，才能创建任务。")}</p>;
}
