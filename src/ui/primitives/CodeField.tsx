import { Field, type FieldTexts } from "./Field";
import "./CodeField.css";

type CodeFieldProps = FieldTexts & {
  value: string;
  onChange: (value: string) => void;
  length?: number;
  disabled?: boolean;
};

/** A code from a mail, in one field so that it can be pasted, with the blanks around it, and filled in by the device. */
export function CodeField({ label, help, error, value, onChange, length = 6, disabled }: CodeFieldProps) {
  return (
    <Field label={label} help={help} error={error}>
      {(control) => (
        <div className="field-box code-field">
          <input
            {...control}
            value={value}
            disabled={disabled}
            inputMode="numeric"
            autoComplete="one-time-code"
            onChange={(event) => onChange(digitsOf(event.currentTarget.value).slice(0, length))}
          />
        </div>
      )}
    </Field>
  );
}

/** Chinese keyboards may write them as wide as characters. */
function digitsOf(typed: string): string {
  return typed.normalize("NFKC").replace(/\D/g, "");
}
