import {
  anything,
  exactRecord,
  filledText,
  integer,
  isPlainRecord,
  oneOf,
  record,
  type Schema,
  where,
} from "../base/schema";

/** The words that invite to the analysis of charts and options. The course backend may publish newer ones. */
export interface AnalysisCopy {
  readonly schemaVersion: 1;
  /** A higher version replaces a lower one; a version never changes its words. */
  readonly contentVersion: number;
  readonly title: string;
  readonly subtitle: string;
  readonly learningNote: string;
}

const members = exactRecord({
  schemaVersion: oneOf(1),
  contentVersion: integer(1, 2_147_483_647),
  title: anything,
  subtitle: anything,
  learningNote: anything,
});
const texts = record({ title: plainText(60), subtitle: plainText(240), learningNote: plainText(500) });

export function defaultAnalysisCopy(): AnalysisCopy {
  return {
    schemaVersion: 1,
    contentVersion: 1,
    title: "图表与期权分析",
    subtitle: "从图表和行情出发，理解趋势、波动与期权策略的关系。",
    learningNote: "分析用于期权学习；情景计算依赖输入假设，不代表真实成交、收益预测或交易建议。",
  };
}

/** The copy with its members in one order, so that equal ones have equal JSON texts. */
export function validateAnalysisCopy(value: unknown): AnalysisCopy {
  if (!isPlainRecord(value)) throw new Error("分析文案格式无效");
  const copy = members(value);
  if (!copy) throw new Error("分析文案版本无效");
  const words = texts(value);
  if (!words) throw new Error("分析文案仅允许有长度限制的纯文本");
  return { ...copy, ...words };
}

function plainText(longest: number): Schema<string> {
  const markupOrControl = /[<>]|[^ -~\u{80}-\u{10ffff}]/u;
  return where(filledText(longest), (text) => !markupOrControl.test(text));
}
