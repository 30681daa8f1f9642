import { newRecordId } from "../base/ids";
import { timeText } from "../base/instants";
import { type Clean, oneOf, text } from "../base/schema";

const sourceLabels = {
  manual: "手动假设 · 非行情数据",
  "accessible-courses": "本机可访问课程与学习进度",
  "market-service": "行情与在线模型服务",
};

/** What every practice run says about itself; the run check spreads these fields into its own schema. */
export const runHeaderFields = {
  version: oneOf(1),
  algorithmVersion: oneOf("local-v1", "local-v2", "market-ai-v1"),
  caseId: text(1, 100),
  calculatedAt: timeText,
  source: oneOf("manual", "accessible-courses", "market-service"),
  sourceLabel: text(0, 160),
};

export type RunHeader = { [K in keyof typeof runHeaderFields]: Clean<(typeof runHeaderFields)[K]> };

export const newCaseId = newRecordId;

export function createRunHeader<
  Source extends RunHeader["source"] = "manual",
  Version extends RunHeader["algorithmVersion"] = "local-v1",
>(
  caseId = newCaseId(),
  source = "manual" as Source,
  algorithmVersion = "local-v1" as Version,
  now = Date.now(),
): RunHeader & { source: Source; algorithmVersion: Version } {
  return {
    version: 1,
    algorithmVersion,
    caseId,
    calculatedAt: new Date(now).toISOString(),
    source,
    sourceLabel: sourceLabels[source],
  };
}
