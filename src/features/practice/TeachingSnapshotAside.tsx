import { canonicalJson } from "../../domain/base/canonicalJson";
import { type CourseToolContext, shownContentVersion } from "../../domain/practice/courseTools";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { useInterfaceText } from "../../ui/text/interfaceText";

type TeachingSnapshotAsideProps = {
  /** The goal that the result was computed for. */
  captured: CourseToolContext | undefined;
  /** The goal that applies to the tool now. */
  current: CourseToolContext | undefined;
};

/** Says beside a result which lesson and goal it belongs to. */
export function TeachingSnapshotAside({ captured, current }: TeachingSnapshotAsideProps) {
  const translate = useInterfaceText();
  if (!captured) return current && <p role="status">{translate("此结果未捕获当前课程目标，请重新计算后再保存。")}</p>;
  const { course, goal, reflection } = captured;
  const hasChanged = current !== undefined && canonicalJson(current) !== canonicalJson(captured);
  return (
    <aside aria-label={translate("已计算的课程目标")}>
      <p className="secondary">
        {translate(
          "项目教学目标快照：{0} · {1}（版本 {2}）",
          translate(goal),
          translate(course.title),
          shownContentVersion(course),
        )}
      </p>
      <p className="secondary">{translate("本次复盘：{0}", reflection || translate("未填写"))}</p>
      {hasChanged && <p role="status">{translate("目标或复盘已变化；以下仍为原目标计算快照，请重新计算。")}</p>}
      <OriginLink to={`/lesson/${encodeURIComponent(course.lessonId)}`}>
        {translate("返回结果的原课节（按当前访问资格）")}
      </OriginLink>
    </aside>
  );
}
