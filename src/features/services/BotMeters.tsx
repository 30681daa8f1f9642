/*
 * Turns a preset's three numeric levels into labelled meters, each with a word and a bar.
 */
import type { BotProfile } from "../../domain/services/botPresets";
import { ProgressTrack } from "../../ui/primitives/ProgressTrack";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./BotMeters.css";

/**
 * A level is a position here and in widths alike: 2 gives 高 and a bar of 75, and 4 gives 均衡 and
 * 50.
 */
const words = ["低", "中等", "高", "很高", "均衡"];
const riskWords = ["保守", "中等", "激进", "很高", "均衡"];
/** In percent. A balanced preset stands in the middle. */
const widths = [19, 50, 75, 100, 50];

const rows = [
  { label: "机器人活动", scale: words },
  { label: "风险概况", scale: riskWords },
  { label: "波动率风险敞口", scale: words },
];

export function BotMeters({ meters }: Pick<BotProfile, "meters">) {
  const translate = useInterfaceText();
  return (
    <div className="bot-meters">
      {rows.map(({ label, scale }, index) => {
        // Rows and meters are matched by position, so reordering rows would put levels under wrong
        // labels.
        const level = meters[index]!;
        const word = translate(scale[level]!);
        return (
          <div key={label}>
            <p className="secondary">
              {translate(label)} · <strong>{word}</strong>
            </p>
            <ProgressTrack role="meter" label={translate(label)} value={widths[level]!} max={100} words={word} />
          </div>
        );
      })}
    </div>
  );
}
