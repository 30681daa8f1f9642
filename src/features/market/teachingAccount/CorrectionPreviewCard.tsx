import type { CorrectionPreview } from "../../../domain/market/teachingAccount/paperLearningReply";
import { Button } from "../../../ui/primitives/Button";
import { Checkbox } from "../../../ui/primitives/Checkbox";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { signedUsd, usd, WithAmounts } from "./paperAmounts";
import { type PaperControls, paperPlaces } from "./usePaperDesk";

interface CorrectionPreviewCardProps {
  preview: CorrectionPreview;
  isAgreed: boolean;
  onAgree: (isAgreed: boolean) => void;
  paper: PaperControls;
}

export function CorrectionPreviewCard({ preview, isAgreed, onAgree, paper }: CorrectionPreviewCardProps) {
  const translate = useInterfaceText();
  const { id, order_id, reason, expires_at, plan } = preview;
  const effect = translate(
    "现金{0}，其中反向名义金额{1}、原费用退回{2}。份额变化{3}，恢复后{4}份、成本{5}。外部资金和赠款均不变。",
    signedUsd(plan.cashDeltaCents),
    signedUsd(plan.notionalDeltaCents),
    usd(plan.feeDeltaCents),
    `${plan.quantityDelta > 0 ? "+" : "−"}${Math.abs(plan.quantityDelta)}`,
    plan.quantityAfter,
    usd(plan.costAfterCents),
  );
  return (
    <section className="paper-notice" id={paperPlaces.correctionPreview} aria-label={translate("教学冲正预览")}>
      <h3>{translate("核对影响后明确确认")}</h3>
      <p>{translate("原订单 {0} · 原因：{1}", order_id.slice(0, 8), reason)}</p>
      <p>
        <WithAmounts>{effect}</WithAmounts>
      </p>
      <p className="note">
        {translate(
          "截止{0}；确认时再次核对代次、账户修订及全部反向金额。原订单、原流水及估值点保留，另追加关联回执。",
          localTime(expires_at),
        )}
      </p>
      <Checkbox checked={isAgreed} onChange={onAgree} disabled={paper.blocked}>
        {translate("我确认这是教学冲正，理解原记录保留且不是新盈利。")}
      </Checkbox>
      <Button
        disabled={paper.blocked || !isAgreed}
        onClick={() => void paper.request({ kind: "correction-confirm", args: { p_preview_id: id, p_confirm: true } })}
      >
        {translate("确认追加教学冲正")}
      </Button>
    </section>
  );
}
