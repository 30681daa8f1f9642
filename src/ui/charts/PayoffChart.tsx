import { type ReactNode, useId } from "react";
import { payoffCorners, type PayoffPlot } from "../../domain/options/payoffPlot";
import { useChangePulse } from "../motion/useChangePulse";
import { PayoffWords } from "./PayoffWords";
import "../primitives/Amount.css";
import "./PayoffChart.css";

type PayoffChartProps = {
  /** What the drawing shows, in words. */
  label: string;
  plot: PayoffPlot;
  height: number;
  /** Where words and lines begin and end in the drawing: they line up with what stands above it. */
  edges: readonly [left: number, right: number];
  /** The point that the learner moves. */
  chosen?: { price: number; value: number };
  /** What else is drawn: strikes, dots, labels. */
  children?: ReactNode;
  caption?: ReactNode;
};

/** A result at expiry, as a line. It is still to come, so gain and loss under it are loose threads. */
export function PayoffChart({ label, plot, height, edges, chosen, children, caption }: PayoffChartProps) {
  const id = useId();
  const curve = useChangePulse<SVGPathElement>(plot.path);
  const { x, y, path, first, last } = plot;
  const [left, right] = edges;
  const zero = y(0);
  return (
    <figure className="payoff-chart">
      <svg viewBox={`${left} 0 ${right - left} ${height}`} role="img" aria-label={label}>
        <clipPath id={id}>
          <path d={`${path}V${zero}H${x(first)}Z`} />
        </clipPath>
        <g className="payoff-threads" clipPath={`url(#${id})`}>
          <Threads side="gain" from={0} to={zero} />
          <Threads side="loss" from={zero} to={height} />
        </g>
        <path className="payoff-zero" d={`M${x(first)} ${zero}H${x(last)}`} />
        <path className="payoff-curve" d={path} ref={curve} />
        {children}
        {chosen && (
          <>
            <path className="payoff-drop" d={`M${x(chosen.price)} ${y(chosen.value)}V${zero}`} />
            <circle className="payoff-chosen" cx={x(chosen.price)} cy={y(chosen.value)} r={5} />
          </>
        )}
      </svg>
      <PayoffWords points={payoffCorners(plot.curve)} />
      {caption && <figcaption>{caption}</figcaption>}
    </figure>
  );
}

/** The dot of the chosen price, before the name of the field that moves it. */
export function ChosenDot() {
  return <i className="payoff-dot" />;
}

function Threads({ side, from, to }: { side: "gain" | "loss"; from: number; to: number }) {
  const id = useId();
  return (
    <>
      <pattern id={id} className={side} width={3.4} height={3.4} patternUnits="userSpaceOnUse">
        <rect width={3.4} height={1.3} fill="currentColor" />
      </pattern>
      <rect y={from} width={320} height={Math.max(0, to - from)} fill={`url(#${id})`} />
    </>
  );
}
