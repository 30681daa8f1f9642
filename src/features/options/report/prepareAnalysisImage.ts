import { drawPicture, openPicture } from "../../../platform/pictureFile";

export interface AnalysisImage {
  readonly mimeType: "image/jpeg";
  readonly base64: string;
  /** The same as an address, for showing it. */
  readonly preview: string;
}

const wrongSize = "图片尺寸不合适，请上传清晰的图表截图。";

/** Makes a screenshot as small as can still be read. */
export async function prepareAnalysisImage(file: File): Promise<AnalysisImage> {
  const picture = await openPicture(file, {
    wrongFile: "请选择5MB以内的 PNG、JPEG 或 WebP 图表。",
    tooManyPixels: wrongSize,
    unreadable: "无法读取图片，请选择有效的图表截图。",
  });
  try {
    if (Math.min(picture.width, picture.height) < 32) throw new Error(wrongSize);
    const preview = drawPicture(picture, 1800).toDataURL("image/jpeg", 0.9);
    return { mimeType: "image/jpeg", base64: preview.slice(preview.indexOf(",") + 1), preview };
  } finally {
    picture.close();
  }
}
