import type { DayKey } from "../../domain/base/instants";
import { Icon } from "../../ui/icons/Icon";
import { useInterfaceText } from "../../ui/text/interfaceText";
import "./CheckInWeek.css";

export interface CheckInSlot {
  readonly state: keyof typeof stateTexts;
  readonly amount: number;
  readonly claimedOn?: DayKey;
}

type CheckInWeekProps = {
  slots: readonly CheckInSlot[];
  /** The slot that is due, or was claimed today. */
  current: number;
  /** Has just been claimed. */
  fresh?: number | undefined;
  /** With these, each slot can be looked at. */
  selected?: number;
  onSelect?: (slot: number) => void;
};

const stateTexts = { claimed: "已领取", available: "今日可领取", future: "待签到" };

/** The seven check-ins as one band: cloth for those that are done, threads for the others. */
export function CheckInWeek({ slots, current, fresh, selected, onSelect }: CheckInWeekProps) {
  const translate = useInterfaceText();
  return (
    <div role="group" aria-label={translate("七次签到奖励")}>
      <ol className="check-in-week">
        {slots.map(({ state, amount }, index) => {
          const slot = index + 1;
          const contents = (
            <>
              <span>
                <Icon name={state === "claimed" ? "check" : "flame"} size={22} />
              </span>
              <strong>{translate("第 {0} 次", slot)}</strong>
              <small>+{amount} XP</small>
              <small>{translate(stateTexts[state])}</small>
            </>
          );
          return (
            <li
              key={slot}
              data-state={state}
              data-fresh={slot === fresh || undefined}
              aria-current={!onSelect && slot === current ? true : undefined}
            >
              {onSelect ? (
                <button
                  type="button"
                  aria-pressed={slot === selected}
                  aria-label={translate("第{0}次签到，{1} XP，{2}", slot, amount, translate(stateTexts[state]))}
                  onClick={() => onSelect(slot)}
                >
                  {contents}
                </button>
              ) : (
                contents
              )}
            </li>
          );
        })}
      </ol>
    </div>
  );
}
