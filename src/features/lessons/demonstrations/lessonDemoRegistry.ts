import type { ComponentType } from "react";
import type { LessonVisualizationId } from "../../../domain/course/lessonVisualizations";
import { lazyComponent } from "../../../ui/primitives/lazyComponent";

type PayoffChartId = "synthetic-long-option-payoff" | `strategy-${string}-payoff`;

/** The demonstrations that are fetched when a page first shows them, by the id that lessons name. */
export const lessonDemoRegistry = {
  "chart-type-comparison": lazyComponent("ChartTypeLessonDemo", () => import("./ChartTypeLessonDemo")),
  "trend-structure-comparison": lazyComponent("TrendStructureLessonDemo", () => import("./TrendStructureLessonDemo")),
  "chart-ai-explanation": lazyComponent("ChartAIExplanationLessonDemo", () => import("./ChartAIExplanationLessonDemo")),
  "key-levels-comparison": lazyComponent("KeyLevelsLessonDemo", () => import("./KeyLevelsLessonDemo")),
  "continuation-patterns": lazyComponent(
    "ContinuationPatternsLessonDemo",
    () => import("./ContinuationPatternsLessonDemo"),
  ),
  "moving-average-demo": lazyComponent("MovingAverageLessonDemo", () => import("./MovingAverageLessonDemo")),
  "indicator-combination-demo": lazyComponent(
    "IndicatorCombinationLessonDemo",
    () => import("./IndicatorCombinationLessonDemo"),
  ),
  "trend-levels-comparison": lazyComponent("TrendLevelsLessonDemo", () => import("./TrendLevelsLessonDemo")),
  "market-context-checklist": lazyComponent("MarketContextChecklistDemo", () => import("./MarketContextChecklistDemo")),
  "employment-growth-data": lazyComponent("EmploymentGrowthDataDemo", () => import("./EmploymentGrowthDataDemo")),
  "trading-psychology-reflection": lazyComponent(
    "TradingPsychologyReflectionDemo",
    () => import("./TradingPsychologyReflectionDemo"),
  ),
  "market-sentiment-proxies": lazyComponent("MarketSentimentProxiesDemo", () => import("./MarketSentimentProxiesDemo")),
  "multi-source-data": lazyComponent("MultiSourceDataDemo", () => import("./MultiSourceDataDemo")),
  "stock-price-drivers": lazyComponent("StockPriceDriversDemo", () => import("./StockPriceDriversDemo")),
  "prompt-to-process": lazyComponent("PromptProcessDemo", () => import("./PromptProcessDemo")),
  "structured-agent-roles": lazyComponent("StructuredAgentRolesDemo", () => import("./StructuredAgentRolesDemo")),
  "strategy-robustness-checks": lazyComponent("StrategyRobustnessDemo", () => import("./StrategyRobustnessDemo")),
  "agent-web-monitoring": lazyComponent("AgentWebMonitoringDemo", () => import("./AgentWebMonitoringDemo")),
  "bond-return-calculator": lazyComponent("BondReturnCalculator", () => import("./BondReturnCalculator")),
  "portfolio-moderation-checklist": lazyComponent(
    "PortfolioModerationChecklist",
    () => import("./PortfolioModerationChecklist"),
  ),
  "broker-connection-readiness": lazyComponent(
    "BrokerConnectionReadiness",
    () => import("./BrokerConnectionReadiness"),
  ),
} satisfies Record<Exclude<LessonVisualizationId, PayoffChartId>, ComponentType>;
