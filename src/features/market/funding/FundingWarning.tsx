import { maxPaperCycles } from "../../../domain/growth/growthLedgerFormat";
import { fundingBlockReason, fundingResumesAt, isFundingLedgerFull } from "../../../domain/market/fundingLedger";
import { useAppState } from "../../../state/appState";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Alert } from "../../../ui/primitives/Feedback";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { useGrowthClock } from "../../../ui/device/useGrowthClock";
import { PaperCycleRoom } from "../PaperCycleRoom";

/**
 * Says why simulated money stands still, and where to mend it. After a clock that once ran ahead, waiting helps, or a new cycle,
 * for which there may be no room.
 */
export function FundingWarning() {
  const translate = useInterfaceText();
  const { paperAccount, growthLedger } = useAppState();
  // The clock only calls for a new look. What another tab has booked since it last moved is no sign of a wrong one.
  useGrowthClock();
  const reason = fundingBlockReason(paperAccount);
  if (reason === "") return null;
  const resumesAt = paperAccount && fundingResumesAt(paperAccount);
  return (
    <Alert>
      {translate(reason)} <OriginLink to="/help/local-data">{translate("打开本机数据与备份")}</OriginLink>
      {resumesAt && <p>{translate("如果设备时间已经正确，{0} 之后就能继续。", localTime(resumesAt))}</p>}
      {paperAccount &&
        (growthLedger.paperCycles.length < maxPaperCycles ? (
          <p>
            {translate("也可以归档本轮资金，在新的训练周期里继续。")}{" "}
            <OriginLink to="/portfolio#training-cycle">{translate("新建训练周期")}</OriginLink>
          </p>
        ) : (
          <>
            {isFundingLedgerFull(paperAccount) && <p>{translate("课程仍可照常学完，只是不再发放模拟资金。")}</p>}
            <PaperCycleRoom />
          </>
        ))}
    </Alert>
  );
}
