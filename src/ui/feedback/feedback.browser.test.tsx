import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { render, renderHook } from "vitest-browser-react";
import { memoryPhone } from "../../platform/memoryPhone.testing";
import { replacePhone } from "../../platform/phone";
import { ElasticToggle } from "../primitives/ElasticToggle";
import { writeFeedbackSetting } from "./feedbackSettings";
import { previewFeedbackSound } from "./feedbackSound";
import { useFeedbackTrigger } from "./useFeedbackTrigger";

let felt: string[] = [];
let clock = 0;

beforeEach(() => {
  localStorage.clear();
  felt = [];
  clock += 10_000;
  vi.spyOn(performance, "now").mockImplementation(() => clock);
  replacePhone({ ...memoryPhone(), touchFeedback: { perform: async (style) => felt.push(style) > 0 } });
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  replacePhone(undefined);
  localStorage.clear();
});

const settle = () => new Promise((resolve) => setTimeout(resolve, 100));

/** The page of a lesson, after the first press that browsers want before they play anything. */
async function openLesson() {
  await userEvent.click(document.body);
  // Later, a sound that isn't loaded in time stays silent. The shortest comes last.
  for (const sound of ["correct", "complete", "tap"] as const)
    await previewFeedbackSound(sound, new AbortController().signal);
  await settle();
  const started = vi.spyOn(AudioBufferSourceNode.prototype, "start");
  const { result, rerender } = await renderHook((lesson) => useFeedbackTrigger(lesson), { initialProps: "first" });
  return {
    arm: result.current,
    turnTo: (lesson: string) => rerender(lesson),
    /** Sounds are known by their length. */
    heard: () =>
      started.mock.contexts.map((source) => Number((source as AudioBufferSourceNode).buffer?.duration.toFixed(2))),
  };
}
const [correct, complete] = [0.34, 0.54];

test("a result is heard and felt once, soon after the press, on the page of the press", async () => {
  const { arm, turnTo, heard } = await openLesson();
  const [fire, late] = [arm(), arm()];
  fire("correct");
  fire("correct");
  await expect.poll(heard).toEqual([correct]);
  clock += 5001;
  late("correct");
  const left = arm();
  window.dispatchEvent(new Event("pagehide"));
  left("correct");
  const turned = arm();
  await turnTo("second");
  turned("correct");
  await settle();
  expect([felt, heard()]).toEqual([["acknowledgement"], [correct]]);
});

test("a newer sound cuts off the one before, and leaving the page the last one", async () => {
  const { arm, heard } = await openLesson();
  const stopped = vi.spyOn(AudioBufferSourceNode.prototype, "stop");
  arm()("correct");
  await expect.poll(heard).toEqual([correct]);
  arm()("complete");
  await expect.poll(heard).toEqual([correct, complete]);
  expect(stopped).toHaveBeenCalledTimes(1);
  window.dispatchEvent(new Event("pagehide"));
  expect(stopped).toHaveBeenCalledTimes(2);
});

test("selections in quick succession are felt once", async () => {
  const { arm } = await openLesson();
  arm(false)("selection");
  clock += 100;
  arm(false)("selection");
  clock += 20;
  arm(false)("tool");
  arm(false)("selection");
  expect(felt).toEqual(["selection", "acknowledgement"]);
});

test("what is switched off stays off, except for a preview", async () => {
  const { arm, heard } = await openLesson();
  const before = arm();
  writeFeedbackSetting("sound", false);
  before("correct");
  writeFeedbackSetting("haptics", false);
  arm()("correct");
  await settle();
  expect([felt, heard()]).toEqual([["acknowledgement"], []]);
  expect(await previewFeedbackSound("correct", new AbortController().signal)).toBe(true);
  expect(await previewFeedbackSound("correct", AbortSignal.abort())).toBe(false);
  expect(heard()).toEqual([correct]);
});

test("the thumb of an elastic switch swings over and comes to rest", async () => {
  vi.useFakeTimers({ toFake: ["requestAnimationFrame", "cancelAnimationFrame"] });
  const toggle = (checked: boolean) => (
    <ElasticToggle checked={checked} onChange={() => {}}>
      Sound
    </ElasticToggle>
  );
  const { getByRole, rerender } = await render(toggle(false));
  await rerender(toggle(true));
  const input = getByRole("switch", { name: "Sound" }).element();
  const places = Array.from({ length: 120 }, () => {
    const { transform } = getComputedStyle(input, "::before");
    vi.advanceTimersToNextFrame();
    return new DOMMatrix(transform).e;
  });
  expect(places[0]).toBe(0);
  expect(Math.max(...places)).toBeGreaterThan(20);
  expect(places.at(-1)).toBe(18);
});
