import { type ReactNode, useId } from "react";
import type { Option } from "./option";
import { SteadyText } from "./SteadyText";
import "./RadioList.css";

type RadioListProps<Value extends string> = {
  label: string;
  /** `note` follows the name in plain type. */
  options: readonly (Option<Value> & { note?: ReactNode })[];
  value: Value | undefined;
  onChange: (value: Value) => void;
  disabled?: boolean;
};

/** A setting with a row for each of its values. */
export function RadioList<Value extends string>({ label, options, value, onChange, disabled }: RadioListProps<Value>) {
  const name = useId();
  return (
    <fieldset className="radio-list" disabled={disabled}>
      <legend>{label}</legend>
      {options.map((option) => (
        <label key={option.value}>
          <span>
            <SteadyText>{option.label}</SteadyText>
            {option.note && <small>{option.note}</small>}
          </span>
          <input
            type="radio"
            name={name}
            value={option.value}
            checked={option.value === value}
            onChange={() => onChange(option.value)}
          />
        </label>
      ))}
    </fieldset>
  );
}
