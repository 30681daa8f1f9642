import { type ReactNode, useId } from "react";
import { chooseByKey } from "./choiceKeys";
import type { Option } from "./option";
import { SteadyText } from "./SteadyText";
import "./Tabs.css";

type TabsProps<Value extends string> = {
  label: string;
  options: readonly Option<Value>[];
  value: Value;
  onChange: (value: Value) => void;
  /** What the chosen tab shows. */
  children: ReactNode;
};

export function Tabs<Value extends string>({ label, options, value, onChange, children }: TabsProps<Value>) {
  const id = useId();
  return (
    <div className="tabs">
      <div role="tablist" aria-label={label} onKeyDown={chooseByKey}>
        {options.map((option) => {
          const chosen = option.value === value;
          return (
            <button
              key={option.value}
              type="button"
              role="tab"
              id={`${id}-${option.value}`}
              aria-selected={chosen}
              aria-controls={`${id}-panel`}
              tabIndex={chosen ? 0 : -1}
              onClick={() => onChange(option.value)}
            >
              <SteadyText>{option.label}</SteadyText>
            </button>
          );
        })}
      </div>
      <div role="tabpanel" id={`${id}-panel`} aria-labelledby={`${id}-${value}`}>
        {children}
      </div>
    </div>
  );
}
