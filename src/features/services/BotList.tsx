import { useLayoutEffect, useRef } from "react";
import { BotCard } from "./BotCard";

type BotListProps = {
  /** Numbers of the presets, in the order shown. */
  order: readonly number[];
  selected?: number | undefined;
  suggested?: number | undefined;
  onSelect?: ((preset: number) => void) | undefined;
  isLocked?: boolean;
};

/** The presets one below the other. */
export function BotList({ order, selected, suggested, onSelect, isLocked = false }: BotListProps) {
  const list = useRef<HTMLDivElement>(null);
  const pressed = useRef<{ card: Element; top: number }>(undefined);
  // The tip of one card unfolds and another folds: whoever pressed a button finds it where it was.
  useLayoutEffect(() => {
    if (pressed.current) window.scrollBy(0, footOf(pressed.current.card) - pressed.current.top);
    pressed.current = undefined;
  });
  const select = (preset: number, place: number) => {
    const card = list.current!.children[place]!;
    if (preset !== selected) pressed.current = { card, top: footOf(card) };
    onSelect?.(preset);
  };
  return (
    <div className="bot-list" ref={list}>
      {order.map((preset, place) => (
        <BotCard
          key={preset}
          index={preset}
          selected={preset === selected}
          suggested={preset === suggested}
          isLocked={isLocked}
          onSelect={onSelect && (() => select(preset, place))}
        />
      ))}
    </div>
  );
}

/** Where the card's buttons stand. */
function footOf(card: Element): number {
  return card.lastElementChild!.getBoundingClientRect().top;
}
