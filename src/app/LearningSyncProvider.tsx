import { type ReactNode, useEffect, useMemo, useState, useSyncExternalStore } from "react";
import type { LearnerWorkspace, Workspace } from "../domain/learner/storageKeys";
import { learnerDecisions } from "../cloud/sync/learnerDecisions";
import { LearnerSync } from "../cloud/sync/learnerSync";
import { LearningSyncContext, type LearningSyncContextValue } from "../cloud/sync/learningSync";
import { useAppState } from "../state/appState";
import { Button } from "../ui/primitives/Button";
import { OpeningPage } from "../ui/primitives/OpeningPage";
import { useInterfaceText } from "../ui/text/interfaceText";

type LearningSyncProviderProps = { workspace: Workspace; storageKey: string; children: ReactNode };

const nothing = async () => {};
const refuse = async () => false;

/** A guest's records stay on the device. */
const guestSync: LearningSyncContextValue = {
  enabled: false,
  ready: true,
  working: false,
  journal: null,
  problem: "",
  staleStreams: [],
  sync: nothing,
  acceptCloud: refuse,
  resume: refuse,
  clearArchives: refuse,
  clearPreferenceArchives: refuse,
  clearPreferenceTransfers: refuse,
  resolvePreference: nothing,
  retireStream: nothing,
};

/** Keeps a learner's records in step with the cloud for the pages below it. */
export function LearningSyncProvider({ workspace, storageKey, children }: LearningSyncProviderProps) {
  if (workspace.kind === "guest") return <LearningSyncContext value={guestSync}>{children}</LearningSyncContext>;
  return (
    <SyncedPages key={storageKey} workspace={workspace}>
      {children}
    </SyncedPages>
  );
}

function SyncedPages({ workspace, children }: { workspace: LearnerWorkspace; children: ReactNode }) {
  const translate = useInterfaceText();
  const { runLearningTransaction, getLocalWriteStamp } = useAppState();
  const [{ sync, operations }] = useState(() => {
    const started = new LearnerSync(workspace, { runLearningTransaction, getLocalWriteStamp });
    return { sync: started, operations: { sync: () => started.run(), ...learnerDecisions(started) } };
  });
  const status = useSyncExternalStore(sync.view.subscribe, sync.view.status);
  const value = useMemo(() => ({ enabled: true, ...status, ...operations }), [status, operations]);
  useEffect(() => sync.start(), [sync]);
  if (status.ready) return <LearningSyncContext value={value}>{children}</LearningSyncContext>;
  return (
    <OpeningPage line="正在恢复账号学习记录…">
      <Button variant="secondary" onClick={() => sync.view.publish({ ready: true })}>
        {translate("先进入本机学习")}
      </Button>
    </OpeningPage>
  );
}
