import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { tell } from "../../platform/windowEvents";
import "../tokens.css";
import "../base.css";
import { ListRow } from "../primitives/ListRow";
import "./motion.css";
import { installMagneticHover } from "./magneticHover";
import { installPressSpring } from "./pressSpring";
import { installTouchRipple } from "./touchRipple";

const root = document.documentElement;

beforeAll(() => {
  installPressSpring();
  installTouchRipple();
  installMagneticHover();
});

beforeEach(() => {
  vi.useFakeTimers({ toFake: ["requestAnimationFrame", "cancelAnimationFrame", "performance"] });
  document.body.innerHTML = `
    <button id="plain" style="width: 100px; height: 40px"><b>word</b></button>
    <button id="node" class="path-node-button">node</button>
    <a id="card" class="tool-card" href="#card">card</a>
    <button id="magnet" data-magnetic="true" style="position: fixed; left: 300px; top: 300px; width: 100px; height: 40px"></button>`;
});

afterEach(() => {
  window.dispatchEvent(new Event("blur"));
  delete root.dataset["motionPreference"];
  vi.useRealTimers();
});

const find = (id: string) => document.getElementById(id) as HTMLButtonElement;
const scale = (id: string) => find(id).style.getPropertyValue("--press-scale");
const settle = () => vi.advanceTimersByTime(3000);

function point(type: string, target: EventTarget, options: PointerEventInit = {}) {
  target.dispatchEvent(new PointerEvent(type, { bubbles: true, pointerId: 1, pointerType: "mouse", ...options }));
}

function key(type: string, target: EventTarget, options: KeyboardEventInit = {}) {
  target.dispatchEvent(new KeyboardEvent(type, { bubbles: true, key: " ", ...options }));
}

const traces = ({ className, dataset, style }: HTMLElement) => [className, Object.keys(dataset), style.cssText];
const noTraces = ["", [], "width: 100px; height: 40px;"];

test("a held button stays down and comes all the way back", () => {
  point("pointerdown", find("plain").firstElementChild!);
  settle();
  expect([scale("plain"), find("plain").dataset["pressing"]]).toEqual(["0.94", "true"]);
  point("pointerup", window);
  vi.advanceTimersByTime(50);
  expect(Number(scale("plain"))).toBeGreaterThan(0.94);
  settle();
  expect(traces(find("plain"))).toEqual(noTraces);
});

test("a row that is a button is pressed anywhere, however long the press", async () => {
  vi.useRealTimers();
  const onClick = vi.fn<() => void>();
  const screen = await render(<ListRow title="AAPL" figure="$223" onClick={onClick} />);
  await screen.getByText("$223").click({ delay: 150, force: true });
  expect(onClick).toHaveBeenCalledOnce();
});

test("a press on the edge of a wide button counts, though the button sinks away from it", async () => {
  vi.useRealTimers();
  const onClick = vi.fn<() => void>();
  const screen = await render(
    <button style={{ width: 400, height: 60 }} onClick={onClick}>
      Wide
    </button>,
  );
  const button = screen.getByText("Wide");
  await button.click({ delay: 250, position: { x: 3, y: 30 } });
  expect(onClick).toHaveBeenCalledOnce();
  await button.click({ delay: 250, position: { x: 200, y: 30 } });
  expect(onClick).toHaveBeenCalledTimes(2);
});

test("a button stays down while any finger or key holds it", () => {
  point("pointerdown", find("plain"));
  point("pointerdown", find("plain"), { pointerId: 2 });
  key("keydown", find("plain"));
  for (const letGo of [() => point("pointerup", window), () => point("pointercancel", window, { pointerId: 2 })]) {
    letGo();
    settle();
    expect(scale("plain")).toBe("0.94");
  }
  key("keyup", window);
  settle();
  expect(traces(find("plain"))).toEqual(noTraces);
});

test.each([
  ["another mouse button", () => point("pointerdown", find("plain"), { button: 2 })],
  ["a repeated key", () => key("keydown", find("plain"), { repeat: true })],
  ["a letter", () => key("keydown", find("plain"), { key: "a" })],
  [
    "a press on a busy button",
    () => (find("plain").setAttribute("aria-disabled", "true"), point("pointerdown", find("plain"))),
  ],
])("nothing moves for %s", (_, press) => {
  press();
  vi.advanceTimersByTime(50);
  expect([scale("plain"), document.querySelector(".touch-ripple")]).toEqual(["", null]);
});

test.each([
  ["is disabled", () => (find("plain").disabled = true)],
  ["leaves the page", () => find("plain").remove()],
  ["loses its window", () => window.dispatchEvent(new Event("blur"))],
])("a held button that %s is left without a trace", async (_, end) => {
  const button = find("plain");
  point("pointerdown", button);
  settle();
  end();
  await expect.poll(() => traces(button)).toEqual(noTraces);
  point("pointerup", window);
  expect(traces(button)).toEqual(noTraces);
});

test("ripples spread from the point of contact over buttons and cards, not over path nodes", async () => {
  const box = find("plain").getBoundingClientRect();
  point("pointerdown", find("plain"), { clientX: box.left + 10, clientY: box.top + 5 });
  point("pointerdown", find("node"));
  point("pointerdown", find("card"));
  const ripples = [...document.querySelectorAll<HTMLElement>(".touch-ripple")];
  expect(ripples.map((ripple) => ripple.parentElement?.id)).toEqual(["plain", "card"]);
  expect([ripples[0]!.style.left, ripples[0]!.style.top, scale("card")]).toEqual(["-40px", "-45px", ""]);
  for (const animation of document.getAnimations()) animation.finish();
  await expect.poll(() => document.querySelector(".touch-ripple")).toBeNull();
});

test("reduced motion ends what moves, and lets nothing start", async () => {
  point("pointerdown", find("plain"));
  vi.advanceTimersByTime(50);
  root.dataset["motionPreference"] = "reduce";
  tell("tarnel:motion-preference");
  expect(scale("plain")).toBe("");
  point("pointerdown", find("plain"), { pointerId: 2 });
  point("pointermove", document.body, { clientX: 380, clientY: 320 });
  vi.advanceTimersByTime(50);
  await expect.poll(() => document.querySelector(".touch-ripple, .is-springing, .is-magnetic")).toBeNull();
});

test("a magnetic button leans toward a near mouse, and goes home when it leaves", () => {
  const lean = () => find("magnet").style.getPropertyValue("--magnet-x");
  point("pointermove", document.body, { clientX: 450, clientY: 320 });
  settle();
  expect(Number.parseFloat(lean())).toBeCloseTo(35, 2);
  point("pointermove", document.body, { clientX: 471, clientY: 320 });
  settle();
  expect([lean(), find("magnet").className]).toEqual(["", ""]);

  point("pointermove", document.body, { clientX: 380, clientY: 320 });
  settle();
  point("pointerout", document.body);
  settle();
  expect([lean(), find("magnet").className]).toEqual(["", ""]);
});
