import { deriveServerPaperView } from "../../../domain/market/teachingAccount/serverPaperReply";
import { Amount } from "../../../ui/primitives/Amount";
import { ListRow } from "../../../ui/primitives/ListRow";
import { Section } from "../../../ui/primitives/Page";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { signedUsd, usd } from "./paperAmounts";
import type { OpenedPaperAccount } from "./usePaperDesk";

export function PaperPositions({ snapshot }: { snapshot: OpenedPaperAccount }) {
  const translate = useInterfaceText();
  const { rows } = deriveServerPaperView(snapshot)!;
  const unvalued = translate("待估值");
  return (
    <Section title={translate("持仓与估值")}>
      {rows.length === 0 && <p className="secondary">{translate("尚无独立账户持仓，可先预览一笔教学订单。")}</p>}
      <ul>
        {rows.map(({ symbol, quantity, cost_cents, valueCents, pnlCents }) => (
          <ListRow
            key={symbol}
            avatar={symbol[0]}
            title={`${symbol} · ${translate("{0}份", quantity)}`}
            detail={translate("成本含买入费用 {0}", usd(cost_cents))}
            figure={valueCents === null ? unvalued : usd(valueCents)}
            change={
              <Amount trend={pnlCents ?? 0}>
                {translate("未实现 {0}", pnlCents === null ? unvalued : signedUsd(pnlCents))}
              </Amount>
            }
          />
        ))}
      </ul>
    </Section>
  );
}
