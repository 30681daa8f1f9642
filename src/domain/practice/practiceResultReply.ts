import { anything, flag, list, oneOf, record } from "../base/schema";
import { canonicalPracticeJson, type TeachingRecord, validateTeachingRecord } from "./practiceCase";
import { maxRecords } from "./teachingLibrary";
import { validatePracticeRun } from "./practiceRun";
import { type ResultScope, sameResultScope } from "./resultScope";

/** The account's answers about practice results. Whatever doesn't fit the question throws with a sentence for the learner. */
export function readServerTeachingRecord(value: unknown, scope: ResultScope): TeachingRecord {
  const stored = validateTeachingRecord(value, validatePracticeRun);
  if (!stored || !sameResultScope(stored.scope, scope)) throw new Error("结果归属、代次或结构无效，未采用服务端记录。");
  return stored;
}

/** The stored version, which must say just what the saved one says. */
export function readSaveReceipt(reply: unknown, saved: TeachingRecord): TeachingRecord {
  const receipt = record({
    ...ownedBy(saved.scope),
    caseId: oneOf(saved.caseId),
    revision: oneOf(saved.version),
    replayed: flag,
    document: anything,
  })(reply);
  if (!receipt) throw new Error("账号保存回执不匹配，原固定请求保留。");
  const stored = readServerTeachingRecord(receipt.document, saved.scope);
  if (canonicalPracticeJson(stored) !== canonicalPracticeJson(saved)) throw new Error("账号结果内容与本次快照不匹配。");
  return stored;
}

export function readResultList(reply: unknown, scope: ResultScope): TeachingRecord[] {
  const receipt = record({ schemaVersion: oneOf(1), ...ownedBy(scope), items: list(anything, maxRecords) })(reply);
  if (!receipt) throw new Error("账号结果列表回执无效。");
  return receipt.items.map((item) => readServerTeachingRecord(item, scope));
}

export function checkDeleteReceipt(reply: unknown, scope: ResultScope, caseId: string): void {
  const receipt = record({ ...ownedBy(scope), caseId: oneOf(caseId), deleted: oneOf(true) })(reply);
  if (!receipt) throw new Error("账号删除回执不匹配，请重新读取核对。");
}

function ownedBy({ ownerId, generation }: ResultScope) {
  return { ownerId: oneOf(ownerId), generation: oneOf(generation) };
}
