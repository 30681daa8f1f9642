import type { ComponentProps } from "react";
import { NumberField } from "../../ui/primitives/NumberField";

type QuantityFieldProps = ComponentProps<typeof NumberField> & {
  /** The smallest quantity, of which all others are multiples. */
  step: number;
  /** An order is on its way. */
  busy: boolean;
};

/** How much to trade. While it can't be changed it keeps the focus, for whoever has to correct the number after all. */
export function QuantityField({ step, busy, ...field }: QuantityFieldProps) {
  return (
    <NumberField
      {...field}
      inputMode={step < 1 ? "decimal" : "numeric"}
      min={step}
      step={step}
      readOnly={busy}
      aria-disabled={busy || undefined}
    />
  );
}
