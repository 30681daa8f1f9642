/*
 * Merges the account's profile, the session and this device's state into what pages show of a
 * learner. Name and avatar fall back separately, so one can come from the account and the other
 * from here.
 */
import { useAccountProfile } from "../../cloud/account/useAccountProfile";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { avatarSign } from "../../domain/account/learnerProfile";
import { resolvePortrait } from "../../domain/account/portrait";
import { useAppState } from "../../state/appState";
import { useShownName } from "../../ui/text/useShownName";

/** The signed-in learner as pages show them: the account's profile goes first, this device fills in. */
export function useShownLearner() {
  const showName = useShownName();
  const { session } = useLearnerSession();
  const { snapshot } = useAccountProfile();
  const { displayName, profileAvatar, profilePortrait } = useAppState();
  // `??` passes over null and undefined, but an empty name from the account still wins.
  const name = showName(snapshot?.profile.displayName ?? displayName);
  return {
    name,
    portrait: resolvePortrait(snapshot, profilePortrait),
    sign: avatarSign(snapshot?.profile.profileAvatar ?? profileAvatar, name),
    email: session?.user.email ?? "",
  };
}
