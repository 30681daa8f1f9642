import type { CloudExportJob } from "../../domain/account/cloudExportJob";
import { type LearnerExportSection, learnerExportSections } from "../../domain/account/learnerDataReply";
import {
  checkExportCancelled,
  type LearnerExportManifest,
  parseLearnerExportManifest,
  parseLearnerExportPage,
} from "../../domain/account/learnerExportReply";
import type { PlainRecord } from "../../domain/base/schema";
import { jsonBytes } from "../../domain/base/utf8";
import type { LearnerWorkspace } from "../../domain/learner/storageKeys";
import { learnerCall } from "../learner/learnerCall";
import { getLearnerDataStatus, learnerData } from "../learner/learnerData";
import { clearCloudExportJob, confirmCloudExportJob, ensureCloudExportJob } from "./exportJob";

/** What a learner has in the cloud, as one file. */
interface LearnerCloudExport {
  readonly format: "tarnel-learner-cloud-export";
  readonly version: 1;
  readonly manifest: LearnerExportManifest;
  readonly records: Readonly<Record<LearnerExportSection, readonly PlainRecord[]>>;
}

const mostRecords = 200_000;
const mostBytes = 80 * 1024 * 1024;

/**
 * Lets the service freeze the learner's records, and reads that copy page by page. `seen`: the job that was begun before, which
 * goes on with the same copy.
 */
export async function readCloudExport(
  workspace: LearnerWorkspace,
  seen: CloudExportJob | null,
  signal: AbortSignal,
  onProgress: (read: number, total: number) => void,
): Promise<LearnerCloudExport> {
  const { userId } = workspace;
  const generation = seen ? seen.generation : await openGeneration(userId, signal);
  const job = await ensureCloudExportJob(workspace, generation, seen);
  const manifest = job.manifest ?? (await startLearnerExport(userId, job, signal));
  await confirmCloudExportJob(workspace, job, manifest);
  return assembleLearnerCloudExport(userId, manifest, signal, onProgress);
}

/** Removes the frozen copy. The service goes first: until it has answered, the device remembers the request. */
export async function cancelCloudExport(workspace: LearnerWorkspace, requestId: string): Promise<void> {
  const { userId } = workspace;
  const answer = await learnerCall(learnerData, userId, "cancel_learner_export", { p_request_id: requestId });
  checkExportCancelled(answer, userId, requestId);
  await clearCloudExportJob(workspace, requestId);
}

async function openGeneration(userId: string, signal: AbortSignal): Promise<number> {
  const { closed, generation } = await getLearnerDataStatus(userId, signal);
  if (closed) throw new Error("此账号的云端学习数据已删除。当前设备仍可单独导出本机记录。");
  return generation;
}

async function startLearnerExport(
  userId: string,
  { requestId, generation }: CloudExportJob,
  signal: AbortSignal,
): Promise<LearnerExportManifest> {
  const request = { p_request_id: requestId, p_generation: generation };
  const answer = await learnerCall(learnerData, userId, "start_learner_export", request, { signal });
  const manifest = parseLearnerExportManifest(answer, userId, requestId);
  if (manifest.generation !== generation) throw new Error("导出属于不同的学习空间，原记录保留。");
  return manifest;
}

/** All of it or nothing: a learner would take a part for the whole. */
async function assembleLearnerCloudExport(
  userId: string,
  manifest: LearnerExportManifest,
  signal: AbortSignal,
  onProgress: (read: number, total: number) => void,
): Promise<LearnerCloudExport> {
  const total = Object.values(manifest.counts).reduce((sum, count) => sum + count, 0);
  if (total > mostRecords) throw new Error("导出数量超过当前安全容量，未生成部分文件。");
  const records = {} as Record<LearnerExportSection, PlainRecord[]>;
  let [read, bytes] = [0, 0];
  for (const section of learnerExportSections) {
    const found: PlainRecord[] = (records[section] = []);
    while (found.length < manifest.counts[section]) {
      const { items } = await readPage(userId, manifest, section, found.length, signal);
      bytes += jsonBytes(items);
      if (bytes > mostBytes) throw new Error("导出文件超过安全容量，未提供部分文件。");
      found.push(...items);
      read += items.length;
      onProgress(read, total);
    }
  }
  return { format: "tarnel-learner-cloud-export", version: 1, manifest, records };
}

/** Never empty while something is missing, and never beyond the end: the reply's check sees to both. */
async function readPage(
  userId: string,
  manifest: LearnerExportManifest,
  section: LearnerExportSection,
  position: number,
  signal: AbortSignal,
) {
  const { exportId, generation } = manifest;
  const request = { p_request_id: exportId, p_section: section, p_after: position, p_generation: generation };
  const answer = await learnerCall(learnerData, userId, "read_learner_export", request, { signal });
  return parseLearnerExportPage(answer, manifest, section, position);
}
