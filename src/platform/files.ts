import { type PhoneBridge, type SharedContent, phone } from "./phone";

export interface TextFile {
  readonly name: string;
  readonly text: string;
}

/** Gives the learner a JSON file: as a download, or on phones through the share sheet, which saves it where they want. */
export async function deliverFile(file: TextFile, sheet: SharedContent): Promise<void> {
  const bridge = phone();
  if (bridge) await bridge.shareSheet.open({ ...sheet, url: await bridge.cacheFiles.write(file.name, file.text) });
  else downloadFile(file);
}

export function downloadFile(file: TextFile, revokeAfterMs = 1_000): void {
  const url = URL.createObjectURL(new Blob([file.text], { type: "application/json;charset=utf-8" }));
  const link = document.createElement("a");
  link.href = url;
  link.download = file.name;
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
  file: TextFile,
  sheet: SharedContent,
  throwWhenCancelled: () => void,
): Promise<{ failure?: unknown; removed: boolean }> {
  const result: { failure?: unknown; removed: boolean } = { removed: true };
  try {
    const url = await cacheFiles.write(file.name, file.text);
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
