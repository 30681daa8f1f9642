import type { ReactNode } from "react";
import { useInterfaceText } from "../text/interfaceText";
import { NumberField } from "./NumberField";

type LabFieldProps = {
  label: ReactNode;
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max: number;
  /** What the arrow keys add. */
  step?: number;
  /** Contracts come whole. */
  whole?: boolean;
};

/** Marks a number that can't be used, and says which can: on phones, the problem that replaces the result is out of sight. */
export function LabField({ value, min = 0, max, step = 1, whole = false, ...field }: LabFieldProps) {
  const translate = useInterfaceText();
  const wanted = whole ? "请填 {0} 到 {1} 的整数。" : "请填 {0} 到 {1} 的数字。";
  const fits = value >= min && value <= max && (!whole || Number.isInteger(value));
  return (
    <NumberField
      {...field}
      {...(whole && { inputMode: "numeric" })}
      value={value}
      min={min}
      max={max}
      step={step}
      aria-invalid={!fits || undefined}
      help={!fits && translate(wanted, String(min).replace("-", "−"), max.toLocaleString("en-US"))}
    />
  );
}
