/*
 * Runs the countdown of useWait under a faked clock and interval, so that the date can jump back
 * in the middle of a wait.
 */
import { expect, test, vi } from "vitest";
import { renderHook } from "vitest-browser-react";
import { useWait } from "./useWait";

test("a clock that is set back keeps nobody from asking for the next mail", async () => {
  const sentAt = Date.parse("2027-01-05T16:00:00Z");
  vi.useFakeTimers({ now: sentAt, toFake: ["Date", "setInterval", "clearInterval"] });
  try {
    const { result, act } = await renderHook(() => useWait(sentAt));
    const pass = (seconds: number) => act(() => void vi.advanceTimersByTime(seconds * 1000));
    await pass(10);
    expect(result.current).toBe(50);
    // By the date alone, hours would remain now; the 10 + 49 counted ticks cap it at 60 - 59 = 1.
    vi.setSystemTime(sentAt - 2 * 3_600_000);
    await pass(49);
    expect(result.current).toBe(1);
    await pass(1);
    expect(result.current).toBe(0);
  } finally {
    vi.useRealTimers();
  }
});
