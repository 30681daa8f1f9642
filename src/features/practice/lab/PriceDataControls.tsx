import { type ToolInput, defaultScenarioInput } from "../../../domain/practice/toolDraft";
import {
  parsePriceDataset,
  type PriceDataset,
  priceDatasetToText,
  type PriceTimeframe,
  sampleOhlcCsv,
} from "../../../domain/prices/priceDataset";
import { useAppState } from "../../../state/appState";
import { Button } from "../../../ui/primitives/Button";
import { Details } from "../../../ui/primitives/Details";
import { SelectField } from "../../../ui/primitives/SelectField";
import { TextField } from "../../../ui/primitives/TextField";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";

const barPeriods = { "1m": "1 分钟", "5m": "5 分钟", "1h": "1 小时", "1d": "日线", "1w": "周线" };

type PriceDataControlsProps = { input: ToolInput; onEdit: (patch: Partial<ToolInput>) => void };

/** What the prices are and belong to. One tool can hand them to the others. */
export function PriceDataControls({ input, onEdit }: PriceDataControlsProps) {
  const translate = useInterfaceText();
  const { toolWorkspace, setToolWorkspace } = useAppState();
  const { sharedDataset: shared } = toolWorkspace;
  const task = useTask("数据无法复用。");
  const { dataFormat = "close", symbol, timeframe = "sequence" } = input;

  const editAndTell = (patch: Partial<ToolInput>, outcome: string) => {
    onEdit(patch);
    void task.run(async () => outcome);
  };
  const loadSample = () => {
    const text = dataFormat === "ohlc" ? sampleOhlcCsv : defaultScenarioInput.text;
    const dataset = parsePriceDataset(text, dataFormat, "EXAMPLE", timeframe, "example");
    editAndTell({ text, symbol: "EXAMPLE", dataset }, "已载入本 App 虚构教学数据，请计算或设为共用数据。");
  };
  const share = () =>
    task.run(async () => {
      const dataset = input.dataset ?? parsePriceDataset(input.text, dataFormat, symbol || undefined, timeframe);
      if (!(await setToolWorkspace({ sharedDataset: dataset }))) throw new Error("共用数据未能保存，请重试。");
      return translate("已设为共用数据：{0}，{1} 条。", dataset.symbol, dataset.bars.length);
    });
  const take = (dataset: PriceDataset) =>
    editAndTell(
      {
        text: priceDatasetToText(dataset),
        dataFormat: dataset.format,
        symbol: dataset.symbol,
        timeframe: dataset.timeframe,
        dataset,
      },
      "已复制共用输入，计算后生成本工具的新结果。",
    );

  return (
    <Details summary={translate("数据格式、来源与工具间复用")}>
      <div className="stack">
        <SelectField
          label={translate("价格输入格式")}
          value={dataFormat}
          options={[
            { value: "close", label: translate("收盘价序列") },
            { value: "ohlc", label: translate("完整 K 线 CSV（OHLCV）") },
          ]}
          onChange={(format) => editAndTell({ dataFormat: format, text: "" }, "切换格式后请输入相应数据，或载入示例。")}
        />
        <TextField
          label={translate("数据标的")}
          maxLength={24}
          autoComplete="off"
          autoCapitalize="characters"
          spellCheck={false}
          value={symbol ?? "MANUAL"}
          onChange={(typed) => onEdit({ symbol: typed })}
        />
        {dataFormat === "ohlc" && (
          <SelectField<PriceTimeframe>
            label={translate("K 线周期")}
            value={timeframe === "sequence" ? "1d" : timeframe}
            options={Object.entries(barPeriods).map(([value, label]) => ({
              value: value as PriceTimeframe,
              label: translate(label),
            }))}
            onChange={(period) => onEdit({ timeframe: period })}
          />
        )}
        <p className="note">
          {translate(
            "金额单位 USD。收盘价序列不附带时间，不会补造 K 线。CSV 表头：time,open,high,low,close,volume；日期格式 2026-01-01，成交量缺失可留空。",
          )}
        </p>
        <Button variant="quiet" onClick={loadSample}>
          {translate("载入当前格式示例")}
        </Button>
        <Button variant="quiet" busy={task.busy} onClick={() => void share()}>
          {translate("设为共用数据")}
        </Button>
        {shared && (
          <>
            <Button variant="quiet" onClick={() => take(shared)}>
              {translate("使用共用数据：{0} · {1} 条", shared.symbol, shared.bars.length)}
            </Button>
            <p className="note">
              {translate(
                "共用数据：{0} · {1}；不会更新组合报价。",
                translate(shared.sourceLabel),
                shared.asOf === null ? translate("无行情时点") : translate("截至 {0}", shared.asOf),
              )}
            </p>
          </>
        )}
        <TaskOutcome task={task} />
      </div>
    </Details>
  );
}
