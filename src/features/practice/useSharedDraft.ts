import { useCallback, useEffect, useRef, useState } from "react";
import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import type { ToolWorkspace } from "../../domain/practice/toolWorkspace";
import { useAppState, useAppStateOnce } from "../../state/appState";
import type { LocalWriteStamp } from "../../state/localWriteStamp";
import { useDraft } from "../../ui/draft/useDraft";

type Parts = Readonly<Record<string, unknown>>;

interface SharedDraftOptions<Value extends object | undefined> {
  /** The draft as a workspace holds it, if it does. */
  readonly find: (workspace: ToolWorkspace) => Value | undefined;
  /** What the page begins with otherwise. */
  readonly begin: () => Value;
  /** Writes what `merge` makes of the stored workspace, and tells whether it is there now. */
  readonly write: (merge: (stored: ToolWorkspace) => Value, typed: Value, stamp: LocalWriteStamp) => Promise<boolean>;
}

/**
 * A draft of the learner's workspace that other tabs may be working on as well: notes, above all. Each tab writes only the
 * parts that were changed in it, and takes over the others. It belongs to a page inside a `DraftPage`: parts of a page that
 * start anew would write their old draft over the new one.
 */
export function useSharedDraft<Value extends object | undefined>({ find, begin, write }: SharedDraftOptions<Value>) {
  const { toolWorkspace, getLocalWriteStamp } = useAppState();
  const readOnce = useAppStateOnce();
  const findNow = () => find(readOnce().toolWorkspace);
  // Of the opening, because a page that closes with its account cycle saves once more.
  const [stamp] = useState(getLocalWriteStamp);
  const stored = find(toolWorkspace);
  /** What this page has taken over from the record, or written into it. */
  const known = useRef(stored);
  /** What was changed here and isn't written yet. */
  const [changes] = useState(() => new Map<string, unknown>());

  const draft = useDraft<Value>(
    () => findNow() ?? begin(),
    async (typed) => {
      const changed = [...changes.keys()];
      const isWritten = await write((workspace) => withParts(find(workspace), typed, changed), typed, stamp);
      if (!isWritten) return false;
      // The learner may have typed on.
      for (const name of changed) if (changes.get(name) === partsOf(typed)[name]) changes.delete(name);
      known.current = withParts(known.current, findNow(), changed);
      return true;
    },
  );

  const { change: changeDraft, follow, record } = draft;
  const change = useCallback(
    (update: (value: Value) => Value) =>
      changeDraft((before) => {
        const after = update(before);
        for (const name of changedParts(before, after, Object.is)) changes.set(name, partsOf(after)[name]);
        return after;
      }),
    [changeDraft, changes],
  );
  useEffect(() => {
    if (!stored || record !== "saved") return;
    const news = changedParts(known.current, stored, sameCanonicalJson);
    known.current = stored;
    if (news.length > 0) follow((typed) => withParts(typed, stored, news));
  }, [stored, record, follow]);
  return { ...draft, change };
}

/** A draft with some parts of another. Without either, the other one is all there is. */
function withParts<Value extends object | undefined>(
  draft: Value | undefined,
  other: Value | undefined,
  names: readonly string[],
): Value {
  if (!draft || !other) return (other ?? draft) as Value;
  const taken = names.flatMap((name) => (Object.hasOwn(other, name) ? [[name, partsOf(other)[name]]] : []));
  const rest = Object.entries(draft).filter(([name]) => !names.includes(name));
  return Object.fromEntries([...rest, ...taken]) as Value;
}

function changedParts(
  before: object | undefined,
  after: object | undefined,
  isSame: (a: unknown, b: unknown) => boolean,
): string[] {
  const [old, next] = [partsOf(before), partsOf(after)];
  const names = new Set([...Object.keys(old), ...Object.keys(next)]);
  return [...names].filter((name) => !isSame(old[name], next[name]));
}

function partsOf(draft: object | undefined): Parts {
  return (draft ?? {}) as Parts;
}
