/*
 * Sets out the written part of a report: what was seen in the picture, the sections, the origin of
 * the data and last the actions that the page passes in as children. Words that come with the
 * report mostly go through compose, while the fixed labels go through translate. The origin sits
 * inside a collapsible part, so its long notes don't stand between the text and the actions.
 */
import type { ReactNode } from "react";
import type { MarketAnalysisReport } from "../../../domain/services/analysisReport";
import { Card } from "../../../ui/primitives/Card";
import { Details } from "../../../ui/primitives/Details";
import { OutsideLink } from "../../../ui/navigation/OutsideLink";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import "./ReportText.css";

type ReportTextProps = {
  report: MarketAnalysisReport;
  /** What the learner can do with it. */
  children: ReactNode;
};

export function ReportText({ report, children }: ReportTextProps) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  // The card about the picture is left out when the report has no observation. Sections keep the
  // order they arrive in, and their ids serve as keys, so they have to differ within a report.
  const { imageObservation, sections } = report;
  return (
    <div className="report-text">
      {imageObservation && (
        <Card tone="quiet">
          <h2>{translate("图表识别")}</h2>
          <p>{compose(imageObservation.summary)}</p>
          <p>{translate("图中周期：{0}。下方行情统计采用当前可用日收盘数据。", compose(imageObservation.timeframe))}</p>
        </Card>
      )}
      {sections.map(({ id, title, body }) => (
        <section key={id}>
          <h2>{compose(title)}</h2>
          <p className="lesson-copy">{compose(body)}</p>
        </section>
      ))}
      <Details summary={translate("数据与分析说明")}>
        <ReportOrigin report={report} />
      </Details>
      <div className="report-actions">{children}</div>
    </div>
  );
}

/** Where the figures come from, and what they can't tell. */
function ReportOrigin({ report }: { report: MarketAnalysisReport }) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  // The paragraph on volatility is fixed text and not read from the report, so a change in how the
  // figures are calculated has to be made there too. Limitations are their own keys and must not
  // repeat.
  const { createdAt, model, limitations, snapshot } = report;
  // Attribution, license, changes and commit may be missing, and each then leaves out its
  // paragraph. A license without an address is shown as plain text. The dates are expected to hold
  // at least one entry, since the first and last are used without a check.
  const { dates, provider, sourceUrl, attribution, license, licenseUrl, changes, sourceCommit } = snapshot;
  return (
    <div className="note stack">
      <p>
        {translate(
          "生成于 {0}。报告采用 {1} 至 {2} 的 {3} 个日收盘价。",
          localTime(createdAt),
          dates[0]!,
          dates.at(-1)!,
          dates.length,
        )}
      </p>
      <p>
        {translate("数据：")} <OutsideLink to={sourceUrl}>{compose(provider)}</OutsideLink>
      </p>
      <p>{translate("模型：{0}。", compose(model))}</p>
      {attribution && <p>{compose(attribution)}</p>}
      {license && (
        <p>
          {translate("数据许可：")} {licenseUrl ? <OutsideLink to={licenseUrl}>{license}</OutsideLink> : license}
        </p>
      )}
      {changes && <p>{compose(changes)}</p>}
      {sourceCommit && <p>{translate("数据版本：{0}", sourceCommit)}</p>}
      <p>
        {translate(
          "波动率使用日对数收益率样本标准差，按股票252天、加密资产365天年化。历史波动与期权隐含波动分别处理；报告保留生成时的数据。",
        )}
      </p>
      {limitations.map((limitation) => (
        <p key={limitation}>{compose(limitation)}</p>
      ))}
    </div>
  );
}
