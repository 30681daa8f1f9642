import { Navigate, useLocation } from "react-router";
import { LearnerSessionProvider } from "../cloud/session/LearnerSessionProvider";
import { LearnerAuthProvider } from "../features/account/LearnerAuthProvider";
import { Announcer } from "../ui/feedback/Announcer";
import { SessionRestore } from "./SessionRestore";
import { usePageName } from "./usePageName";

export function AppRoot() {
  usePageName();
  // Administration has moved elsewhere; old bookmarks still name it.
  if (/^\/admin(?:\/|$)/i.test(useLocation().pathname)) return <Navigate to="/account" replace />;
  return (
    <>
      <Announcer />
      <LearnerSessionProvider>
        <LearnerAuthProvider>
          <SessionRestore />
        </LearnerAuthProvider>
      </LearnerSessionProvider>
    </>
  );
}
