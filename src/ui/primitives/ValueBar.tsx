import "./Amount.css";
import "./ValueBar.css";

type ValueBarProps = {
  from: number;
  to: number;
  /** The value of a full bar. All bars that are compared share it. */
  scale: number;
  /** Alone under two figures instead of in a table. */
  broad?: boolean;
};

/** What stays of a value is cloth, what goes or comes is threads. The figures beside it say the same. */
export function ValueBar({ from, to, scale, broad = false }: ValueBarProps) {
  const share = (value: number) => `${scale > 0 ? (100 * value) / scale : 0}%`;
  return (
    <div className="value-bar" data-broad={broad || undefined} aria-hidden="true">
      <span style={{ width: share(Math.min(from, to)) }} />
      <span className={to < from ? "loss" : "gain"} style={{ width: share(Math.abs(to - from)) }} />
    </div>
  );
}
