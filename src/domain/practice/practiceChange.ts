import { copyPracticeDraft, validatePracticeDraft } from "./practiceCase";
import { validatePracticeRun } from "./practiceRun";
import type { ToolWorkspace } from "./toolWorkspace";

/**
 * Makes a change to the stored practice fit to be written. Throws with a sentence for the learner when the next visit couldn't
 * read the draft. A draft of a deleted case, which another tab may still show, goes on as a case of its own.
 */
export function settlePracticeChange(stored: ToolWorkspace, change: Partial<ToolWorkspace>): Partial<ToolWorkspace> {
  const { practiceDraft: draft, practiceLibrary: library = stored.practiceLibrary } = change;
  if (!draft) return change;
  const readable = validatePracticeDraft(draft, validatePracticeRun);
  if (!readable) throw new Error("草稿中有过长或无效的内容，未写入；请缩短后重试。");
  if (draft.snapshot && !readable.snapshot) throw new Error("计算结果超出可保存的范围，未写入；请调整输入后重新计算。");
  const isDeleted = library?.deletedCaseIds.includes(draft.caseId) ?? false;
  return isDeleted ? { ...change, practiceDraft: copyPracticeDraft(draft) } : change;
}
