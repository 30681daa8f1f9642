import { useState } from "react";
import { maxPaperCycles, type PaperCycleArchive } from "../../domain/growth/growthLedgerFormat";
import { countLastingOrders } from "../../domain/learner/operations/paperTrading";
import { useAppState } from "../../state/appState";
import { Button } from "../../ui/primitives/Button";
import { Confirmation } from "../../ui/primitives/Confirmation";
import { Details } from "../../ui/primitives/Details";
import { DetailsOnDemand } from "../../ui/primitives/DetailsOnDemand";
import { Section } from "../../ui/primitives/Page";
import { RawText } from "../../ui/primitives/RawText";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { PaperCycleRoom } from "./PaperCycleRoom";
import { formatLocalTime } from "./quoteTexts";
import { ShortenedArchive } from "./ShortenedArchive";
import "./TrainingCycleCard.css";

/** Closes the paper account's cycle, which stays readable here, and begins another with fresh cash. */
export function TrainingCycleCard() {
  const translate = useInterfaceText();
  const document = useAppState();
  const { paperCycles } = document.growthLedger;
  const [isAsked, setAsked] = useState(false);
  const task = useTask("尚未保存，请保留当前记录并重试。");
  const isFull = paperCycles.length >= maxPaperCycles;
  const startCycle = () =>
    task.run(async () => {
      const isArchived = countLastingOrders(document) !== undefined;
      if (!(await document.resetPaperTrainingCycle())) throw new Error("No cycle was begun.");
      setAsked(false);
      return isArchived ? "已归档并开始新的训练周期。" : "新的训练周期已开始，上一轮没有归档。";
    });
  return (
    <Section id="training-cycle" title={translate("重新训练")}>
      <div className="secondary">
        <p>{translate("归档本轮资金、仓位与订单，开启新的1,200模拟USD训练周期。")}</p>
        <p>{translate("已获得的 XP 和首次完成课程的奖励资格都会保留，发过的奖励不会再发一次。")}</p>
      </div>
      <Details summary={translate("历史训练周期（{0}）", paperCycles.length)}>
        {paperCycles.map((cycle) => (
          <ArchivedCycle key={cycle.id} cycle={cycle} />
        ))}
        <p className="note">{translate("归档含在本机备份中，不转入新周期。")}</p>
      </Details>
      {isFull ? <p role="status">{translate("训练历史容量已满，请保留备份，暂不能重开。")}</p> : <PaperCycleRoom />}
      {isAsked ? (
        <Confirmation
          confirm={translate("确认重新训练")}
          cancel={translate("取消")}
          busy={task.busy}
          onConfirm={() => void startCycle()}
          onCancel={() => setAsked(false)}
        >
          <p>{translate("确认归档当前持仓和订单并开始新一轮？")}</p>
          <ShortenedArchive />
        </Confirmation>
      ) : (
        <Button variant="secondary" disabled={isFull} onClick={() => setAsked(true)}>
          {translate("新建训练周期")}
        </Button>
      )}
      <TaskOutcome task={task} />
    </Section>
  );
}

function ArchivedCycle({ cycle }: { cycle: PaperCycleArchive }) {
  const translate = useInterfaceText();
  const { closedAt, cash, positions, orders, orderCount = orders.length } = cycle;
  return (
    <section className="archived-cycle">
      <p>
        {translate(
          "{0} · 期末现金 {1} 模拟USD · {2}项持仓 · {3}笔订单",
          formatLocalTime(closedAt),
          cash.toFixed(2),
          positions.length,
          orderCount,
        )}
      </p>
      {orderCount > orders.length && (
        <p className="note">{translate("订单太多，归档只留下最近 {0} 笔。", orders.length)}</p>
      )}
      <DetailsOnDemand summary={translate("只读归档原始账本")}>
        <RawLedger cycle={cycle} />
      </DetailsOnDemand>
    </section>
  );
}

/** It keeps to its own box, which the keyboard must reach to scroll. */
function RawLedger({ cycle }: { cycle: PaperCycleArchive }) {
  return (
    <div className="archived-ledger" tabIndex={0}>
      <RawText isWhole>{JSON.stringify(cycle, undefined, 2)}</RawText>
    </div>
  );
}
