/*
 * Turns a teaching run into a headline figure, a spoken sentence and a list of the remaining
 * metrics. These parts read the same list from teachingRecordMetrics and tell its entries apart by
 * their Chinese label, which is translated only when it is shown. The labels in mainFigures
 * therefore have to match those of the metrics to the letter: MainFigure looks its entry up by
 * that label, and OtherFigures leaves the same entry out so that it isn't shown twice.
 */
import type { TeachingRun } from "../../../domain/practice/practiceCase";
import { type ResultMetric, teachingRecordMetrics } from "../../../domain/practice/teachingResult";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Amount } from "../../../ui/primitives/Amount";
import { KeyFigure } from "../../../ui/primitives/KeyFigure";
import { Metric, MetricList } from "../../../ui/primitives/MetricList";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { shownNumber } from "./modelNumber";
import { ScenarioFan } from "./ScenarioFan";

/** What a version comes down to. A scenario has three figures of equal weight instead. */
const mainFigures = { options: "到期总盈亏", simulator: "期末估值", scenario: undefined };

export function MainFigure({ run, isSmall = false }: { run: TeachingRun; isSmall?: boolean }) {
  const translate = useInterfaceText();
  if (run.kind === "scenario" && !isSmall) return <ScenarioFan bands={run.result.scenario} />;
  // A small scenario gets here as well. Its entry in mainFigures is undefined, no label equals
  // that, and the check below ends in null, so a compact view has no main figure for it.
  const main = teachingRecordMetrics(run).find(({ label }) => label === mainFigures[run.kind]);
  if (typeof main?.value !== "number") return null;
  // Profit or loss passes its own value as the trend. An end value passes 0, since an amount above
  // zero says nothing there about a gain.
  const isChange = run.kind === "options";
  return (
    <KeyFigure
      label={translate(main.label)}
      value={<Amount trend={isChange ? main.value : 0}>{shownNumber(main.value)}</Amount>}
      unit={main.unit}
      size={isSmall ? "result" : "account"}
    />
  );
}

/** A result in one sentence, for whoever listens. */
export function useSpokenResult(): (run: TeachingRun) => string {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  // Takes the first three metrics, so their order in teachingRecordMetrics decides what is heard.
  // A value in words goes without its unit.
  return (run) =>
    teachingRecordMetrics(run)
      .slice(0, 3)
      .map(({ label, value, unit }) =>
        typeof value === "string"
          ? `${translate(label)} ${translate(value)}`
          : `${translate(label)} ${shownNumber(value)} ${translate(unit)}`,
      )
      .join(choose("；", "; "));
}

type OtherFiguresProps = {
  run: TeachingRun;
  /** A version beside it. What both say alike is quiet. */
  compared?: TeachingRun;
};

export function OtherFigures({ run, compared }: OtherFiguresProps) {
  const translate = useInterfaceText();
  // With nothing to compare, the list is empty and no figure is marked as common.
  const others = compared ? teachingRecordMetrics(compared) : [];
  // Compares the raw values, not the shown text: two numbers that differ only beyond the shown
  // digits still count as different.
  const isCommon = ({ label, value }: ResultMetric) =>
    others.some((other) => other.label === label && other.value === value);
  // The fan has shown the scenarios.
  if (run.kind === "scenario" && !compared) return null;
  // A scenario beside another version keeps all its metrics, because its main label is undefined
  // and the filter removes nothing. The "|| undefined" takes the attribute away, where a plain
  // false would be written out as data-common="false".
  return (
    <MetricList>
      {teachingRecordMetrics(run)
        .filter(({ label }) => label !== mainFigures[run.kind])
        .map((metric) => (
          <Metric key={metric.label} label={translate(metric.label)}>
            <span className="result-value" data-common={isCommon(metric) || undefined}>
              <MetricValue metric={metric} />
            </span>
          </Metric>
        ))}
    </MetricList>
  );
}

/** Words, and prices that bring their own sign, take no unit. */
function MetricValue({ metric: { value, unit } }: { metric: ResultMetric }) {
  const translate = useInterfaceText();
  if (typeof value === "string") return translate(value);
  return (
    <>
      {shownNumber(value)} <small>{translate(unit)}</small>
    </>
  );
}
