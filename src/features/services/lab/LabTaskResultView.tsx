import { useCourseCatalog } from "../../../cloud/catalogue/useCourseCatalog";
import { missingPrerequisites } from "../../../domain/course/courseProgress";
import { formatModelNumber } from "../../../domain/options/modelNumbers";
import type { LabTask, LabTaskInput } from "../../../domain/services/labTask";
import { useAppState } from "../../../state/appState";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Amount } from "../../../ui/primitives/Amount";
import { Details } from "../../../ui/primitives/Details";
import { DetailsOnDemand } from "../../../ui/primitives/DetailsOnDemand";
import { Facts } from "../../../ui/primitives/Facts";
import { Metric } from "../../../ui/primitives/MetricList";
import { useComposedText } from "../../../ui/text/composedText";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { LabExecutions } from "./LabExecutions";

type Result = NonNullable<LabTask["result"]>;
type ResultOf<Kind> = Extract<Result, { kind: Kind }>;

/** What a finished task has found out. */
export function LabTaskResultView({ task: { input, result, sources } }: { task: LabTask }) {
  if (result?.kind === "coach-retrieval") return <Retrieval found={result.result} sources={sources} />;
  if (result?.kind === "image-preparation") return <Preparation image={result.image} />;
  if (result?.kind === "bot-replay" && input.kind === "bot-replay") return <Replay result={result} input={input} />;
  return null;
}

function Retrieval({
  found: { answer, model, generatedAt },
  sources,
}: {
  found: ResultOf<"coach-retrieval">["result"];
  sources: LabTask["sources"];
}) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const { lessons } = useCourseCatalog();
  const { completedLessonIds } = useAppState();
  const isLocked = (lessonId: string) => {
    const lesson = lessons.find(({ id }) => id === lessonId);
    return lesson !== undefined && missingPrerequisites(lesson, completedLessonIds).length > 0;
  };
  return (
    <>
      <p className="lab-answer">{compose(answer)}</p>
      <ul>
        {sources.map(({ lessonId, title, heading, sourceHash }) => (
          <li key={sourceHash}>
            <OriginLink to={`/lesson/${encodeURIComponent(lessonId)}`}>
              {translate(title)} / {translate(heading)}
            </OriginLink>
            {isLocked(lessonId) && <p className="note">{translate("完成前置课节后解锁")}</p>}
          </li>
        ))}
      </ul>
      <Details summary={translate("检索摘录与版本")}>
        <div className="note stack">
          {sources.map(({ excerpt, contentVersion, sourceHash }) => (
            <div key={sourceHash}>
              <p className="lab-answer">{compose(excerpt)}</p>
              <p className="meta">
                {translate("内容版本：{0} · 摘录摘要：{1}", contentVersion, sourceHash.slice(0, 12))}
              </p>
            </div>
          ))}
          <p>{translate("模式：本机关键词检索 · {0} · {1}", model, localTime(generatedAt))}</p>
        </div>
      </Details>
    </>
  );
}

function Preparation({ image }: { image: ResultOf<"image-preparation">["image"] }) {
  const translate = useInterfaceText();
  const { width, height, bytes, sha256 } = image;
  return (
    <>
      <p>{translate("本机图片输入已验证：{0}×{1}，{2}KB PNG。", width, height, Math.ceil(bytes / 1024))}</p>
      <p className="note">
        {translate("图片摘要 {0}。模型未配置，本结果只表示输入准备完成，没有识别图表或价格。", sha256)}
      </p>
    </>
  );
}

type ReplayProps = { result: ResultOf<"bot-replay">; input: Extract<LabTaskInput, { kind: "bot-replay" }> };

function Replay({ result: { replay, rule, ruleVersion, datasetHash }, input }: ReplayProps) {
  const translate = useInterfaceText();
  const { returnPercent, maxDrawdown, trades, totalFees, totalSlippage, benchmarkReturnPercent, executions } = replay;
  return (
    <>
      <Facts className="lab-figures">
        <Metric label={translate("总收益率")}>
          <Amount trend={returnPercent}>{signed(returnPercent)}%</Amount>
        </Metric>
        <Metric label={translate("最大回撤")}>{maxDrawdown.toFixed(2)}%</Metric>
        <Metric label={translate("逐笔执行")}>{translate("{0} 次", trades)}</Metric>
      </Facts>
      <p className="note">
        {translate(
          "费用 {0} · 滑点成本 {1} · 基准收益率 {2}%",
          formatModelNumber(totalFees),
          formatModelNumber(totalSlippage),
          signed(benchmarkReturnPercent),
        )}
      </p>
      <DetailsOnDemand summary={translate("逐笔执行与原因")}>
        <div className="note stack">
          {executions.length > 0 && <LabExecutions executions={executions} />}
          <p>{translate(rule)}</p>
          <p>
            {translate(
              "原始输入快照：{0} · {1} 个观察 · 初始练习资金 {2} · 费用 {3} bps · 滑点 {4} bps。表单后来修改不会改变此记录。",
              input.datasetLabel,
              input.prices.length,
              input.initialCash,
              input.feeBps,
              input.slippageBps,
            )}
          </p>
          <p>
            {translate(
              "{0} · 数据摘要 {1} · 信号只读取成交前观察，不连接真实行情或下单。",
              ruleVersion,
              datasetHash.slice(0, 12),
            )}
          </p>
        </div>
      </DetailsOnDemand>
    </>
  );
}

/** "+7.10", "−4.00" */
export function signed(value: number): string {
  return `${value < 0 ? "−" : "+"}${formatModelNumber(Math.abs(value))}`;
}
