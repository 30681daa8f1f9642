import type { ReactNode } from "react";
import { useCourseCatalog } from "../../../cloud/catalogue/useCourseCatalog";
import {
  type FundingEventType,
  type FundingLedger,
  fundingBalanceCents,
  fundingGrantsCents,
  withRunningBalance,
} from "../../../domain/market/fundingLedger";
import { useAppState } from "../../../state/appState";
import { BackControl } from "../../../ui/navigation/BackControl";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { useShownRows } from "../../../ui/navigation/useShownRows";
import { useTypedQuery } from "../../../ui/navigation/useTypedQuery";
import { Details } from "../../../ui/primitives/Details";
import { Metric, MetricList } from "../../../ui/primitives/MetricList";
import { MoreButton } from "../../../ui/primitives/MoreButton";
import { Columns, Page } from "../../../ui/primitives/Page";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { SelectField } from "../../../ui/primitives/SelectField";
import { StatCard, StatRow } from "../../../ui/primitives/StatCard";
import { EnglishGap } from "../../../ui/text/EnglishGap";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { JournalEntry } from "./JournalEntry";
import { formatShanghaiTime, formatUsd } from "../quoteTexts";
import { FundingWarning } from "./FundingWarning";

const filters = {
  all: { label: "全部记录", types: undefined },
  grants: { label: "任务奖励", types: ["lesson", "weekly", "questionnaire"] },
  trades: { label: "模拟买卖", types: ["buy", "sell"] },
} satisfies Record<string, { label: string; types: FundingEventType[] | undefined }>;
type Filter = keyof typeof filters;

const pageSize = 30;

export function PaperLedgerPage() {
  const translate = useInterfaceText();
  const { paperAccount } = useAppState();
  const back = <BackControl to="/portfolio">{translate("返回模拟组合")}</BackControl>;
  if (paperAccount) return <Journal ledger={paperAccount} back={back} />;
  return (
    <Page width="setting">
      <PageHeading back={back} title="资金流水" />
      <FundingWarning />
    </Page>
  );
}

function Journal({ ledger, back }: { ledger: FundingLedger; back: ReactNode }) {
  const translate = useInterfaceText();
  const { lessons } = useCourseCatalog();
  const { orders } = useAppState();
  const [query, change] = useTypedQuery();
  const asked = query.get("type") ?? "";
  const filter = Object.hasOwn(filters, asked) ? (asked as Filter) : "all";
  const [visible, setVisible] = useShownRows(pageSize, filter);
  const types: readonly FundingEventType[] | undefined = filters[filter].types;
  const rows = withRunningBalance(ledger.events).filter(({ type }) => !types || types.includes(type));
  const hidden = Math.max(0, rows.length - visible);
  return (
    <Page>
      <Columns widths="360px 1fr" sticky="first" search={filter}>
        <>
          <PageHeading
            back={back}
            eyebrow="PAPER CASH JOURNAL"
            title="资金流水"
            subtitle="每笔奖励与买卖均可追溯。金额为模拟 USD。"
          />
          <FundingWarning />
          <AccountCycle ledger={ledger} />
          <SelectField
            label={translate("筛选资金流水")}
            options={Object.entries(filters).map(([value, { label }]) => ({
              value: value as Filter,
              label: translate(label),
            }))}
            value={filter}
            onChange={(type) => change({ type: type === "all" ? "" : type })}
          />
        </>
        <>
          <p className="secondary" role="status">
            {translate("共 {0} 条，当前显示 {1} 条", rows.length, rows.length - hidden)}
          </p>
          <ul className="motion-step" aria-label={translate("资金流水记录")}>
            {rows.slice(0, visible).map((event) => (
              <JournalEntry
                key={event.id}
                event={event}
                balance={event.balance}
                lessons={lessons}
                order={orders.find(({ id }) => id === event.sourceId)}
              />
            ))}
          </ul>
          {rows.length === 0 && <p className="secondary">{translate("当前筛选下没有记录。")}</p>}
          {hidden > 0 && (
            <MoreButton onClick={() => setVisible(visible + pageSize)}>
              {translate("查看更多流水（剩余 {0} 条）", hidden)}
            </MoreButton>
          )}
          <p>
            <OriginLink to="/help/local-data">{translate("前往本机数据备份")}</OriginLink>
          </p>
        </>
      </Columns>
    </Page>
  );
}

function AccountCycle({ ledger }: { ledger: FundingLedger }) {
  const translate = useInterfaceText();
  return (
    <>
      <StatRow>
        <StatCard label="可用模拟现金" value={formatUsd(fundingBalanceCents(ledger) / 100)} />
        <StatCard label="任务赠款累计" value={formatUsd(fundingGrantsCents(ledger) / 100)} />
      </StatRow>
      <p className="note">
        {translate(
          ledger.migrated
            ? "已保留旧账户的现金、持仓与订单；首笔为迁移时的现金快照，历史交易不重复入账。"
            : "首笔为新体验账户的 $1,200 初始模拟资金。",
        )}
        <EnglishGap />
        {translate("赠款会增加现金，不计入投资盈亏。")}
      </p>
      <Details summary={translate("查看账户周期信息")}>
        <MetricList>
          <Metric label={translate("周期")}>{ledger.cycleId}</Metric>
          <Metric label={translate("建账时间")}>{formatShanghaiTime(ledger.openedAt)}</Metric>
          <Metric label={translate("资金规则版本")}>1</Metric>
        </MetricList>
      </Details>
    </>
  );
}
