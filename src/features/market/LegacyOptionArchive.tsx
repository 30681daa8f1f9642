import { useState } from "react";
import { replayLegacyOptionCycle } from "../../domain/market/legacyOptionReplay";
import { useAppState } from "../../state/appState";
import { readLegacyOptionReplay } from "../../state/sideStores/legacyOptionReplay";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { DetailsOnDemand } from "../../ui/primitives/DetailsOnDemand";
import { factSeparator } from "../../ui/text/interfaceText";

/** What an earlier version kept of practising options on past prices. */
export function LegacyOptionArchive() {
  const choose = useTextChoice();
  return (
    <DetailsOnDemand summary={choose("旧历史练习只读归档", "Read-only legacy historical practice")}>
      <p className="note">
        {choose(
          "旧练习现金、持仓和订单保留，不转入统一账户，不新增模拟资金。",
          "Legacy cash, positions and orders remain separate read-only records. They are not imported into this wallet and no new funds are granted.",
        )}
      </p>
      <LegacyCycles />
    </DetailsOnDemand>
  );
}

function LegacyCycles() {
  const choose = useTextChoice();
  const { accountStorageKey } = useAppState();
  const [cycles] = useState(() => readCycles(accountStorageKey));
  if (!cycles)
    return (
      <p className="note">
        {choose("旧历史记录无法读取，原记录保持。", "Old history cannot be read; original records retained.")}
      </p>
    );
  return (
    <ul className="note">
      {cycles.map(({ id, day, orders, positions }) => (
        <li key={id}>
          {[
            day,
            `${orders} ${choose("笔旧订单", "old orders")}`,
            `${positions} ${choose("项旧持仓", "old positions")}`,
          ].join(factSeparator)}
        </li>
      ))}
    </ul>
  );
}

/** None without a record, nothing when it can't be trusted. */
function readCycles(stateKey: string) {
  try {
    return (readLegacyOptionReplay(stateKey)?.cycles ?? []).map((cycle) => ({
      id: cycle.id,
      day: cycle.source.asOf,
      orders: cycle.orders.length,
      positions: replayLegacyOptionCycle(cycle).positions.length,
    }));
  } catch {
    return undefined;
  }
}
