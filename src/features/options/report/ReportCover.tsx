/*
 * Forms the cover of a report: heading, last close, chart and four figures in one frame. The
 * numbers come ready from the metrics and the snapshot of the report, and this code only turns
 * them into text, so prices follow the currency of the asset while names go through the composed
 * texts.
 */
import type { Ref } from "react";
import type { MarketAnalysisReport } from "../../../domain/services/analysisReport";
import { Amount } from "../../../ui/primitives/Amount";
import { Facts } from "../../../ui/primitives/Facts";
import { Metric } from "../../../ui/primitives/MetricList";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { StageFrame } from "../../../ui/primitives/Stage";
import { Tag } from "../../../ui/primitives/Tag";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { percentChange } from "../../market/quoteTexts";
import { ReportCloseChart } from "./ReportCloseChart";
import { usePriceText } from "./reportTexts";
import "./ReportCover.css";

/**
 * The ref belongs to the page, which uses it for the heading of whichever step is showing.
 */
type ReportCoverProps = { report: MarketAnalysisReport; titleRef: Ref<HTMLHeadingElement> };

/** The asset with its last close, how it got there, and what the closes come to. */
export function ReportCover({ report, titleRef }: ReportCoverProps) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  // The first ten characters of asOf are shown as the day. For an ISO time such as
  // 2024-05-01T20:00:00Z that is 2024-05-01, with no shift into the time zone of the reader.
  const { asset, asOf, provider } = report.snapshot;
  // The volatility is already in percent: 23.4 is printed as 23.40%, without multiplying by 100.
  const { last, low, high, changePercent, annualizedVolatility } = report.metrics;
  // Digits are chosen for each price and not for the cover as a whole. A low of 0.8421 keeps four
  // decimals beside a high of 1.23 with two.
  const priceText = usePriceText(asset.currency);
  return (
    <StageFrame>
      <div className="report-cover">
        <PageHeading
          title={translate("{0} · 期权分析报告", compose(asset.name))}
          titleRef={titleRef}
          back={<PageBackLink to="/tools" />}
        />
        <p className="report-price">
          <strong>{priceText(last)}</strong> <Tag>{asset.symbol}</Tag>
        </p>
        <p className="stage-note">{translate("日收盘 · {0} · {1}", asOf.slice(0, 10), compose(provider))}</p>
      </div>
      <ReportCloseChart report={report} />
      <Facts className="report-figures">
        <Metric label={translate("区间涨跌")}>
          <Amount trend={changePercent}>{percentChange(changePercent)}</Amount>
        </Metric>
        <Metric label={translate("历史年化波动")}>{annualizedVolatility.toFixed(2)}%</Metric>
        <Metric label={translate("区间低点")}>{priceText(low)}</Metric>
        <Metric label={translate("区间高点")}>{priceText(high)}</Metric>
      </Facts>
    </StageFrame>
  );
}
