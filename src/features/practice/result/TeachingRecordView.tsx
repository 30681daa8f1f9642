/*
 * Lays out a complete teaching record: heading, main figure, curve, other figures, the learner's
 * review and then foldable explanations. The record is the single source, and its run is handed on
 * to the parts, which choose their content by run.kind. Nothing is edited or stored here, so the
 * same view can serve a saved version and a fresh snapshot.
 */
import type { TeachingRecord } from "../../../domain/practice/practiceCase";
import { DetailsOnDemand } from "../../../ui/primitives/DetailsOnDemand";
import { Tag } from "../../../ui/primitives/Tag";
import { WholeWords } from "../../../ui/text/WholeWords";
import { EnglishGap } from "../../../ui/text/EnglishGap";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { ResultCurve } from "./ResultCurve";
import { MainFigure, OtherFigures } from "./ResultFigures";
import { Executions, Formulas, InputSnapshot, Legs } from "./ResultNotes";
import "./TeachingRecordView.css";

/** One version of a practice case. All that it shows comes from the record. */
export function TeachingRecordView({ record }: { record: TeachingRecord }) {
  const translate = useInterfaceText();
  const { run, version, goal, course, createdAt, reflection } = record;
  // The checks on run.kind do two jobs: they leave out sections that have no data, and they narrow
  // the type for Legs and Executions. A scenario gets neither section. OtherFigures is given no
  // version to compare and is therefore empty for a scenario, whose three prices already stand in
  // the fan.
  return (
    <article className="teaching-record" aria-label={translate("教学结果版本 {0}", version)}>
      <header>
        <Tag tone="purple">{translate("教学结果 · v{0}", version)}</Tag>
        <h2>
          <WholeWords>{translate(goal)}</WholeWords>
        </h2>
        <p className="note">
          {translate(course?.title ?? "独立教学练习")} · {localTime(createdAt)}
        </p>
      </header>
      <MainFigure run={run} />
      <ResultCurve run={run} />
      <OtherFigures run={run} />
      <Review>{reflection}</Review>
      <section aria-label={translate("计算解释与边界")}>
        <DetailsOnDemand summary={translate("公式、单位与假设")}>
          <Formulas run={run} />
        </DetailsOnDemand>
        {run.kind === "options" && (
          <DetailsOnDemand summary={translate("本版每条腿（USD / 单位标的）")}>
            <Legs run={run} />
          </DetailsOnDemand>
        )}
        {run.kind === "simulator" && (
          <DetailsOnDemand summary={translate("逐笔演算证据（{0} 笔）", run.result.simulation.executions.length)}>
            <Executions run={run} />
          </DetailsOnDemand>
        )}
        <DetailsOnDemand summary={translate("完整输入与来源快照")}>
          <InputSnapshot record={record} />
        </DetailsOnDemand>
      </section>
      <p className="note">
        {translate("仅教学演练，不构成投资建议；保存、比较、返回课程均不完成课节、不增加 XP 或模拟资金。")}
      </p>
    </article>
  );
}

/**
 * Takes the bare text and supplies the heading itself. An empty review shows a placeholder, so the
 * reader can tell that nothing was written; text made of spaces alone isn't empty and is shown as
 * it is.
 */
export function Review({ children }: { children: string }) {
  const translate = useInterfaceText();
  return (
    <p className="secondary teaching-review">
      <strong>{translate("本版假设 / 复盘：")}</strong>
      <EnglishGap />
      {children || translate("未填写。")}
    </p>
  );
}
