import { paperRequestLabels } from "../../../domain/market/teachingAccount/paperLabels";
import { Button } from "../../../ui/primitives/Button";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import type { PaperControls } from "./usePaperDesk";

/** A request whose answer is missing. Nothing else can be asked for before it is settled. */
export function PendingPaperRequest({ paper }: { paper: PaperControls }) {
  const translate = useInterfaceText();
  const { pending, refused } = paper.account;
  if (!pending) return null;
  const retry = { press: () => void paper.retry("account"), text: "重试上次模拟请求" };
  const giveUp = { press: () => void paper.giveUp("account"), text: "先核对服务端并停止本机重试" };
  const ways = refused === pending.requestId ? [giveUp, retry] : [retry, giveUp];
  return (
    <section className="paper-notice" aria-label={translate("待核对模拟请求")}>
      <h2>{translate("上次{0}尚待核对", translate(paperRequestLabels[pending.kind]))}</h2>
      <p className="note">
        {translate(
          "固定请求已保存在当前项目/账号，失败或刷新后沿用；不会改成新订单重发。创建于{0}。",
          localTime(pending.createdAt),
        )}
      </p>
      <div className="paper-ways">
        {ways.map(({ press, text }, index) => (
          <Button key={text} variant={index === 0 ? "primary" : "text"} disabled={paper.busy} onClick={press}>
            {translate(text)}
          </Button>
        ))}
      </div>
    </section>
  );
}
