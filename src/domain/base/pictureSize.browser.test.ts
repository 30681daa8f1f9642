import { expect, test } from "vitest";
import { pictureSize } from "./pictureSize";

test.each([
  ["image/png", 1, "#fff"],
  ["image/jpeg", 0.9, "#fff"],
  ["image/webp", 0.5, "#fff"],
  // Without loss, and with parts that can be seen through.
  ["image/webp", 1, "#fff"],
  ["image/webp", 0.5, "#fff8"],
])("the size of a picture as browsers write it: %s, quality %d, %s", async (type, quality, color) => {
  const canvas = new OffscreenCanvas(300, 70);
  const context = canvas.getContext("2d")!;
  context.fillStyle = color;
  context.fillRect(0, 0, 200, 70);
  const bytes = new Uint8Array(await (await canvas.convertToBlob({ type, quality })).arrayBuffer());
  expect(pictureSize(bytes)).toEqual({ type, width: 300, height: 70 });
  for (let length = 0; length < 24; length += 1) expect(pictureSize(bytes.subarray(0, length))).toBeUndefined();
});
