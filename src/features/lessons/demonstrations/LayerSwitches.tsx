/*
 * Provides a labelled group and the toggle buttons that go in it. Neither part holds state: the
 * owner passes `shown` down and stores what `onChange` reports.
 */
import type { ReactNode } from "react";
import "../../../ui/primitives/Chips.css";

/** Buttons that show and hide what lies over a figure. */
export function LayerSwitches({ label, children }: { label: string; children: ReactNode }) {
  return (
    <div className="chips layer-switches" role="group" aria-label={label}>
      {children}
    </div>
  );
}

type LayerSwitchProps = { shown: boolean; onChange: (shown: boolean) => void; children: ReactNode };

export function LayerSwitch({ shown, onChange, children }: LayerSwitchProps) {
  // `onChange` receives the state wanted next, not the click event, so a state setter can be
  // passed as it is.
  return (
    <button type="button" aria-pressed={shown} onClick={() => onChange(!shown)}>
      {children}
    </button>
  );
}
