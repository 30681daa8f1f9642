import type { ReactNode } from "react";
import "./Switch.css";

type SwitchProps = {
  label: string;
  /** A line under the label. */
  note?: ReactNode;
  checked: boolean;
  onChange: (checked: boolean) => void;
  disabled?: boolean;
};

/** A row that turns something on and off at once. Disabled meanwhile, it still keeps the focus. */
export function Switch({ label, note, checked, onChange, disabled }: SwitchProps) {
  return (
    <label className="switch">
      <span>
        {label}
        {note && <small className="note">{note}</small>}
      </span>
      <input
        type="checkbox"
        role="switch"
        aria-label={label}
        checked={checked}
        aria-disabled={disabled || undefined}
        onChange={(event) => !disabled && onChange(event.currentTarget.checked)}
      />
    </label>
  );
}
