/*
 * Shows a lesson's stored choices that aren't in the record and lets the learner compare and
 * restore, export or delete them. Restoring and deleting first put a question into state, and the
 * work starts when it is confirmed; an export starts at once. All three run through one task,
 * whose busy state blocks the buttons and whose outcome is shown below the card. A restore hands
 * over the record version noted when the comparison was opened, and the copy is only removed after
 * the restore succeeded. Texts that can't be read offer export and deletion alone.
 */
import { useState, useSyncExternalStore } from "react";
import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import { type SavedLessonPosition, positionFingerprint } from "../../domain/course/lessonAnswers";
import { exportSelectionCopy } from "../../state/exports/rawCopyExport";
import {
  type SelectionCopyEntry,
  isStandardSelectionKey,
  listLessonSelectionCopies,
  removeSelectionCopy,
  selectionCopiesVersion,
  subscribeSelectionCopies,
} from "../../state/selectionCopies/selectionCopies";
import type { SelectionPayload, SelectionScope } from "../../state/selectionCopies/selectionCopy";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Confirmation } from "../../ui/primitives/Confirmation";
import { Details } from "../../ui/primitives/Details";
import { Alert } from "../../ui/primitives/Feedback";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useDisplayTime } from "../../ui/text/useDisplayTime";
import { useSelectionSummary } from "./useSelectionSummary";
import { useTask } from "../../ui/task/useTask";

/**
 * The scope says whose copies of which lesson are listed. The identity is held against each copy's
 * own, and a copy made for another state of the lesson can't be restored.
 */
interface SelectionCopyRecoveryCardProps {
  scope: SelectionScope;
  /** Fingerprint of the lesson as it is shown. */
  identity: string;
  /** The place that the learner's record has. */
  current: SavedLessonPosition | undefined;
  /** Takes a copy into the lesson, unless the record has another version than this by now. */
  restore: (copy: SelectionCopyEntry, recordVersion: string) => Promise<boolean>;
  /** What the lesson shows now, and whether it is on its way into the record. */
  activePayload: SelectionPayload;
  saving: boolean;
  /**
   * Blocks restoring only. Export and deletion stay possible, so copies of a completed lesson can
   * still be cleared away.
   */
  readOnly?: boolean;
}

/**
 * Enough to export or remove a text. Damaged texts have no draft, so these two actions must not
 * ask for more than this.
 */
type StoredText = Pick<SelectionCopyEntry, "key" | "raw">;
/**
 * One question at a time: asking another replaces it, so a comparison and a deletion can't be open
 * together. The record version stays with the copy it was noted for.
 */
type Question = { restoring: SelectionCopyEntry; recordVersion: string } | { removing: StoredText };

