import { expect, test, vi } from "vitest";
import { fetchWithDeadline } from "./fetchWithDeadline";

test("a request without an answer ends with its deadline, or with its caller", async () => {
  vi.spyOn(window, "fetch").mockImplementation((_, { signal } = {}) => {
    return new Promise((_answer, fail) => signal?.addEventListener("abort", () => fail(signal.reason)));
  });
  const caller = new AbortController();
  const patient = fetchWithDeadline("/", { signal: caller.signal });
  await expect(fetchWithDeadline("/", { signal: caller.signal }, 10)).rejects.toThrow(
    expect.objectContaining({ name: "TimeoutError" }),
  );
  caller.abort();
  await expect(patient).rejects.toThrow(expect.objectContaining({ name: "AbortError" }));
});
