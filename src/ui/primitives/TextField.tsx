import type { InputHTMLAttributes, ReactNode } from "react";
import { Icon, type IconName } from "../icons/Icon";
import { Field, type FieldTexts } from "./Field";

type TextFieldProps = FieldTexts &
  Omit<InputHTMLAttributes<HTMLInputElement>, "onChange"> & {
    value: string;
    onChange: (value: string) => void;
    icon?: IconName;
    /** A unit, or a text button such as the one that shows a password. */
    after?: ReactNode;
  };

/** An input with its label. An `inputMode` of numbers makes the value a figure. */
export function TextField({ label, help, error, onChange, icon, after, ...input }: TextFieldProps) {
  const figure = input.inputMode === "decimal" || input.inputMode === "numeric" || undefined;
  return (
    <Field label={label} help={help} error={error}>
      {(control) => (
        <div className="field-box">
          {icon && <Icon name={icon} />}
          <input
            data-figure={figure}
            {...input}
            {...control}
            onChange={(event) => onChange(event.currentTarget.value)}
          />
          {after}
        </div>
      )}
    </Field>
  );
}
