import { Page } from "../../ui/primitives/Page";
import { PageBackLink } from "../../ui/primitives/PageBackLink";
import { PageHeading } from "../../ui/primitives/PageHeading";

export function OptionPaperTradingPage() {
  return (
    <Page>
      <PageHeading
        back={<PageBackLink to="/portfolio" />}
        eyebrow="OPTION PAPER TRADING"
        title="期权模拟买卖"
        subtitle="每日真实日终报价 · 与美股共用模拟现金和持仓"
      />
    </Page>
  );
}
