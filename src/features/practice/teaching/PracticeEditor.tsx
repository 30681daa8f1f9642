/*
 * Joins the form, the actions and the latest result of one practice case. usePracticeCase holds
 * the draft and carries out computing, saving and starting a case; the editor decides when each is
 * allowed and what is shown around it. An edit goes from the form through change into the draft,
 * which then may be stale against its snapshot: saving is barred and the old result stays in view
 * under a list of changes until it is computed again. An open question about a new case locks the
 * form and both main buttons.
 */
import { memo, useRef, useState } from "react";
import type { PracticeStore } from "../../../cloud/practice/usePracticeStore";
import { isPracticeDraftStale, type TeachingDraft, type TeachingRecord } from "../../../domain/practice/practiceCase";
import { changedInputs } from "../../../domain/practice/practiceFields";
import type { CourseRef, ResultScope } from "../../../domain/practice/resultScope";
import { useWideWindow } from "../../../ui/device/useWideWindow";
import { announce, useAnnouncement } from "../../../ui/feedback/Announcer";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Details } from "../../../ui/primitives/Details";
import { Alert } from "../../../ui/primitives/Feedback";
import { Columns, Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { ForeignPractice } from "./ForeignPractice";
import { PracticeForm } from "./PracticeForm";
import { PracticeLinks } from "../PracticeLinks";
import { useSpokenResult } from "../result/ResultFigures";
import { TeachingRecordView } from "../result/TeachingRecordView";
import { useFieldLabel } from "../useFieldLabel";
import { usePracticeCase } from "./usePracticeCase";
import type { PracticeTask } from "../usePracticeTask";
import "./PracticeEditor.css";

type PracticeEditorProps = {
  store: PracticeStore;
  scope: ResultScope;
  courses: readonly CourseRef[];
  /** The lesson that the address asks for, if it is open to the learner. */
  lesson: CourseRef | undefined;
  /**
   * True when the address names a lesson that couldn't be found among the open ones. It brings up
   * a note, and the practice goes on without that lesson.
   */
  isLessonClosed: boolean;
  /** Of the page, for which its outcome stays when a blank case starts the editor anew. */
  task: PracticeTask;
  /**
   * Called once a blank case has really been started, so that the address no longer names the old
   * lesson.
   */
  onBlankCase: () => void;
};

/**
 * The editor renders again with each typed character, while the snapshot stays the same object
 * until there is a new result. The memo spares the whole record view, curve included, that work.
 */
const ShownRecord = memo(TeachingRecordView);

export function PracticeEditor(props: PracticeEditorProps) {
  const { store, courses, isLessonClosed, task, onBlankCase } = props;
  const translate = useInterfaceText();
  const compose = useComposedText();
  const spokenResult = useSpokenResult();
  // Receives all the props, not just those read here, so a new prop reaches the hook without a
  // change in this line.
  const practice = usePracticeCase(props);
  const { draft, problem, change } = practice;
  const { busy } = task;
  // Undefined means that no question is open. The value also says which kind of case will be
  // started on confirmation.
  const [question, setQuestion] = useState<"copy" | "blank">();
  const form = useRef<HTMLDivElement>(null);
  const isWide = useWideWindow();
  // Matters in a narrow window, where the form folds away. In a wide one it is always in view.
  const [isFormOpen, setIsFormOpen] = useState(false);

  const { snapshot, course } = draft;
  // Decides much of what follows: which button leads, whether saving is possible, whether the
  // folded form is forced open and whether the changes are listed.
  const isStale = isPracticeDraftStale(draft);
  // An open question locks the fields too, so the draft that gets copied or replaced is the one
  // the learner was asked about.
  const isLocked = busy || store.foreign || question !== undefined;
  // All three parts have to agree. Case and version alone aren't enough: a record with the same
  // case and version 3 but another requestId comes from a different computation and mustn't make
  // this result look saved. Without a snapshot or a library the outcome is falsy and the link is
  // absent.
  const isSaved =
    !isStale &&
    store.library?.records.some(
      ({ caseId, version, requestId }) =>
        caseId === snapshot?.caseId && version === snapshot.version && requestId === snapshot.requestId,
    );
  const currentCourse = courses.find(({ lessonId }) => lessonId === course?.lessonId);
  // True for a lesson with another content version and also for one that is no longer open, since
  // undefined never equals the stored version. The button that adopts the current version needs
  // currentCourse and so appears only in the first case. A draft without a course is never
  // outdated.
  const isOutdated = course !== null && currentCourse?.contentVersion !== course.contentVersion;

  const compute = async () => {
    const result = await practice.compute();
    // Without a result the form stays as it is, so the learner can correct the input next to the
    // problem that is shown.
    if (!result) return;
    announce(spokenResult(result.run));
    // A form that the learner opened by hand would otherwise stay open and push the new result
    // down. Staleness alone can't hold it open once the draft matches its result.
    setIsFormOpen(false);
    // In a narrow window the columns' first part may lie far above the current position; scrolling
    // to it brings the folded form and the result below it into reach.
    if (!isWide) form.current?.scrollIntoView();
  };
  const startCase = async (kind: "copy" | "blank") => {
    // If the new case couldn't be started, the question stays open and can be confirmed again.
    if (!(await practice.startCase(kind))) return;
    setQuestion(undefined);
    // Comes last because it changes the address, and with the lesson the key of this editor: the
    // component may be replaced, along with its state. A copy keeps its course and leaves the
    // address alone.
    if (kind === "blank") onBlankCase();
  };

  // Built once and placed in one of two frames below. Moving between the wide and the folded frame
  // mounts the form again, which loses no typed text because the values live in the draft.
  const fields = <PracticeForm draft={draft} courses={courses} disabled={isLocked} onChange={change} />;
  // The two main buttons trade places by staleness: with changed input computing leads and saving
  // is disabled, afterwards saving leads. Computing stays possible on an unchanged draft. Links
  // encode the ids, because these may hold characters with a meaning in an address.
  return (
    <Page>
      <PageHeading
        title="课程目标 → 工具教学练习"
        subtitle="仅使用手动假设与已有本机算法。以下是本 App 的教学练习目标，不是新增的官方课程或真实交易要求。"
        back={<PageBackLink to="/tools" />}
      />
      <PracticeLinks
        links={[
          ...(course
            ? [
                {
                  to: `/lesson/${encodeURIComponent(course.lessonId)}`,
                  label: translate("返回原课：{0}", translate(course.title)),
                },
              ]
            : []),
          { to: "/practice/results", label: translate("教学结果库") },
          { to: "/records", label: translate("统一练习记录") },
          { to: "/tools", label: translate("其他现有工具") },
        ]}
      />
      {store.foreign && (
        <ForeignPractice
          store={store}
          reason={translate(
            store.recovery
              ? "练习文档校验未通过，原文已保留在设备备份，当前禁止覆盖。请到账号页导出设备备份后核对学习空间。"
              : "设备结果库属于其他账号或学习代次，未自动采用。请先导出设备备份并核对学习空间。",
          )}
        />
      )}
      {isLessonClosed && (
        <p className="secondary">{translate("原链接课节当前不可访问，未假定课程关联；可选择现有课节或独立练习。")}</p>
      )}
      {isOutdated && (
        <div className="row">
          <p className="secondary">
            {translate("原课当前已更新或不可访问；当前草稿保留原来源版本，旧成果没有被改写。")}
          </p>
          {currentCourse && (
            <Button variant="text" disabled={isLocked} onClick={() => change({ course: currentCourse })}>
              {translate("使用当前课节版本")}
            </Button>
          )}
        </div>
      )}
      <Columns widths="400px 1fr" sticky="first">
        <div className="stack" ref={form}>
          {isWide ? (
            <>
              <h2>{translate("本次教学目标与来源")}</h2>
              {fields}
            </>
          ) : (
            <Details
              summary={translate("本次教学目标与来源")}
              open={isFormOpen || isStale}
              onToggle={(event) => setIsFormOpen(event.currentTarget.open)}
            >
              {fields}
            </Details>
          )}
          <div className="practice-actions">
            <Button
              variant={isStale ? "secondary" : "primary"}
              disabled={isStale || store.foreign || question !== undefined}
              busy={busy}
              onClick={() => void practice.save()}
            >
              {translate("保存本版教学结果")}
            </Button>
            <Button
              variant={isStale ? "primary" : "secondary"}
              disabled={store.foreign || question !== undefined}
              busy={busy}
              onClick={() => void compute()}
            >
              {translate("计算教学结果")}
            </Button>
          </div>
          {problem && <Alert>{compose(problem)}</Alert>}
          <TaskOutcome task={task} />
          {isSaved && snapshot && (
            <OriginLink
              to={`/practice/results?case=${encodeURIComponent(snapshot.caseId)}&version=${snapshot.version}`}
            >
              {translate("查看已保存的教学结果 v{0}", snapshot.version)}
            </OriginLink>
          )}
          <div className="ends practice-new">
            <Button variant="text" disabled={busy || store.foreign} onClick={() => setQuestion("copy")}>
              {translate("复制当前案例")}
            </Button>
            <Button variant="text" disabled={busy || store.foreign} onClick={() => setQuestion("blank")}>
              {translate("新建空白独立练习")}
            </Button>
          </div>
          {question && (
            <NewCaseQuestion
              kind={question}
              busy={busy}
              onConfirm={() => void startCase(question)}
              onCancel={() => setQuestion(undefined)}
            />
          )}
        </div>
        <div className="stack">
          {snapshot && isStale && <ChangesSince draft={draft} snapshot={snapshot} />}
          {snapshot && <ShownRecord record={snapshot} />}
        </div>
      </Columns>
    </Page>
  );
}

type NewCaseQuestionProps = { kind: "copy" | "blank"; busy: boolean; onConfirm: () => void; onCancel: () => void };

/**
 * Only asks; the editor starts the case in onConfirm and closes the question when that has worked.
 * Both kinds replace the current draft, so the last paragraph is shared, and the one above it
 * tells what is kept or cleared.
 */
function NewCaseQuestion({ kind, busy, onConfirm, onCancel }: NewCaseQuestionProps) {
  const translate = useInterfaceText();
  const isCopy = kind === "copy";
  return (
    <Confirmation
      label={translate("确认创建新教学案例")}
      confirm={busy ? translate("正在保存新草稿…") : translate(isCopy ? "确认复制案例" : "确认新建空白练习")}
      cancel={translate("取消")}
      busy={busy}
      onConfirm={onConfirm}
      onCancel={onCancel}
    >
      <strong>{translate(isCopy ? "复制当前案例" : "新建空白独立练习")}</strong>
      <p>
        {translate(
          isCopy
            ? "保留当前输入、目标、复盘和课程关联，为副本建立新案例编号；计算结果、版本与保存回执不复制。"
            : "清除课程关联、目标、复盘与计算结果，载入独立练习的默认输入；刷新后也不会重新关联原课程。",
        )}
      </p>
      <p>{translate("此操作替换当前草稿，未保存的结果不会自动入库；已有结果库中的版本保持不变。")}</p>
    </Confirmation>
  );
}

/** Stands over an older result and says what it doesn't know yet. */
function ChangesSince({ draft, snapshot }: { draft: TeachingDraft; snapshot: TeachingRecord }) {
  // Rendered only for a snapshot that is stale, so the warning can speak of an older result
  // without checking again.
  const translate = useInterfaceText();
  const name = useFieldLabel();
  // Compares the tool inputs alone. After a change to the goal or the review it can be empty
  // although the draft is stale, and then the warning stands without a list.
  const lines = changedInputs(snapshot.input, draft.input);
  const warning = useAnnouncement<HTMLParagraphElement>(500);
  // The status role would by itself read out each change of the list while the learner types. The
  // live region is switched off for that reason, and the warning is announced through its ref
  // instead. An empty old or new value is left blank and not sent through translate.
  return (
    <div className="practice-changes" role="status" aria-live="off">
      <p ref={warning}>
        {translate("输入、目标或复盘已修改。以下为旧版本结果，尚未按当前输入重新计算；保存按钮暂不可用。")}
      </p>
      {lines.length > 0 && (
        <ul>
          {lines.map(({ before, after, ...line }) => (
            <li key={line.label}>
              {name(line)} <s>{before && translate(before)}</s> <strong>{after && translate(after)}</strong>
            </li>
          ))}
        </ul>
      )}
    </div>
  );
}
