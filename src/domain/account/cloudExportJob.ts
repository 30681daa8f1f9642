import { lowerCaseUuid } from "../base/ids";
import { parsedRecord } from "../base/parsedRecord";
import { type Clean, oneOf, record, text } from "../base/schema";
import { learningGeneration } from "./learnerDataReply";
import { type LearnerExportManifest, parseLearnerExportManifest } from "./learnerExportReply";

/** An export that the learner has asked for. It stays on the device, so that a repeated try reads the same snapshot. */
export type CloudExportJob = Readonly<
  Clean<typeof owned> &
    Clean<typeof request> & {
      /** What the snapshot holds, once the service has confirmed it. */
      manifest?: LearnerExportManifest;
    }
>;

const owned = record({ version: oneOf(1), scope: text(), ownerId: text() });
const request = record({ requestId: lowerCaseUuid, generation: learningGeneration });

/** Nothing for a job that was cleared. */
export function parseCloudExportJob(raw: string, scope: string, ownerId: string): CloudExportJob | null {
  const stored = parsedRecord(raw);
  const marked = owned(stored);
  if (!stored || marked?.scope !== scope || marked.ownerId !== ownerId)
    throw new Error("导出任务归属无效，原记录保留。");
  if (stored.cleared === true) return null;
  const asked = request(stored);
  if (!asked) throw new Error("导出任务无效，请先核对原记录。");
  if (stored.manifest === undefined) return { ...marked, ...asked };
  const manifest = parseLearnerExportManifest(stored.manifest, ownerId, asked.requestId);
  if (manifest.generation !== asked.generation) throw new Error("导出任务属于其他学习空间。");
  return { ...marked, ...asked, manifest };
}
