import type { Option } from "./option";
import { SteadyText } from "./SteadyText";
import "./Chips.css";

type ChipsProps<Value extends string> = {
  label: string;
  options: readonly Option<Value>[];
  value: Value;
  onChange: (value: Value) => void;
};

/** One filter out of many. */
export function Chips<Value extends string>({ label, options, value, onChange }: ChipsProps<Value>) {
  return (
    <div className="chips" role="group" aria-label={label}>
      {options.map((option) => (
        <button
          key={option.value}
          type="button"
          aria-pressed={option.value === value}
          onClick={() => onChange(option.value)}
        >
          <SteadyText>{option.label}</SteadyText>
        </button>
      ))}
    </div>
  );
}

type ActionChipsProps<Value extends string> = {
  label: string;
  options: readonly Option<Value>[];
  onPress: (value: Value) => void;
};

/** Things to do at once, none of which stays chosen. */
export function ActionChips<Value extends string>({ label, options, onPress }: ActionChipsProps<Value>) {
  return (
    <div className="chips" role="group" aria-label={label}>
      {options.map((option) => (
        <button key={option.value} type="button" onClick={() => onPress(option.value)}>
          {option.label}
        </button>
      ))}
    </div>
  );
}
