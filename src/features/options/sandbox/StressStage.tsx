import type { ReactNode } from "react";
import { errorText } from "../../../domain/base/errorText";
import { dollars } from "../../../domain/options/dollarTexts";
import type { OptionsCase } from "../../../domain/options/optionsCase";
import { type StressTest, stressTest } from "../../../domain/options/portfolioValuation";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Amount } from "../../../ui/primitives/Amount";
import { Stage } from "../../../ui/primitives/Stage";
import { TurnedTable } from "../../../ui/primitives/TurnedTable";
import { useInterfaceText } from "../../../ui/text/interfaceText";

/** What the whole position is worth before it expires, and what a bad day makes of it. */
export function StressStage({ given }: { given: OptionsCase }) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const { test, problem } = evaluateStress(given);
  const frame = { title: translate("到期前组合模型与联合压力测试"), tall: false };
  if (!test) return <Stage {...frame} problem={translate(problem)} />;
  const { base, rows } = test;
  return (
    <Stage
      {...frame}
      label={translate("当前模型组合净值")}
      value={dollars(base.totalValue)}
      note={
        <>
          {translate("相对录入建仓成本盈亏")} <b>{dollars(base.profit)}</b>
          <br />
          {translate("按“模型估值”里的标的价 {0} 计算", dollars(base.spot))}
        </>
      }
      shows={base.totalValue}
      says={`${translate("组合净值")}${choose("：", ": ")}${rows
        .map((row) => `${translate(row.label)} ${dollars(row.totalValue)}`)
        .join(choose("；", "; "))}`}
    >
      <TurnedTable
        caption={translate("价格、时间、波动率联合情景 · USD / 组合")}
        answer
        rows={rows}
        parts={[
          { name: translate("情景"), of: ({ label }) => translate(label) },
          { name: translate("标的价"), of: ({ spot }) => dollars(spot) },
          { name: translate("剩余天数"), of: ({ daysRemaining }) => plain(daysRemaining) },
          { name: translate("波动率"), of: ({ volatilityPercent }) => `${volatilityPercent.toFixed(2)}%` },
          { name: translate("组合净值"), of: ({ totalValue }) => dollars(totalValue) },
          { name: translate("相对成本盈亏"), of: ({ profit }) => changeOf(profit) },
          { name: translate("相对当前模型变化"), of: ({ changeFromBase }) => changeOf(changeFromBase) },
        ]}
      />
      <p className="stage-note">{translate("这里是到期前模型值；下方到期盈亏使用到期标的价，两者估值时点不同。")}</p>
    </Stage>
  );
}

export function evaluateStress(given: OptionsCase): { test?: StressTest; problem?: string } {
  try {
    return { test: stressTest(given) };
  } catch (error) {
    return { problem: errorText(error, "参数无法计算。") };
  }
}

function changeOf(amount: number): ReactNode {
  return <Amount trend={amount}>{dollars(amount)}</Amount>;
}

/** Without the digits that subtracting decimals leaves behind. */
function plain(days: number): string {
  return String(Number(days.toFixed(4)));
}
