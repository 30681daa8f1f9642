import { type CatalogSyncStatus, syncCourseCatalog } from "../../cloud/catalogue/catalogSync";
import { useCatalogRefresh } from "../../cloud/catalogue/useCourseCatalog";
import { courseService } from "../../cloud/courseService";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { CatalogReport } from "./CatalogReport";
import { CourseCacheRecovery } from "./CourseCacheRecovery";

/** Says why courses may be missing, and helps when those on the device are damaged. */
export function CourseCacheRecoveryPanel({ compact = false }: { compact?: boolean }) {
  const status = useCatalogRefresh();
  return (
    <>
      <CatalogFeedback status={status} compact={compact} />
      {courseService && <CourseCacheRecovery origin={courseService.origin} status={status} />}
    </>
  );
}

function CatalogFeedback({ status: { phase, error }, compact }: { status: CatalogSyncStatus; compact: boolean }) {
  const translate = useInterfaceText();
  switch (phase) {
    case "loading":
      return compact ? null : <Status busy>{translate("正在刷新已发布课程；可继续使用本机内容。")}</Status>;
    case "offline":
      return (
        <CatalogReport>
          <p className="note" role="status">
            {translate("目前离线，显示本机可用课程。首次加载的在线内容暂不可用。")}
          </p>
        </CatalogReport>
      );
    case "error":
      return (
        <CatalogReport>
          <Alert>
            {translate(error)}
            <Button variant="text" onClick={() => void syncCourseCatalog(true)}>
              {translate("重试课程刷新")}
            </Button>
          </Alert>
        </CatalogReport>
      );
    default:
      return null;
  }
}
