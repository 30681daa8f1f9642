import { pictureSize } from "../domain/base/pictureSize";

export const pictureTypes = "image/png,image/jpeg,image/webp";
const largestFile = 5_242_880;
const mostPixels = 32_000_000;

/** What learners read when a file can't be used. */
interface PictureProblems {
  readonly wrongFile: string;
  readonly tooManyPixels: string;
  readonly unreadable: string;
}

/** A part of a picture, in its own pixels. */
export interface PicturePart {
  readonly left: number;
  readonly top: number;
  readonly width: number;
  readonly height: number;
}

export function isSendablePicture({ type, size }: Blob): boolean {
  return pictureTypes.split(",").includes(type) && size > 0 && size <= largestFile;
}

/** Unpacks a picture whose size is known before: a small file may hold one that fills the memory. */
export async function openPicture(file: Blob, problems: PictureProblems): Promise<ImageBitmap> {
  if (!isSendablePicture(file)) throw new Error(problems.wrongFile);
  const size = pictureSize(new Uint8Array(await file.arrayBuffer()));
  if (size && size.width * size.height > mostPixels) throw new Error(problems.tooManyPixels);
  const picture = size && (await createImageBitmap(file).catch(() => undefined));
  if (!picture) throw new Error(problems.unreadable);
  return picture;
}

/** Draws a picture, or a part of it, anew, so that nothing else of the file is kept. It may get smaller, never larger. */
export function drawPicture(picture: ImageBitmap, longestSide: number, part?: PicturePart): HTMLCanvasElement {
  const { left, top, width, height } = part ?? { left: 0, top: 0, width: picture.width, height: picture.height };
  const scale = Math.min(1, longestSide / Math.max(width, height));
  const canvas = document.createElement("canvas");
  canvas.width = Math.max(1, Math.round(width * scale));
  canvas.height = Math.max(1, Math.round(height * scale));
  const drawing = canvas.getContext("2d");
  if (!drawing) throw new Error("此浏览器暂不支持本机图片准备。");
  drawing.imageSmoothingQuality = "high";
  // Under charts that are transparent.
  drawing.fillStyle = "#ffffff";
  drawing.fillRect(0, 0, canvas.width, canvas.height);
  drawing.drawImage(picture, left, top, width, height, 0, 0, canvas.width, canvas.height);
  return canvas;
}
