import { syncCourseCatalog } from "../../cloud/catalogue/catalogSync";
import { useCatalogRefresh } from "../../cloud/catalogue/useCourseCatalog";
import { courseService } from "../../cloud/courseService";
import { getCourseContent } from "../../state/courses/courseContent";
import { announce } from "../../ui/feedback/Announcer";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./CatalogMessages.css";

/** Says how fresh the courses are. In compact places only a failure is worth a word. */
export function CourseCatalogStatusPanel({ compact = false }: { compact?: boolean }) {
  const translate = useInterfaceText();
  const { phase, error, lastSuccessAt } = useCatalogRefresh();
  if (!courseService || (compact && phase !== "error")) return null;
  const checkNow = async () => {
    const { error: reason } = await syncCourseCatalog(true);
    // Other failures have an alert.
    if (reason && !navigator.onLine) announce(translate(reason));
  };
  const check = (text: string) => (
    <Button variant="text" disabled={phase === "loading"} onClick={() => void checkNow()}>
      {translate(text)}
    </Button>
  );
  return (
    <section className="course-updates" aria-label={translate("课程更新状态")} aria-busy={phase === "loading"}>
      {phase === "error" ? (
        <Alert>
          {translate(error)}{" "}
          {getCourseContent().courses.length > 0
            ? translate("已有课程缓存仍可学习。")
            : translate("尚未取得云端课程；内置课程仍可学习。")}
          {check("重试课程更新")}
        </Alert>
      ) : (
        <div className="ends">
          {phase === "loading" ? (
            <Status busy>{translate("正在检查课程更新，已有内容可继续使用…")}</Status>
          ) : (
            <p className="note">
              {phase === "offline"
                ? translate("当前离线，联网后可重试课程更新。")
                : lastSuccessAt === undefined
                  ? translate("可检查云端课程更新")
                  : translate("课程已更新 · {0}", timeOfDay(lastSuccessAt))}
            </p>
          )}
          {check("检查课程更新")}
        </div>
      )}
    </section>
  );
}

function timeOfDay(instant: number): string {
  return new Date(instant).toLocaleTimeString(document.documentElement.lang, { timeStyle: "short" });
}
