interface LessonVisualizationEntry {
  readonly id: string;
  /** Shown while the demonstration loads. */
  readonly label: string;
  readonly group: string;
}

export const lessonVisualizations = [
  { id: "synthetic-long-option-payoff", label: "期权：买入看涨盈亏图", group: "期权与策略" },
  { id: "strategy-income-payoff", label: "策略：收益型策略盈亏图", group: "期权与策略" },
  { id: "strategy-spread-payoff", label: "策略：价差策略盈亏图", group: "期权与策略" },
  { id: "strategy-protective-payoff", label: "策略：保护型策略盈亏图", group: "期权与策略" },
  { id: "chart-type-comparison", label: "图表类型对比", group: "读图与技术分析" },
  { id: "trend-structure-comparison", label: "趋势结构对比", group: "读图与技术分析" },
  { id: "chart-ai-explanation", label: "AI 图表解释示例", group: "读图与技术分析" },
  { id: "key-levels-comparison", label: "关键价位对比", group: "读图与技术分析" },
  { id: "continuation-patterns", label: "趋势延续形态", group: "读图与技术分析" },
  { id: "moving-average-demo", label: "移动平均线示例", group: "读图与技术分析" },
  { id: "indicator-combination-demo", label: "指标组合示例", group: "读图与技术分析" },
  { id: "trend-levels-comparison", label: "趋势与水平位", group: "读图与技术分析" },
  { id: "market-context-checklist", label: "市场背景检查清单", group: "研究与决策流程" },
  { id: "employment-growth-data", label: "就业与增长指标", group: "研究与决策流程" },
  { id: "trading-psychology-reflection", label: "交易心理反思", group: "研究与决策流程" },
  { id: "market-sentiment-proxies", label: "市场情绪代理指标", group: "研究与决策流程" },
  { id: "multi-source-data", label: "多来源数据检查", group: "研究与决策流程" },
  { id: "stock-price-drivers", label: "股票价格驱动因素", group: "研究与决策流程" },
  { id: "prompt-to-process", label: "提示词到研究流程", group: "AI 学习工具" },
  { id: "structured-agent-roles", label: "AI 代理角色分工", group: "AI 学习工具" },
  { id: "strategy-robustness-checks", label: "策略稳健性检查", group: "研究与决策流程" },
  { id: "agent-web-monitoring", label: "AI 网页监控流程", group: "AI 学习工具" },
  { id: "bond-return-calculator", label: "债券回报计算器", group: "投资基础工具" },
  { id: "portfolio-moderation-checklist", label: "组合审查清单", group: "投资基础工具" },
  { id: "broker-connection-readiness", label: "券商连接准备清单", group: "投资基础工具" },
] as const satisfies readonly LessonVisualizationEntry[];

export type LessonVisualizationId = (typeof lessonVisualizations)[number]["id"];

export function visualizationLabel(id: string): string {
  return lessonVisualizations.find((entry) => entry.id === id)?.label ?? "互动教学组件";
}
