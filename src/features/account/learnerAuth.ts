import { createContext, useContext } from "react";

interface LearnerAuth {
  /** A sign-in has just succeeded on the account page. */
  readonly shouldOpenLearning: boolean;
}

export const LearnerAuthContext = createContext<LearnerAuth>({ shouldOpenLearning: false });

export function useLearnerAuth(): LearnerAuth {
  return useContext(LearnerAuthContext);
}

/** The assessment on the website sends its readers here to sign in. */
export function isAssessmentLogin(search: string): boolean {
  const query = new URLSearchParams(search);
  return query.get("from") === "assessment" && query.get("mode") === "login";
}
