/*
 * Checks that only a text epoch of at most 100 characters is read; anything else, even broken
 * JSON, gives undefined.
 */
import { expect, test } from "vitest";
import { readWriteEpoch } from "./learnerDocument";

test.each<[string | null, string | undefined]>([
  ['{"__writeEpoch":"one"}', "one"],
  [`{"__writeEpoch":"${"e".repeat(101)}"}`, undefined],
  ['{"__writeEpoch":1}', undefined],
  ["{", undefined],
  [null, undefined],
])("the account cycle of %s", (stored, epoch) => expect(readWriteEpoch(stored)).toBe(epoch));