/** Offers a lesson what the learner chose there before the page was closed or lost. */
export function SelectionCopyRecoveryCard({
  scope,
  identity,
  current,
  restore,
  activePayload,
  saving,
  readOnly = false,
}: SelectionCopyRecoveryCardProps) {
  const translate = useInterfaceText();
  const { zone } = useDisplayTime();
  const task = useTask("操作未完成，副本仍保留，请重试。");
  const [question, setQuestion] = useState<Question>();
  // Listens for changes only; the copies are read in the next line. A copy released by a finished
  // save leaves the card this way.
  useSyncExternalStore(subscribeSelectionCopies, selectionCopiesVersion);
  const { copies, damaged, failed } = listLessonSelectionCopies(scope);
  // The save under way will release this one.
  const isBeingSaved = ({ draft }: SelectionCopyEntry) =>
    saving && draft.identity === identity && sameCanonicalJson(draft.payload, activePayload);
  // Without this the card would flash up during an ordinary save. Identity and payload must both
  // match, so an older copy with other choices stays visible. If the save ends and the copy is
  // still stored, it appears again.
  const shown = copies.filter((copy) => !isBeingSaved(copy));
  // An outcome keeps the card open after the last copy is gone, or the learner would never see
  // that it was restored or deleted. The hooks stand above this return because they must run in
  // each render.
  if (shown.length === 0 && damaged.length === 0 && !failed && !task.outcome) return null;

  // The message of the earlier task is dropped first, so that it isn't taken for an answer to the
  // new question.
  const ask = (asked: Question) => {
    task.forget();
    setQuestion(asked);
  };
  const close = () => setQuestion(undefined);
  const exportCopy = ({ raw }: StoredText) =>
    void task.run(async (signal) => {
      // The raw text is exported and not the parsed draft, which is why damaged texts can use this
      // too.
      await exportSelectionCopy(raw, signal, translate);
      return undefined;
    });
  // The order matters: the copy is removed only after the lesson has taken it. The other way
  // round, a refused restore would lose the learner's choices.
  const takeBack = (copy: SelectionCopyEntry, recordVersion: string) =>
    void task.run(async () => {
      // The version comes from the moment the comparison was opened. If the record has moved on
      // since, the restore answers false, the error ends the task, and both the copy and the
      // question remain.
      if (!(await restore(copy, recordVersion)))
        throw new Error("恢复未完成。当前进度、课程或副本可能已变化，请重新比较后重试。");
      close();
      // A removal that fails here is no error, because the choices are already back in the lesson.
      // The sentence only tells that a copy is still there to look at.
      return removeSelectionCopy(scope, copy.key, copy.raw)
        ? "选择已恢复并保存在本机。"
        : "选择已恢复；另一个较新副本或未清理的副本仍保留，请核对。";
    });
  // Gives the key and the raw text of the version that was asked about. If the stored text has
  // changed meanwhile, a refusal ends in the error and not in a message of success.
  const remove = ({ key, raw }: StoredText) =>
    void task.run(async () => {
      // Closes before the removal, unlike a restore, so after a failure the learner starts again
      // from the card as it is then.
      close();
      if (!removeSelectionCopy(scope, key, raw)) throw new Error("副本已变化或清理未完成，原文仍保留。");
      return isStandardSelectionKey(key, raw) ? "选择副本已删除。" : "此版本已移除，旧格式原文保留至重置或注销。";
    });

  // The field that a question has tells its kind, and picks the comparison or the deletion. The
  // fingerprint is taken at the click that opens the comparison and not at its confirmation, so
  // changes in between can be noticed.
  return (
    <section className="stack" aria-label={translate("未保存的课节选择")} aria-busy={task.busy}>
      <Card tone="notice">
        <h2>{translate("课节选择副本")}</h2>
        <p>
          {translate(
            "中断前的阅读位置与未提交选择仅保存在本机。先比较再恢复；不会复制答题成绩或奖励。导出文件的 raw 字段保留完整原文，文件不会自动导入。",
          )}
        </p>
        {failed && <p role="alert">{translate("部分副本暂时无法读取。请保留当前窗口，恢复存储权限后重试。")}</p>}
        {shown.map((copy) => (
          <RecoverableCopy
            key={copy.key}
            copy={copy}
            isOutdated={copy.draft.identity !== identity}
            readOnly={readOnly}
            busy={task.busy}
            onRestore={() => ask({ restoring: copy, recordVersion: positionFingerprint(current) })}
            onExport={() => exportCopy(copy)}
            onRemove={() => ask({ removing: copy })}
          />
        ))}
        {damaged.map((text) => (
          <div key={text.key}>
            <p role="alert">{translate("有一份无法识别的选择副本，原文仍保留。")}</p>
            <Button variant="text" disabled={task.busy} onClick={() => exportCopy(text)}>
              {translate("导出损坏的选择副本")}
            </Button>
            <Button variant="text" disabled={task.busy} onClick={() => ask({ removing: text })}>
              {translate("准备删除损坏副本")}
            </Button>
          </div>
        ))}
        <p className="ends note">
          <OriginLink to="/learning/selection-copies">{translate("管理全部选择副本")}</OriginLink>
          <span>{translate("显示时区：{0}", zone)}</span>
        </p>
      </Card>
      <TaskOutcome task={task} />
      {question && "restoring" in question && (
        <Comparison
          current={current}
          copy={question.restoring}
          busy={task.busy}
          onConfirm={() => takeBack(question.restoring, question.recordVersion)}
          onCancel={close}
        />
      )}
      {question && "removing" in question && (
        <Confirmation
          confirm={translate("确认删除选择副本")}
          cancel={translate("保留选择副本")}
          busy={task.busy}
          onConfirm={() => remove(question.removing)}
          onCancel={close}
        >
          <p>{translate("删除这份选择副本？请先确认已保存或导出需要的内容。")}</p>
          {!isStandardSelectionKey(question.removing.key, question.removing.raw) && (
            <p>
              {translate(
                "旧格式或损坏键只移除此版本的列表记录，原文保留至确认重置或注销；旧页面保存新版本后仍会出现。",
              )}
            </p>
          )}
        </Confirmation>
      )}
    </section>
  );
}

