import { useEffect, useEffectEvent, useState } from "react";
import { opensInTool } from "../../domain/practice/activityRestore";
import type { LocalActivity } from "../../domain/practice/practiceRun";
import type { ToolWorkspace } from "../../domain/practice/toolWorkspace";
import { useAppState, useAppStateOnce } from "../../state/appState";
import { useDraft } from "../../ui/draft/useDraft";
import { useQueryParameter } from "../../ui/navigation/useQueryParameter";

type DraftedTools = Pick<ToolWorkspace, "scenario" | "patterns" | "simulator" | "mentor">;

/**
 * What the learner is doing with a tool, and on arrival by a link with `?record=` the saved result that it names. It belongs to
 * the page, inside a `DraftPage`: parts of a page that start anew would write their old draft over the new one.
 */
export function useToolDraft<Kind extends keyof DraftedTools>(kind: Kind) {
  const { setToolWorkspace, getLocalWriteStamp } = useAppState();
  const readOnce = useAppStateOnce();
  // Of the opening, because a page that closes with its account cycle saves once more.
  const [stamp] = useState(getLocalWriteStamp);
  const { value, change, finish, record } = useDraft<DraftedTools[Kind]>(
    () => readOnce().toolWorkspace[kind],
    (draft) => setToolWorkspace({ [kind]: draft }, stamp),
  );
  const restored = useRestoredResult(kind, async (activity) => {
    change(() => draftOf(activity) as DraftedTools[Kind]);
    return finish();
  });
  return {
    /** Nothing until the learner has begun. */
    draft: value,
    change,
    /** Writes at once what isn't in the record yet, and tells whether it is there now. */
    finish,
    /** `failed` also for a draft that breaks the rules of its record. The last sound one is kept then. */
    record,
    restored,
  };
}

/** Says when the result that the address names can't be restored or its draft not be saved. The address keeps it then. */
function useRestoredResult(kind: LocalActivity["kind"], take: (activity: LocalActivity) => Promise<boolean>) {
  const { localActivities } = useAppState();
  const [id, addressRecord] = useQueryParameter("record");
  const activity = localActivities.find((one) => one.id === id);
  const isRestorable = activity !== undefined && opensInTool(activity, kind);
  const [unsavedId, setUnsavedId] = useState<string>();
  const restore = useEffectEvent(async (): Promise<boolean> => activity !== undefined && take(activity));
  const settle = useEffectEvent((isSaved: boolean) =>
    isSaved ? addressRecord(undefined) : setUnsavedId(activity?.id),
  );
  // By the id: every save gives the records new objects, and restored again the draft would lose what was typed since.
  useEffect(() => {
    if (id === null || !isRestorable) return undefined;
    const leaving = new AbortController();
    void restore().then((isSaved) => leaving.signal.aborted || settle(isSaved));
    return () => leaving.abort();
  }, [id, isRestorable]);

  if (id === null) return undefined;
  if (!isRestorable) return "missing";
  return unsavedId === id ? "unsaved" : undefined;
}

function draftOf({ id, run }: LocalActivity) {
  return run && { ...run.input, run, savedId: id };
}
