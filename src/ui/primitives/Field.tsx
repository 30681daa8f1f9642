import { type ReactNode, useId } from "react";
import "./Field.css";

export type FieldTexts = {
  label: ReactNode;
  help?: ReactNode;
  /** What is wrong with the value; stands in the help's place. */
  error?: ReactNode;
};

type FieldProps = FieldTexts & {
  /** Draws the control with the attributes that tie it to its label, help and error. */
  children: (control: { id: string; "aria-describedby"?: string; "aria-invalid"?: true }) => ReactNode;
};

/** Leads from a form that was sent in vain to what has to change in it. */
export function focusFirstError(form: HTMLElement): void {
  form.querySelector<HTMLElement>('[aria-invalid="true"]')?.focus();
}

export function Field({ label, help, error, children }: FieldProps) {
  const id = useId();
  const below = error || help;
  return (
    <div className="field">
      <label htmlFor={id}>{label}</label>
      {children({
        id,
        ...(below ? { "aria-describedby": `${id}-below` } : {}),
        ...(error ? { "aria-invalid": true } : {}),
      })}
      {below && (
        <p id={`${id}-below`} className={error ? "field-error" : "note"} role={error ? "alert" : undefined}>
          {below}
        </p>
      )}
    </div>
  );
}
