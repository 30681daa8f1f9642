import { useEffect, useState } from "react";
import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import type { LearnerPreferences } from "../../domain/entry/displayPreferences";
import { holdPage } from "../../platform/openSaves";
import { useAppState } from "../../state/appState";
import { useTask } from "../../ui/task/useTask";

interface Edits {
  /** The preferences as they were when the learner began. */
  readonly base: LearnerPreferences;
  readonly edited: LearnerPreferences;
}

/** Edits of the preferences that aren't saved yet. Without any, the form follows the record. */
export function useLearnerPreferencesForm() {
  const { learnerPreferences: stored, setLearnerPreferences } = useAppState();
  const [draft, setDraft] = useState<Edits>();
  const task = useTask("设置未保存。若另一页面修改了相同字段，请重新载入最新设置后再编辑；其他情况下可保留本页重试。");
  const edits = draft && !sameCanonicalJson(draft.edited, draft.base) ? draft : undefined;
  const hasEdits = edits !== undefined;
  const shown = edits?.edited ?? stored;

  useEffect(() => (hasEdits ? holdPage() : undefined), [hasEdits]);

  return {
    stored,
    shown,
    task,
    hasEdits,
    /** Whether another page has changed the record since. Putting today's reminder away changes no setting. */
    isOutdated:
      hasEdits &&
      !task.busy &&
      !sameCanonicalJson({ ...stored, reminderDismissedOn: edits.base.reminderDismissedOn }, edits.base),

    edit: (patch: Partial<LearnerPreferences>) => {
      setDraft({ base: edits?.base ?? stored, edited: { ...shown, ...patch } });
      task.forget();
    },

    save: () =>
      task.run(async () => {
        if (!edits) return undefined;
        const { base, edited } = edits;
        const changed = Object.entries(edited).filter(
          ([name, value]) => value !== base[name as keyof LearnerPreferences],
        );
        if (!(await setLearnerPreferences(Object.fromEntries(changed), base)))
          throw new Error("The preferences weren't saved.");
        setDraft(undefined);
        return "设置已保存在本机。";
      }),

    reload: () =>
      task.run(async () => {
        setDraft(undefined);
        return "已载入最新设置。";
      }),
  };
}
