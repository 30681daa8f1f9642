import { expect, test } from "vitest";
import { newestLast } from "./newestLast";

test("one run at a time, none for what is already out of date, and everybody hears how the newest went", async () => {
  const runs: string[] = [];
  let running = 0;
  const save = newestLast(async (value: string) => {
    running += 1;
    runs.push(`${value} ${running}`);
    await new Promise((resolve) => setTimeout(resolve, 5));
    running -= 1;
    if (value === "a") throw new Error("only the newest counts");
    return value;
  });
  expect(await Promise.all([save("a"), save("b"), save("c"), save("c")])).toEqual(["c", "c", "c", "c"]);
  await expect(save("a")).rejects.toThrow("only the newest counts");
  expect(runs).toEqual(["a 1", "c 1", "a 1"]);
});

test("news that come in the moment in which a run ends are read", async () => {
  let stored = 0;
  const read = newestLast(async () => stored);
  for (let ticks = 0; ticks < 8; ticks += 1) {
    const first = read();
    for (let tick = 0; tick < ticks; tick += 1) await Promise.resolve();
    stored += 1;
    expect(await read()).toBe(stored);
    await first;
  }
});
