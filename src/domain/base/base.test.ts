/*
 * Pins down the small value helpers that the rest of the domain builds on: cents, Shanghai dates,
 * canonical JSON, addresses, schemas and text maps. Most tests are tables of an input and its
 * exact result, chosen at the edges where a simpler implementation would go wrong. Two tests
 * compare one helper's answer with another's, so those pairs must change together.
 */
import * as fc from "fast-check";
import { expect, test } from "vitest";
import { normalizeProjectUrl, plainHttpsAddress, plainOrigin, serviceBase } from "./addresses";
import { canonicalJson, sameCanonicalJson } from "./canonicalJson";
import { isCentsRepresentable, roundToCents, toCents } from "./cents";
import {
  addDays,
  dayNumber,
  isCanonicalInstantText,
  isDayKey,
  shanghaiDayKey,
  shanghaiDayNumber,
  shanghaiDayStart,
  shanghaiWeekKey,
} from "./instants";
import { readJson } from "./readJson";
import { exactRecord, flag, integer, list, mapOf, optional, record, text } from "./schema";
import { cleanEntries, entryOf, withEntry } from "./textMap";
import { utf8Length } from "./utf8";

// In binary, 1.005 * 100 falls just below 100.5 and would round down; shifted as text, "1.005e2"
// is exactly 100.5 and gives 1.01. 1e-7 covers numbers that print with an exponent. `toBe` tells 0
// from -0, so -0.004 must lose its sign.
test.each([
  [1.005, 1.01],
  [0.125, 0.13],
  [1234.565, 1234.57],
  [-2.675, -2.68],
  [-0.004, 0],
  [1e-7, 0],
  [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY],
])("%d dollars round to %d", (dollars, rounded) => expect(roundToCents(dollars)).toBe(rounded));

test("cents are safe integers or nothing", () => {
  expect(toCents(1.005)).toBe(101);
  expect(toCents(-0.004)).toBe(0);
  expect(toCents(Number.POSITIVE_INFINITY)).toBeUndefined();
  // As cents this would be 10^16, beyond the largest safe integer of about 9.007 * 10^15.
  expect(isCentsRepresentable(100_000_000_000_000)).toBe(false);
});

// Midnight in Shanghai is 16:00 UTC, so the first two rows lie one second apart on either side of
// a Sunday and a Monday. The third week starts in the year before its day. The last row is day -1,
// where rounding towards zero or a negative remainder would give a wrong date.
test.each([
  ["2026-11-29T15:59:59Z", "2026-11-29", "2026-11-23"],
  ["2026-11-29T16:00:00Z", "2026-11-30", "2026-11-30"],
  ["2026-12-31T16:00:00Z", "2027-01-01", "2026-12-28"],
  ["1969-12-31T15:59:59Z", "1969-12-31", "1969-12-29"],
])("%s is the Shanghai day %s in the week of %s", (time, day, week) => {
  expect(shanghaiDayKey(Date.parse(time))).toBe(day);
  expect(shanghaiWeekKey(Date.parse(time))).toBe(week);
});

test("a Shanghai day begins with its first millisecond", () => {
  const start = shanghaiDayStart("2027-01-01");
  expect([start - 1, start].map(shanghaiDayKey)).toEqual(["2026-12-31", "2027-01-01"]);
  // The number computed from the instant must agree with the one parsed from the day's text.
  expect([start - 1, start].map(shanghaiDayNumber)).toEqual(["2026-12-31", "2027-01-01"].map(dayNumber));
});

test("dates outside the calendar and odd spellings of an instant are told apart", () => {
  // 2026-02-30 has the right form but runs on into March 2, and 2 is not 30. 9999-99-99 parses to
  // no date at all.
  expect(["2026-02-28", "2026-02-30", "2026-2-3", "9999-99-99"].map(isDayKey)).toEqual([true, false, false, false]);
  expect(addDays("2026-12-31", 1)).toBe("2027-01-01");
  expect(isCanonicalInstantText("2026-12-31T16:00:00.000Z")).toBe(true);
  expect(isCanonicalInstantText("2026-12-31T16:00:00Z")).toBe(false);
});

test("canonical JSON sorts by code unit and treats missing members as told", () => {
  // Capital `B` comes before `a` by code unit, unlike in a dictionary. An `undefined` in a list
  // becomes null in both modes, because dropping it would shift the items after it.
  const value = { b: [undefined, 1], a: undefined, B: { y: "é", x: null } };
  expect(canonicalJson(value)).toBe('{"B":{"x":null,"y":"é"},"b":[null,1]}');
  expect(canonicalJson(value, "null")).toBe('{"B":{"x":null,"y":"é"},"a":null,"b":[null,1]}');
});

test("comparing without writing agrees with the written canonical form", () => {
  // So few values that pairs are often equal, or differ by a missing member alone.
  const value = fc.object({
    key: fc.constantFrom("a", "__proto__"),
    values: [fc.constantFrom(undefined, null, 0, "0")],
    maxDepth: 1,
    maxKeys: 2,
  });
  fc.assert(
    fc.property(value, value, (a, b) => {
      // The written form is the reference. `__proto__` is among the names because a plain lookup
      // of it on a record without that member would find the prototype.
      expect(sameCanonicalJson(a, b)).toBe(canonicalJson(a) === canonicalJson(b));
      // The clone shares no objects with `a`, so identity can't settle the comparison at the root.
      expect(sameCanonicalJson(a, structuredClone(a))).toBe(true);
    }),
  );
});

