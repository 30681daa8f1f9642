import { dollarChange, dollars } from "../../../domain/options/dollarTexts";
import { formatModelNumber } from "../../../domain/options/modelNumbers";
import { type PayoffInput, strategyStrikes } from "../../../domain/options/optionStrategies";
import { ascending, payoffChartPrices, payoffPerUnitAtExpiry } from "../../../domain/options/payoff";
import { payoffPlot } from "../../../domain/options/payoffPlot";
import { PayoffChart } from "../../../ui/charts/PayoffChart";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import "./BeginnerPayoffChart.css";

type BeginnerPayoffChartProps = { payoff: PayoffInput; units: number; highest: number };

/** The whole payoff with its strikes and the prices where it breaks even, over the same range as the slider above it. */
export function BeginnerPayoffChart({ payoff, units, highest }: BeginnerPayoffChartProps) {
  const choose = useTextChoice();
  const valueAt = (price: number) => payoffPerUnitAtExpiry(payoff, price) * units;
  const prices = ascending([...payoffChartPrices(payoff).filter((price) => price < highest), highest]);
  const plot = payoffPlot(
    prices.map((price) => ({ price, value: valueAt(price) })),
    { left: 16, right: 304, top: 20, bottom: 124 },
  );
  const { curve, x, y, lowest } = plot;
  // Where the curve runs along zero, only the ends of that stretch are of interest.
  const breakevens = curve.filter(
    ({ value }, i) => value === 0 && !(curve[i - 1]?.value === 0 && curve[i + 1]?.value === 0),
  );
  const chosen = { price: payoff.expirationPrice, value: valueAt(payoff.expirationPrice) };
  return (
    <PayoffChart
      label={choose(
        "实线为盈亏曲线，竖虚线为行权价，空心点为盈亏平衡，实心点为所选到期价。",
        "Solid line: payoff. Dashed verticals: strikes. Hollow dots: breakeven. Filled dot: selected expiry price.",
      )}
      plot={plot}
      height={152}
      edges={[16, 304]}
      chosen={chosen}
      caption={
        <>
          {choose(
            "横轴为到期标的价，纵轴为净盈亏。虚线标行权价，空心点标平衡价，实心点标当前情景。",
            "Expiry price is on the x-axis and net P&L on the y-axis. Dashes mark strikes, hollow dots mark breakeven, and the filled dot marks your scenario.",
          )}
          <br />
          {choose(
            "到期金额含权利金，费用与滑点未计入。",
            "Expiry amounts include premiums. Fees and slippage are excluded.",
          )}
        </>
      }
    >
      {ascending(strategyStrikes(payoff)).map((strike) => (
        <path key={strike} className="payoff-strike" d={`M${x(strike)} 14V126`}>
          <title>{dollars(strike)}</title>
        </path>
      ))}
      {breakevens.map(({ price }) => (
        <circle key={price} className="payoff-breakeven" cx={x(price)} cy={y(0)} r={4}>
          <title>{dollars(price)}</title>
        </circle>
      ))}
      <text x={16} y={12}>
        {dollarChange(plot.highest)}
      </text>
      {lowest < 0 && (
        <text x={16} y={137}>
          {dollarChange(lowest)}
        </text>
      )}
      <text x={16} y={149}>
        $0
      </text>
      <text className="payoff-end" x={304} y={149}>
        ${formatModelNumber(highest)}
      </text>
    </PayoffChart>
  );
}
