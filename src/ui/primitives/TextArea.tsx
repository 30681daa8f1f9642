import type { TextareaHTMLAttributes } from "react";
import { Field, type FieldTexts } from "./Field";
import "./TextArea.css";

type TextAreaProps = FieldTexts &
  Omit<TextareaHTMLAttributes<HTMLTextAreaElement>, "onChange"> & {
    value: string;
    /** Not for a text that can only be copied. */
    onChange?: (value: string) => void;
  };

/** Several lines of text. With a `maxLength` it counts what is written. */
export function TextArea({ label, help, error, onChange, ...area }: TextAreaProps) {
  return (
    <Field label={label} help={help} error={error}>
      {(control) => (
        <div className="field-box text-area">
          <textarea rows={3} {...area} {...control} onChange={(event) => onChange?.(event.currentTarget.value)} />
          {area.maxLength !== undefined && (
            <small aria-hidden="true">
              {area.value.length}/{area.maxLength}
            </small>
          )}
        </div>
      )}
    </Field>
  );
}
