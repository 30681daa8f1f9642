import { rangePosition } from "../../../domain/options/modelNumbers";
import type { TeachingRun } from "../../../domain/practice/practiceCase";
import { teachingRecordCurve } from "../../../domain/practice/teachingResult";
import { Drawing } from "../../../ui/primitives/Drawing";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { axisNumber, shownNumber } from "./modelNumber";
import "./ResultCurve.css";

const plot = { left: 42, right: 308, top: 22, bottom: 152 };
/** Beyond, the dots would run into each other. */
const mostDots = 66;

type ResultCurveProps = {
  run: TeachingRun;
  /** Beside another one there is no room for the dots and the caption. */
  isSmall?: boolean;
};

/** A version's result over what it depends on. Zero is always in sight. */
export function ResultCurve({ run, isSmall = false }: ResultCurveProps) {
  const translate = useInterfaceText();
  const { points, xLabel, yLabel } = teachingRecordCurve(run);
  const xs = points.map(({ x }) => x);
  const ys = points.map(({ y }) => y);
  // Its labels are larger, compared with the figure.
  const box = isSmall ? { ...plot, left: 74 } : plot;
  const [left, right] = [Math.min(...xs), Math.max(...xs)];
  const [low, high] = [Math.min(0, ...ys), Math.max(0, ...ys)];
  const at = (x: number, y: number) => ({
    cx: box.left + (box.right - box.left) * rangePosition(x, left, right),
    cy: box.bottom - (box.bottom - box.top) * rangePosition(y, low, high),
  });
  const line = (height = (y: number) => y) =>
    points.map(({ x, y }) => Object.values(at(x, height(y))).map((part) => part.toFixed(1))).join(" ");
  const zero = at(0, 0).cy;
  const area = (height: (y: number) => number) => `${box.left},${zero} ${line(height)} ${box.right},${zero}`;
  const chosen = run.kind === "options" ? points.find(({ x }) => x === run.input.payoff.expirationPrice) : undefined;
  const shape = translate(
    "由本版快照计算的教学结果曲线：横轴 {0} 至 {1}，纵轴 {2} 至 {3}。",
    ...[left, right, Math.min(...ys), Math.max(...ys)].map((value) => shownNumber(value)),
  );
  return (
    <figure className="result-curve" data-small={isSmall || undefined}>
      <Drawing label={shape} width={330} height={185}>
        {run.kind === "options" && (
          <>
            <polygon className="gain" points={area((y) => Math.max(0, y))} />
            <polygon className="loss" points={area((y) => Math.min(0, y))} />
          </>
        )}
        <path className="grid" d={`M${box.left} 16V${box.bottom}H${box.right}`} />
        <path className="zero" d={`M${box.left} ${zero}H${box.right}`} />
        <polyline className="curve" points={line()} />
        {!isSmall &&
          points.length <= mostDots &&
          points.map(({ x, y }, index) => (
            <circle key={index} className="result-dot" {...at(x, y)} r={2}>
              <title>{`${shownNumber(x)} → ${shownNumber(y)}`}</title>
            </circle>
          ))}
        {chosen && <circle className="result-chosen" {...at(chosen.x, chosen.y)} r={5} />}
        <text x={2} y={box.top + 4}>
          {axisNumber(high)}
        </text>
        <text x={2} y={box.bottom + 2}>
          {axisNumber(low)}
        </text>
        <text x={box.left} y={172}>
          {axisNumber(left)}
        </text>
        <text className="result-end" x={box.right} y={172}>
          {axisNumber(right)}
        </text>
      </Drawing>
      {!isSmall && (
        <figcaption className="note">
          {translate(
            "横轴：{0}；纵轴：{1}。圆点与数字使用同一版输入和公式，图线仅连接计算点。",
            translate(xLabel),
            translate(yLabel),
          )}
        </figcaption>
      )}
    </figure>
  );
}
