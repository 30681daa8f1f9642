/*
 * Checks that tasks under one lock name run in turn, whether the browser's named locks or the
 * in-memory queue of a phone keeps the order, and that without either the task isn't started.
 */
import { afterEach, expect, test, vi } from "vitest";
import { memoryPhone } from "./memoryPhone.testing";
import { replacePhone } from "./phone";
import { withStorageLock } from "./storageLock";

const name = "storage-lock-test";

// The last test needs a page without a phone, so a phone left over from an earlier case would let
// its task run.
afterEach(() => {
  replacePhone(undefined);
  vi.restoreAllMocks();
});

function withoutNamedLocks() {
  vi.spyOn(navigator, "locks", "get").mockReturnValue(undefined as never);
}

test.each([
  ["named locks", () => undefined],
  [
    "a phone without them",
    () => {
      withoutNamedLocks();
      replacePhone(memoryPhone());
    },
  ],
])("tasks of one name run one by one with %s, also after a failure", async (_, prepare) => {
  prepare();
  const steps: string[] = [];
  let finishFirst = () => {};
  const firstMayEnd = new Promise<void>((resolve) => (finishFirst = resolve));
  // All tasks wait at the same gate, so an overlap would show as two starts in a row.
  const task = (label: string) => async () => {
    steps.push(`${label} starts`);
    await firstMayEnd;
    steps.push(`${label} ends`);
    if (label === "first") throw new Error("first failed");
    return label;
  };
  const stop = new AbortController();
  const results = Promise.allSettled([
    withStorageLock(name, task("first")),
    withStorageLock(name, task("cancelled"), stop.signal),
    withStorageLock(name, task("last")),
  ]);
  // Whoever holds one lock may take another.
  await withStorageLock(`${name}-other`, async () => steps.push("other name"));
  // Aborted while the first task still holds the lock. The cancelled one must give up its turn
  // without starting, and the last must still get its own.
  stop.abort(new Error("No longer needed"));
  finishFirst();
  expect(await results).toMatchObject([
    { reason: { message: "first failed" } },
    { reason: { message: "No longer needed" } },
    { value: "last" },
  ]);
  // The other name comes before the first task ends, so it didn't queue behind it.
  expect(steps).toEqual(["first starts", "other name", "first ends", "last starts", "last ends"]);
});

test("a browser that can't keep tabs apart writes nothing", async () => {
  withoutNamedLocks();
  const task = vi.fn<() => Promise<void>>();
  await expect(withStorageLock(name, task)).rejects.toThrow("请使用支持 Web Locks 的浏览器");
  expect(task).not.toHaveBeenCalled();
});
