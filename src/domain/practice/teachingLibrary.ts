import { areDistinct } from "../base/distinct";
import { holdsWords } from "../base/holdsWords";
import { lowerCaseUuid } from "../base/ids";
import { list, oneOf, optional, record, type Schema } from "../base/schema";
import { jsonBytes } from "../base/utf8";
import { optionStrategyLabels } from "../options/optionStrategies";
import { canonicalPracticeJson, type TeachingDraft, type TeachingRecord, validateTeachingRecord } from "./practiceCase";
import { practiceToolLabels } from "./practiceFields";
import type { PracticeRun } from "./practiceRun";
import { type ResultScope, sameResultScope, validateResultScope } from "./resultScope";

/** The versions saved on this device, newest first, and the cases deleted from it for good. */
export interface TeachingLibrary {
  schemaVersion: 1;
  scope: ResultScope;
  records: TeachingRecord[];
  deletedCaseIds: string[];
}

export const maxRecords = 50;
const maxLibraryBytes = 500_000;
const maxDeletedCases = 500;

export function emptyPracticeLibrary(scope: ResultScope): TeachingLibrary {
  return { schemaVersion: 1, scope, records: [], deletedCaseIds: [] };
}

export function validatePracticeLibrary(value: unknown, validateRun: Schema<PracticeRun>): TeachingLibrary | undefined {
  const library = record({
    schemaVersion: oneOf(1),
    scope: validateResultScope,
    records: list((stored) => validateTeachingRecord(stored, validateRun), maxRecords),
    deletedCaseIds: optional(list(lowerCaseUuid, maxDeletedCases)),
  })(value);
  if (!library || !hasRoom(library)) return undefined;
  const { scope, records, deletedCaseIds = [] } = library;
  const deleted = new Set(deletedCaseIds);
  const sound =
    deleted.size === deletedCaseIds.length &&
    areDistinct(records.map(recordKey)) &&
    records.every((one) => sameResultScope(one.scope, scope) && !deleted.has(one.caseId));
  return sound ? { ...library, deletedCaseIds } : undefined;
}

/** Names one version of a case. */
export function recordKey({ caseId, version }: TeachingRecord): string {
  return `${caseId}:${version}`;
}

/** Throws with a sentence for the learner. A full library refuses: no version is ever given up for a new one. */
export function addTeachingRecord(library: TeachingLibrary, added: TeachingRecord): TeachingLibrary {
  if (!sameResultScope(library.scope, added.scope)) throw new Error("结果属于不同账号或学习空间，未保存。");
  if (library.deletedCaseIds.includes(added.caseId))
    throw new Error("此案例已在此设备删除，旧请求不会恢复它；请开始新案例。");
  const saved = library.records.find((one) => recordKey(one) === recordKey(added));
  if (saved) {
    if (canonicalPracticeJson(saved) === canonicalPracticeJson(added)) return library;
    throw new Error("此版本已保存其他结果，请重新计算新版本。");
  }
  const extended = { ...library, records: [added, ...library.records] };
  if (extended.records.length > maxRecords || !hasRoom(extended))
    throw new Error("结果库容量已满，请先导出或删除记录，不会自动丢弃旧版本。");
  return extended;
}

/** Deletes every version of a case for good. A deletion that can't be remembered is refused. */
export function deleteTeachingCase(library: TeachingLibrary, caseId: string): TeachingLibrary {
  const remaining = {
    ...library,
    records: library.records.filter((one) => one.caseId !== caseId),
    deletedCaseIds: [...new Set([...library.deletedCaseIds, caseId])],
  };
  if (remaining.deletedCaseIds.length > maxDeletedCases || !hasRoom(remaining))
    throw new Error("删除标记已达容量，请先导出并通过账号页核对重建学习空间。");
  return remaining;
}

/**
 * Which versions of a case an account lacks, oldest first. It takes only versions above its newest: where another device came
 * first with another result, the two stay different.
 */
export function planAccountCopy(versions: readonly TeachingRecord[], account: readonly TeachingRecord[]) {
  const [caseId] = versions.map((one) => one.caseId);
  const known = account.filter((one) => one.caseId === caseId);
  const newest = Math.max(0, ...known.map(({ version }) => version));
  const isKnown = (version: TeachingRecord) =>
    known.some((one) => canonicalPracticeJson(one) === canonicalPracticeJson(version));
  const ascending = versions.toSorted((a, b) => a.version - b.version);
  return {
    missing: ascending.filter(({ version }) => version > newest),
    differing: ascending.filter((one) => one.version <= newest && !isKnown(one)).map(({ version }) => version),
  };
}

/** One above all versions of the case that are known here. */
export function nextPracticeVersion({ caseId, baseVersion = 0 }: TeachingDraft, { records }: TeachingLibrary): number {
  const saved = records.filter((one) => one.caseId === caseId).map(({ version }) => version);
  return Math.max(baseVersion, ...saved) + 1;
}

/** `read` gives what the learner reads of a stored text. */
export function searchTeachingRecords(
  records: readonly TeachingRecord[],
  query: string,
  read = (stored: string) => stored,
): TeachingRecord[] {
  return records.filter(({ goal, reflection, course, run, input }) => {
    const strategy = input.kind === "options" ? optionStrategyLabels[input.optionStrategy] : "";
    const texts = [goal, reflection, course?.title ?? "", practiceToolLabels[input.kind], strategy];
    return holdsWords([run.kind, ...texts, ...texts.map(read)].join(" "), query);
  });
}

export function exportTeachingLibrary(
  library: Pick<TeachingLibrary, "schemaVersion" | "scope" | "records">,
  now = Date.now(),
): string {
  const header = {
    format: "tarnel-teaching-practice-library",
    version: 1,
    exportedAt: new Date(now).toISOString(),
    teachingOnly: true,
  };
  return JSON.stringify({ ...header, ...library }, null, 2);
}

function hasRoom(library: object): boolean {
  return jsonBytes(library) <= maxLibraryBytes;
}
