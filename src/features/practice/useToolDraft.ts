import { opensInTool } from "../../domain/practice/activityRestore";
import type { LocalActivity } from "../../domain/practice/localActivities";
import type { ToolWorkspace } from "../../domain/practice/toolWorkspace";
import { useAppState } from "../../state/appState";
import { useAddressedRecord } from "./useAddressedRecord";
import { useSharedDraft } from "./useSharedDraft";

type DraftedTools = Pick<ToolWorkspace, "scenario" | "patterns" | "simulator" | "mentor">;

/** What the learner is doing with a tool, and on arrival by a link with `?record=` the saved result that it names. */
export function useToolDraft<Kind extends keyof DraftedTools>(
  kind: Kind,
  /** Makes what the record can keep of a draft as it was typed. */
  storable: (draft: NonNullable<DraftedTools[Kind]>) => DraftedTools[Kind] = (draft) => draft,
) {
  const { setToolWorkspace, localActivities } = useAppState();
  const { value, change, finish, record, error } = useSharedDraft<DraftedTools[Kind]>({
    find: (workspace) => workspace[kind],
    begin: () => undefined,
    write: (merge, _, stamp) =>
      setToolWorkspace((stored) => {
        const draft = merge(stored);
        return { [kind]: draft && storable(draft) };
      }, stamp),
  });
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
