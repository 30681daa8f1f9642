import type { ScenarioBands } from "../../../domain/prices/trendMetrics";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { shownNumber } from "./modelNumber";
import "./ScenarioFan.css";

const scenarios = [
  { band: "upper", label: "上行情景", side: -1 },
  { band: "middle", label: "不变情景", side: 0 },
  { band: "lower", label: "下行情景", side: 1 },
] as const;

const height = 216;
const rise = 72;
const pitch = 4;

/**
 * The prices that were entered, as cloth, part into three bundles of threads. A sign and no chart: its shape stays the same.
 * Until they are calculated, all of it is threads.
 */
export function ScenarioFan({ bands }: { bands?: ScenarioBands }) {
  const translate = useInterfaceText();
  return (
    <div className="scenario-fan" data-open={!bands || undefined} aria-hidden={!bands || undefined}>
      <div aria-hidden="true">
        <i />
        <svg viewBox={`0 0 128 ${height}`} width={128} height={height}>
          {scenarios.flatMap(({ side }) =>
            [0, 1, 2].map((thread) => <path key={`${side} ${thread}`} d={path(side, thread)} />),
          )}
        </svg>
      </div>
      <dl>
        {scenarios.map(({ band, label }) => (
          <div key={band}>
            <dt>{translate(label)}</dt>
            <dd>{bands && shownNumber(bands[band])}</dd>
          </div>
        ))}
      </dl>
    </div>
  );
}

/** Threads further out bend a little earlier, so that the bundle keeps its width on the slope. */
function path(side: -1 | 0 | 1, thread: number): string {
  const middle = height / 2;
  if (side === 0) return `M0 ${middle + (thread - 1) * pitch}H128`;
  const y = middle + side * (2 + thread) * pitch;
  const bend = 24 - 0.414 * thread * pitch;
  return `M0 ${y}H${bend}L${bend + rise} ${y + side * rise}H128`;
}
