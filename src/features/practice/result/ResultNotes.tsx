/*
 * Explains a result in words: the formulas behind it, the legs of an option strategy, the fills of
 * a simulated rule and the raw input. Formulas picks the text by the kind of run, while Legs and
 * Executions accept just the one kind that has such data, so a caller has to narrow the run first.
 * Nothing is computed anew here; numbers come from the stored run and are only put into sentences.
 */
import type { ReactNode } from "react";
import { optionStrategyLabels } from "../../../domain/options/optionStrategies";
import type { TeachingRecord, TeachingRun } from "../../../domain/practice/practiceCase";
import type { ScenarioRun, SimulatorRun, PayoffRun } from "../../../domain/practice/practiceRun";
import { practiceRuleProfiles } from "../../../domain/practice/ruleSimulator";
import { RawText } from "../../../ui/primitives/RawText";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { shownNumber } from "./modelNumber";

/** How a version was computed, in words. */
export function Formulas({ run }: { run: TeachingRun }) {
  // Scenario and simulator runs share one component, since both start from a typed price series.
  // Options have no series and get their own text.
  return run.kind === "options" ? <PayoffFormulas run={run} /> : <SeriesFormulas run={run} />;
}

/**
 * Explains the total by the formula in its first sentence: a profit of 2.5 USD per unit with a
 * quantity of 3 gives 2.5 × 100 × 3 = 750 USD.
 */
function PayoffFormulas({ run: { input } }: { run: PayoffRun }) {
  const translate = useInterfaceText();
  return (
    <Paragraphs>
      {translate(
        "{0}；每条腿均按一组配比。总盈亏 = 每单位标的到期盈亏 × 100 × {1} 组合约。",
        translate(optionStrategyLabels[input.payoff.strategy]),
        input.quantity,
      )}
      {translate(
        "Call 内在价值 = max(到期标的价 − 行权价, 0)，Put = max(行权价 − 到期标的价, 0)；买入腿扣权利金，卖出腿收权利金；含股票策略另计标的价格变化。",
      )}
      {translate(
        "欧式到期情景；固定示例乘数 100，不含手续费、滑点、税费、保证金、提前行权和指派。不是到期前市场价值，也不是实际报价；有限图框不能表示理论收益上限。",
      )}
    </Paragraphs>
  );
}

/**
 * The text follows the kind of run. For a scenario with a last price of 100 and a range of 10 it
 * stands for 90, 100 and 110. For a simulator with 400 USD in cash, 6 units left and a last price
 * of 105 the end value is 1,030, which is a return of 3% on 1,000.
 */
function SeriesFormulas({ run }: { run: ScenarioRun | SimulatorRun }) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  // An input without a fee or slippage is described as 0 bps, so the sentence has no gap.
  const { feeBps = 0, slippageBps = 0, strategy } = run.input;
  return (
    <Paragraphs>
      {compose(run.result.summary)}
      {run.kind === "simulator" &&
        translate(
          "{0} 1 bps = 0.01%，费用 {1} bps，滑点 {2} bps；买入成交价向上、卖出向下调整，费用按每笔成交额收取。",
          translate(practiceRuleProfiles[strategy].rule),
          feeBps,
          slippageBps,
        )}
      {translate(
        run.kind === "simulator"
          ? "期末估值 = 现金 + 剩余数量 × 最后输入价；未强制平仓，不含未来卖出费用。回报率 = (期末估值 / 初始资金 − 1) × 100%；最大回撤取估值序列历史高点到后续低点的最大跌幅。"
          : "三个情景 = 最后输入值 × (1 − 幅度 / 100)、最后输入值、最后输入值 × (1 + 幅度 / 100)。不附带发生概率，不是预测区间。",
      )}
      {translate(
        "全部价格由用户手动假设，单位固定为 USD / 单位标的。输入序号不等于自然日；波动、回报均未年化。没有行情请求、在线 AI、真实成交或奖励。",
      )}
    </Paragraphs>
  );
}

/**
 * Leaves out falsy entries, such as the fee sentence of a run that is no simulator. They keep
 * their place in the array, so the index stays a steady key. Children must be an array: a single
 * child would have no map.
 */
function Paragraphs({ children }: { children: ReactNode[] }) {
  return (
    <div className="stack secondary">
      {children.map((paragraph, index) => paragraph && <p key={index}>{paragraph}</p>)}
    </div>
  );
}

/**
 * Two legs may be alike in all four values, so the position is the key.
 */
export function Legs({ run }: { run: PayoffRun }) {
  const translate = useInterfaceText();
  return (
    <ul className="secondary">
      {run.result.legs.map(({ side, right, strike, premium }, index) => (
        <li key={index}>
          {translate(
            "{0} {1} · 行权价 {2} · 权利金 {3}",
            translate(side === "buy" ? "买入" : "卖出"),
            right === "call" ? "Call" : "Put",
            strike,
            premium,
          )}
        </li>
      ))}
    </ul>
  );
}

/** Every fill of a rule, with the price that it decided on. */
export function Executions({ run }: { run: SimulatorRun }) {
  const translate = useInterfaceText();
  // Records without one of these values say so in words instead of showing a zero. Numbers get
  // four digits here, not the usual two, because quantities and fees can be small.
  const figure = (value: number | undefined) =>
    value === undefined ? translate("旧记录未保存") : shownNumber(value, 4);
  // Stored indexes start at 0 and shown ones at 1. A fill that has no signalIndex is taken to
  // follow the price just before it: index 4 gives signal 3, shown as 信号 4 → 成交 5. The index is
  // also the key, which relies on at most one fill per price.
  return (
    <>
      <p className="note">{translate("信号只读取此前数据；以下序号从 1 开始。")}</p>
      <ul className="secondary execution-list" tabIndex={0} aria-label={translate("逐笔演算证据")}>
        {run.result.simulation.executions.map(({ index, signalIndex = index - 1, side, ...fill }) => (
          <li key={index}>
            {translate(
              "信号 {0} → 成交 {1} · {2} {3} 单位 · 成交价 {4} USD · 费用 {5} USD · 余款 {6} USD",
              signalIndex + 1,
              index + 1,
              translate(side === "buy" ? "买入" : "卖出"),
              figure(fill.quantity),
              figure(fill.price),
              figure(fill.fee),
              figure(fill.cashAfter),
            )}
          </li>
        ))}
      </ul>
    </>
  );
}

/** Everything that the version was computed from, as it is stored. */
export function InputSnapshot({ record: { input, run, course } }: { record: TeachingRecord }) {
  const translate = useInterfaceText();
  const { sourceLabel, algorithmVersion } = run;
  // The source is translated, so that line follows the interface language, while the other values
  // are written as they are stored.
  const snapshot = { input, source: translate(sourceLabel), algorithmVersion, course };
  return <RawText isWhole>{JSON.stringify(snapshot, null, 2)}</RawText>;
}
