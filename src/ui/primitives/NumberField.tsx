import { type ComponentProps, type KeyboardEvent, type ReactNode, useState } from "react";
import { typedNumber, typedPercentage } from "../../domain/base/typedNumber";
import { TextField } from "./TextField";

type NumberFieldProps = Omit<ComponentProps<typeof TextField>, "value" | "onChange" | "min" | "max" | "step"> & {
  /** Null stands for an empty field. */
  value: number | null;
  /** Gets NaN for a text that isn't a number. */
  onChange: (value: number, text: string) => void;
  /** What the arrow keys add and take away, within the bounds. Typing is free: the page says what it can't use. */
  step?: number;
  min?: number;
  max?: number;
};

/** Keeps the text as typed, "1." and "12a" included, until the number changes from elsewhere. */
export function NumberField({ value, onChange, step, min = 0, max = Infinity, ...field }: NumberFieldProps) {
  const [typed, setTyped] = useState({ text: textOf(value), value });
  if (!Object.is(typed.value, value)) setTyped({ text: textOf(value), value });

  const write = (text: string) => {
    const number = asksForPercentage(field.label) ? typedPercentage(text) : typedNumber(text);
    setTyped({ text, value: number });
    onChange(number, text);
  };
  const stepByKey = (event: KeyboardEvent) => {
    const direction = { ArrowUp: 1, ArrowDown: -1 }[event.key];
    if (!direction || !step || field.readOnly || value === null || Number.isNaN(value)) return;
    event.preventDefault();
    const next = Number((value + direction * step).toPrecision(12));
    write(String(Math.min(max, Math.max(min, next))));
  };
  return (
    <TextField
      // Phones leave the minus off their keypad for numbers.
      inputMode={min < 0 ? "text" : "decimal"}
      data-figure
      autoComplete="off"
      onKeyDown={stepByKey}
      {...field}
      value={typed.text}
      onChange={write}
    />
  );
}

function asksForPercentage(label: ReactNode): boolean {
  return typeof label === "string" && label.includes("%");
}

/** Nobody wants to read all digits of a number that was calculated. */
function textOf(value: number | null): string {
  return value === null || Number.isNaN(value) ? "" : String(Number(value.toFixed(6)) || value);
}
