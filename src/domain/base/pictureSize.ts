/** What a picture says of itself. */
interface PictureSize {
  readonly type: "image/png" | "image/jpeg" | "image/webp";
  readonly width: number;
  readonly height: number;
}

/**
 * The size of a PNG, JPEG or WebP picture, read from its first bytes: a small file can hold a picture that takes gigabytes to
 * draw. A JPEG may have much to tell before its size, so the bytes should be all there are.
 */
export function pictureSize(bytes: Uint8Array): PictureSize | undefined {
  const size = pngSize(bytes) ?? webpSize(bytes) ?? jpegSize(bytes);
  return size && size.width > 0 && size.height > 0 ? size : undefined;
}

function pngSize(bytes: Uint8Array): PictureSize | undefined {
  if (!holds(bytes, 0, "\x89PNG\r\n\x1a\n") || !holds(bytes, 12, "IHDR") || bytes.length < 24) return undefined;
  const data = viewOf(bytes);
  return { type: "image/png", width: data.getUint32(16), height: data.getUint32(20) };
}

function webpSize(bytes: Uint8Array): PictureSize | undefined {
  if (!holds(bytes, 0, "RIFF") || !holds(bytes, 8, "WEBP") || bytes.length < 30) return undefined;
  const data = viewOf(bytes);
  const type = "image/webp";
  if (holds(bytes, 12, "VP8X"))
    return { type, width: 1 + (data.getUint32(23, true) >>> 8), height: 1 + (data.getUint32(26, true) >>> 8) };
  if (holds(bytes, 12, "VP8L")) {
    const packed = data.getUint32(21, true);
    return { type, width: 1 + (packed & 0x3fff), height: 1 + ((packed >>> 14) & 0x3fff) };
  }
  if (!holds(bytes, 12, "VP8 ")) return undefined;
  return { type, width: data.getUint16(26, true) & 0x3fff, height: data.getUint16(28, true) & 0x3fff };
}

/**
 * Segments follow each other, each with its length, until one that opens the picture itself. Readers of pictures skip what is
 * out of order here, and might find another size behind it than this does, so such a picture has none.
 */
function jpegSize(bytes: Uint8Array): PictureSize | undefined {
  if (bytes[0] !== 0xff || bytes[1] !== 0xd8) return undefined;
  const data = viewOf(bytes);
  for (let place = 2; bytes[place] === 0xff; place += 2 + data.getUint16(place + 2)) {
    // A marker may have any number of these in front.
    while (bytes[place + 1] === 0xff) place += 1;
    const marker = bytes[place + 1]!;
    const hasLength = marker >= 0xc0 && !(marker >= 0xd0 && marker <= 0xd9);
    if (!hasLength || place + 9 > bytes.length) return undefined;
    const opensPicture = marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker);
    if (opensPicture)
      return { type: "image/jpeg", width: data.getUint16(place + 7), height: data.getUint16(place + 5) };
  }
  return undefined;
}

function viewOf({ buffer, byteOffset, byteLength }: Uint8Array): DataView {
  return new DataView(buffer, byteOffset, byteLength);
}

function holds(bytes: Uint8Array, place: number, text: string): boolean {
  return Array.from(text).every((character, index) => bytes[place + index] === character.charCodeAt(0));
}
