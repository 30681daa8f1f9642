import { type ReactNode, Suspense, useEffect } from "react";
import type { Lesson } from "../../../domain/course/lesson";
import { visualizationLabel } from "../../../domain/course/lessonVisualizations";
import { lazyComponent } from "../../../ui/primitives/lazyComponent";
import { Status } from "../../../ui/primitives/Status";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { lessonDemoRegistry } from "./lessonDemoRegistry";
import { LongOptionPayoffChart } from "./LongOptionPayoffChart";
import type { StrategyScenario } from "./strategyPayoffs";

const OptionsStrategyPayoffChart = lazyComponent(
  "OptionsStrategyPayoffChart",
  () => import("./OptionsStrategyPayoffChart"),
);

const strategyCharts = new Map<string, StrategyScenario>([
  ["strategy-income-payoff", "income"],
  ["strategy-spread-payoff", "spread"],
  ["strategy-protective-payoff", "protective"],
]);
const demonstrations = new Map(Object.entries(lessonDemoRegistry));

/** The figure that a lesson page names, or nothing when there is none of that name. */
export function LessonVisualization({ visualization }: { visualization?: string | undefined }) {
  const figure = figureOf(visualization);
  return (
    figure && (
      <Suspense key={visualization} fallback={<VisualizationLoading visualization={visualization ?? ""} />}>
        {figure}
      </Suspense>
    )
  );
}

/** Fetches the figures of a lesson with the lesson: by the page that shows them, the connection may be gone. */
export function useFiguresAhead({ pages }: Lesson): void {
  useEffect(() => {
    for (const { visualization = "" } of pages) {
      const figure = strategyCharts.has(visualization) ? OptionsStrategyPayoffChart : demonstrations.get(visualization);
      // The page itself tries again, and says when it fails.
      figure?.fetch().catch(() => undefined);
    }
  }, [pages]);
}

function figureOf(visualization = ""): ReactNode {
  if (visualization === "synthetic-long-option-payoff") return <LongOptionPayoffChart />;
  const scenario = strategyCharts.get(visualization);
  if (scenario) return <OptionsStrategyPayoffChart scenario={scenario} />;
  const Demonstration = demonstrations.get(visualization);
  return Demonstration && <Demonstration />;
}

function VisualizationLoading({ visualization }: { visualization: string }) {
  const translate = useInterfaceText();
  return <Status busy>{translate("正在载入 {0}…", translate(visualizationLabel(visualization)))}</Status>;
}
