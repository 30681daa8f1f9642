import { type CatalogSyncStatus, syncCourseCatalog } from "../../cloud/catalogue/catalogSync";
import { usePublishedCatalog } from "../../cloud/catalogue/useCourseCatalog";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { useOutlasting } from "../../ui/motion/useOutlasting";
import { Button } from "../../ui/primitives/Button";
import { EmptyState } from "../../ui/primitives/EmptyState";
import { NotFoundPage } from "../../ui/primitives/NotFoundPage";
import { Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { CatalogReport } from "./CatalogReport";
import "./CatalogMessages.css";

/** Says above the courses when they may not be the latest. */
export function CatalogLine({ status: { phase, error } }: { status: CatalogSyncStatus }) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const isWaiting = phase === "local" || phase === "loading";
  // Courses are refreshed whenever the learner comes back. The page shall not jump each time.
  const isLongWait = useOutlasting(isWaiting, 1000);
  if (phase === "ready" || (isWaiting && !isLongWait)) return null;
  return (
    <CatalogReport>
      <div className="catalog-line ends">
        {phase === "offline" ? (
          <p className="note" role="status">
            {choose("当前离线，显示已缓存的发布内容。", "Offline. Showing saved courses.")}
          </p>
        ) : phase === "error" ? (
          <>
            <p className="note" role="alert">
              {translate(error || "课程刷新失败。")} {translate("仍可查看已缓存的发布内容。")}
            </p>
            <Button variant="text" onClick={() => void syncCourseCatalog(true)}>
              {choose("重试刷新", "Retry refresh")}
            </Button>
          </>
        ) : (
          <Status busy>
            {choose("正在刷新课程，先显示已缓存的发布内容。", "Refreshing courses. Showing saved content.")}
          </Status>
        )}
      </div>
    </CatalogReport>
  );
}

/** Stands in for a course or lesson that this device doesn't know. The first download may still bring it. */
export function UnknownCourse() {
  const { courses, configured, status } = usePublishedCatalog();
  const isComing = configured && courses.length === 0 && (status.phase === "local" || status.phase === "loading");
  if (!isComing) return <NotFoundPage />;
  return (
    <Page>
      <PageHeading title="正在加载已发布课程" />
    </Page>
  );
}

type EmptyLibraryProps = {
  isConfigured: boolean;
  hasCourses: boolean;
  isMini: boolean;
  status: CatalogSyncStatus;
};

/** Says why a tab of the library has no courses. */
export function EmptyLibrary({ isConfigured, hasCourses, isMini, status }: EmptyLibraryProps) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const { phase, error, corruptRaw } = status;
  const explain = (): [title: string, text: string] => {
    if (!isConfigured)
      return [
        translate("本体验站未连接课程服务"),
        translate("当前无法读取数据库已发布课程，请使用已连接课程服务的体验站。"),
      ];
    if (!hasCourses && (phase === "loading" || phase === "local"))
      return [translate("正在加载已发布课程"), translate("请稍候，正在连接课程服务。")];
    if (!hasCourses && phase === "offline")
      return [translate("当前离线，暂无可用课程缓存"), translate("联网后可重新加载已发布课程。")];
    if (!hasCourses && phase === "error")
      return [
        choose("课程暂时无法加载", "Courses are unavailable"),
        translate(error || "原有学习记录仍保留，请稍后重试。"),
      ];
    return [
      isMini
        ? choose("暂无已发布微课程", "No published short courses")
        : choose("暂无已发布学习路径", "No published learning paths"),
      choose("课程发布后会出现在这里。", "Courses will appear here when published."),
    ];
  };
  const [title, text] = explain();
  const retry = isConfigured && !hasCourses && (phase === "error" || phase === "offline") && (
    <Button variant="secondary" onClick={() => void syncCourseCatalog(true)}>
      {translate("重新加载课程")}
    </Button>
  );
  return (
    <CatalogReport>
      <div role="status">
        <EmptyState icon="book" title={title}>
          <p>{text}</p>
          {corruptRaw === undefined ? (
            retry
          ) : (
            <Button variant="secondary" to="/learn">
              {translate("修复离线课程缓存")}
            </Button>
          )}
        </EmptyState>
      </div>
    </CatalogReport>
  );
}
