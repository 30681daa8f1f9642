/*
 * Shows one saved version as a list row with its title, a tick for comparison, a button that
 * restores it and a part that unfolds. The row changes no data itself: it keeps three local flags
 * for what is open and hands each action to a callback of its parent. Restoring asks first only
 * when work would be replaced, while deleting always asks. The full result is mounted only once
 * the row is unfolded.
 */
import { useState } from "react";
import { optionStrategyLabels } from "../../../domain/options/optionStrategies";
import type { TeachingRecord } from "../../../domain/practice/practiceCase";
import { practiceToolLabels } from "../../../domain/practice/practiceFields";
import { Button } from "../../../ui/primitives/Button";
import { Checkbox } from "../../../ui/primitives/Checkbox";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { DetailsOnDemand } from "../../../ui/primitives/DetailsOnDemand";
import { IconButton } from "../../../ui/primitives/IconButton";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { TeachingRecordView } from "./TeachingRecordView";
import "./ResultRow.css";

type ResultRowProps = {
  record: TeachingRecord;
  busy: boolean;
  /**
   * Chooses the wording of the delete question, which names the account as well as the device for
   * "account". The deletion itself is up to onDelete.
   */
  place: "device" | "account";
  isSelected: boolean;
  /**
   * When false, the checkbox is disabled even on a ticked row. It has to stay true for a selected
   * version, or the learner couldn't untick it.
   */
  mayBeSelected: boolean;
  /** The practice page holds work that opening this version would take away. */
  replacesWork: boolean;
  onSelect: (isSelected: boolean) => void;
  /**
   * Runs at once when nothing is replaced, otherwise after the learner has confirmed.
   */
  onRestore: () => void;
  /** For versions that the account may lack. */
  onCopy: (() => void) | undefined;
  /**
   * Concerns the whole case with all its versions, not just this row. The question stays open
   * until the promise resolves.
   */
  onDelete: () => Promise<void>;
};

/** One saved version. What few need unfolds below it. */
export function ResultRow({ record, busy, place, isSelected, mayBeSelected, replacesWork, ...on }: ResultRowProps) {
  // The callbacks are gathered in "on" by the rest pattern, so a new prop that isn't named in the
  // signature ends up there too.
  const translate = useInterfaceText();
  const [isUnfolded, setIsUnfolded] = useState(false);
  // Separate from isUnfolded, although the question is drawn inside the unfolded part: folding the
  // row hides an open question but doesn't answer it, and unfolding shows it again.
  const [isAsking, setIsAsking] = useState(false);
  const [isReplacing, setIsReplacing] = useState(false);
  const { goal, version, course, createdAt, run, input } = record;
  // Also repeated as hidden text in the checkbox, because a list of rows would otherwise offer a
  // screen reader many boxes with the same name. For version 3 it ends in "· v3".
  const title = `${translate(goal)} · v${version}`;
  // The tool and strategy in the small line come from the input, the algorithm version from the
  // run. The strategy is named for options alone, since an input carries an optionStrategy for the
  // other tools too, where it has no bearing on the result.
  return (
    <li className="result-row">
      <div>
        <strong>{title}</strong>
        <span>{translate(course?.title ?? "独立教学练习")}</span>
        <small className="meta">
          {localTime(createdAt)} · {translate("算法 {0}", run.algorithmVersion)} ·{" "}
          {translate(practiceToolLabels[input.kind])}
          {input.kind === "options" && ` · ${translate(optionStrategyLabels[input.optionStrategy])}`}
        </small>
      </div>
      <footer>
        <Checkbox checked={isSelected} disabled={busy || !mayBeSelected} onChange={on.onSelect}>
          {translate("比较")}
          <span className="visually-hidden"> {title}</span>
        </Checkbox>
        <Button variant="quiet" busy={busy} onClick={() => (replacesWork ? setIsReplacing(true) : on.onRestore())}>
          {translate("恢复此版输入与结果")}
        </Button>
        <IconButton
          label={translate("更多操作")}
          icon={{ sign: "⋯" }}
          aria-expanded={isUnfolded}
          onClick={() => setIsUnfolded(!isUnfolded)}
        />
      </footer>
      {isReplacing && (
        <Confirmation
          confirm={translate("恢复此版输入与结果")}
          cancel={translate("取消")}
          busy={busy}
          onConfirm={on.onRestore}
          onCancel={() => setIsReplacing(false)}
        >
          {translate("此操作替换当前草稿，未保存的结果不会自动入库；已有结果库中的版本保持不变。")}
        </Confirmation>
      )}
      {isUnfolded && (
        <div className="result-row-more">
          <div>
            {on.onCopy && (
              <Button variant="text" busy={busy} onClick={on.onCopy}>
                {translate("同步此案例至账号")}
              </Button>
            )}
            {course && (
              <Button variant="text" to={`/lesson/${encodeURIComponent(course.lessonId)}`}>
                {translate("返回原课")}
              </Button>
            )}
            <Button variant="text" busy={busy} onClick={() => setIsAsking(true)}>
              {translate("删除此案例全部版本")}
            </Button>
          </div>
          {isAsking && (
            <Confirmation
              label={translate("确认删除教学案例")}
              confirm={translate("确认删除案例")}
              cancel={translate("取消删除")}
              busy={busy}
              onConfirm={() => void on.onDelete().then(() => setIsAsking(false))}
              onCancel={() => setIsAsking(false)}
            >
              <p>
                {translate(
                  place === "account"
                    ? "删除账号及此设备中此案例的全部版本？建议先导出结果；不会清理其他案例或学习记录。"
                    : "删除此设备中此案例的全部版本？建议先导出结果；不会清理其他案例或学习记录。",
                )}
              </p>
            </Confirmation>
          )}
          <DetailsOnDemand summary={translate("查看完整版本结果")}>
            <TeachingRecordView record={record} />
          </DetailsOnDemand>
        </div>
      )}
    </li>
  );
}
