/*
 * Checks the motion hooks and ReadingMotionApplier in a real browser, where web animations, media
 * queries and React's event handling are the genuine ones. Timeouts and animation frames run on a
 * fake clock that the tests push forward by hand, while the system's preference for reduced motion
 * is switched through the DevTools protocol. Both are set back after each test, since they belong
 * to the page and would outlast it.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { cdp } from "vitest/browser";
import { render, renderHook } from "vitest-browser-react";
import { ReadingMotionApplier } from "./ReadingMotionApplier";
import { useChangePulse } from "./useChangePulse";
import { useDialogDismissal } from "./useDialogDismissal";
import { useSpringPop } from "./useSpringPop";
import { useStepLock } from "./useStepLock";
import { useTimedFlag } from "./useTimedFlag";

beforeEach(() => {
  // Web animations aren't on this list and keep to the browser's own clock, so advancing the
  // timers doesn't finish them.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout", "requestAnimationFrame", "cancelAnimationFrame"] });
});

afterEach(async () => {
  vi.useRealTimers();
  await reduceSystemMotion(false);
});

async function reduceSystemMotion(reduce: boolean) {
  const features = [{ name: "prefers-reduced-motion", value: reduce ? "reduce" : "" }];
  const system = matchMedia("(prefers-reduced-motion: reduce)");
  // The listener has to be there before the command goes out, or the event could be missed. When
  // the preference already is as wanted, no event comes, and false is awaited instead of a promise
  // that would never resolve.
  const changed = system.matches !== reduce && new Promise((done) => system.addEventListener("change", done));
  await cdp().send("Emulation.setEmulatedMedia", { features });
  await changed;
}

test("a second step waits until the first has slid in", async () => {
  const { result, act } = await renderHook(() => useStepLock());
  const steps: string[] = [];
  const run = (name: string, direction?: "back") => act(() => result.current.run(() => steps.push(name), direction));
  await run("one", "back");
  // Dropped, not queued: it never shows up in steps. It would also have turned the direction to
  // forward.
  await run("two");
  expect([steps, result.current.busy, result.current.direction]).toEqual([["one"], true, "back"]);
  await act(() => vi.advanceTimersByTime(220));
  expect(result.current.busy).toBe(false);
  // A step that throws still starts the timer, so the lock opens 220 ms later and "three" gets
  // through.
  expect(() =>
    result.current.run(() => {
      throw new Error("refused");
    }),
  ).toThrow("refused");
  await act(() => vi.advanceTimersByTime(220));
  await run("three");
  expect(steps).toEqual(["one", "three"]);

  // "three" still holds the lock here. The change of preference ends its motion at once, so "four"
  // is taken without the clock moving.
  await act(() => reduceSystemMotion(true));
  await run("four");
  expect([steps.at(-1), result.current.busy]).toEqual(["four", false]);
});

test("a fresh mark fades by itself, anew after each start, and reduced motion does without it", async () => {
  const { result, act } = await renderHook(() => useTimedFlag(500));
  await act(() => result.current.start());
  await act(() => vi.advanceTimersByTime(400));
  // The second start comes at 400 ms and moves the end from 500 to 900, so the mark is still there
  // at 800.
  await act(() => result.current.start());
  await act(() => vi.advanceTimersByTime(400));
  expect(result.current.active).toBe(true);
  await act(() => reduceSystemMotion(true));
  await act(() => result.current.start());
  expect(result.current.active).toBe(false);
  await act(() => reduceSystemMotion(false));
  expect(result.current.active).toBe(false);
});

test("a value lights up when it changes, not when it first shows or stays the same", async () => {
  function Balance({ value }: { value: number }) {
    return <b ref={useChangePulse<HTMLElement>(value)}>{value}</b>;
  }
  const { container, rerender } = await render(<Balance value={1} />);
  const pulses = () => container.getAnimations({ subtree: true }).length;
  await rerender(<Balance value={1} />);
  expect(pulses()).toBe(0);
  await rerender(<Balance value={2} />);
  await rerender(<Balance value={3} />);
  // The second change cancels the pulse of the first, so one is left rather than two.
  expect(pulses()).toBe(1);
});

test.each([
  ["without an exit animation, after a moment", () => vi.advanceTimersByTime(210)],
  ["when motion is reduced", () => reduceSystemMotion(true)],
  ["when its own exit has played", (dialog: Element) => endAnimation(dialog, "motion-dialog-out")],
])("a dismissed dialog closes once %s", async (_, end) => {
  const close = vi.fn<() => void>();
  function Reward() {
    const { phase, dismiss, onAnimationEnd } = useDialogDismissal(close);
    return (
      <div data-phase={phase} onClick={dismiss} onAnimationEnd={onAnimationEnd}>
        <p />
      </div>
    );
  }
  const { container } = await render(<Reward />);
  const dialog = container.firstElementChild as HTMLElement;
  // Nothing has been dismissed yet, so there is no timer for this to finish.
  endAnimation(dialog, "motion-dialog-out");
  dialog.click();
  dialog.click();
  // Neither this event nor the next may close the dialog: this one bubbles up from a child, the
  // next carries another animation's name.
  endAnimation(dialog.firstElementChild!, "motion-dialog-out");
  endAnimation(dialog, "motion-dialog");
  await expect.poll(() => dialog.dataset["phase"]).toBe("closing");
  expect(close).not.toHaveBeenCalled();
  end(dialog);
  await expect.poll(() => close.mock.calls.length).toBe(1);
  // No timer is left to fire, and closing doesn't reset the dismissal, so neither the wait nor the
  // click closes it again.
  vi.advanceTimersByTime(1000);
  dialog.click();
  expect(close).toHaveBeenCalledTimes(1);
});

function endAnimation(element: Element, animationName: string) {
  // React listens at the root, which the event reaches by bubbling.
  element.dispatchEvent(new AnimationEvent("animationend", { animationName, bubbles: true }));
}

test("a mark pops up and comes back to its size, unless motion is reduced", async () => {
  function Mark({ active }: { active: boolean }) {
    return <b ref={useSpringPop<HTMLElement>(active)} />;
  }
  const { container, rerender } = await render(<Mark active={false} />);
  const { style } = container.firstElementChild as HTMLElement;
  await rerender(<Mark active />);
  vi.advanceTimersByTime(100);
  expect(style.transform).toMatch(/^scale\(1\.\d+\)$/);
  vi.advanceTimersByTime(5000);
  expect(style.transform).toBe("");

  await reduceSystemMotion(true);
  await rerender(<Mark active={false} />);
  await rerender(<Mark active />);
  vi.advanceTimersByTime(100);
  expect(style.transform).toBe("");
});

test("running effects hear of the learner's preference after the page has it", async () => {
  const heard: unknown[] = [];
  const { dataset } = document.documentElement;
  // Reads the page at the moment of the event, so an event sent before the attributes are set
  // would record the old values.
  const listener = () => heard.push([dataset["readingSize"], dataset["motionPreference"]]);
  window.addEventListener("tarnel:motion-preference", listener);
  const { rerender } = await render(<ReadingMotionApplier readingSize="large" motion="reduce" />);
  await rerender(<ReadingMotionApplier readingSize="standard" motion="system" />);
  window.removeEventListener("tarnel:motion-preference", listener);
  expect(heard).toEqual([
    ["large", "reduce"],
    ["standard", "system"],
  ]);
});
