import { useEffect, useRef, useState } from "react";
import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import { opensInTool } from "../../domain/practice/activityRestore";
import type { LocalActivity } from "../../domain/practice/localActivities";
import type { ToolWorkspace } from "../../domain/practice/toolWorkspace";
import { useAppState, useAppStateOnce } from "../../state/appState";
import { useDraft } from "../../ui/draft/useDraft";
import { useAddressedRecord } from "./useAddressedRecord";

type DraftedTools = Pick<ToolWorkspace, "scenario" | "patterns" | "simulator" | "mentor">;

/**
 * What the learner is doing with a tool, and on arrival by a link with `?record=` the saved result that it names. It belongs to
 * the page, inside a `DraftPage`: parts of a page that start anew would write their old draft over the new one.
 */
export function useToolDraft<Kind extends keyof DraftedTools>(
  kind: Kind,
  /** Makes what the record can keep of a draft as it was typed. */
  storable: (draft: NonNullable<DraftedTools[Kind]>) => DraftedTools[Kind] = (draft) => draft,
) {
  const { toolWorkspace, setToolWorkspace, getLocalWriteStamp, localActivities } = useAppState();
  const readOnce = useAppStateOnce();
  // Of the opening, because a page that closes with its account cycle saves once more.
  const [stamp] = useState(getLocalWriteStamp);
  const stored = toolWorkspace[kind];
  /** What the record held when this page last read or wrote it. */
  const known = useRef(stored);
  const { value, change, follow, finish, record, error } = useDraft<DraftedTools[Kind]>(
    () => readOnce().toolWorkspace[kind],
    async (draft) => {
      const isSaved = await setToolWorkspace({ [kind]: draft && storable(draft) }, stamp);
      known.current = readOnce().toolWorkspace[kind];
      return isSaved;
    },
  );
  // Otherwise this page would write its old draft over that of another tab.
  useEffect(() => {
    if (record !== "saved" || sameCanonicalJson(stored, known.current)) return;
    known.current = stored;
    follow(() => stored);
  }, [stored, record, follow]);
  const restored = useAddressedRecord(
    (id) => localActivities.find((one) => one.id === id && opensInTool(one, kind)),
    async (activity) => {
      change(() => draftOf(activity) as DraftedTools[Kind]);
      return finish();
    },
  );
  const problem: "missing" | "unsaved" | "failed" | undefined =
    restored === "unsaved" && error !== undefined ? "failed" : restored;
  return {
    /** Nothing until the learner has begun. */
    draft: value,
    change,
    /** Writes at once what isn't in the record yet, and tells whether it is there now. */
    finish,
    /** `failed` also for a draft that breaks the rules of its record. The last sound one is kept then. */
    record,
    /** What became of the result that the address names, unless it is here. */
    restored: problem,
  };
}

function draftOf({ id, run }: LocalActivity) {
  return run && { ...run.input, run, savedId: id };
}
