import { useState } from "react";
import { type CourseToolId, courseToolRegistry, shownContentVersion } from "../../domain/practice/courseTools";
import type { CourseRef } from "../../domain/practice/resultScope";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { useQueryParameter } from "../../ui/navigation/useQueryParameter";
import { Button } from "../../ui/primitives/Button";
import { Details } from "../../ui/primitives/Details";
import { SelectField } from "../../ui/primitives/SelectField";
import { TextArea } from "../../ui/primitives/TextArea";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { usePracticeTask } from "./usePracticeTask";
import { useToolCourseBridge } from "./useToolCourseBridge";

/** The goal that a learner brings along from a lesson, on the page of each tool. */
export function ToolCourseBridgeCard({ toolId }: { toolId: CourseToolId }) {
  const translate = useInterfaceText();
  const bridge = useToolCourseBridge(toolId);
  const { courses, teaching, previous } = bridge;
  const [addressedId, addressLesson] = useQueryParameter("lesson");
  const lessonOf = (id: string | null | undefined) => courses.find(({ lessonId }) => lessonId === id);
  const lesson = lessonOf(addressedId) ?? lessonOf(teaching?.course.lessonId);
  const hasLapsed = !lesson && previous?.toolId === toolId;
  const [isOpen, setIsOpen] = useState(addressedId !== null || hasLapsed);

  const { title, unitsNote } = courseToolRegistry[toolId];
  const { scope } = bridge.store;
  const space = scope && [scope.projectUrl, scope.ownerId, scope.generation].join(" ");
  return (
    <section aria-label={translate("课程目标与工具关联")}>
      <Details
        summary={translate("项目教学提示 · {0}", translate(title))}
        open={isOpen}
        onToggle={(event) => setIsOpen(event.currentTarget.open)}
      >
        <div className="stack">
          <p className="secondary">{translate(unitsNote)}</p>
          {!lesson && <p>{translate(whyNoLesson(addressedId !== null, hasLapsed))}</p>}
          <SelectField
            label={translate("关联当前可访问课节")}
            value={lesson?.lessonId ?? ""}
            options={[
              ...(lesson ? [] : [{ value: "", label: translate("选择当前课节") }]),
              ...courses.map(({ lessonId, title: name }) => ({ value: lessonId, label: translate(name) })),
            ]}
            onChange={addressLesson}
          />
          {lesson && <GoalForm key={`${toolId} ${space}`} toolId={toolId} lesson={lesson} bridge={bridge} />}
          <p className="note">
            {translate(
              "结果使用原有本机算法和历史记录；不替代课程测验、不发 XP 或资金。只有三类专用练习结果库支持显式云同步，其他完整工具记录按现有学习空间备份与清理。",
            )}
          </p>
        </div>
      </Details>
    </section>
  );
}

type GoalFormProps = { toolId: CourseToolId; lesson: CourseRef; bridge: ReturnType<typeof useToolCourseBridge> };

function GoalForm({ toolId, lesson, bridge: { store, teaching } }: GoalFormProps) {
  const translate = useInterfaceText();
  // Only what the learner has touched: the rest follows the record, and news from elsewhere wipe nothing.
  const [typed, setTyped] = useState<{ goal?: string; reflection?: string }>({});
  const task = usePracticeTask(store, "目标尚未保存，请重试。");

  const goal = typed.goal ?? teaching?.goal ?? translate(courseToolRegistry[toolId].defaultGoal);
  const reflection = typed.reflection ?? teaching?.reflection ?? "";
  const isChanged =
    goal !== teaching?.goal || reflection !== teaching.reflection || lesson.lessonId !== teaching.course.lessonId;

  const change = (part: typeof typed) => {
    setTyped((before) => ({ ...before, ...part }));
    task.forget();
  };
  const save = () =>
    task.run(async () => {
      const { scope } = store;
      if (!scope) return undefined;
      const words = { goal: goal.trim(), reflection: reflection.trim() };
      await store.commit({ courseToolContext: { schemaVersion: 1, toolId, scope, course: lesson, ...words } });
      setTyped((now) => (now === typed ? {} : now));
      return "目标与复盘已保存在当前学习空间；接下来重新计算并保存完整结果。";
    });

  return (
    <form
      className="stack"
      onSubmit={(event) => {
        event.preventDefault();
        void save();
      }}
    >
      <p className="secondary">
        {translate("当前课节：{0} · 版本 {1}", translate(lesson.title), shownContentVersion(lesson))}
      </p>
      <TextArea
        label={translate("本次教学目标")}
        rows={2}
        maxLength={500}
        value={goal}
        onChange={(value) => change({ goal: value })}
      />
      <TextArea
        label={translate("解释、边界与复盘")}
        maxLength={2000}
        value={reflection}
        onChange={(value) => change({ reflection: value })}
      />
      <Button
        type="submit"
        variant="secondary"
        busy={task.busy}
        disabled={!store.scope || goal.trim() === "" || !isChanged}
      >
        {translate("保存课程关联与复盘")}
      </Button>
      <TaskOutcome task={task} />
      <p className="note">
        {translate(
          isChanged
            ? "修改尚未保存；已有计算快照保留原目标。请保存关联后重新计算结果。"
            : "新计算将捕获此课节版本、目标与复盘。旧结果不随输入或目标改写。",
        )}
      </p>
      <OriginLink to={`/lesson/${encodeURIComponent(lesson.lessonId)}`}>{translate("返回原课节")}</OriginLink>
    </form>
  );
}

function whyNoLesson(isClosed: boolean, hasLapsed: boolean): string {
  if (isClosed) return "此课节当前不可访问，未采用 URL 中的课程关联。";
  return hasLapsed
    ? "原课节版本、账号或学习代次已变化，旧记录保留原关联；从当前可访问课节重新进入。"
    : "独立使用此工具，或选择一个课节带入教学目标。";
}
