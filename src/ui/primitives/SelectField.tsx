import type { SelectHTMLAttributes } from "react";
import { Icon } from "../icons/Icon";
import { Field, type FieldTexts } from "./Field";
import type { Option, OptionGroup } from "./option";
import { VerdictMark } from "./VerdictMark";
import "./SelectField.css";

type SelectFieldProps<Value extends string> = FieldTexts &
  Omit<SelectHTMLAttributes<HTMLSelectElement>, "onChange"> & {
    options: readonly (Option<Value> | OptionGroup<Value>)[];
    value: Value;
    onChange: (value: Value) => void;
    /** What a check found for the chosen option. */
    verdict?: "right" | "wrong" | undefined;
  };

export function SelectField<Value extends string>({
  label,
  help,
  error,
  options,
  onChange,
  verdict,
  ...select
}: SelectFieldProps<Value>) {
  const chosen = options
    .flatMap((option) => ("options" in option ? option.options : option))
    .find(({ value }) => value === select.value);
  return (
    <Field label={label} help={help} error={error}>
      {(control) => (
        <div className="field-box select-box" data-chosen={chosen?.label} data-verdict={verdict}>
          {verdict && <VerdictMark verdict={verdict} />}
          <select
            // Said out loud: Chromium calls a required list wrong as long as nothing is chosen.
            aria-invalid={verdict === "wrong"}
            {...select}
            {...control}
            onChange={(event) => onChange(event.currentTarget.value as Value)}
          >
            {options.map((option) =>
              "options" in option ? (
                <optgroup key={option.label} label={option.label}>
                  {option.options.map(optionElement)}
                </optgroup>
              ) : (
                optionElement(option)
              ),
            )}
          </select>
          <Icon name="chevronDown" size={20} />
        </div>
      )}
    </Field>
  );
}

function optionElement({ value, label }: Option) {
  return (
    <option key={value} value={value}>
      {label}
    </option>
  );
}
