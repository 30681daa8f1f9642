/*
 * Draws the closes of a report as an SVG line above a patterned area, with the first and last date
 * beneath. Both paths share one string of points, and the dot uses the same height function as the
 * line.
 */
import { useId } from "react";
import type { MarketAnalysisReport } from "../../../domain/services/analysisReport";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import "./ReportCloseChart.css";

/** The closes as one strand, with the last one as a dot. */
export function ReportCloseChart({ report }: { report: MarketAnalysisReport }) {
  // A pattern is found by its id across the whole document, so each chart needs its own.
  const threads = useId();
  const translate = useInterfaceText();
  const { prices, dates } = report.snapshot;
  const { low, high, last } = report.metrics;
  // The low lands at 136 and the high at 24, as y grows downwards. With a low of 100 and a high of
  // 200, a close of 150 gives 136 - 0.5 * 112 = 80. When low and high are equal the division is by
  // 1, and the line runs flat at 136.
  const height = (close: number) => 136 - ((close - low) / (high - low || 1)) * 112;
  // Spreads the closes evenly from 14 to 306, so three of them stand at 14, 160 and 306. Joined by
  // "L", the points need just an "M" in front to be a path.
  const line = prices
    .map((close, i) => `${(14 + (i / (prices.length - 1)) * 292).toFixed(1)} ${height(close).toFixed(1)}`)
    .join("L");
  return (
    <figure className="report-chart">
      <svg viewBox="0 0 320 152" role="img" aria-label={translate("标的历史收盘走势")}>
        <pattern id={threads} width={4} height={3.4} patternUnits="userSpaceOnUse">
          <rect width={4} height={1.2} />
        </pattern>
        <path className="report-chart-ground" d={`M${line}V146H14Z`} fill={`url(#${threads})`} />
        <path className="report-chart-line" d={`M${line}`} />
        <circle cx={306} cy={height(last)} r={5} />
      </svg>
      <figcaption>
        {dates[0]} — {dates.at(-1)}
      </figcaption>
    </figure>
  );
}
