import type { ReactNode } from "react";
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

/** Marks a number that can't be used. What is wrong with it stands where the result was. */
export function LabField({ value, min = 0, max, step = 1, whole = false, ...field }: LabFieldProps) {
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
    />
  );
}
