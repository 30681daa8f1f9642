import { useEffect, useState, useSyncExternalStore } from "react";
import { errorText } from "../../domain/base/errorText";
import { onReturn } from "../../platform/learnerReturn";
import { stoppable } from "../../platform/stoppable";
import { useLearnerSession } from "../session/learnerSession";
import { latestProfile, refreshProfileDocument } from "./profileDocument";

/** How the reading ended that the page began. */
interface Outcome {
  readonly owner: string;
  readonly error: string;
}

/**
 * The signed-in learner's profile from the cloud. `snapshot` may be there at once, from an earlier page, and is checked while
 * `loading`. What was read for another learner is never given out.
 */
export function useAccountProfile(enabled = true) {
  const { session } = useLearnerSession();
  const owner = enabled ? session?.user.id : undefined;
  const latest = useSyncExternalStore(latestProfile.subscribe, latestProfile.get);
  const [ended, setEnded] = useState<Outcome>();
  const outcome = ended?.owner === owner ? ended : undefined;
  const loading = owner !== undefined && !outcome;

  useEffect(() => {
    if (!loading) return undefined;
    return stoppable((signal) => {
      const end = (error: string) => signal.aborted || setEnded({ owner, error });
      refreshProfileDocument(owner, signal).then(
        () => end(""),
        (failure) => end(errorText(failure, "无法读取账号资料。")),
      );
    });
  }, [owner, loading]);

  const hasFailed = Boolean(outcome?.error);
  useEffect(() => {
    if (!hasFailed) return undefined;
    return stoppable((signal) => onReturn((to) => to === "network" && setEnded(undefined), signal));
  }, [hasFailed]);

  return {
    owner,
    snapshot: latest?.owner === owner ? latest?.snapshot : undefined,
    error: outcome?.error ?? "",
    loading,
    retry: () => setEnded(undefined),
  };
}
