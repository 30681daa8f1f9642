import { useMemo } from "react";
import { maxPaperCycles } from "../../domain/growth/growthLedgerFormat";
import { countLastingOrders } from "../../domain/learner/operations/paperTrading";
import { useAppState } from "../../state/appState";
import { Button } from "../../ui/primitives/Button";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Of thousands of orders an archive keeps the newest. Whoever is about to begin anew can still save all of them. */
export function ShortenedArchive({ isBesideBackup = false }) {
  const translate = useInterfaceText();
  const { paperAccount, paperCash, positions, orders, growthLedger } = useAppState();
  const lasting = useMemo(
    () => countLastingOrders({ paperAccount, paperCash, positions, orders, growthLedger }),
    [paperAccount, paperCash, positions, orders, growthLedger],
  );
  // Where the number of archives is the limit, pages say so themselves.
  const hasArchive = paperAccount !== null && growthLedger.paperCycles.length < maxPaperCycles;
  if (!hasArchive || lasting === orders.length) return null;
  return (
    <p>
      {lasting === undefined
        ? translate("训练历史已没有空间，本轮的资金、持仓和订单不会归档。想保留，请先导出本机备份。")
        : translate("本轮有 {0} 笔订单，归档只留下最近 {1} 笔。想保留全部，请先导出本机备份。", orders.length, lasting)}
      {!isBesideBackup && (
        <Button variant="text" to="/help/local-data">
          {translate("前往本机数据备份")}
        </Button>
      )}
    </p>
  );
}
