/*
 * Checks new ids with and without the platform's UUID generator.
 */
import { afterEach, expect, test, vi } from "vitest";
import { isLowerCaseUuid, newRecordId, newUuid } from "./ids";

afterEach(() => vi.unstubAllGlobals());

test("a UUID has its form on plain HTTP pages too", () => {
  expect(isLowerCaseUuid(newUuid())).toBe(true);
  // Lacks `randomUUID`, which forces the random-bytes path; `getRandomValues` needs its `crypto`
  // as `this`.
  vi.stubGlobal("crypto", { getRandomValues: crypto.getRandomValues.bind(crypto) });
  expect(newRecordId()).toMatch(/^[0-9a-f]{32}$/);
  expect(isLowerCaseUuid(newUuid())).toBe(true);
});
