import { numberedLegs, type OptionStrategy } from "../../domain/options/optionStrategies";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { factSeparator } from "../../ui/text/interfaceText";

/** Tells which option is meant by "Strike 3" and "Premium of leg 3". A single leg is told by the strategy's name. */
export function useLegNames() {
  const choose = useTextChoice();
  return (strategy: OptionStrategy): string | undefined => {
    const legs = numberedLegs(strategy);
    if (legs.length < 2) return undefined;
    const names = legs.map(({ side, right }, index) =>
      choose(
        `第${"一二三四"[index]}腿${side === "buy" ? "买入" : "卖出"} ${right === "call" ? "Call" : "Put"}`,
        `Leg ${index + 1}: ${side} ${right}`,
      ),
    );
    return names.map((name) => name.replaceAll(" ", "\u00a0")).join(factSeparator);
  };
}
