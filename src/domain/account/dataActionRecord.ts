import { lowerCaseUuid } from "../base/ids";
import { timeText } from "../base/instants";
import { parsedRecord } from "../base/parsedRecord";
import { type Clean, flag, integer, oneOf, record, text } from "../base/schema";
import { sha256Digest } from "../base/sha256";
import { learningGeneration } from "./learnerDataReply";

/**
 * A learner's wish to erase the cloud records, to begin anew, or to bring this device in line with them. It stays on the device
 * until the last step is done, so that each step can be repeated.
 */
export type DataActionRecord = Readonly<
  Clean<typeof request> & {
    /** The learning space that the service has confirmed. */
    receipt?: Clean<typeof receipt>;
    /** Files of an earlier version that belong to nobody known. */
    unattributedFiles?: number;
    /** Names the damaged record that this one has replaced. */
    retiredDamagedHash?: string;
  }
>;

const space = { generation: learningGeneration, closed: flag };

const requestMembers = {
  version: oneOf(1),
  scope: text(),
  ownerId: text(),
  requestId: lowerCaseUuid,
  operation: oneOf("erase", "reopen", "align"),
  createdAt: timeText,
  /** Of the local records that the learner agreed to give up. */
  localFingerprint: sha256Digest,
  /** The cloud records as the learner saw them. */
  remote: record({ ...space, dataStamp: sha256Digest }),
  phase: oneOf("pending", "accepted", "complete", "stopped"),
};
const request = record(requestMembers);
const receipt = record({ ...space, completedAt: timeText });
const fileCount = integer(0);
const laterMembers = ["receipt", "unattributedFiles", "retiredDamagedHash", "__commitRevision"];

export type DataActionOperation = DataActionRecord["operation"];

/** Which of the learner's spaces it is: each erase and each new beginning makes another. */
export type LearningSpaceId = Pick<DataActionRecord["remote"], "generation" | "closed">;

export const dataActionLabels: Readonly<Record<DataActionOperation, string>> = {
  erase: "删除学习数据",
  reopen: "重新开始学习空间",
  align: "清理并重建此设备空间",
};

export function isSameLearningSpace(one: LearningSpaceId, other: LearningSpaceId): boolean {
  return one.generation === other.generation && one.closed === other.closed;
}

export function isDataActionOpen({ phase }: DataActionRecord): boolean {
  return phase === "pending" || phase === "accepted";
}

/** Refuses what isn't sound to the last member: a learner's records are erased on its word. */
export function parseDataAction(raw: string, scope: string, ownerId: string): DataActionRecord {
  const stored = parsedRecord(raw);
  const action = request(stored);
  if (!stored || action?.scope !== scope || action.ownerId !== ownerId)
    throw new Error("账号数据操作记录无效，原文保留，请先导出核对。");
  const { operation, remote, phase } = action;
  if (operation !== "align" && remote.closed !== (operation === "reopen"))
    throw new Error("数据操作与确认时的空间状态不符。");

  const confirmed = receipt(stored.receipt);
  const expected =
    operation === "align" ? remote : { generation: remote.generation + 1, closed: operation === "erase" };
  const isExpected = confirmed?.generation === expected.generation && confirmed.closed === expected.closed;
  if (stored.receipt !== undefined && !isExpected) throw new Error("账号数据操作回执无效，固定请求保留。");
  if ((phase === "accepted" || phase === "complete") && !confirmed)
    throw new Error("数据清理尚无有效回执，不能按已完成处理。");
  if (phase === "pending" && confirmed) throw new Error("数据操作阶段与回执不一致。");

  const unattributedFiles = fileCount(stored.unattributedFiles);
  if (unattributedFiles !== stored.unattributedFiles) throw new Error("临时文件清理回执无效。");
  if (!hasOnly(stored.remote, remote) || !hasOnly(stored.receipt, confirmed))
    throw new Error("数据操作状态包含无法识别的字段。");
  const retiredDamagedHash = sha256Digest(stored.retiredDamagedHash);
  const replacesDamaged = phase === "stopped" && operation === "align" && !confirmed;
  if (stored.retiredDamagedHash !== undefined && !(retiredDamagedHash && replacesDamaged))
    throw new Error("损坏操作的停止凭据无效。");
  if (!Object.keys(stored).every((name) => name in requestMembers || laterMembers.includes(name)))
    throw new Error("数据操作包含无法识别的字段，原文保留。");
  return {
    ...action,
    ...(confirmed && { receipt: confirmed }),
    ...(unattributedFiles !== undefined && { unattributedFiles }),
    ...(retiredDamagedHash !== undefined && { retiredDamagedHash }),
  };
}

function hasOnly(stored: unknown, clean: object = {}): boolean {
  return Object.keys(stored ?? {}).length === Object.keys(clean).length;
}
