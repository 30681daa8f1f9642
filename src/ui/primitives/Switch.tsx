import "./Switch.css";

type SwitchProps = {
  label: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  disabled?: boolean;
};

/** A row that turns something on and off at once. Disabled meanwhile, it still keeps the focus. */
export function Switch({ label, checked, onChange, disabled }: SwitchProps) {
  return (
    <label className="switch" data-belated-press="off">
      <span>{label}</span>
      <input
        type="checkbox"
        role="switch"
        checked={checked}
        aria-disabled={disabled || undefined}
        onChange={(event) => !disabled && onChange(event.currentTarget.checked)}
      />
    </label>
  );
}
