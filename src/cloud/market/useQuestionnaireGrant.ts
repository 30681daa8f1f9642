import { allGrants } from "../../domain/market/fundingLedger";
import { useAppState } from "../../state/appState";
import { useLearningSync } from "../sync/learningSync";

/**
 * How the questionnaires' grant stands, which an account gets once: `closed` when a questionnaire was finished before this
 * paper account began, or on another device.
 */
export function useQuestionnaireGrant(): "paid" | "closed" | "open" {
  const { paperAccount } = useAppState();
  const queue = useLearningSync().journal?.preferences;
  if (paperAccount && allGrants(paperAccount).some(({ type }) => type === "questionnaire")) return "paid";
  const isClosed =
    paperAccount?.questionnaireHistorical ||
    queue?.receivedChallengeCompletion ||
    queue?.receivedQuestionnaireCompletion;
  return isClosed ? "closed" : "open";
}
