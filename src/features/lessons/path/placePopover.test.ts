import { expect, test } from "vitest";
import { type Box, placePopover } from "./placePopover";

/** A phone of 390 × 844 px between its bars. */
const room: Box = { left: 16, top: 68, right: 374, bottom: 764 };
const node = (center: number, top: number): Box => ({ left: center - 35, right: center + 35, top, bottom: top + 70 });

test.each<[string, Box, Box, number, object]>([
  [
    "below its node, as far to the side as it must",
    node(250, 200),
    room,
    220,
    { side: "below", left: 44, top: 282, arrow: 206 },
  ],
  ["above near the tabs", node(195, 600), room, 220, { side: "above", left: 30, top: 368, arrow: 165 }],
  ["below when it fits nowhere but has more room there", node(195, 300), room, 900, { side: "below", maxHeight: 382 }],
  ["never under the top bar", node(195, 400), { ...room, bottom: 420 }, 320, { side: "above", top: 68 }],
  ["as narrow as the window", node(60, 200), { ...room, right: 304 }, 220, { width: 288, left: 16, arrow: 44 }],
  ["with its arrow clear of the corners", node(20, 200), room, 220, { left: 16, arrow: 22 }],
])("%s", (_, anchor, free, height, expected) => {
  expect(placePopover(anchor, free, ({ maxHeight }) => Math.min(height, maxHeight), false)).toMatchObject(expected);
});

test.each<[string, number, object]>([
  ["lies over its node when neither side has room for all its words", 221, { top: 12, maxHeight: 274 }],
  ["stays beside it otherwise", 160, { side: "above", top: 32 }],
])("a popover that may cover its node %s", (_, height, expected) => {
  const sideways = { ...room, top: 12, bottom: 286 };
  expect(placePopover(node(195, 204), sideways, () => height, true)).toMatchObject(expected);
});
