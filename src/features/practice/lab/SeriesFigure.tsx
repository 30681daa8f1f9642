import { rangePosition } from "../../../domain/options/modelNumbers";
import { Drawing } from "../../../ui/primitives/Drawing";
import { Facts } from "../../../ui/primitives/Facts";
import { FigureCard } from "../../../ui/primitives/FigureCard";
import { Metric } from "../../../ui/primitives/MetricList";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import "./SeriesFigure.css";

type SeriesFigureProps = {
  title: string;
  values: readonly number[];
  /** What the values are measured against. */
  benchmark?: readonly number[] | undefined;
  format: (value: number) => string;
  /** What the lines and axes are. */
  notes: readonly string[];
  /** Label and value of what the series comes down to. */
  facts: readonly (readonly [label: string, value: string])[];
};

/** A series in the order in which it was entered. */
export function SeriesFigure({ title, values, benchmark, format, notes, facts }: SeriesFigureProps) {
  const translate = useInterfaceText();
  const all = benchmark ? [...values, ...benchmark] : values;
  const [low, high] = [Math.min(...all), Math.max(...all)];
  const path = (series: readonly number[]) =>
    "M" +
    series
      .map((value, index) => {
        const x = 12 + (index / Math.max(1, series.length - 1)) * 296;
        return `${x.toFixed(2)} ${(108 - rangePosition(value, low, high) * 96).toFixed(2)}`;
      })
      .join("L");
  const shape = translate(
    "{0}：从 {1} 到 {2}，最低 {3}，最高 {4}。",
    title,
    ...[values[0]!, values.at(-1)!, Math.min(...values), Math.max(...values)].map((value) => format(value)),
  );
  return (
    <FigureCard
      title={title}
      facts={
        <Facts className="series-facts">
          {facts.map(([label, value]) => (
            <Metric key={label} label={label}>
              {value}
            </Metric>
          ))}
        </Facts>
      }
    >
      <div className="series-drawing">
        <Drawing label={shape} width={320} height={120}>
          <path className="grid" d="M12 12H308M12 108H308" />
          {benchmark && <path className="second-curve" d={path(benchmark)} />}
          <path className="curve" d={path(values)} />
        </Drawing>
        <span aria-hidden="true">{format(high)}</span>
        <span aria-hidden="true">{format(low)}</span>
      </div>
      <div className="meta">
        {notes.map((note) => (
          <p key={note}>{note}</p>
        ))}
      </div>
    </FigureCard>
  );
}
