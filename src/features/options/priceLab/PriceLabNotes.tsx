import type { OptionsAnalysisInput } from "../../../domain/options/analysisInput";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";

type PriceLabNotesProps = { input: OptionsAnalysisInput; isOpened: boolean };

/** What the model is, and what it leaves out. */
export function PriceLabNotes({ input: { source, symbol, sourceLabel, quotedAt }, isOpened }: PriceLabNotesProps) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  return (
    <div className="stack secondary">
      <p>
        {translate(
          "使用 Black–Scholes–Merton 欧式期权模型完整重算，利率与股息率默认为0，可在更多参数中修改。剩余时间为0时直接计算到期内在价值。",
        )}
      </p>
      <p>{translate("这是手动参数实验，不提供实际合约报价；未计入美式提前行权、指派、买卖价差或滑点。")}</p>
      {source === "reference" && (
        <p>
          {translate(
            "原始标的历史：{0} · {1} · {2}。这不代表对应期权合约行情。",
            symbol,
            compose(sourceLabel),
            quotedAt,
          )}
        </p>
      )}
      {isOpened && <p>{translate("历史记录的原输入和保存结果保留，修改参数后可另存一份实验。")}</p>}
    </div>
  );
}
