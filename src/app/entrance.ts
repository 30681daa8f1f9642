import type { Path } from "react-router";
import type { Workspace } from "../domain/learner/storageKeys";
import { pageAt } from "./pageAt";

/** What an address opens, or the address that it leads to instead. */
export type Entrance = "questionnaire" | "savePlan" | "accountEntry" | "pages" | "/onboarding" | "/learn";

/** Guests answer the questionnaire first and then save their plan in an account. Few pages are open to them before. */
export function entranceFor(path: string, kind: Workspace["kind"], hasPlan: boolean): Entrance {
  const isGuest = kind === "guest";
  if (isAt(path, "/onboarding")) {
    if (!hasPlan) return "questionnaire";
    return isGuest ? "savePlan" : "/learn";
  }
  return isGuest ? (pageAt(path).guests ?? "/onboarding") : "pages";
}

/** Mails that were sent long ago still name these addresses. */
export function movedAccountAddress({ pathname, search, hash }: Path): Path | undefined {
  const recovers = isAt(pathname, "/account/recovery");
  if (!recovers && !isAt(pathname, "/account/identity")) return undefined;
  const query = new URLSearchParams(search);
  if (recovers) query.set("mode", "recovery");
  return { pathname: "/account", search: recovers ? `?${query}` : search, hash };
}

/** One slash at the end makes no difference. */
export function isAt(path: string, place: string): boolean {
  return path === place || path === `${place}/`;
}
