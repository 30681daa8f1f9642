import { useRef, useState } from "react";
import { errorText } from "../../../domain/base/errorText";
import { computeLabRun, type LabRun, type LabTool, shownLabRun } from "../../../domain/practice/labRun";
import { toolKindLabels } from "../../../domain/practice/practiceRun";
import { practiceRuleProfiles } from "../../../domain/practice/ruleSimulator";
import { defaultScenarioInput, type ToolInput } from "../../../domain/practice/toolDraft";
import { editToolDraft, type ToolDraft } from "../../../domain/practice/toolWorkspace";
import { parsePriceDataset } from "../../../domain/prices/priceDataset";
import { useAppState } from "../../../state/appState";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { useWideWindow } from "../../../ui/device/useWideWindow";
import { announce } from "../../../ui/feedback/Announcer";
import { useFeedbackTrigger } from "../../../ui/feedback/useFeedbackTrigger";
import { Button } from "../../../ui/primitives/Button";
import { Details } from "../../../ui/primitives/Details";
import { Alert } from "../../../ui/primitives/Feedback";
import { Columns } from "../../../ui/primitives/Page";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { ScenarioFan } from "../result/ScenarioFan";
import { SaveResult } from "../SaveResult";
import { ToolCourseBridgeCard } from "../ToolCourseBridgeCard";
import { ToolHead } from "../ToolHead";
import { useToolCourseBridge } from "../useToolCourseBridge";
import type { useToolDraft } from "../useToolDraft";
import { LabForm } from "./LabForm";
import { LabResult } from "./LabResult";
import { PriceDataControls } from "./PriceDataControls";
import "./LocalPracticeLab.css";

export const restoreProblems = {
  missing: "此记录已删除或仅有旧版摘要，无法恢复原输入。当前显示本机草稿。",
  unsaved: "原记录恢复尚未保存，链接已保留，请重新打开记录重试。",
  failed: "原记录恢复失败，链接已保留，请重新打开记录重试。",
};

type LocalPracticeLabProps = { kind: LabTool; tool: ReturnType<typeof useToolDraft<LabTool>> };

/** Prices in, figures out: what the three tools have in common that work on a list of prices. */
export function LocalPracticeLab({ kind, tool }: LocalPracticeLabProps) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const choose = useTextChoice();
  const { localActivities } = useAppState();
  const { teaching } = useToolCourseBridge(kind);
  const isWide = useWideWindow();
  const arm = useFeedbackTrigger(kind);
  const results = useRef<HTMLDivElement>(null);
  const [problem, setProblem] = useState<string>();
  const { change, finish, restored } = tool;
  const draft: ToolDraft = tool.draft ?? defaultScenarioInput;
  const run = shownLabRun(kind, draft.run);
  // What was saved last, or opened with a link, to compare with what comes of other assumptions.
  const [saved, setSaved] = useState<{ run: LabRun; id: string }>();
  if (run && draft.savedId !== undefined && saved?.run !== run) setSaved({ run, id: draft.savedId });
  const isKept = localActivities.some(({ id }) => id === saved?.id);
  const profile = practiceRuleProfiles[draft.strategy];

  const edit = (patch: Partial<ToolInput>) => {
    setProblem(undefined);
    change((before = defaultScenarioInput) => editToolDraft(before, patch));
  };
  const show = async (result: LabRun) => {
    const fire = arm(false);
    setProblem(undefined);
    change(() => ({ ...result.input, run: result }));
    announce(compose(result.result.summary));
    if (!isWide) requestAnimationFrame(() => results.current?.scrollIntoView());
    if ((await finish()) && !run) fire("tool");
  };
  const compute = () => {
    try {
      void show(computeLabRun(kind, editToolDraft(draft, {}), { caseId: run?.caseId, teaching }));
    } catch (error) {
      edit({});
      setProblem(errorText(error, "无法计算，请检查输入。"));
    }
  };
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
          {kind === "simulator" && (
            <p>
              {translate(profile.label) + choose("：", ": ") + translate(profile.rule)}{" "}
              {translate(
                "信号只使用前期数据，下一期按输入价格模拟成交；费用与滑点按下方 bps 输入，允许模拟份额，不操作组合账户。",
              )}
            </p>
          )}
        </ToolHead>
        {restored && <Alert>{translate(restoreProblems[restored])}</Alert>}
        <div>
          <ToolCourseBridgeCard toolId={kind} />
          <PriceDataControls input={draft} onEdit={edit} />
        </div>
        <LabForm
          kind={kind}
          input={draft}
          isDone={run !== undefined}
          onEdit={edit}
          onCompute={compute}
          onReset={() => edit(sampleInput())}
        />
        {problem && <Alert>{compose(problem)}</Alert>}
      </>
      <div ref={results}>
        {run ? (
          <LabResult run={run} teaching={teaching}>
            <SaveResult
              key={run.calculatedAt}
              run={run}
              title={toolKindLabels[kind]}
              summary={run.result.summary}
              texts={{ save: "保存完整结果", saved: "本次结果已保存", failed: "记录无法保存，请重试。" }}
              savedId={draft.savedId}
              // Computed anew in the meantime, the draft holds another result than the saved one.
              onSaved={(savedId) => change((now) => (now?.run === run ? { ...now, savedId } : now))}
              next={kind === "scenario" && <Button to="/rewards">{translate("核验情景并完成每日复盘")}</Button>}
            />
            {saved && saved.run !== run && isKept && (
              <Details summary={translate("保存时的结果")}>
                <p className="secondary">{compose(saved.run.result.summary)}</p>
                <p className="note">
                  {translate("手动假设 · 计算于 {0}", new Date(saved.run.calculatedAt).toLocaleString())}
                </p>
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

function sampleInput(): Partial<ToolInput> {
  const { strategy: _, ...input } = defaultScenarioInput;
  return {
    ...input,
    dataFormat: "close",
    symbol: "EXAMPLE",
    timeframe: "sequence",
    feeBps: 0,
    slippageBps: 0,
    dataset: parsePriceDataset(input.text, "close", "EXAMPLE", "sequence", "example"),
  };
}
