import { Navigate, useLocation } from "react-router";
import { LearnerSessionProvider } from "../cloud/session/LearnerSessionProvider";
import { LearnerAuthProvider } from "../features/account/LearnerAuthProvider";
import { SessionRestore } from "./SessionRestore";

export function AppRoot() {
  // Administration has moved elsewhere; old bookmarks still name it.
  if (/^\/admin(?:\/|$)/i.test(useLocation().pathname)) return <Navigate to="/account" replace />;
  return (
    <LearnerSessionProvider>
      <LearnerAuthProvider>
        <SessionRestore />
      </LearnerAuthProvider>
    </LearnerSessionProvider>
  );
}
