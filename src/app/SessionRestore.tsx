import { useEffect, useEffectEvent, useState } from "react";
import { Navigate, useLocation } from "react-router";
import { useLearnerSession } from "../cloud/session/learnerSession";
import { beginVisit } from "../cloud/sync/cloudQuestions";
import { type Workspace, workspaceStorageKeys } from "../domain/learner/storageKeys";
import { DeletedIdentityBarrier } from "../features/account/DeletedIdentityBarrier";
import { IdentityCleanupPanel } from "../features/account/IdentityCleanupPanel";
import { IdentityCleanupContext } from "../features/account/identityCleanup";
import { isAssessmentLogin, useLearnerAuth } from "../features/account/learnerAuth";
import { KeyedEntryProvider } from "../features/onboarding/KeyedEntryProvider";
import { LearningPlanHandoffGate } from "../features/onboarding/LearningPlanHandoffGate";
import { Button } from "../ui/primitives/Button";
import { OpeningPage } from "../ui/primitives/OpeningPage";
import { useInterfaceText } from "../ui/text/interfaceText";
import { AccountEntryPage } from "./AccountEntryPage";
import { AppStateProvider } from "./AppStateProvider";
import { isAt } from "./entrance";
import { fetchFirstPage } from "./expectedPages";
import { LearningSyncProvider } from "./LearningSyncProvider";
import { RouteSwitch } from "./RouteSwitch";

/** Hardly anybody ever needs it. */
const loadCleanUp = async () => (await import("./identityCleanupSteps")).cleanUpIdentity;

/** Opens the records of whoever is here, and the pages with them. Another learner gets everything afresh. */
export function SessionRestore() {
  const { workspace, ready, recovery } = useLearnerSession();
  const { pathname, search } = useLocation();
  const isGuest = workspace.kind === "guest";
  if (ready && recovery) return <AccountEntryPage />;
  const signsInFromAssessment = ready && isAt(pathname, "/account") && isAssessmentLogin(search);
  if (signsInFromAssessment && !isGuest) return <Navigate to="/learn" replace />;
  return (
    <IdentityCleanupContext value={loadCleanUp}>
      <IdentityCleanupPanel />
      {!ready && <SessionStatus />}
      {signsInFromAssessment && <AccountEntryPage entryOnly />}
      {ready && !signsInFromAssessment && <OpenWorkspace />}
    </IdentityCleanupContext>
  );
}

function SessionStatus() {
  const translate = useInterfaceText();
  const { error, retry } = useLearnerSession();
  return (
    <OpeningPage line={error || "正在恢复学习者会话…"} isFailed={error !== ""}>
      {error && (
        <Button variant="secondary" onClick={retry}>
          {translate("重试学习者会话")}
        </Button>
      )}
    </OpeningPage>
  );
}

function OpenWorkspace() {
  const { workspace } = useLearnerSession();
  const { pathname } = useLocation();
  const { openingLearning } = useLearnerAuth();
  const keys = workspaceStorageKeys(workspace);
  const [hasPage, setHasPage] = useState(false);
  const prepare = useEffectEvent((who: Workspace) => {
    void fetchFirstPage(who, openingLearning ? "/learn" : pathname).then(() => setHasPage(true));
    if (who.kind === "learner") beginVisit(who);
  });
  useEffect(() => prepare(workspace), [workspace]);
  return (
    <DeletedIdentityBarrier key={keys.state} workspace={workspace}>
      {(privacyResetId) => (
        <AppStateProvider
          key={`${keys.state}:${privacyResetId}`}
          storageKey={keys.state}
          questionnaireStorageKey={keys.questionnaire}
          enableLearningSync={workspace.kind === "learner"}
        >
          <LearningSyncProvider workspace={workspace} storageKey={keys.state}>
            <KeyedEntryProvider storageKey={keys.entry}>
              <LearningPlanHandoffGate>
                {hasPage ? <RouteSwitch /> : <OpeningPage line="正在打开页面…" />}
              </LearningPlanHandoffGate>
            </KeyedEntryProvider>
          </LearningSyncProvider>
        </AppStateProvider>
      )}
    </DeletedIdentityBarrier>
  );
}
