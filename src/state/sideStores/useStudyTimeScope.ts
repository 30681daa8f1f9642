import { useMemo } from "react";
import { settings } from "../../platform/settings/builtSettings";
import { useAppState } from "../appState";
import type { StudyTimeScope } from "./studyTimeScope";

/** Where the side stores keep what belongs to the open record; nothing until its account cycle is known. */
export function useStudyTimeScope(): StudyTimeScope | undefined {
  const { accountStorageKey: account, accountEpoch: epoch } = useAppState();
  return useMemo(() => {
    if (epoch === null) return undefined;
    const { learnerService, courseService } = settings;
    return { project: learnerService?.address ?? "", account, epoch, source: courseService.publicKey };
  }, [account, epoch]);
}
