import { expect, test } from "vitest";
import { sampleOhlcCsv } from "../prices/priceDataset";
import { computeLabRun, type LabTool } from "./labRun";
import { validatePracticeRun } from "./practiceRun";
import { defaultScenarioInput, type ToolInput } from "./toolDraft";
import { normalizeToolWorkspace } from "./toolWorkspace";

const input = (changes: Partial<ToolInput> = {}): ToolInput => ({ ...defaultScenarioInput, ...changes });

test.each<[LabTool, ToolInput, string]>([
  [
    "scenario",
    input({ amplitude: 7.5 }),
    "8 个输入价格；末值 112.00，情景幅度 ±7.5%，下行情景 103.60、不变情景 112.00、上行情景 120.40。",
  ],
  [
    "patterns",
    input({ dataFormat: "ohlc", text: sampleOhlcCsv, timeframe: "1w" }),
    "24 个输入价格；阈值 2%，序列为区间波动，区间变化 1.68%，三期均价 103.19，五期均价 104.50，最大回撤 4.88%。",
  ],
  [
    "simulator",
    input({ feeBps: 10, slippageBps: 5, symbol: "" }),
    "Maya · 固定仓位练习；8 个输入价格；初始 $10,000.00，期末估值 $10,337.38，假设收益 3.37%，最大回撤 0.67%，模拟成交 1 次。",
  ],
])("a %s result says what it comes to, and the record keeps it with its draft", (kind, given, summary) => {
  const run = computeLabRun(kind, given, { caseId: "case" });
  expect(run.result.summary).toBe(summary);
  expect(run).toMatchObject({ caseId: "case", algorithmVersion: "local-v2", sourceLabel: "手动输入 · 未连接行情" });
  expect(validatePracticeRun(run)).toEqual(run);
  const draft = { ...run.input, run };
  expect(normalizeToolWorkspace({ [kind]: draft })[kind]?.run).toEqual(run);
});
