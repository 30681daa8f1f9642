import { useEffect, useState, useSyncExternalStore } from "react";
import { useLocation } from "react-router";
import { learnerProjectUrl } from "../../../cloud/learner/learnerClient";
import { readPendingLearningPlanHandoff } from "../../../state/questionnaire/planHandoff";
import { assessmentLoginEmail } from "./assessmentLogin";
import {
  readLastSignupSend,
  readSignupVerification,
  type SignupVerification,
  signupVerificationKey,
  writeSignupVerification,
} from "./signupVerification";

/** Who is about to sign in or up, as far as the address and earlier visits tell. */
export function useRegistration(isFromInvalidLink: boolean) {
  const { search, hash } = useLocation();
  const query = new URLSearchParams(search);
  const [handoffId, setHandoffId] = useState(
    query.get("from") === "learning-plan" ? (query.get("handoff") ?? undefined) : undefined,
  );
  const key = signupVerificationKey(handoffId);
  const [verification, setVerification] = useState(() => readSignupVerification(key));
  const [email, setEmail] = useState(() => assessmentLoginEmail(search, hash) ?? verification?.email ?? "");
  const [isLoading, setLoading] = useState(isFromInvalidLink);
  const [hasFoundPlan, setFoundPlan] = useState(false);

  // The link has lost what it knew. A plan on its way into the account still names the address.
  useEffect(() => {
    if (!isLoading) return undefined;
    let isOpen = true;
    const adopt = async () => {
      const plan = await readPendingLearningPlanHandoff(learnerProjectUrl).catch(() => undefined);
      if (!isOpen) return;
      if (plan?.expectedEmail !== undefined && (handoffId ?? plan.id) === plan.id) {
        const found = readSignupVerification(signupVerificationKey(plan.id));
        setVerification(found ?? { email: plan.expectedEmail, sentAt: 0 });
        setHandoffId(plan.id);
        setEmail(plan.expectedEmail);
        setFoundPlan(true);
      }
      setLoading(false);
    };
    void adopt();
    return () => {
      isOpen = false;
    };
  }, [isLoading, handoffId]);

  const lastSend = useSyncExternalStore(subscribeStorage, () => readLastSignupSend(key));
  return {
    /** Names the plan that a guest takes into the account. */
    handoffId,
    hasFoundPlan,
    isLoading,
    email,
    setEmail,
    verification,
    remember: (next: SignupVerification | undefined) => {
      writeSignupVerification(key, next);
      setVerification(next);
    },
    /** When the last code went out, from this tab or another. */
    sentAt: Math.max(verification?.sentAt ?? 0, lastSend),
  };
}

export type Registration = ReturnType<typeof useRegistration>;

function subscribeStorage(listener: () => void): () => void {
  window.addEventListener("storage", listener);
  return () => window.removeEventListener("storage", listener);
}
