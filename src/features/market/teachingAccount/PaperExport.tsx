import { Button } from "../../../ui/primitives/Button";
import { Details } from "../../../ui/primitives/Details";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { PaperMessages } from "./PaperMessages";
import type { PaperControls } from "./usePaperDesk";

export function PaperExport({ paper }: { paper: PaperControls }) {
  const translate = useInterfaceText();
  return (
    <Details summary={translate("核对与私有导出")}>
      <div className="stack note">
        <p>
          {translate(
            "文件含完整的独立账户、持仓、订单、流水、估值和本机待核对请求；不能当作现金或真实交易导回。里面是私人的理财练习记录，请自行妥善保存。",
          )}
        </p>
        <Button variant="secondary" disabled={paper.busy} onClick={paper.exportAccount}>
          {translate("导出完整教学账户")}
        </Button>
        <PaperMessages outcome={paper.exporting} />
        <p>
          {translate(
            "本轮不提供任意改余额、做空、借贷或期权持仓。正式奖励现金只允许受信任后端按已批准资格桥接；本机赠款不自动导入。",
          )}
        </p>
      </div>
    </Details>
  );
}
