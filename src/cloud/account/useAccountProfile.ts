import { useEffect, useState } from "react";
import type { ProfileDocumentSnapshot } from "../../domain/account/profileReply";
import { useLearnerSession } from "../session/learnerSession";
import { readProfileDocument } from "./profileDocument";

interface Outcome {
  readonly owner: string;
  readonly snapshot?: ProfileDocumentSnapshot | undefined;
  readonly error?: string;
}

/** The signed-in learner's profile from the cloud. What was read for another learner is never given out. */
export function useAccountProfile(enabled = true) {
  const { session } = useLearnerSession();
  const owner = enabled ? session?.user.id : undefined;
  const [found, setFound] = useState<Outcome>();
  const outcome = found?.owner === owner ? found : undefined;
  const loading = owner !== undefined && !outcome;

  useEffect(() => {
    if (!loading) return undefined;
    const reading = new AbortController();
    const show = (result: Outcome) => reading.signal.aborted || setFound(result);
    readProfileDocument(owner, reading.signal).then(
      (snapshot) => show({ owner, snapshot }),
      (failure) => show({ owner, error: failure.message || "无法读取账号资料。" }),
    );
    return () => reading.abort();
  }, [owner, loading]);

  return {
    owner,
    snapshot: outcome?.snapshot,
    error: outcome?.error ?? "",
    loading,
    retry: () => setFound(undefined),
  };
}
