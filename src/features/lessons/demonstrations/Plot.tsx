import { useInterfaceText } from "../../../ui/text/interfaceText";

export type Point = readonly [x: number, y: number];

/** Points written as in SVG: `22,139 40,123`. */
export function pointsOf(text: string): Point[] {
  return text.split(" ").map((pair) => {
    const [x = 0, y = 0] = pair.split(",").map(Number);
    return [x, y];
  });
}

interface Box {
  readonly left: number;
  readonly right: number;
  readonly top: number;
  readonly bottom: number;
}

interface SeriesBox extends Box {
  readonly samples: number;
  readonly min: number;
  readonly max: number;
}

/** Places the samples of a series in their box, from edge to edge. */
export function seriesScale({ left, right, top, bottom, samples, min, max }: SeriesBox) {
  const x = (sample: number) => left + (sample / (samples - 1)) * (right - left);
  const y = (value: number) => bottom - ((value - min) / (max - min)) * (bottom - top);
  const line = (values: readonly number[], first = 0): Point[] => values.map((value, i) => [x(first + i), y(value)]);
  return { left, right, top, bottom, x, y, line };
}

export type SeriesScale = ReturnType<typeof seriesScale>;

/** Names the time axis at its right end. */
export function TimeAxis({ at: [x, y], children }: { at: Point; children: string }) {
  return (
    <text className="plot-end" x={x} y={y}>
      {children}
    </text>
  );
}

type ValueGridProps = { scale: SeriesScale; values: readonly number[]; midline?: number };

/** Values at the left of a series, each with its line, and the two axes. */
export function ValueGrid({ scale, values, midline }: ValueGridProps) {
  const { left, right, y } = scale;
  return (
    <>
      {values.map((value) => (
        <g key={value}>
          <path className={value === midline ? "zero" : "grid"} d={`M${left} ${y(value)}H${right}`} />
          <text className="plot-end" x={left - 4} y={y(value) + 3}>
            {value}
          </text>
        </g>
      ))}
      <Axes box={scale} />
    </>
  );
}

export interface PriceZone {
  readonly id: "support" | "resistance";
  readonly label: string;
  readonly low: number;
  readonly high: number;
  /** Where the price leaves room for the label. */
  readonly labelAt: "left" | "right";
}

/** A range of prices across the plot: where sellers were, or buyers. */
export function Zone({ scale: { left, right, y }, zone }: { scale: SeriesScale; zone: PriceZone }) {
  const translate = useInterfaceText();
  const { id, label, low, high, labelAt } = zone;
  return (
    <>
      <rect
        className={id === "resistance" ? "loss" : "gain"}
        x={left}
        y={y(high)}
        width={right - left}
        height={y(low) - y(high)}
        rx={3}
      />
      {labelAt === "right" ? (
        <text className="plot-end" x={right - 3} y={y(high) + 10}>
          {translate(label)}
        </text>
      ) : (
        <text x={left + 8} y={y(high) + 10}>
          {translate(label)}
        </text>
      )}
    </>
  );
}

/** Lines without values, for shapes that have none. */
export function ShapeGrid({
  box,
  rows,
  columns = [],
}: {
  box: Box;
  rows: readonly number[];
  columns?: readonly number[];
}) {
  const { left, right, top, bottom } = box;
  return (
    <>
      {rows.map((y) => (
        <path key={y} className="grid" d={`M${left} ${y}H${right}`} />
      ))}
      {columns.map((x) => (
        <path key={x} className="grid" d={`M${x} ${top}V${bottom}`} />
      ))}
      <Axes box={{ ...box, right: right + 2 }} />
    </>
  );
}

function Axes({ box: { left, right, top, bottom } }: { box: Box }) {
  return <path className="zero" d={`M${left} ${top}V${bottom}H${right}`} />;
}

type CurveProps = { points: readonly Point[]; className?: string; dots?: number };

/** A line from point to point. Dots of the given radius mark the points. */
export function Curve({ points, className = "curve", dots }: CurveProps) {
  return (
    <>
      <polyline className={className} points={points.map((point) => point.join()).join(" ")} />
      {dots && points.map(([x, y]) => <circle key={x} className="plot-dot" cx={x} cy={y} r={dots} />)}
    </>
  );
}
