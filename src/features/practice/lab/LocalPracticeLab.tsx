import { useRef } from "react";
import type { LabTool } from "../../../domain/practice/labRun";
import { toolKindLabels } from "../../../domain/practice/practiceRun";
import { practiceRuleProfiles, type PracticeStrategy } from "../../../domain/practice/ruleSimulator";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { useWideWindow } from "../../../ui/device/useWideWindow";
import { announce } from "../../../ui/feedback/Announcer";
import { Button } from "../../../ui/primitives/Button";
import { Details } from "../../../ui/primitives/Details";
import { Alert } from "../../../ui/primitives/Feedback";
import { Columns } from "../../../ui/primitives/Page";
import { EnglishGap } from "../../../ui/text/EnglishGap";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { ScenarioFan } from "../result/ScenarioFan";
import { SaveResult } from "../SaveResult";
import { ToolCourseBridgeCard } from "../ToolCourseBridgeCard";
import { ToolHead } from "../ToolHead";
import { LabForm } from "./LabForm";
import { LabResult } from "./LabResult";
import { PriceDataControls } from "./PriceDataControls";
import { type PriceTool, useLab } from "./useLab";
import "./LocalPracticeLab.css";

export const restoreProblems = {
  missing: "此记录已删除或仅有旧版摘要，无法恢复原输入。当前显示本机草稿。",
  unsaved: "原记录恢复尚未保存，链接已保留，请重新打开记录重试。",
  failed: "原记录恢复失败，链接已保留，请重新打开记录重试。",
};

/** Prices in, figures out: what the three tools have in common that work on a list of prices. */
export function LocalPracticeLab({ kind, tool }: { kind: LabTool; tool: PriceTool }) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const isWide = useWideWindow();
  const results = useRef<HTMLDivElement>(null);
  const lab = useLab(kind, tool, ({ result }) => {
    announce(compose(result.summary));
    if (!isWide) requestAnimationFrame(() => results.current?.scrollIntoView());
  });
  const { input, run, earlier } = lab;
  return (
    <Columns widths="400px 1fr" sticky={kind === "simulator" ? "first" : "second"}>
      <>
        <ToolHead title={toolKindLabels[kind]} tag="本机可计算">
          <p>{translate("草稿和已算结果自动保存在本机，切换页面后可继续；点击保存可加入历史记录。")}</p>
          <p>
            {translate(
              "输入收盘价序列，按明确规则计算；示例输入为虚构数据。图片预览不会被当作价格输入，不调用在线 AI 或行情服务。",
            )}
          </p>
          {kind === "simulator" && <RuleNote strategy={input.strategy} />}
        </ToolHead>
        {tool.restored && <Alert>{translate(restoreProblems[tool.restored])}</Alert>}
        <div>
          <ToolCourseBridgeCard toolId={kind} />
          <PriceDataControls input={input} onEdit={lab.edit} />
        </div>
        <LabForm
          kind={kind}
          input={input}
          isDone={run !== undefined}
          onEdit={lab.edit}
          onCompute={lab.compute}
          onReset={lab.reset}
        />
        {lab.problem && <Alert>{compose(lab.problem)}</Alert>}
      </>
      <div ref={results}>
        {run ? (
          <LabResult run={run} teaching={lab.teaching}>
            <SaveResult
              key={run.calculatedAt}
              run={run}
              title={toolKindLabels[kind]}
              summary={run.result.summary}
              texts={{ save: "保存完整结果", saved: "本次结果已保存", failed: "记录无法保存，请重试。" }}
              savedId={input.savedId}
              onSaved={lab.noteSaved}
              next={
                kind === "scenario" && (
                  <Button to="/rewards#scenario-review">{translate("核验情景并完成每日复盘")}</Button>
                )
              }
            />
            {earlier && (
              <Details summary={translate("保存时的结果")}>
                <p className="secondary">{compose(earlier.result.summary)}</p>
                <p className="note">{translate("手动假设 · 计算于 {0}", localTime(earlier.calculatedAt))}</p>
              </Details>
            )}
          </LabResult>
        ) : (
          <div className="lab-open" aria-hidden="true">
            {kind === "scenario" ? <ScenarioFan /> : <i />}
          </div>
        )}
      </div>
    </Columns>
  );
}

function RuleNote({ strategy }: { strategy: PracticeStrategy }) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const { label, rule } = practiceRuleProfiles[strategy];
  return (
    <p>
      {translate(label) + choose("：", ": ") + translate(rule)}
      <EnglishGap />
      {translate(
        "信号只使用前期数据，下一期按输入价格模拟成交；费用与滑点按下方 bps 输入，允许模拟份额，不操作组合账户。",
      )}
    </p>
  );
}
