import { readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { vectorDrawable } from "./vectorDrawable.mjs";

test.each(["k-loom-mark", "k-loom-mark-onink"])("Android draws every shape of %s in its colors", (name) => {
  const mark = readFileSync(`public/strivane/logos/${name}.svg`, "utf8");
  const drawing = vectorDrawable(mark, 108, 40);
  expect(drawing.match(/<path /g)).toHaveLength(mark.match(/<(path|circle) /g)!.length);
  const colors = (text: string) => [...new Set(text.match(/#\w+/g))];
  expect(colors(drawing)).toEqual(colors(mark));
});

test.each(['<rect width="4" height="4"/>', '<g transform="scale(2)"><path d="M0 0h1"/></g>'])(
  "%s isn't left out in silence",
  (shape) => expect(() => vectorDrawable(`<svg viewBox="0 0 4 4" fill="none">${shape}</svg>`, 4)).toThrow("can't draw"),
);
