import { useState } from "react";
import { correctionReasonText } from "../../../domain/market/teachingAccount/paperLearningReply";
import { Button } from "../../../ui/primitives/Button";
import { Details } from "../../../ui/primitives/Details";
import { SelectField } from "../../../ui/primitives/SelectField";
import { TextArea } from "../../../ui/primitives/TextArea";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { CorrectionPreviewCard } from "./CorrectionPreviewCard";
import { signedUsd, WithAmounts } from "./paperAmounts";
import { useCorrectionPreview } from "./useCorrectionPreview";
import { type OpenedPaperAccount, type PaperControls, paperPlaces } from "./usePaperDesk";

interface PaperCorrectionProps {
  paper: PaperControls;
  snapshot: OpenedPaperAccount;
}

/** Takes the latest fill back, as an exercise in reading a ledger. */
export function PaperCorrection({ paper, snapshot }: PaperCorrectionProps) {
  const translate = useInterfaceText();
  const { learning, blocked } = paper;
  const [orderId, setOrderId] = useState("");
  const [reason, setReason] = useState("");
  const [agreedId, setAgreedId] = useState("");
  const preview = useCorrectionPreview(paper, snapshot);
  const availability = learning?.availability ?? [];
  const chosen =
    availability.find((entry) => entry.orderId === orderId) ??
    availability.find(({ eligible }) => eligible) ??
    availability[0];
  const isFixed = blocked || learning?.learningClosed === true;
  return (
    <Details summary={translate("教学人工冲正")}>
      <section className="paper-form" aria-label={translate("教学人工冲正")}>
        <p className="note">
          {translate(
            "教学冲正不是券商撤单：只反转最近一笔影响账户的成交，退回费用，恢复名义金额、份额和分摊成本；不反转赠款，不抹去记录，也没有奖励。成交之后若又有交易、赠款或情景估值，就不能冲正。",
          )}
        </p>
        <SelectField
          label={translate("选择需核对的成交")}
          options={
            chosen
              ? availability.map((entry) => ({
                  value: entry.orderId,
                  label: translate(
                    entry.eligible ? "订单 {0} · 可预览冲正" : "订单 {0} · 不可冲正",
                    entry.orderId.slice(0, 8),
                  ),
                }))
              : [{ value: "", label: translate("暂无已成交订单") }]
          }
          value={chosen?.orderId ?? ""}
          onChange={(id) => {
            setOrderId(id);
            setAgreedId("");
          }}
          disabled={isFixed}
        />
        {chosen && !chosen.eligible && <p role="status">{translate(correctionReasonText(chosen.reason))}</p>}
        <TextArea
          label={translate("冲正原因（保留在账户审计记录）")}
          rows={2}
          maxLength={500}
          placeholder={translate("至少5字，说明本次教学操作为什么需要反转。")}
          value={reason}
          onChange={setReason}
          disabled={isFixed}
        />
        <Button
          variant="secondary"
          disabled={isFixed || !chosen?.eligible || reason.trim().length < 5}
          onClick={() => {
            if (chosen)
              void paper.request({
                kind: "correction-preview",
                args: { p_order_id: chosen.orderId, p_reason: reason },
              });
          }}
        >
          {translate("生成教学冲正预览")}
        </Button>
        {preview && (
          <CorrectionPreviewCard
            preview={preview}
            isAgreed={agreedId === preview.id}
            onAgree={(isAgreed) => setAgreedId(isAgreed ? preview.id : "")}
            paper={paper}
          />
        )}
        {learning?.corrections.map((receipt) => {
          const { id, preview_id, order_id, plan, created_at, account_revision } = receipt;
          return (
            <article className="paper-review" key={id} id={paperPlaces.correction(preview_id)} tabIndex={-1}>
              <strong>{translate("教学冲正已记账 · 原订单 {0}", order_id.slice(0, 8))}</strong>
              <p lang="zh-CN">{receipt.reason}</p>
              <p className="note">
                <WithAmounts>
                  {translate(
                    "{0} · 账户修订{1} · 现金变化{2} · 原事件#{3} / #{4}",
                    localTime(created_at),
                    account_revision,
                    signedUsd(plan.cashDeltaCents),
                    plan.originalTradeSequence,
                    plan.originalFeeSequence,
                  )}
                </WithAmounts>
              </p>
            </article>
          );
        })}
      </section>
    </Details>
  );
}
