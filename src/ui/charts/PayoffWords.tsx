import { dollars } from "../../domain/options/dollarTexts";
import { useInterfaceText } from "../text/interfaceText";

/** What a payoff picture shows, for whoever listens instead of looking. */
export function PayoffWords({ points }: { points: readonly { price: number; value: number }[] }) {
  const translate = useInterfaceText();
  return (
    <p className="visually-hidden">
      {translate("到期标的价格：净盈亏")}{" "}
      {points.map(({ price, value }) => `${dollars(price)}: ${dollars(value)}`).join(", ")}
    </p>
  );
}
