import { useState } from "react";
import { Button } from "../../../ui/primitives/Button";
import { Checkbox } from "../../../ui/primitives/Checkbox";
import { Columns } from "../../../ui/primitives/Page";
import { TallPanel } from "../../../ui/primitives/Panel";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import type { PaperControls } from "./usePaperDesk";

export function PaperOpening({ paper }: { paper: PaperControls }) {
  const translate = useInterfaceText();
  const [isChosen, setIsChosen] = useState(false);
  return (
    <section aria-label={translate("选择独立教学账户")}>
      <Columns widths="400px 1fr">
        <TallPanel art="panel-quiet" phoneArt="band-data">
          <h2>{translate("保留本机，或独立创建")}</h2>
          <p className="secondary paper-grant">
            {translate("独立账户初始教学金为")}
            <b>USD 1,200</b>
            {translate(
              "不会复制或合并本机现金、奖励、订单、持仓；初始教学金按身份只创建一次。学习数据删除/重开保留此独立账户，完整身份注销会删除所属记录。",
            )}
          </p>
        </TallPanel>
        <div className="paper-consent">
          <Checkbox checked={isChosen} onChange={setIsChosen} disabled={paper.busy}>
            {translate("我选择独立创建，不迁入本机资金；所有金额仅用于教学。")}
          </Checkbox>
          <Button
            disabled={!isChosen || paper.blocked}
            busy={paper.busy && isChosen}
            onClick={() => void paper.request({ kind: "open", args: { p_independent: true } })}
          >
            {translate(paper.busy ? "正在保存…" : "独立创建教学账户")}
          </Button>
        </div>
      </Columns>
    </section>
  );
}
