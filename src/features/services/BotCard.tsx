/*
 * Draws one preset from botProfileList as an article with its image, tags, description and tip. It
 * keeps no state: the caller owns the selection, and pressing the button only calls onSelect.
 * Being selected also unfolds the tip and changes the button's look and text.
 */
import type { CSSProperties } from "react";
import { botProfileList } from "../../domain/services/botPresets";
import { Button } from "../../ui/primitives/Button";
import { Tag } from "../../ui/primitives/Tag";
import { VerdictMark } from "../../ui/primitives/VerdictMark";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { BotPresetTip } from "./BotPresetTip";
import { PresetImage } from "./PresetImage";
import "./BotCard.css";

type BotCardProps = {
  /** The preset's number. */
  index: number;
  selected?: boolean;
  /** It fits the learner's answers. */
  suggested?: boolean;
  /**
   * Without it the card has no select button, and only the link to the details remains.
   */
  onSelect?: (() => void) | undefined;
  /** Can't be chosen now. */
  isLocked?: boolean;
};

/** A preset, in lists and alone. */
export function BotCard({ index, selected = false, suggested = false, onSelect, isLocked = false }: BotCardProps) {
  const translate = useInterfaceText();
  // The index is a position in the list, not an id. One out of range gives undefined, and taking
  // it apart throws.
  const { id, name, color, description, tags } = botProfileList[index]!;
  // Names the article and describes both buttons, whose texts are the same on each card. A preset
  // shown twice on a page would repeat this id.
  const nameId = `bot-name-${id}`;
  return (
    <article
      className="bot-card"
      data-selected={selected || undefined}
      aria-labelledby={nameId}
      style={{ "--bot": color } as CSSProperties}
    >
      <PresetImage file={`tarnel-${id}.webp`} alt={name} width={80} height={80} />
      <header>
        <h2 id={nameId}>
          {name}
          {selected && <VerdictMark verdict="chosen" />}
        </h2>
        {suggested && <Tag tone="green">{translate("符合你的筛选条件")}</Tag>}
        <ul className="bot-tags">
          {tags.map((tag) => (
            <li key={tag}>{translate(tag)}</li>
          ))}
        </ul>
      </header>
      <p>{translate(description)}</p>
      <BotPresetTip compact botId={id} open={selected} />
      <footer>
        {onSelect && (
          <Button
            variant={selected ? "dark" : "quiet"}
            disabled={isLocked}
            aria-pressed={selected}
            aria-describedby={nameId}
            onClick={onSelect}
          >
            {translate(selected ? "已选择" : "选择此预设")}
          </Button>
        )}
        <Button variant="text" to={`/bots/${id}`} id={`bot-detail-${id}`} aria-describedby={nameId}>
          {translate("查看详情")}
        </Button>
      </footer>
    </article>
  );
}
