import { WholeWords } from "../text/WholeWords";
import { refuse } from "./Button";
import { chooseByKey } from "./choiceKeys";
import type { NamedOption } from "./option";
import "./Segmented.css";

type SegmentedProps<Value extends string> = {
  label: string;
  options: readonly NamedOption<Value>[];
  value: Value;
  disabled?: boolean;
  onChange: (value: Value) => void;
};

/** Two or three views of one thing. Different contents take tabs. */
export function Segmented<Value extends string>({
  label,
  options,
  value,
  disabled = false,
  onChange,
}: SegmentedProps<Value>) {
  return (
    <div className="segmented" role="group" aria-label={label} onKeyDown={chooseByKey}>
      {options.map((option) => (
        <button
          key={option.value}
          type="button"
          aria-label={option.name}
          aria-pressed={option.value === value}
          aria-disabled={disabled || undefined}
          onClick={disabled ? refuse : () => onChange(option.value)}
        >
          <WholeWords>{option.label}</WholeWords>
        </button>
      ))}
    </div>
  );
}
