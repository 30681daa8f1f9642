import { type KeyboardEvent, useId, useRef } from "react";
import "./Slider.css";

type SliderProps = {
  label: string;
  value: number;
  onChange: (value: number) => void;
  min: number;
  max: number;
  step?: number;
  /** The value as people read it, such as "32%". */
  valueText: string;
  /** What the arrow keys move, where the step is too fine for them. */
  keyStep?: number;
};

export function Slider({ label, value, onChange, min, max, step = 1, valueText, keyStep }: SliderProps) {
  const id = useId();
  const before = useRef(value);
  const moveByKey = (event: KeyboardEvent) => {
    const direction = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 }[event.key];
    if (!direction || !keyStep) return;
    event.preventDefault();
    onChange(Math.min(max, Math.max(min, value + direction * keyStep)));
  };
  return (
    <div className="slider">
      <div>
        <label htmlFor={id}>{label}</label>
        <output htmlFor={id} aria-live="off">
          {valueText}
        </output>
      </div>
      <input
        id={id}
        type="range"
        min={min}
        max={max}
        step={step}
        value={value}
        aria-valuetext={valueText}
        style={{ "--share": (value - min) / Math.max(max - min, Number.EPSILON) } as React.CSSProperties}
        onChange={(event) => onChange(event.currentTarget.valueAsNumber)}
        onKeyDown={moveByKey}
        // A finger that scrolls the page from here has moved it already.
        onPointerDown={() => (before.current = value)}
        onPointerCancel={() => onChange(before.current)}
      />
    </div>
  );
}
