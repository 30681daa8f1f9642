import { Suspense } from "react";
import { settings } from "../../platform/settings/builtSettings";
import { lazyComponent } from "../../ui/primitives/lazyComponent";
import { Page } from "../../ui/primitives/Page";
import { PageBackLink } from "../../ui/primitives/PageBackLink";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";

const CurrentOptionsPanel = lazyComponent("CurrentOptionsPanel", () => import("./CurrentOptionsPanel"));

export function OptionPaperTradingPage() {
  const translate = useInterfaceText();
  return (
    <Page>
      <PageHeading
        back={<PageBackLink to="/portfolio" />}
        eyebrow="OPTION PAPER TRADING"
        title="期权模拟买卖"
        subtitle={
          settings.hasSamplePrices
            ? "每日合成日终报价 · 与美股共用模拟现金和持仓"
            : "每日真实日终报价 · 与美股共用模拟现金和持仓"
        }
      />
      <Suspense fallback={<Status busy>{translate("正在打开页面…")}</Status>}>
        <CurrentOptionsPanel trading />
      </Suspense>
    </Page>
  );
}
