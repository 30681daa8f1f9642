import { useState } from "react";
import { paperLedgerLabels } from "../../../domain/market/teachingAccount/paperLabels";
import type { ServerPaperLedgerEntry } from "../../../domain/market/teachingAccount/serverPaperReply";
import { Details } from "../../../ui/primitives/Details";
import { ListRow } from "../../../ui/primitives/ListRow";
import { SelectField } from "../../../ui/primitives/SelectField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { signedUsd, usd } from "./paperAmounts";
import type { OpenedPaperAccount } from "./usePaperDesk";

type Kind = ServerPaperLedgerEntry["kind"];
const kinds = Object.keys(paperLedgerLabels) as Kind[];

export function PaperLedger({ snapshot: { ledger, counts } }: { snapshot: OpenedPaperAccount }) {
  const translate = useInterfaceText();
  const [shownKind, setShownKind] = useState<Kind | "all">("all");
  const shown = ledger.filter(({ kind }) => shownKind === "all" || kind === shownKind);
  return (
    <Details summary={translate("现金流水")}>
      <div className="stack">
        <SelectField
          label={translate("筛选")}
          options={[
            { value: "all", label: translate("全部") },
            ...kinds.map((kind) => ({ value: kind, label: translate(paperLedgerLabels[kind]) })),
          ]}
          value={shownKind}
          onChange={setShownKind}
        />
        <ul>
          {shown.map((entry) => {
            const { sequence, kind, created_at, source, amount_cents, balance_cents } = entry;
            const reversed = entry.reversal_of_sequence as number | null | undefined;
            return (
              <ListRow
                key={sequence}
                title={translate(reversed ? "关联原事件的教学冲正" : paperLedgerLabels[kind])}
                detail={
                  `${localTime(created_at)} · ${source}` + (reversed ? ` · ${translate("原事件#{0}", reversed)}` : "")
                }
                figure={signedUsd(amount_cents)}
                change={translate("余额 {0}", usd(balance_cents))}
              />
            );
          })}
        </ul>
        <p className="note">
          {translate(
            "筛选最近{0}/{1}条；不删除历史，不把教学赠款算作投资盈利。累计费用及已实现盈亏包含教学冲正净额，原记录仍保留。",
            shown.length,
            counts.ledger,
          )}
        </p>
      </div>
    </Details>
  );
}
