import { useEffectEvent, useLayoutEffect } from "react";
import { useLocation, useNavigate } from "react-router";
import { useLearnerSession } from "../cloud/session/learnerSession";
import { useEntryJourney } from "../features/onboarding/entryJourney";
import { phone } from "../platform/phone";
import { requestStepBack } from "../platform/windowEvents";
import { useBackNavigation } from "../ui/navigation/useBackNavigation";
import type { Entrance } from "./entrance";
import { pageAt } from "./pageAt";

/**
 * The phone's back button goes one step back in what the learner sees: out of a dialog, a question or a lesson first, then
 * where the page's own back control leads.
 */
export function usePhoneBack(entrance: Entrance): void {
  const { pathname } = useLocation();
  const navigate = useNavigate();
  const isGuest = useLearnerSession().workspace.kind === "guest";
  const { ready } = useEntryJourney();
  const back = useBackNavigation("/learn");

  const goBack = useEffectEvent((hasHistory: boolean) => {
    if (requestStepBack("tarnel:request-overlay-dismiss")) return;
    if (entrance === "accountEntry") {
      if (!pressBackControl()) void navigate("/onboarding", { replace: true });
      return;
    }
    if (entrance === "questionnaire") {
      if (ready && requestStepBack("tarnel:request-entry-back")) return;
      if (isGuest) closeApp();
      else void navigate("/account/settings/preferences", { replace: true });
      return;
    }
    if (pageAt(pathname).frame === "lesson" && requestStepBack("tarnel:request-lesson-exit")) return;
    if (pressBackControl()) return;
    if (pathname === "/" || pathname === "/learn") closeApp();
    else if (back.hasSource) back.go();
    else if (hasHistory) void navigate(-1);
    // Without an account, the path would lead straight back here.
    else if (entrance === "savePlan") closeApp();
    else void navigate("/learn", { replace: true });
  });
  // From the first paint: a press that nobody hears would close the app.
  useLayoutEffect(() => phone()?.app.backButton((hasHistory) => goBack(hasHistory)), []);
}

function pressBackControl(): boolean {
  const controls = document.querySelectorAll<HTMLElement>("main [data-page-back]");
  const visible = [...controls].find((control) => control.getClientRects().length > 0);
  visible?.click();
  return visible !== undefined;
}

function closeApp(): void {
  void phone()?.app.close();
}
