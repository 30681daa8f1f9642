import { useState } from "react";
import { shanghaiDayKey } from "../../../domain/base/instants";
import { activityRestoreHref, toolRestoreRoutes } from "../../../domain/practice/activityRestore";
import { shownContentVersion } from "../../../domain/practice/courseTools";
import type { LocalActivity } from "../../../domain/practice/localActivities";
import { strikesBeside } from "../../../domain/practice/strikesBeside";
import { useAppState } from "../../../state/appState";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { EmptyState } from "../../../ui/primitives/EmptyState";
import { UnderHeading } from "../../../ui/primitives/Heading";
import { RecordEntry } from "../../../ui/primitives/RecordEntry";
import { Tag } from "../../../ui/primitives/Tag";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { SavedSummary } from "../SavedSummary";
import { useStoredText } from "../useStoredText";
import { UnderDays } from "./RecordDays";
import "./LocalActivityHistory.css";

export type ActivityKind = LocalActivity["kind"];

type LocalActivityHistoryProps = {
  /** Only what was saved on this day in Shanghai; empty for all days. */
  day: string;
  kind: ActivityKind | "all";
};

export function LocalActivityHistory({ day, kind }: LocalActivityHistoryProps) {
  const translate = useInterfaceText();
  const { localActivities } = useAppState();
  const [askedId, setAskedId] = useState<string>();
  const shown = localActivities.filter(
    (activity) =>
      (kind === "all" || activity.kind === kind) &&
      (day === "" || shanghaiDayKey(Date.parse(activity.createdAt)) === day),
  );
  return (
    <section className="tool-history" aria-labelledby="tool-history">
      <div className="row">
        <h2 id="tool-history">{translate("本机工具记录")}</h2>
        <Tag>{translate("{0} 条", localActivities.length)}</Tag>
      </div>
      <UnderHeading>
        <UnderDays entries={shown}>
          {(activity, time) => (
            <Activity
              key={activity.id}
              activity={activity}
              time={time}
              isAsked={activity.id === askedId}
              onAsk={(isAsked) => setAskedId(isAsked ? activity.id : undefined)}
            />
          )}
        </UnderDays>
      </UnderHeading>
      {shown.length === 0 && (
        <EmptyState icon="calendar" title={translate("没有工具记录")}>
          <p>
            {translate(
              day
                ? "所选日期没有此类记录，可以切换或清除日期筛选。"
                : "没有此类记录。运行本机练习或查询课程后，点击保存即可显示在这里。",
            )}
          </p>
        </EmptyState>
      )}
      <Button variant="secondary" to="/tools">
        {translate("前往学习工具")}
      </Button>
    </section>
  );
}

type ActivityProps = { activity: LocalActivity; time: string; isAsked: boolean; onAsk: (isAsked: boolean) => void };

function Activity({ activity, time, isAsked, onAsk }: ActivityProps) {
  const translate = useInterfaceText();
  const read = useStoredText();
  const { removeLocalActivity } = useAppState();
  const { id, kind, title, summary, run } = activity;
  return (
    <RecordEntry
      tags={<Tag tone={run ? "green" : "neutral"}>{translate(run ? "可恢复与重算" : "旧版摘要 · 无原始参数")}</Tag>}
      date={time}
      title={read(title)}
      action={
        <div className="row">
          <Button variant="quiet" to={activityRestoreHref(activity) ?? toolRestoreRoutes[kind]}>
            {translate(run ? "恢复输入与结果" : "打开对应工具")}
          </Button>
          <Button variant="text" onClick={() => onAsk(true)}>
            {translate("删除记录")}
          </Button>
        </div>
      }
    >
      <p>
        <SavedSummary strikes={strikesBeside(activity)}>{read(summary)}</SavedSummary>
      </p>
      {run?.teaching && <Teaching {...run.teaching} />}
      {isAsked && (
        <Confirmation
          label={translate("删除记录")}
          confirm={translate("确认删除此记录")}
          cancel={translate("保留记录")}
          onConfirm={() => void removeLocalActivity(id).then(() => onAsk(false))}
          onCancel={() => onAsk(false)}
        >
          <p>{translate("删除后，此记录的输入与结果无法恢复。")}</p>
        </Confirmation>
      )}
    </RecordEntry>
  );
}

function Teaching({ goal, reflection, course }: NonNullable<NonNullable<LocalActivity["run"]>["teaching"]>) {
  const translate = useInterfaceText();
  return (
    <>
      <p>
        {translate(
          "项目教学目标：{0} · {1}（版本 {2}）",
          translate(goal),
          translate(course.title),
          shownContentVersion(course),
        )}
      </p>
      <p>{translate("复盘：{0}", reflection || translate("未填写"))}</p>
      <OriginLink to={`/lesson/${encodeURIComponent(course.lessonId)}`}>
        {translate("返回原课节（按当前访问资格）")}
      </OriginLink>
    </>
  );
}
