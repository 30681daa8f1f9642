import { deriveServerPaperView } from "../../../domain/market/teachingAccount/serverPaperReply";
import { Amount } from "../../../ui/primitives/Amount";
import { Facts } from "../../../ui/primitives/Facts";
import { KeyFigure } from "../../../ui/primitives/KeyFigure";
import { Metric } from "../../../ui/primitives/MetricList";
import { InkPanel } from "../../../ui/primitives/Panel";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { percentChange } from "../quoteTexts";
import { Change, usd } from "./paperAmounts";
import type { OpenedPaperAccount } from "./usePaperDesk";

export function PaperSummary({ snapshot }: { snapshot: OpenedPaperAccount }) {
  const translate = useInterfaceText();
  const { equityCents, pnlCents, twrPercent, feesCents, realizedCents } = deriveServerPaperView(snapshot)!;
  const unvalued = translate("待估值");
  return (
    <div className="paper-summary" role="group" aria-label={translate("模拟账户汇总")}>
      <InkPanel>
        <KeyFigure
          label={translate("组合净值")}
          value={equityCents === null ? unvalued : usd(equityCents)}
          size="account"
        />
        <Facts className="paper-facts">
          <Metric label={translate("可用教学现金")}>{usd(snapshot.account.cash_cents)}</Metric>
          <Metric label={translate("累计教学资金")}>{usd(snapshot.account.contributed_cents)}</Metric>
          <Metric label={translate("剔除资金流后盈亏")}>
            <Change cents={pnlCents} />
          </Metric>
          <Metric label={translate("资金流调整收益率")}>
            {twrPercent === null ? unvalued : <Amount trend={twrPercent}>{percentChange(twrPercent)}</Amount>}
          </Metric>
          <Metric label={translate("累计教学费用")}>{usd(feesCents)}</Metric>
          <Metric label={translate("已实现盈亏")}>
            <Change cents={realizedCents} />
          </Metric>
        </Facts>
      </InkPanel>
    </div>
  );
}
