import { type ComponentProps, useState } from "react";
import { useSpokenSentence } from "../../ui/feedback/Announcer";
import { NumberField } from "../../ui/primitives/NumberField";

type QuantityFieldProps = ComponentProps<typeof NumberField> & {
  /** The smallest quantity, of which all others are multiples. */
  step: number;
  /** An order is on its way. */
  busy: boolean;
  /** What the order comes to. The page shows it below; whoever listens hears it after each change of the quantity. */
  estimate: string;
};

/** How much to trade. While it can't be changed it keeps the focus, for whoever has to correct the number after all. */
export function QuantityField({ step, busy, estimate, onChange, ...field }: QuantityFieldProps) {
  const [isChanged, setChanged] = useState(false);
  useSpokenSentence(isChanged ? estimate : "");
  return (
    <NumberField
      {...field}
      onChange={(quantity, text) => {
        setChanged(true);
        onChange(quantity, text);
      }}
      inputMode={step < 1 ? "decimal" : "numeric"}
      min={step}
      step={step}
      readOnly={busy}
      aria-disabled={busy || undefined}
    />
  );
}
