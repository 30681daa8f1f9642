import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { ServerClockSample } from "../../cloud/growth/learnerCards";
import { onReturn } from "../../platform/learnerReturn";
import { stoppable } from "../../platform/stoppable";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useInterfaceLocale } from "../../ui/text/localTime";
import "./UnlockCountdown.css";

type UnlockCountdownProps = {
  unlockAt: string;
  /** When the backend's clock decides. */
  clock?: ServerClockSample | undefined;
  onElapsed?: () => void;
};

/** How long until the next course day, to the second. */
export function UnlockCountdown({ unlockAt, clock, onElapsed }: UnlockCountdownProps) {
  const translate = useInterfaceText();
  const locale = useInterfaceLocale();
  const seconds = useSecondsLeft(unlockAt, clock, onElapsed);
  const parts = [
    ["hour", Math.floor(seconds / 3600)],
    ["minute", Math.floor(seconds / 60) % 60],
    ["second", seconds % 60],
  ] as const;
  return (
    <div className="unlock-countdown">
      <time role="timer" aria-label={translate("距离课程开放")} dateTime={`PT${seconds}S`}>
        {parts.map(([unit, value]) => (
          <Figure key={unit} unit={unit} value={value} locale={locale} />
        ))}
      </time>
      <time dateTime={unlockAt}>{openingText(new Date(unlockAt), locale)}</time>
    </div>
  );
}

/** Chinese formats would put the time zone between the day and the hour. */
function openingText(opening: Date, locale: string): string {
  const day = { month: "short", day: "numeric", hour: "numeric", minute: "2-digit" } as const;
  const parts = new Intl.DateTimeFormat(locale, { timeZoneName: "short" }).formatToParts(opening);
  const zone = parts.find(({ type }) => type === "timeZoneName")!.value;
  return `${new Intl.DateTimeFormat(locale, day).format(opening)} ${zone}`;
}

function Figure({ unit, value, locale }: { unit: string; value: number; locale: string }) {
  const format = new Intl.NumberFormat(locale, {
    style: "unit",
    unit,
    unitDisplay: "short",
    minimumIntegerDigits: 2,
    useGrouping: false,
  });
  return (
    <span>
      {format.formatToParts(value).map(({ type, value: text }) => {
        if (type === "integer") return <strong key={type}>{text}</strong>;
        return type === "unit" ? <small key={type}>{text}</small> : text;
      })}
    </span>
  );
}

/** It stands still while nobody looks, and is right at once when somebody does. */
function useSecondsLeft(unlockAt: string, clock?: ServerClockSample, onElapsed?: () => void): number {
  const [left, setLeft] = useState(() => remainingUnlockMs(unlockAt, clock));
  const elapsed = useRef<string>(undefined);
  const tellElapsed = useEffectEvent(() => {
    if (elapsed.current === unlockAt) return;
    elapsed.current = unlockAt;
    onElapsed?.();
  });
  useEffect(() => {
    let next: ReturnType<typeof setTimeout>;
    const tick = () => {
      clearTimeout(next);
      const remaining = remainingUnlockMs(unlockAt, clock);
      setLeft(remaining);
      if (remaining === 0) tellElapsed();
      else if (document.visibilityState === "visible") next = setTimeout(tick, remaining % 1000 || 1000);
    };
    tick();
    return stoppable((signal) => {
      onReturn(tick, signal);
      signal.addEventListener("abort", () => clearTimeout(next));
    });
  }, [unlockAt, clock]);
  return Math.ceil(left / 1000);
}

function remainingUnlockMs(unlockAt: string, clock?: ServerClockSample): number {
  const now = clock ? clock.serverTime + performance.now() - clock.receivedAt : Date.now();
  return Math.max(0, Date.parse(unlockAt) - now);
}
