import type { ReactNode } from "react";
import { guestWorkspace } from "../../domain/learner/storageKeys";
import { settings } from "../../platform/settings/builtSettings";
import { LearnerSessionContext } from "./learnerSession";

/** Until learners can sign in, the id in this place of the tab's storage makes one of the guest. Tests and developers put it there. */
const userId = sessionStorage.getItem("strivana:learner");
const projectUrl = settings.learnerService?.address ?? location.origin;
const session = {
  workspace: userId === null ? guestWorkspace : ({ kind: "learner", projectUrl, userId } as const),
  ready: true,
  error: "",
  retry: () => {},
  recovery: false,
};

export function LearnerSessionProvider({ children }: { children: ReactNode }) {
  return <LearnerSessionContext value={session}>{children}</LearnerSessionContext>;
}