test("JSON from outside may nest as deep as records do, and a comparison deeper than the stack", () => {
  const nested = (levels: number) => "[".repeat(levels) + "]".repeat(levels);
  expect(readJson(nested(100))).toEqual(JSON.parse(nested(100)));
  // The object around the 100 lists is level 101, one more than is accepted.
  expect(() => readJson(`{"a":${nested(100)}}`)).toThrow(SyntaxError);
  // Parsed twice, so that the comparison has to walk down all 50,000 levels instead of meeting one
  // shared object.
  const [one, other] = [JSON.parse(nested(50_000)), JSON.parse(nested(50_000))];
  expect(sameCanonicalJson(one, other)).toBe(true);
});

test("bytes are those of UTF-8", () => {
  // The rocket takes two UTF-16 units but four bytes, so neither the text's length nor a sum over
  // lone units would do.
  expect(["abc", "é", "期权", "🚀", ""].map(utf8Length)).toEqual([3, 2, 6, 4, 0]);
});

// A bare `?` leaves `search` empty, so it shows in the address text but not in the parsed query.
test.each([
  ["https://a.example", "https://a.example"],
  ["https://A.example:8443/", "https://a.example:8443"],
  ["http://localhost:5000", "http://localhost:5000"],
  ["http://a.example", undefined],
  ["https://user@a.example", undefined],
  ["https://a.example/x", undefined],
  ["https://a.example/?", undefined],
  ["nonsense", undefined],
])("%s as a plain origin is %s", (address, origin) => expect(plainOrigin(address)).toBe(origin));

// Relative addresses resolve against the page, and the default port 80 disappears as the URL is
// normalized.
test.each([
  ["/api/tools/", "https://page.example/api/tools"],
  ["http://localhost:80/tools", "http://localhost/tools"],
  ["http://tools.example", undefined],
  ["https://user@tools.example", undefined],
  ["https://tools.example/?", undefined],
  ["https://tools.example/#a", undefined],
])("%s as a service's address is %s", (address, base) =>
  expect(serviceBase(address, "https://page.example")).toBe(base),
);

// `feed.json` has no base to resolve against, so it doesn't parse.
test.each([
  ["https://A.example/x/../feed.json", "https://a.example/feed.json"],
  ["http://a.example/feed.json", undefined],
  ["https://user@a.example/feed.json", undefined],
  ["https://a.example/feed.json?key=1", undefined],
  ["https://a.example/feed.json#1", undefined],
  ["feed.json", undefined],
])("%s as a plain https address is %s", (address, normal) => expect(plainHttpsAddress(address)).toBe(normal));

test("project addresses have one spelling", () => {
  expect(normalizeProjectUrl("https://A.example/x//")).toBe("https://a.example/x");
  // Unlike the helpers above, this one throws instead of returning nothing.
  expect(() => normalizeProjectUrl("https://a.example/?q=1")).toThrow("课程项目地址无效。");
});

test("records come out clean or not at all", () => {
  const lesson = { id: text(1, 5), pages: list(integer(0), 2), done: optional(flag) };
  const value = { id: "a", pages: [1], extra: 1 };
  expect(record(lesson)(value)).toEqual({ id: "a", pages: [1] });
  // The same `extra` that `record` drops makes `exactRecord` refuse the value.
  expect(exactRecord(lesson)(value)).toBeUndefined();
  expect(exactRecord(lesson)({ id: "a", pages: [], done: undefined })).toEqual({ id: "a", pages: [] });
  // An optional member may be absent but not null, and the list holds at most two pages.
  for (const bad of [null, [], { id: "a" }, { ...value, done: null }, { ...value, pages: [1, 2, 3] }])
    expect(record(lesson)(bad)).toBeUndefined();
});

test("maps hold any text as a key", () => {
  // `JSON.parse` makes `__proto__` a member of the object itself; in an object literal it would
  // set the prototype.
  const map = mapOf(integer())(JSON.parse('{"__proto__":1,"a":2}'));
  expect(map && entryOf(map, "__proto__")).toBe(1);
  expect(entryOf({}, "__proto__")).toBeUndefined();
  // The printed text proves that the entry was stored as a member, since a changed prototype
  // wouldn't be printed.
  expect(JSON.stringify(withEntry({ a: 1 }, "__proto__", 2))).toBe('{"a":1,"__proto__":2}');
});

test("a damaged entry costs only itself", () => {
  const map = cleanEntries(JSON.parse('{"__proto__":1,"a":"x","b":0}'), integer());
  expect(JSON.stringify(map)).toBe('{"__proto__":1,"b":0}');
  // A list is no map, so it yields an empty one instead of failing.
  expect(cleanEntries([1], integer())).toEqual({});
});
