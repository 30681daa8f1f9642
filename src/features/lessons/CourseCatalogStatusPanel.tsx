import { syncCourseCatalog } from "../../cloud/catalogue/catalogSync";
import { useCatalogRefresh } from "../../cloud/catalogue/useCourseCatalog";
import { courseService } from "../../cloud/courseService";
import { getCourseContent } from "../../state/courses/courseContent";
import { announce } from "../../ui/feedback/Announcer";
import { Button } from "../../ui/primitives/Button";
import { StandingNotice } from "../../ui/primitives/StandingNotice";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useIsCatalogReported } from "./CatalogReport";
import "./CatalogMessages.css";

/** Says how fresh the courses are. In compact places only a failure is worth a word. */
export function CourseCatalogStatusPanel({ compact = false }: { compact?: boolean }) {
  const translate = useInterfaceText();
  const { phase, error, lastSuccessAt } = useCatalogRefresh();
  const isReported = useIsCatalogReported();
  if (!courseService || isReported) return null;
  const updatedAt = (instant: number) => translate("课程已更新 · {0}", timeOfDay(instant));
  const checkNow = async () => {
    const { synced, error: reason } = await syncCourseCatalog(true);
    if (synced) announce(updatedAt(Date.now()));
    // Other failures have a notice.
    if (reason && !navigator.onLine) announce(translate(reason));
  };
  const check = (text: string) => (
    <Button variant="text" disabled={phase === "loading"} onClick={() => void checkNow()}>
      {translate(text)}
    </Button>
  );
  const label = translate("课程更新状态");
  const cached =
    getCourseContent().courses.length > 0 ? "已有课程缓存仍可学习。" : "尚未取得云端课程；内置课程仍可学习。";
  const failure = phase === "error" ? `${translate(error)} ${translate(cached)}` : "";
  const button = check(failure ? "重试课程更新" : "检查课程更新");
  if (compact) return <StandingNotice tone="failure" label={label} text={failure} action={button} />;
  return (
    <section className="course-updates ends" aria-label={label} aria-busy={phase === "loading"}>
      {phase === "loading" ? (
        <Status busy>{translate("正在检查课程更新，已有内容可继续使用…")}</Status>
      ) : (
        <p className="note" role={failure ? "alert" : undefined}>
          {failure ||
            (phase === "offline"
              ? translate("当前离线，联网后可重试课程更新。")
              : lastSuccessAt === undefined
                ? translate("可检查云端课程更新")
                : updatedAt(lastSuccessAt))}
        </p>
      )}
      {button}
    </section>
  );
}

function timeOfDay(instant: number): string {
  return new Date(instant).toLocaleTimeString(document.documentElement.lang, { timeStyle: "short" });
}
