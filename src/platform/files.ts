import { type PhoneBridge, type SharedContent, phone } from "./phone";

export interface NewFile {
  readonly name: string;
  /** Data say themselves what they are; a text is JSON, or plain when the name ends so. */
  readonly content: string | Blob;
}

/** Gives the learner a file: as a download, or on phones through the share sheet, which saves it where they want. */
export async function deliverFile(file: NewFile, sheet: SharedContent): Promise<void> {
  const bridge = phone();
  if (bridge) await bridge.shareSheet.open({ ...sheet, url: await bridge.cacheFiles.write(file.name, file.content) });
  else downloadFile(file);
}

export function downloadFile({ name, content }: NewFile, revokeAfterMs = 1_000): void {
  const type = name.endsWith(".txt") ? "text/plain;charset=utf-8" : "application/json;charset=utf-8";
  const url = URL.createObjectURL(typeof content === "string" ? new Blob([content], { type }) : content);
  const link = document.createElement("a");
  link.href = url;
  link.download = name;
  // Some browsers follow only links of the document.
  document.body.append(link);
  link.click();
  link.remove();
  setTimeout(() => URL.revokeObjectURL(url), revokeAfterMs);
}

/**
 * For files that must not stay on the phone. Never fails: says why nothing was shared, if so, and whether the file is
 * gone, so that callers can tell the learner what is left.
 */
export async function shareTemporaryFile(
  { cacheFiles, shareSheet }: PhoneBridge,
  file: NewFile,
  sheet: SharedContent,
  throwWhenCancelled: () => void,
): Promise<{ failure?: unknown; removed: boolean }> {
  const result: { failure?: unknown; removed: boolean } = { removed: true };
  try {
    const url = await cacheFiles.write(file.name, file.content);
    throwWhenCancelled();
    await shareSheet.open({ ...sheet, url });
  } catch (error) {
    result.failure = error;
  }
  try {
    await cacheFiles.remove(file.name);
  } catch {
    result.removed = false;
  }
  return result;
}
