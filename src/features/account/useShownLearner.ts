import { useAccountProfile } from "../../cloud/account/useAccountProfile";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { avatarSign } from "../../domain/account/learnerProfile";
import { resolvePortrait } from "../../domain/account/portrait";
import { normalizeLearnerDisplayName } from "../../domain/course/productNames";
import { useAppState } from "../../state/appState";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** The signed-in learner as pages show them: the account's profile goes first, this device fills in. */
export function useShownLearner() {
  const translate = useInterfaceText();
  const { session } = useLearnerSession();
  const { snapshot } = useAccountProfile();
  const { displayName, profileAvatar, profilePortrait } = useAppState();
  const name = normalizeLearnerDisplayName(snapshot?.profile.displayName ?? displayName);
  // Only the name that nobody chose is a text of ours.
  const shownName = name === "Strivana 学习者" ? translate(name) : name;
  return {
    name: shownName,
    portrait: resolvePortrait(snapshot, profilePortrait),
    sign: avatarSign(snapshot?.profile.profileAvatar ?? profileAvatar, shownName),
    email: session?.user.email ?? "",
  };
}
