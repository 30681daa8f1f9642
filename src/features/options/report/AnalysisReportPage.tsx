/*
 * Leads from choosing a chart or an asset, through a wait, to a finished report, with the current
 * step held in one view value. Both choices hand a request to analyze, which shows the wait, calls
 * the service and ends either in the report or back at the step it came from, with the failure.
 * Each change of step goes through show, which also ends the request in flight and clears the last
 * failure. The picture and the asset search live in hooks at page level, so they outlast the steps
 * that display them.
 */
import { useEffect, useRef, useState } from "react";
import { useSearchParams } from "react-router";
import {
  AnalysisServiceError,
  type ReportRequest,
  requestAnalysisReport,
} from "../../../cloud/services/analysisService";
import { errorText } from "../../../domain/base/errorText";
import { analysisReportActivity, savedAnalysisReport } from "../../../domain/practice/analysisReportRun";
import type { MarketAnalysisReport } from "../../../domain/services/analysisReport";
import { useAppStateOnce } from "../../../state/appState";
import { useStepHeading } from "../../../ui/navigation/useStepHeading";
import { Button } from "../../../ui/primitives/Button";
import { Alert } from "../../../ui/primitives/Feedback";
import { Columns, Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { StagePage } from "../../../ui/primitives/StagePage";
import { Status } from "../../../ui/primitives/Status";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { SaveExperiment } from "../SaveExperiment";
import { AnalysisChoice, AnalysisPicture } from "./AnalysisChoice";
import { AssetChoice } from "./AssetChoice";
import { ReportCover } from "./ReportCover";
import { ReportText } from "./ReportText";
import { useAnalysisImage } from "./useAnalysisImage";
import { useAssetSearch } from "./useAssetSearch";

/**
 * A wait can't exist without its subject, nor a report step without its report, so the branches
 * below read both without checks.
 */
type View =
  | { readonly name: "choice" | "assets" }
  | { readonly name: "generating"; readonly subject: string }
  | { readonly name: "report"; readonly report: MarketAnalysisReport };

/** A report on a chart or an asset, written by the analysis service and kept on this device if the learner wants. */
export function AnalysisReportPage() {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const readOnce = useAppStateOnce();
  const [query] = useSearchParams();
  const record = query.get("record");
  // Looked up for the first render and then kept. The object stays the same, which lets the page
  // later tell by identity whether the report on show is the saved one or a new one.
  const [opened] = useState(() => savedAnalysisReport(readOnce().localActivities, record));
  const [view, setView] = useState<View>(opened ? { name: "report", report: opened.report } : { name: "choice" });
  const [failure, setFailure] = useState<unknown>();
  const image = useAnalysisImage();
  const search = useAssetSearch();
  // A ref and not state, because analyze has to see a running request at once. A second click that
  // comes before the next render would still read the old state.
  const running = useRef<AbortController>(undefined);
  // Leaving the page ends the request. The cleanup reads the ref when it runs, so it reaches the
  // latest controller and not the one of the first render.
  useEffect(() => () => running.current?.abort(), []);
  const titleRef = useStepHeading(view.name);

  // The abort comes first, so that an answer still on its way finds its signal aborted and changes
  // nothing. Emptying the ref lets the next analyze past its guard. When analyze itself calls this
  // at the end, its request has already settled and the abort has nothing left to stop.
  const show = (next: View) => {
    running.current?.abort();
    running.current = undefined;
    setFailure(undefined);
    setView(next);
  };
  const analyze = async (request: ReportRequest, subject: string) => {
    // A double click must not start a second report.
    if (running.current) return;
    // Has to come before the new controller is stored, since show aborts whatever the ref holds
    // and would cancel this request at once.
    show({ name: "generating", subject });
    // The signal is kept in a constant of this call. The checks below therefore ask about this
    // request, even when the ref already holds the controller of a later one.
    const { signal } = (running.current = new AbortController());
    try {
      const report = await requestAnalysisReport(request, signal);
      if (signal.aborted) return;
      image.remove();
      show({ name: "report", report });
    } catch (error) {
      // A request that was given up may end in an error too, and that is nothing to tell the
      // learner.
      if (signal.aborted) return;
      // Whatever was chosen is still there for another try.
      show(view);
      // Set after show, which clears the failure. The view passed there is the one this call
      // closed over, so it is the step where the learner made the choice and not the wait.
      setFailure(error);
    }
  };
  const choose = () => show({ name: "choice" });
  // Starts over, so an earlier list or its failure is gone. The way back after a failed report
  // doesn't pass through here, which is why the typed query survives it.
  const openList = () => {
    search.start("");
    show({ name: "assets" });
  };
  // A failed report goes before a failed search. The search counts only while its list is on show,
  // so its failure doesn't follow the learner back to the first step.
  const problem = failure ?? (view.name === "assets" ? search.problem : undefined);
  const notices = (
    <>
      {problem !== undefined && <Problem error={problem} onSearch={openList} />}
      {record !== null && !opened && <Alert>{translate("这份报告不存在或不属于当前用户，请重新分析。")}</Alert>}
    </>
  );
  return (
    <Page>
      {view.name === "choice" && (
        <AnalysisChoice
          titleRef={titleRef}
          notices={notices}
          image={image}
          onAnalyze={(request) => void analyze(request, translate("图表"))}
          onSearch={openList}
        />
      )}
      {view.name === "assets" && (
        <AssetChoice
          titleRef={titleRef}
          notices={notices}
          hasFailed={problem !== undefined}
          search={search}
          onType={(typed) => {
            // Otherwise an old report failure would keep hiding the problem of a new search, and
            // hold back the message for an empty result.
            setFailure(undefined);
            search.start(typed);
          }}
          onChoose={(asset) => void analyze({ asset }, compose(asset.name))}
          onBack={choose}
        />
      )}
      {view.name === "generating" && (
        <StagePage
          head={
            <PageHeading
              title={translate("正在分析{0}", view.subject)}
              titleRef={titleRef}
              back={<PageBackLink to="/tools" />}
            />
          }
          stage={
            <div className="ink-panel analysis-panel">
              <AnalysisPicture />
              <Status busy>{translate("正在读取行情并生成报告，请稍候…")}</Status>
            </div>
          }
        >
          {notices}
          <Button variant="secondary" onClick={choose}>
            {translate("返回选择")}
          </Button>
        </StagePage>
      )}
      {view.name === "report" && (
        <Columns widths="480px 1fr" sticky="first">
          <ReportCover report={view.report} titleRef={titleRef} />
          <ReportText report={view.report}>
            {notices}
            <SaveExperiment
              signature={view.report.id}
              make={() => analysisReportActivity(view.report)}
              disabled={false}
              opened={view.report === opened?.report ? opened.id : undefined}
              texts={{
                save: translate("保存报告"),
                saving: translate("正在保存…"),
                saved: translate("报告已保存"),
                view: translate("查看已保存记录"),
                done: translate("报告已保存，可在此设备重新查看。"),
                failed: translate("保存未成功，请保留当前报告后重试。"),
              }}
            />
            <Button variant="text" onClick={choose}>
              {translate("分析其他资产")}
            </Button>
          </ReportText>
        </Columns>
      )}
    </Page>
  );
}

/** Codes of a service that couldn't tell what asset a picture is of. */
const unreadPicture = ["IMAGE_AMBIGUOUS", "IMAGE_UNCLEAR"];

/** Says what went wrong, with the way on where there is one. */
function Problem({ error, onSearch }: { error: unknown; onSearch: () => void }) {
  const translate = useInterfaceText();
  // Errors of other kinds get a code that matches neither branch below, so they show their text
  // without a button.
  const code = error instanceof AnalysisServiceError ? error.code : "";
  return (
    <Alert>
      {translate(errorText(error, "本次操作未完成，请重试。"))}{" "}
      {code === "AUTH_REQUIRED" && (
        <Button variant="text" to="/account">
          {translate("登录账号")}
        </Button>
      )}
      {unreadPicture.includes(code) && (
        <Button variant="text" onClick={onSearch}>
          {translate("搜索资产")}
        </Button>
      )}
    </Alert>
  );
}
