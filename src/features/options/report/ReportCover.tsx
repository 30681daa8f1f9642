import type { Ref } from "react";
import type { MarketAnalysisReport } from "../../../domain/services/analysisReport";
import { Amount } from "../../../ui/primitives/Amount";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { StageFrame } from "../../../ui/primitives/Stage";
import { Tag } from "../../../ui/primitives/Tag";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { ReportCloseChart } from "./ReportCloseChart";
import { changeText, usePriceText } from "./reportTexts";
import "./ReportCover.css";

type ReportCoverProps = { report: MarketAnalysisReport; titleRef: Ref<HTMLHeadingElement> };

/** The asset with its last close, how it got there, and what the closes come to. */
export function ReportCover({ report, titleRef }: ReportCoverProps) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const { asset, asOf, provider } = report.snapshot;
  const { last, low, high, changePercent, annualizedVolatility } = report.metrics;
  const priceText = usePriceText(asset.currency);
  return (
    <StageFrame>
      <div className="report-cover">
        <PageHeading
          title={translate("{0} · 期权分析报告", asset.name)}
          titleRef={titleRef}
          back={<PageBackLink to="/tools" />}
        />
        <p className="report-price">
          <strong>{priceText(last)}</strong> <Tag>{asset.symbol}</Tag>
        </p>
        <p className="stage-note">{translate("日收盘 · {0} · {1}", asOf.slice(0, 10), compose(provider))}</p>
      </div>
      <ReportCloseChart report={report} />
      <dl className="report-figures">
        <div>
          <dt>{translate("区间涨跌")}</dt>
          <dd>
            <Amount trend={changePercent}>{changeText(changePercent)}</Amount>
          </dd>
        </div>
        <div>
          <dt>{translate("历史年化波动")}</dt>
          <dd>{annualizedVolatility.toFixed(2)}%</dd>
        </div>
        <div>
          <dt>{translate("区间低点")}</dt>
          <dd>{priceText(low)}</dd>
        </div>
        <div>
          <dt>{translate("区间高点")}</dt>
          <dd>{priceText(high)}</dd>
        </div>
      </dl>
    </StageFrame>
  );
}
