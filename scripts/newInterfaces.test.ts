import { expect, test } from "vitest";
import { findNewInterfaces, newInterfacesBelow } from "./newInterfaces";

test.each([
  ["URL.canParse(address) ? new URL(address) : Promise.all([])", ["URL.canParse"]],
  ["AbortSignal.timeout(9); AbortSignal.any([one, other])", ["AbortSignal.any"]],
  [`new Intl.Segmenter("zh")`, ["Intl.Segmenter"]],
  [`new CloseWatcher(); new IntersectionObserver(look); new Lesson()`, ["CloseWatcher"]],
  [`"Segmenter" in Intl ? new Intl.Segmenter("zh") : undefined`, []],
])("finds what the oldest browsers lack in %s", (source, names) => {
  expect(findNewInterfaces(source)).toEqual(names);
});

test("the application asks the oldest browsers for nothing that they lack", () => {
  expect(newInterfacesBelow("src")).toEqual([]);
});
