import { useTextChoice } from "../../ui/device/settingsPreferences";
import { BackControl } from "../../ui/navigation/BackControl";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Page } from "../../ui/primitives/Page";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./ReplicaPage.css";

/** Introduces Strivana, and leads into its three areas. */
export function ReplicaPage() {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  return (
    <Page>
      <header className="stack">
        <div className="discover-brand">
          <BackControl to="/learn">返回学习首页</BackControl>
          <img src="/strivane/logos/k-loom-wordmark.svg" alt="Strivana" width={174} height={32} />
        </div>
        <h1 data-window-title={choose("Strivana · 期权学习与模拟", "Strivana · Learn and practice options")}>
          {translate("理解期权，从练习开始")}
        </h1>
        <p className="secondary">{translate("围绕期权知识、情景分析与模拟练习，逐步建立自己的风险理解。")}</p>
      </header>
      <div className="discover-areas">
        <Area picture="topic-rights" title="28 天期权学习" to="/learning" link="浏览课程" isFirst>
          {translate("从合约基础到策略与风险管理，按学习路径逐步练习。")}
        </Area>
        <Area picture="topic-greeks" title="期权分析与计算工具" to="/tools" link="探索工具">
          {translate("查看图表与期权分析入口，计算不同参数下的到期盈亏与风险变化。")}
        </Area>
        <Area picture="topic-review" title="模拟与复盘" to="/portfolio" link="查看模拟账户">
          {translate("使用模拟资金练习，回看自己的学习与工具记录。")}
        </Area>
      </div>
      <p className="note">
        {translate("仅供教育与模拟练习，不构成投资建议。模拟资金无法充值或提现，模拟结果不保证真实交易表现。")}
      </p>
    </Page>
  );
}

type AreaProps = { picture: string; title: string; to: string; link: string; isFirst?: boolean; children: string };

function Area({ picture, title, to, link, isFirst = false, children }: AreaProps) {
  const translate = useInterfaceText();
  return (
    <Card>
      <img src={`/strivane/illustrations/${picture}.svg`} alt="" width={80} height={80} />
      <h2>{translate(title)}</h2>
      <p>{children}</p>
      <Button id={`discover${to.replace("/", "-")}`} to={to} variant={isFirst ? "primary" : "secondary"}>
        {translate(link)}
      </Button>
    </Card>
  );
}

export function DiscoverCatalog() {
  return <ReplicaPage />;
}
