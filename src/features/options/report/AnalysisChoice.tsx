import type { ReactNode, Ref } from "react";
import { hasAnalysisService, type ReportRequest } from "../../../cloud/services/analysisService";
import { pictureTypes } from "../../../platform/pictureFile";
import { settings } from "../../../platform/settings/builtSettings";
import { Icon } from "../../../ui/icons/Icon";
import { useStepHeading } from "../../../ui/navigation/useStepHeading";
import { Button } from "../../../ui/primitives/Button";
import { FileButton } from "../../../ui/primitives/FileButton";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { StagePage } from "../../../ui/primitives/StagePage";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { SavedScenarios } from "../SavedScenarios";
import type { useAnalysisImage } from "./useAnalysisImage";
import "./AnalysisChoice.css";

type AnalysisChoiceProps = {
  titleRef: Ref<HTMLHeadingElement>;
  notices: ReactNode;
  image: ReturnType<typeof useAnalysisImage>;
  onAnalyze: (request: ReportRequest) => void;
  onSearch: () => void;
};

/** What to report on: a screenshot, where the service reads them, or an asset from its list. */
export function AnalysisChoice({ titleRef, notices, image, onAnalyze, onSearch }: AnalysisChoiceProps) {
  const translate = useInterfaceText();
  const isListOnly = hasAnalysisService && !settings.readsCharts;
  const toList = (
    <Button variant={isListOnly ? "primary" : "secondary"} onClick={onSearch}>
      {translate("选择要分析的资产")} <span aria-hidden="true">›</span>
    </Button>
  );
  return (
    <StagePage
      head={
        <>
          <PageHeading
            title={isListOnly ? "选择资产进行分析" : "添加图表进行分析"}
            subtitle={isListOnly ? "选一个资产，获取期权分析报告" : "上传图表截图，获取期权分析报告"}
            titleRef={titleRef}
            back={<PageBackLink to="/tools" />}
          />
          {notices}
        </>
      }
      stage={
        isListOnly ? (
          <div className="ink-panel analysis-panel">
            <AnalysisPicture />
            {toList}
          </div>
        ) : hasAnalysisService ? (
          <ImagePanel {...image} onAnalyze={onAnalyze} />
        ) : (
          <NoService />
        )
      }
    >
      {hasAnalysisService && !isListOnly && (
        <>
          <p className="analysis-or">{translate("或")}</p>
          {toList}
        </>
      )}
      <SavedScenarios of="reports" />
    </StagePage>
  );
}

type ImagePanelProps = ReturnType<typeof useAnalysisImage> & Pick<AnalysisChoiceProps, "onAnalyze">;

function ImagePanel({ image, task, choose, remove, onAnalyze }: ImagePanelProps) {
  const translate = useInterfaceText();
  // The button that was pressed goes with what it stood beside.
  const panel = useStepHeading<HTMLDivElement>(image !== undefined);
  if (image) {
    const { mimeType, base64, preview } = image;
    return (
      <div className="ink-panel analysis-panel" tabIndex={-1} ref={panel}>
        <img className="analysis-image" src={preview} alt={translate("待分析的图表截图")} />
        <p className="note">{translate("点击分析将把处理后的截图发送至识别服务。请遮挡姓名、账号等个人信息。")}</p>
        <Button onClick={() => onAnalyze({ image: { mimeType, base64 } })}>{translate("分析这张图表")}</Button>
        <Button variant="text" onClick={remove}>
          {translate("移除图片")}
        </Button>
      </div>
    );
  }
  return (
    <div className="ink-panel analysis-panel" tabIndex={-1} ref={panel}>
      <AnalysisPicture />
      <FileButton label={translate("上传图表截图")} accept={pictureTypes} busy={task.busy} onChoose={choose}>
        {!task.busy && <Icon name="plus" />} {translate(task.busy ? "正在读取图片…" : "上传图表截图")}
      </FileButton>
      <p className="note">{translate("PNG、JPEG、WebP · 最大5MB")}</p>
      <TaskOutcome task={task} />
    </div>
  );
}

/** Builds without the service have the lab, which needs none. */
function NoService() {
  const translate = useInterfaceText();
  return (
    <div className="ink-panel analysis-panel">
      <AnalysisPicture />
      <p>{translate("分析服务尚未连接，请稍后再试。")}</p>
      <Button to="/tools/analyze?mode=calculator">{translate("期权价格变化实验室")}</Button>
    </div>
  );
}

export function AnalysisPicture() {
  return <img src="/strivane/illustrations/panel-analysis.svg" alt="" />;
}
