/*
 * Shows the risk, the fitting exercise and the limits of a preset, looked up by its id. The
 * compact form folds all but the risk away and has no link to the exercise; the full form shows
 * everything and links to it.
 */
import { presetTeachingTips } from "../../domain/services/presetTips";
import { Icon } from "../../ui/icons/Icon";
import { Button } from "../../ui/primitives/Button";
import { EnglishGap } from "../../ui/text/EnglishGap";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./BotPresetTip.css";

type BotPresetTipProps = {
  botId: string;
  /** In a list the risk always stands there, and the rest unfolds. */
  compact?: boolean;
  /**
   * Matters only in the compact form. React sets it again when the value changes, so a tip the
   * learner unfolds stays open through renders with the same value.
   */
  open?: boolean;
};

/** What a preset doesn't protect from, and a practice that shows it. */
export function BotPresetTip({ botId, compact = false, open = false }: BotPresetTipProps) {
  const translate = useInterfaceText();
  const tip = presetTeachingTips[botId];
  // A preset without a tip shows nothing, so callers needn't check for one.
  if (!tip) return null;
  const label = translate("项目 Bot 教学提示");
  const title = translate("项目教学提示 · 偏好预设");
  // This and limits are built once and used by both forms, which keeps their wording the same.
  const exercise = <p>{translate("适用练习：{0}", translate(tip.exercise))}</p>;
  const limits = (
    <p className="meta">
      {translate("可查看预设、保存问卷偏好；这不会启动策略。")}
      <EnglishGap />
      {translate("无供应商时只提供明确标注的本机规则/检索，不提供付费模型推理。")}
    </p>
  );
  if (compact)
    return (
      <aside className="bot-tip-compact" aria-label={label}>
        <details open={open}>
          <summary>
            <strong>
              {title}
              <Icon name="chevronDown" size={18} />
            </strong>
            {translate(tip.risk)}
          </summary>
          {exercise}
          {limits}
        </details>
      </aside>
    );
  return (
    <aside className="card card-notice bot-tip" aria-label={label}>
      <p className="eyebrow">{title}</p>
      <p>
        <strong>{translate(tip.risk)}</strong>
      </p>
      {exercise}
      <Button variant="text" to={tip.route}>
        {translate("打开独立教学练习")}
      </Button>
      {limits}
    </aside>
  );
}
