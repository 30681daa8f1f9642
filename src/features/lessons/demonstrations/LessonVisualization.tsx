import { type ReactNode, Suspense } from "react";
import { visualizationLabel } from "../../../domain/course/lessonVisualizations";
import { lazyComponent } from "../../../ui/primitives/lazyComponent";
import { Status } from "../../../ui/primitives/Status";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { lessonDemoRegistry } from "./lessonDemoRegistry";
import { LongOptionPayoffChart } from "./LongOptionPayoffChart";

const OptionsStrategyPayoffChart = lazyComponent(
  "OptionsStrategyPayoffChart",
  () => import("./OptionsStrategyPayoffChart"),
);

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

function figureOf(visualization = ""): ReactNode {
  switch (visualization) {
    case "synthetic-long-option-payoff":
      return <LongOptionPayoffChart />;
    case "strategy-income-payoff":
      return <OptionsStrategyPayoffChart scenario="income" />;
    case "strategy-spread-payoff":
      return <OptionsStrategyPayoffChart scenario="spread" />;
    case "strategy-protective-payoff":
      return <OptionsStrategyPayoffChart scenario="protective" />;
    default: {
      const Demonstration = demonstrations.get(visualization);
      return Demonstration && <Demonstration />;
    }
  }
}

function VisualizationLoading({ visualization }: { visualization: string }) {
  const translate = useInterfaceText();
  return <Status busy>{translate("正在载入 {0}…", translate(visualizationLabel(visualization)))}</Status>;
}
