import { useEffect } from "react";
import { BackControl } from "../../ui/navigation/BackControl";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Page } from "../../ui/primitives/Page";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Introduces Strivana, and leads into its three areas. */
export function ReplicaPage() {
  const translate = useInterfaceText();
  useEffect(() => {
    const titleBefore = document.title;
    document.title = "Strivana · 期权学习与模拟";
    return () => {
      document.title = titleBefore;
    };
  }, []);
  return (
    <Page>
      <BackControl to="/learn">返回学习首页</BackControl>
      <header>
        <img src="/strivane/logos/k-loom-wordmark.svg" alt="Strivana" width={174} height={32} />
        <h1>{translate("理解期权，从练习开始")}</h1>
        <p className="secondary">{translate("围绕期权知识、情景分析与模拟练习，逐步建立自己的风险理解。")}</p>
      </header>
      <Card>
        <h2>{translate("28 天期权学习")}</h2>
        <p>{translate("从合约基础到策略与风险管理，按学习路径逐步练习。")}</p>
        <Button to="/learning">{translate("浏览课程")}</Button>
      </Card>
      <Card>
        <h2>{translate("期权分析与计算工具")}</h2>
        <p>{translate("查看图表与期权分析入口，计算不同参数下的到期盈亏与风险变化。")}</p>
        <Button to="/tools" variant="secondary">
          {translate("探索工具")}
        </Button>
      </Card>
      <Card>
        <h2>{translate("模拟与复盘")}</h2>
        <p>{translate("使用模拟资金练习，回看自己的学习与工具记录。")}</p>
        <Button to="/portfolio" variant="secondary">
          {translate("查看模拟账户")}
        </Button>
      </Card>
      <p className="note">
        {translate("仅供教育与模拟练习，不构成投资建议。模拟资金无法充值或提现，模拟结果不保证真实交易表现。")}
      </p>
    </Page>
  );
}

export function DiscoverCatalog() {
  return <ReplicaPage />;
}
