import type { LabTask } from "../../../domain/services/labTask";
import { DataTable } from "../../../ui/primitives/DataTable";
import { usePortion } from "../../../ui/primitives/usePortion";
import { useInterfaceText } from "../../../ui/text/interfaceText";

type Execution = Extract<NonNullable<LabTask["result"]>, { kind: "bot-replay" }>["replay"]["executions"][number];

const reasons: Readonly<Record<Execution["reason"], string>> = {
  "signal-entry": "规则入场",
  "signal-exit": "规则退出",
  stop: "回撤退出",
};

/** Every trade of a replay, with the price that gave the signal and the one it was made at. */
export function LabExecutions({ executions }: { executions: readonly Execution[] }) {
  const translate = useInterfaceText();
  const [shown, more] = usePortion(executions);
  return (
    <>
      <DataTable label={translate("逐笔执行与原因")} columns={["执行序号", "信号序号", "方向", "原因", "价格", "费用"]}>
        {shown.map(({ index, signalIndex, side, reason, price, fee }) => (
          <tr key={index}>
            <th scope="row">{index + 1}</th>
            <td>{signalIndex + 1}</td>
            <td>{translate(side === "buy" ? "模拟买" : "模拟卖")}</td>
            <td>{translate(reasons[reason])}</td>
            <td>{price.toFixed(4)}</td>
            <td>{fee.toFixed(4)}</td>
          </tr>
        ))}
      </DataTable>
      {more}
    </>
  );
}
