import { avatarCanvasSize, type ProfilePortrait } from "../../../domain/account/portrait";

const largestFile = 15 * 1024 * 1024;
/** Phones take photos of 108 megapixels. A small file may unfold to many more, and would fill the memory. */
const mostPixels = 110_000_000;
const photoTypes = /^image\/(?:jpeg|png|webp|gif|avif|heic|heif|bmp|x-ms-bmp|tiff)$/i;

/** The middle of a photo. It is always drawn anew, so that nothing else of the file is kept: it may say where it was taken. */
export async function readPortraitPhoto(file: File): Promise<ProfilePortrait> {
  if (file.size > largestFile) throw new Error("请选择 15 MB 以内的图片。");
  if (file.type && !photoTypes.test(file.type)) throw new Error("请选择可读取的照片，例如 JPG 或 PNG。");
  const address = URL.createObjectURL(file);
  try {
    const image = await openImage(address);
    // Known before the picture is unpacked, and already upright.
    const { naturalWidth: width, naturalHeight: height } = image;
    if (width * height > mostPixels) throw new Error("这张图片的尺寸过大，请换一张重试。");
    return cropPortraitPhoto(image, width, height);
  } finally {
    URL.revokeObjectURL(address);
  }
}

export function cropPortraitPhoto(source: CanvasImageSource, width: number, height: number): ProfilePortrait {
  const side = Math.min(width, height);
  if (side === 0) throw new Error("无法读取这张照片。");
  const canvas = document.createElement("canvas");
  canvas.width = avatarCanvasSize;
  canvas.height = avatarCanvasSize;
  const drawing = canvas.getContext("2d");
  if (!drawing) throw new Error("暂时无法处理照片。");
  drawing.imageSmoothingQuality = "high";
  // Under pictures that are transparent.
  drawing.fillStyle = "#ffffff";
  drawing.fillRect(0, 0, avatarCanvasSize, avatarCanvasSize);
  const [left, top] = [(width - side) / 2, (height - side) / 2];
  drawing.drawImage(source, left, top, side, side, 0, 0, avatarCanvasSize, avatarCanvasSize);
  return { kind: "photo", dataUrl: canvas.toDataURL("image/jpeg", 0.85) };
}

/** Other ways to open a picture unpack it at once. */
function openImage(address: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    image.addEventListener("load", () => resolve(image));
    image.addEventListener("error", () => reject(new Error("无法读取这张图片，请换一张重试。")));
    image.src = address;
  });
}
