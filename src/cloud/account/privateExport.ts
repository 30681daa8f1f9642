/*
 * Hands a learner's personal data out as a file and sees to it that phones keep no copy. A caller
 * takes `privacyResetStamp` before reading the data and passes it to `deliverPrivateExport`, which
 * refuses if the space has been rebuilt since. On phones the file lies in a directory of the
 * learner's own while it is shared. Delivery and clean-up hold the same lock for each workspace,
 * so a clean-up can't take a file away while it is being shared.
 */
import { normalizeProjectUrl } from "../../domain/base/addresses";
import { newUuid } from "../../domain/base/ids";
import { sha256 } from "../../domain/base/sha256";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { privacyResetIdOf } from "../../domain/sync/learningSyncRecord";
import { downloadFile, shareTemporaryFile } from "../../platform/files";
import { lockNames } from "../../platform/lockNames";
import { phone } from "../../platform/phone";
import type { CacheFiles } from "../../platform/phoneBridge";
import { withStorageLock } from "../../platform/storageLock";
import { commitJournal } from "../../state/journal/commitJournal";

/**
 * The name becomes part of a path, so slashes and dots before the ending are refused:
 * "strivana-report.json" passes, "strivana-a/b.json" doesn't.
 */
const fileNames = /^(?:strivana|strivane|tarnel)-[a-z0-9-]+\.json$/;
/** Exports of earlier versions, which nobody can tell the owner of. */
const unattributedFile = /^(?:strivana|strivane|tarnel)-(?:learning-sync|device-data|cloud-data)-.*\.json$/;

/**
 * Gives a learner a file with personal data: as a download, or on phones through the share sheet, without leaving a copy
 * behind. `stamp` is the `privacyResetStamp` from before the data was read.
 */
export async function deliverPrivateExport(
  fileName: string,
  text: string,
  title: string,
  workspace: LearnerWorkspace,
  stamp: string,
  signal?: AbortSignal,
  translate: (text: string) => string = (notice) => notice,
): Promise<void> {
  if (!fileNames.test(fileName)) throw new Error("导出文件名无效。");
  await withExportLock(workspace, signal, async () => {
    // Compared under the lock, after any wait for it, since the space may have been rebuilt
    // meanwhile.
    if ((await privacyResetStamp(workspace)) !== stamp)
      throw new Error("账号空间已重建，旧导出已停止；请在新页面重新导出。");
    signal?.throwIfAborted();
    const bridge = phone();
    if (!bridge) {
      downloadFile({ name: fileName, content: text }, 30_000);
      return;
    }
    const directory = await privateExportDirectory(workspace);
    // The new id keeps exports of the same file name apart, and lets the check below look for
    // exactly this copy.
    const name = `${newUuid()}-${fileName}`;
    const shared = await shareTemporaryFile(
      bridge,
      { name: [...directory, name].join("/"), content: text },
      { title, text: translate("包含当前账号的个人数据，请妥善保存。") },
      () => signal?.throwIfAborted(),
    );
    // A copy that may have stayed behind is reported before a failure to share, because the
    // learner has to act on it.
    if (!shared.removed && (await mayHold(bridge.cacheFiles, directory, name)))
      throw new Error("临时导出文件清理尚未确认，请在账号数据管理中重试清理。");
    if ("failure" in shared) throw shared.failure;
  });
}

/** Changes whenever the learner's space on this device is rebuilt or deleted. */
export async function privacyResetStamp(workspace: LearnerWorkspace): Promise<string> {
  const record = await commitJournal.readRawLearningSyncRecord(workspaceStorageKeys(workspace).state);
  // A space that was never rebuilt has the empty stamp, which stays equal until the first rebuild.
  return privacyResetIdOf(record) ?? "";
}

/** Removes what exports may have left on the phone. */
export async function cleanupTemporaryExports(workspace: LearnerWorkspace): Promise<{ unattributedFiles: number }> {
  const files = phone()?.cacheFiles;
  if (!files) return { unattributedFiles: 0 };
  return withExportLock(workspace, undefined, async () => {
    // Listed from the root, where the old exports lie. They are only counted, because removing
    // them could take another learner's file.
    const entries = await files.list("");
    const directory = await privateExportDirectory(workspace);
    if (await directoryChainExists(files, directory)) await files.removeDirectory(directory.join("/"));
    // Looks again, as success is reported only when the directory is seen to be gone.
    if (await directoryChainExists(files, directory)) throw new Error("此账号的临时导出目录尚未清理完成，请重试。");
    return {
      unattributedFiles: entries.filter(({ type, name }) => type === "file" && unattributedFile.test(name)).length,
    };
  });
}

async function withExportLock<T>(workspace: LearnerWorkspace, signal: AbortSignal | undefined, task: () => Promise<T>) {
  return withStorageLock(lockNames.privateExport(workspaceStorageKeys(workspace).state), task, signal);
}

async function privateExportDirectory({ projectUrl, userId }: LearnerWorkspace): Promise<string[]> {
  // The same user id may exist on two backends, so the hashed address comes first. Normalizing it
  // keeps two spellings of one address in one directory.
  return ["learner-data-exports", await sha256(JSON.stringify(normalizeProjectUrl(projectUrl))), userId];
}

async function mayHold(files: CacheFiles, directory: readonly string[], name: string): Promise<boolean> {
  try {
    if (!(await directoryChainExists(files, directory))) return false;
    return (await files.list(directory.join("/"))).some((entry) => entry.name === name);
  } catch {
    // When looking fails, the copy counts as still there, so the learner is warned rather than
    // told nothing.
    return true;
  }
}

/** Step by step, because phones refuse to list a missing directory. */
async function directoryChainExists(files: CacheFiles, parts: readonly string[]): Promise<boolean> {
  // For a/b/c this lists the root for a, then a for b, then a/b for c. It ends at the first
  // missing part, so no missing directory is listed.
  for (const [depth, part] of parts.entries()) {
    const entries = await files.list(parts.slice(0, depth).join("/"));
    if (!entries.some(({ type, name }) => type === "directory" && name === part)) return false;
  }
  return true;
}
