import { type ReactNode, useId } from "react";
import { chooseByKey } from "./choiceKeys";
import type { Option } from "./option";
import { SteadyText } from "./SteadyText";
import "./Tabs.css";

type TabListProps<Value extends string> = {
  label: string;
  options: readonly Option<Value>[];
  /** None of them is marked while the page shows something else. */
  value: Value | undefined;
  onChange: (value: Value) => void;
  /** Begins the ids of the tabs, and of the panel that they open. */
  id?: string;
};

type TabsProps<Value extends string> = Omit<TabListProps<Value>, "id"> & {
  value: Value;
  /** What the chosen tab shows. */
  children: ReactNode;
};

export function Tabs<Value extends string>({ children, ...list }: TabsProps<Value>) {
  const id = useId();
  return (
    <div className="tabs">
      <TabList {...list} id={id} />
      <div role="tabpanel" id={`${id}-panel`} aria-labelledby={`${id}-${list.value}`}>
        {children}
      </div>
    </div>
  );
}

/** Tabs whose panel is the rest of the page. */
export function TabList<Value extends string>({ label, options, value, onChange, id }: TabListProps<Value>) {
  const hasChosen = options.some((option) => option.value === value);
  return (
    <div className="tab-list" role="tablist" aria-label={label} onKeyDown={chooseByKey}>
      {options.map((option, i) => {
        const chosen = option.value === value;
        return (
          <button
            key={option.value}
            type="button"
            role="tab"
            id={id && `${id}-${option.value}`}
            aria-selected={chosen}
            aria-controls={id && `${id}-panel`}
            tabIndex={chosen || (!hasChosen && i === 0) ? 0 : -1}
            ref={chosen ? showWhole : undefined}
            onClick={() => onChange(option.value)}
          >
            <SteadyText>{option.label}</SteadyText>
          </button>
        );
      })}
    </div>
  );
}

/** The narrowest windows cut the row of tabs off, but not the chosen one. */
function showWhole(tab: HTMLElement | null): void {
  const row = tab?.parentElement;
  if (!row) return;
  const [shown, seen] = [tab.getBoundingClientRect(), row.getBoundingClientRect()];
  row.scrollLeft += Math.max(0, shown.right - seen.right) + Math.min(0, shown.left - seen.left);
}
