import { useEffect, useEffectEvent, useState } from "react";
import { useQueryParameter } from "../../ui/navigation/useQueryParameter";

/**
 * Restores the saved result that the address names with `?record=`, once, and takes it out of the address. Says when there is
 * none, or when `restore` couldn't save what it took over: the address keeps it then.
 */
export function useAddressedRecord<Found>(
  find: (id: string) => Found | undefined,
  restore: (found: Found) => Promise<boolean>,
): "missing" | "unsaved" | undefined {
  const [id, addressRecord] = useQueryParameter("record");
  const found = id === null ? undefined : find(id);
  const isFound = found !== undefined;
  const [unsavedId, setUnsavedId] = useState<string | null>(null);
  const start = useEffectEvent(async () => found !== undefined && restore(found));
  const settle = useEffectEvent((isSaved: boolean) => (isSaved ? addressRecord(undefined) : setUnsavedId(id)));
  // By the id: every save gives the records new objects, and restored again the draft would lose what was typed since.
  useEffect(() => {
    if (id === null || !isFound) return undefined;
    const leaving = new AbortController();
    void start().then((isSaved) => leaving.signal.aborted || settle(isSaved));
    return () => leaving.abort();
  }, [id, isFound]);

  if (id === null) return undefined;
  if (!isFound) return "missing";
  return unsavedId === id ? "unsaved" : undefined;
}
