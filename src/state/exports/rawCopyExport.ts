import { newUuid } from "../../domain/base/ids";
import { downloadFile, shareTemporaryFile } from "../../platform/files";
import { phone } from "../../platform/phone";
import { throwWhenCancelled } from "../cancellation";

/** Texts that a learner can keep before they are removed. Nothing reads the files again. */
const rawExportKinds = {
  selection: { fileName: "strivana-lesson-selection", title: "课节选择副本", dialogTitle: "导出课节选择副本" },
  "study-time": { fileName: "strivana-study-time", title: "待处理学习时长", dialogTitle: "导出待处理学习时长" },
  "study-archive": {
    fileName: "strivana-study-receipt-archive",
    title: "学习时长归档检查记录",
    dialogTitle: "导出学习时长归档检查记录",
  },
} as const;

type RawExportKind = keyof typeof rawExportKinds;
/** For the titles that phones show above the file. */
type Translate = (text: string) => string;
type WrappedKind = Exclude<RawExportKind, "study-archive">;

const wrappedFormats: Readonly<Record<WrappedKind, string>> = {
  selection: "tarnel-lesson-selection-raw-export",
  "study-time": "tarnel-study-time-raw-export",
};

/** A JSON file around a text that may itself be damaged. */
export function wrapRawExport(kind: WrappedKind, raw: string): string {
  return JSON.stringify({ format: wrappedFormats[kind], version: 1, raw });
}

export function exportSelectionCopy(raw: string, signal?: AbortSignal, translate?: Translate): Promise<void> {
  return exportRawCopy(wrapRawExport("selection", raw), signal, "selection", translate);
}

export async function exportRawCopy(
  text: string,
  signal?: AbortSignal,
  kind: RawExportKind = "selection",
  translate: Translate = (title) => title,
): Promise<void> {
  const stopWhenCancelled = () => throwWhenCancelled(signal, "Export cancelled");
  stopWhenCancelled();
  const { fileName, title, dialogTitle } = rawExportKinds[kind];
  const file = { name: `${fileName}-${newUuid()}.json`, content: text };
  const bridge = phone();
  if (!bridge) {
    downloadFile(file);
    return;
  }
  const sheet = { title: translate(title), dialogTitle: translate(dialogTitle) };
  const shared = await shareTemporaryFile(bridge, file, sheet, stopWhenCancelled);
  const hasFailed = "failure" in shared;
  if (!shared.removed)
    throw new Error(
      hasFailed
        ? "导出未完成，临时文件可能未能清理。请清理 App 缓存；原副本仍保留。"
        : "分享已发起，但临时文件未能清理。请清理 App 缓存；原副本仍保留。",
    );
  if (hasFailed) throw shared.failure;
}
