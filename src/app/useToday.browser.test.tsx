import { afterEach, expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { useToday } from "./useToday";

const Today = () => new Date(useToday()).getDate();

afterEach(() => vi.useRealTimers());

test("a page that stays open moves on to the next day at midnight, and to today when the learner comes back", async () => {
  vi.useFakeTimers({ now: new Date(2027, 0, 5, 23, 50), toFake: ["Date", "setTimeout", "clearTimeout"] });
  const { container } = await render(<Today />);
  expect(container.textContent).toBe("5");
  await vi.advanceTimersByTimeAsync(600_100);
  await vi.waitFor(() => expect(container.textContent).toBe("6"));
  await vi.advanceTimersByTimeAsync(86_400_000);
  await vi.waitFor(() => expect(container.textContent).toBe("7"));
  // Timers stand still while a device sleeps.
  vi.setSystemTime(new Date(2027, 0, 9, 8));
  window.dispatchEvent(new Event("focus"));
  await vi.waitFor(() => expect(container.textContent).toBe("9"));
});
