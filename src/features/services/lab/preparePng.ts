import { maxLabPictureBytes } from "../../../domain/services/labTask";
import { drawPicture } from "../../../platform/pictureFile";

/** Which part of a picture is kept, in percent of its sides. */
export type Crop = typeof wholePicture;

/** A picture as the service takes it. Its id goes with it, so that repeating an upload adds no second one. */
export interface PreparedPicture {
  readonly id: string;
  readonly png: Blob;
  readonly width: number;
  readonly height: number;
}

export const wholePicture = { left: 0, top: 0, width: 100, height: 100 };
export const smallestCrop = 5;
const longestSide = 1600;

export async function preparePng(picture: ImageBitmap, crop: Crop): Promise<PreparedPicture> {
  const { left, top, width, height } = crop;
  const fits =
    [left, top, width, height].every(Number.isFinite) &&
    Math.min(left, top) >= 0 &&
    Math.min(width, height) >= smallestCrop &&
    Math.max(left + width, top + height) <= 100;
  if (!fits) throw new Error("裁剪范围须在图片内，宽高至少5%。");
  const canvas = drawPicture(picture, longestSide, {
    left: Math.floor((picture.width * left) / 100),
    top: Math.floor((picture.height * top) / 100),
    width: Math.max(1, Math.floor((picture.width * width) / 100)),
    height: Math.max(1, Math.floor((picture.height * height) / 100)),
  });
  const png = await new Promise<Blob | null>((done) => canvas.toBlob(done, "image/png"));
  if (!png) throw new Error("图片转换失败。");
  if (png.size > maxLabPictureBytes) throw new Error("转换后图片超过5MB，请缩小裁剪范围。");
  return { id: crypto.randomUUID(), png, width: canvas.width, height: canvas.height };
}
