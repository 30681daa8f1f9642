import { useEffect } from "react";
import { Navigate, useLocation, useNavigate } from "react-router";
import { syncCourseCatalog } from "../cloud/catalogue/catalogSync";
import { useLearnerSession } from "../cloud/session/learnerSession";
import { useLearnerAuth } from "../features/account/learnerAuth";
import { useEntryJourney } from "../features/onboarding/entryJourney";
import { stoppable } from "../platform/stoppable";
import { useBackNavigation } from "../ui/navigation/useBackNavigation";
import { AccountEntryPage } from "./AccountEntryPage";
import { entranceFor, movedAccountAddress } from "./entrance";
import { fetchNextPages } from "./expectedPages";
import { LearnerPages } from "./LearnerPages";
import { PageFrame } from "./PageFrame";
import { entryPages } from "./routes";
import { usePhoneBack } from "./usePhoneBack";

/** Decides for every address what this learner or guest may see there. */
export function RouteSwitch() {
  const location = useLocation();
  const navigate = useNavigate();
  const { workspace } = useLearnerSession();
  const { entry, ready } = useEntryJourney();
  const { shouldOpenLearning } = useLearnerAuth();
  const entrance = entranceFor(location.pathname, workspace.kind, ready && entry.stage === "done");
  const { origin } = useBackNavigation("/learn");
  usePhoneBack(entrance);

  useEffect(() => stoppable((signal) => fetchNextPages(workspace, signal)), [workspace]);
  const isSigningIn = entrance === "savePlan" || entrance === "accountEntry";
  useEffect(() => {
    // The first look at the path waits for its courses. Until then there is a form to fill in, and often a mail to wait for.
    if (isSigningIn) void syncCourseCatalog();
  }, [isSigningIn]);
  useEffect(() => {
    if (shouldOpenLearning) void navigate("/learn", { replace: true });
  }, [shouldOpenLearning, navigate]);

  const moved = movedAccountAddress(location);
  if (moved) return <Navigate to={moved} replace state={origin && { navigationOrigin: origin }} />;
  switch (entrance) {
    case "pages":
      return <LearnerPages />;
    case "questionnaire":
    case "savePlan": {
      const { Page } = entryPages[entrance];
      return (
        <PageFrame>
          <Page />
        </PageFrame>
      );
    }
    case "accountEntry":
      return <AccountEntryPage entryOnly />;
    default:
      return <Navigate to={entrance} replace />;
  }
}