/**
 * The callbacks take no arguments, as the card has already bound each of them to its copy. An
 * entry knows nothing of questions or tasks.
 */
interface RecoverableCopyProps {
  copy: SelectionCopyEntry;
  /** The lesson has changed since. */
  isOutdated: boolean;
  readOnly: boolean;
  busy: boolean;
  onRestore: () => void;
  onExport: () => void;
  onRemove: () => void;
}

/**
 * The three callbacks are gathered in the rest. Restoring needs a lesson that is unchanged and not
 * completed, and no task under way; the other two buttons only wait for the task.
 */
function RecoverableCopy({ copy: { draft, temporary }, isOutdated, readOnly, busy, ...actions }: RecoverableCopyProps) {
  const translate = useInterfaceText();
  const { format } = useDisplayTime();
  const summary = useSelectionSummary();
  const place = translate(temporary ? "仅当前窗口保留" : "本机副本");
  return (
    <Details summary={[translate(draft.title), place, format(draft.updatedAt)].join(" · ")}>
      <div className="stack">
        <p>{translate("阅读位置：{0}", summary.place(draft.payload))}</p>
        {summary.matching(draft.payload).map((text) => (
          <p key={text}>{text}</p>
        ))}
        {isOutdated && <Alert>{translate("课程版本已变化，保留副本供导出核对，暂不能直接恢复。")}</Alert>}
        {readOnly && <p>{translate("本课已完成，副本仅供导出核对，不重新写入进度或奖励。")}</p>}
        <div className="row">
          <Button variant="dark" disabled={busy || readOnly || isOutdated} onClick={actions.onRestore}>
            {translate("比较并恢复选择")}
          </Button>
          <Button variant="text" disabled={busy} onClick={actions.onExport}>
            {translate("导出选择副本")}
          </Button>
          <Button variant="text" disabled={busy} onClick={actions.onRemove}>
            {translate("准备删除选择副本")}
          </Button>
        </div>
      </div>
    </Details>
  );
}

interface ComparisonProps {
  current: SavedLessonPosition | undefined;
  copy: SelectionCopyEntry;
  busy: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/**
 * Both places go through the same summary, so they read alike and can be compared. The rest, busy
 * and the two callbacks, is passed on to the confirmation as it is.
 */
function Comparison({ current, copy, ...confirmation }: ComparisonProps) {
  const translate = useInterfaceText();
  const summary = useSelectionSummary();
  return (
    <Confirmation confirm={translate("确认恢复选择")} cancel={translate("取消恢复选择")} {...confirmation}>
      <h2>{translate("比较当前进度与副本")}</h2>
      <p>{translate("当前：{0}", summary.place(current))}</p>
      <p>{translate("副本：{0}", summary.place(copy.draft.payload))}</p>
      <p>{translate("确认后替换本课阅读位置和未提交选择。已检查的答案、完成记录和资金保持不变。")}</p>
    </Confirmation>
  );
}
