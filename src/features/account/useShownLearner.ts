import { useAccountProfile } from "../../cloud/account/useAccountProfile";
import { useLearnerSession } from "../../cloud/session/learnerSession";
import { resolvePortrait } from "../../domain/account/portrait";
import { normalizeLearnerDisplayName } from "../../domain/course/productNames";
import { useAppState } from "../../state/appState";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** The signed-in learner as pages show them: the account's profile goes first, this device fills in. */
export function useShownLearner() {
  const translate = useInterfaceText();
  const { session } = useLearnerSession();
  const { snapshot } = useAccountProfile();
  const { displayName, profilePortrait } = useAppState();
  const name = normalizeLearnerDisplayName(snapshot?.profile.displayName ?? displayName);
  return {
    // Only the name that nobody chose is a text of ours.
    name: name === "Strivana 学习者" ? translate(name) : name,
    portrait: resolvePortrait(snapshot, profilePortrait),
    email: session?.user.email ?? "",
  };
}
