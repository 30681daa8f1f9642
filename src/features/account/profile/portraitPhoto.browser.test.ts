import { expect, test } from "vitest";
import { parseProfilePortrait, type ProfilePortrait } from "../../../domain/account/portrait";
import { readPortraitPhoto } from "./portraitPhoto";

/** The middle is red at its left and blue at its right; both sides are white. */
async function paintPhoto(width: number, height: number): Promise<Uint8Array<ArrayBuffer>> {
  const canvas = new OffscreenCanvas(width, height);
  const drawing = canvas.getContext("2d")!;
  for (const [index, colour] of ["white", "red", "blue", "white"].entries()) {
    drawing.fillStyle = colour;
    drawing.fillRect((index * width) / 4, 0, width / 4, height);
  }
  return new Uint8Array(await (await canvas.convertToBlob({ type: "image/jpeg", quality: 1 })).arrayBuffer());
}

/** Says that the camera was held sideways, and where. */
function withExif(jpeg: Uint8Array<ArrayBuffer>, place: string): Blob {
  const text = new TextEncoder().encode(`Exif\0\0${place}`);
  // One entry: orientation, a short, 6 for "turn to the right".
  const entries = [0x4d, 0x4d, 0, 42, 0, 0, 0, 8, 0, 1, 0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0, 0, 0, 0, 0];
  const body = [...text.slice(0, 6), ...entries, ...text.slice(6)];
  return new Blob([jpeg.slice(0, 2), new Uint8Array([0xff, 0xe1, 0, body.length + 2, ...body]), jpeg.slice(2)]);
}

/** A PNG that holds nothing but black, one bit a point. */
async function paintNothing(side: number): Promise<Blob> {
  const rows = new Blob([new Uint8Array(side * (1 + Math.ceil(side / 8)))]);
  const packed = await new Response(rows.stream().pipeThrough(new CompressionStream("deflate"))).arrayBuffer();
  const size = new DataView(new ArrayBuffer(13));
  size.setUint32(0, side);
  size.setUint32(4, side);
  size.setUint8(8, 1);
  const signature = new Uint8Array([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
  const chunks = [
    ["IHDR", new Uint8Array(size.buffer)],
    ["IDAT", new Uint8Array(packed)],
    ["IEND", new Uint8Array()],
  ] as const;
  return new Blob([signature, ...chunks.flatMap(([name, data]) => pngChunk(name, data))]);
}

function pngChunk(name: string, data: Uint8Array<ArrayBuffer>): Uint8Array<ArrayBuffer>[] {
  const named = new Uint8Array([...new TextEncoder().encode(name), ...data]);
  let check = -1;
  for (const byte of named) {
    check ^= byte;
    for (let bit = 0; bit < 8; bit++) check = (check >>> 1) ^ (check & 1 ? 0xedb88320 : 0);
  }
  const number = (value: number) => {
    const view = new DataView(new ArrayBuffer(4));
    view.setUint32(0, value);
    return new Uint8Array(view.buffer);
  };
  return [number(data.length), named, number(~check >>> 0)];
}

const fileOf = (contents: BlobPart, type = "") => new File([contents], "photo", { type });

async function colourAt(portrait: ProfilePortrait, x: number, y: number): Promise<"red" | "blue" | "white"> {
  const image = new Image();
  image.src = portrait.kind === "photo" ? portrait.dataUrl : "";
  await image.decode();
  const drawing = new OffscreenCanvas(256, 256).getContext("2d")!;
  drawing.drawImage(image, 0, 0);
  const [red = 0, , blue = 0] = drawing.getImageData(x, y, 1, 1).data;
  return red > 200 && blue > 200 ? "white" : red > blue ? "red" : "blue";
}

test("a photo taken sideways comes out upright, cut to its middle, and no longer says where it was taken", async () => {
  const photo = withExif(await paintPhoto(800, 400), "52.5200N 13.4050E");
  const portrait = await readPortraitPhoto(fileOf(photo, "image/jpeg"));
  expect(parseProfilePortrait(portrait)).toEqual(portrait);
  expect(portrait.kind === "photo" && atob(portrait.dataUrl.split(",")[1]!)).not.toMatch(/Exif|52\.52/);
  // Turned to the right, the left side is the upper one.
  expect([await colourAt(portrait, 128, 8), await colourAt(portrait, 128, 248)]).toEqual(["red", "blue"]);
});

test("transparent pictures come out on white", async () => {
  const canvas = new OffscreenCanvas(20, 10);
  canvas.getContext("2d");
  expect(await colourAt(await readPortraitPhoto(fileOf(await canvas.convertToBlob())), 128, 128)).toBe("white");
});

test.each([
  ["more than 15 MB", async () => fileOf(new Uint8Array(15 * 1024 * 1024 + 1)), "请选择 15 MB 以内的图片。"],
  ["a document", async () => fileOf("%PDF", "application/pdf"), "请选择可读取的照片，例如 JPG 或 PNG。"],
  ["a file without a picture", async () => fileOf("nothing"), "无法读取这张图片，请换一张重试。"],
  [
    "a small file that unfolds to 400 million points",
    async () => fileOf(await paintNothing(20_000), "image/png"),
    "这张图片的尺寸过大，请换一张重试。",
  ],
])("%s is refused", async (_, file, reason) => {
  await expect(readPortraitPhoto(await file())).rejects.toThrow(reason);
});
