import * as fc from "fast-check";
import { expect, test } from "vitest";
import { jsonLength } from "./jsonLength";

test("the length is that of the whole text, before and after a change", () => {
  fc.assert(
    fc.property(fc.object({ withDate: true }), fc.string(), fc.anything(), (record, name, value) => {
      const lengthOf = (changed: object) => expect(jsonLength(changed)).toBe(JSON.stringify(changed).length);
      lengthOf(record);
      lengthOf({ ...record, [name]: value });
      lengthOf([record, value]);
    }),
  );
});

test("what has no text has no length", () => {
  const circle: Record<string, unknown> = {};
  circle["self"] = circle;
  for (const record of [circle, { count: 1n }]) expect(() => jsonLength(record)).toThrow(TypeError);
});
