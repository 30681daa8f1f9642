import { type ReactNode, useEffect, useState, useSyncExternalStore } from "react";
import { newUuid } from "../domain/base/ids";
import { guestWorkspace, workspaceStorageKeys } from "../domain/learner/storageKeys";
import { buildLearningEventDrafts } from "../domain/sync/learningEvent";
import { settings } from "../platform/settings/builtSettings";
import { AppStateContext, useAppState } from "../state/appState";
import { listAllLessons, listLessons } from "../state/courses/courseLists";
import { createAppState } from "../state/createAppState";
import { documentStorage } from "../state/documentStorage";
import { followOtherTabs } from "../state/followOtherTabs";
import { LearnerStore } from "../state/learnerStore";
import { SideStoreUpkeep } from "../state/sideStoreUpkeep";
import { ReadingMotionApplier } from "../ui/motion/ReadingMotionApplier";
import { NavigationScopeContext } from "../ui/navigation/navigationScope";
import { Button } from "../ui/primitives/Button";
import { OpeningPage } from "../ui/primitives/OpeningPage";
import { useInterfaceText } from "../ui/text/interfaceText";
import { StoreWarnings } from "./StoreWarnings";

interface AppStateProviderProps {
  storageKey?: string;
  questionnaireStorageKey?: string;
  enableLearningSync?: boolean;
  children: ReactNode;
}

const guest = workspaceStorageKeys(guestWorkspace);

/** Gives the pages below it the record of one workspace, once it is read. */
export function AppStateProvider({ storageKey = guest.state, ...props }: AppStateProviderProps) {
  return <LearnerRecord key={storageKey} storageKey={storageKey} {...props} />;
}

function LearnerRecord({
  storageKey,
  questionnaireStorageKey = guest.questionnaire,
  enableLearningSync = false,
  children,
}: AppStateProviderProps & { storageKey: string }) {
  const translate = useInterfaceText();
  const [{ store, upkeep, appState }] = useState(() =>
    openStore(storageKey, questionnaireStorageKey, enableLearningSync),
  );
  const isLoaded = useSyncExternalStore(store.subscribe, () => store.state.isLoaded);
  const isUnreadable = useSyncExternalStore(store.subscribe, () => store.state.isUnreadable);
  useEffect(() => {
    void store.load();
    const ends = [followOtherTabs(store), upkeep.start()];
    return () => ends.forEach((end) => end());
  }, [store, upkeep]);
  if (isUnreadable)
    return (
      <OpeningPage isFailed line="本机学习记录暂时无法打开，原记录保留。请关闭其他页面后重试。">
        <Button variant="secondary" onClick={() => void store.load()}>
          {translate("重新读取")}
        </Button>
      </OpeningPage>
    );
  if (!isLoaded) return <OpeningPage line="正在载入本机学习记录…" />;
  return (
    <AppStateContext value={appState}>
      <LearnerSurroundings>
        <StoreWarnings store={store} upkeep={upkeep} />
        {children}
      </LearnerSurroundings>
    </AppStateContext>
  );
}

/** What the learner's record says about every page: how to read it, and whose page it is. */
function LearnerSurroundings({ children }: { children: ReactNode }) {
  const { learnerPreferences, accountStorageKey, accountEpoch } = useAppState();
  return (
    <NavigationScopeContext value={accountEpoch === null ? "" : `${accountStorageKey}:${accountEpoch}`}>
      <ReadingMotionApplier {...learnerPreferences} />
      {children}
    </NavigationScopeContext>
  );
}

function openStore(stateKey: string, questionnaireKey: string, isSynced: boolean) {
  const { courseService, learnerService } = settings;
  const store = new LearnerStore({
    stateKey,
    questionnaireKey,
    storage: documentStorage(stateKey, isSynced),
    project: learnerService?.address ?? "",
    source: courseService.publicKey,
    listAllLessons,
    listLessons,
    hasCourseBackend: courseService.cloud,
    now: Date.now,
    newId: newUuid,
    buildLearningEventDrafts,
  });
  return { store, upkeep: new SideStoreUpkeep(store), appState: createAppState(store) };
}
