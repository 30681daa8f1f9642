import { type FormEvent, useRef, useState } from "react";
import type { LabTool } from "../../../domain/practice/labRun";
import type { ToolInput } from "../../../domain/practice/toolDraft";
import { refuseLongPriceText } from "../../../domain/prices/priceDataset";
import { Button } from "../../../ui/primitives/Button";
import { focusFirstError } from "../../../ui/primitives/Field";
import { InputList } from "../../../ui/primitives/FieldLists";
import { NumberField } from "../../../ui/primitives/NumberField";
import { TextArea } from "../../../ui/primitives/TextArea";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { isInRange, labFields } from "./labFields";

type LabFormProps = {
  kind: LabTool;
  input: ToolInput;
  /** A result is there: what comes next is saving it. */
  isDone: boolean;
  onEdit: (patch: Partial<ToolInput>) => void;
  onCompute: () => void;
  onReset: () => void;
};

export function LabForm({ kind, input, isDone, onEdit, onCompute, onReset }: LabFormProps) {
  const translate = useInterfaceText();
  const form = useRef<HTMLFormElement>(null);
  // Not when a field is left: its error would push the button away from under the press.
  const [isChecked, setChecked] = useState(false);
  const fields = labFields[kind];
  const { text, dataFormat = "close" } = input;
  const refusal = refuseLongPriceText(text, dataFormat);

  const submit = (event: FormEvent) => {
    event.preventDefault();
    const isSound = !refusal && fields.every((field) => isInRange(field, input));
    setChecked(!isSound);
    if (isSound) onCompute();
    else requestAnimationFrame(() => form.current && focusFirstError(form.current));
  };
  return (
    <form ref={form} className="stack" noValidate onSubmit={submit}>
      <TextArea
        label={translate("收盘价序列")}
        error={refusal && translate(refusal)}
        {...(dataFormat === "ohlc" ? { rows: 6, wrap: "off" } : { rows: 3 })}
        spellCheck={false}
        autoComplete="off"
        value={text}
        onChange={(typed) => onEdit({ text: typed })}
      />
      <InputList>
        {fields.map((field) => {
          const { name, label, min, max, step } = field;
          const isWrong = isChecked && !isInRange(field, input);
          return (
            <NumberField
              key={name}
              label={translate(label)}
              error={isWrong && translate("请填 {0} 到 {1} 的数字。", min, max.toLocaleString("en-US"))}
              min={min}
              max={max}
              step={step}
              value={input[name] ?? 0}
              onChange={(value) => onEdit({ [name]: value })}
            />
          );
        })}
      </InputList>
      {kind === "simulator" && (
        <p className="note">
          {translate("1 bps = 0.01%；例如 10 bps = 0.10%。费用按每笔买卖成交额计算，滑点按不利方向调整成交价。")}
        </p>
      )}
      <div className="form-actions">
        <Button type="submit" variant={isDone ? "secondary" : "primary"}>
          {translate(kind === "simulator" ? "运行本机模拟" : "计算输入结果")}
        </Button>
        <Button variant="text" onClick={onReset}>
          {translate("重置示例输入")}
        </Button>
      </div>
    </form>
  );
}
