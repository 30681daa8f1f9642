import type { ReactNode } from "react";
import { Icon } from "../icons/Icon";
import "./Checkbox.css";

type CheckboxProps = {
  children: ReactNode;
  checked: boolean;
  onChange: (checked: boolean) => void;
  disabled?: boolean;
};

export function Checkbox({ children, checked, onChange, disabled }: CheckboxProps) {
  return (
    <label className="checkbox">
      <input
        type="checkbox"
        checked={checked}
        disabled={disabled}
        onChange={(event) => onChange(event.currentTarget.checked)}
      />
      <Icon name="check" size={18} />
      <span>{children}</span>
    </label>
  );
}
