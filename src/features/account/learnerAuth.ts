import { createContext, useContext } from "react";
import type { SignInSession } from "../../cloud/learner/signInService";

export interface LearnerAuth {
  readonly session: SignInSession | null;
  readonly ready: boolean;
  readonly error: string;
  readonly retry: () => void;
  /** Stands above every page until the learner closes it. */
  readonly notice: string;
  readonly setNotice: (notice: string) => void;
  /** Somebody is signing in on the page that is open. */
  readonly openingLearning: boolean;
  /** That has succeeded, so learning begins. */
  readonly shouldOpenLearning: boolean;
  readonly signInWithPassword: (email: string, password: string) => Promise<unknown>;
  /** Without a session the address has to be confirmed first, unless it belongs to an account already. */
  readonly signUpWithPassword: (
    email: string,
    password: string,
  ) => Promise<{ session: SignInSession | undefined; isTaken: boolean }>;
  readonly verifySignupCode: (email: string, code: string) => Promise<unknown>;
}

/** Says the form for the code at its field. */
export const wrongSignupCode = "验证码不正确或已过期，请重新输入或重发。";

const unavailable = async () => {
  throw new Error("学习者认证服务未配置。");
};

export const LearnerAuthContext = createContext<LearnerAuth>({
  session: null,
  ready: false,
  error: "",
  retry: () => {},
  notice: "",
  setNotice: () => {},
  openingLearning: false,
  shouldOpenLearning: false,
  signInWithPassword: unavailable,
  signUpWithPassword: unavailable,
  verifySignupCode: unavailable,
});

export function useLearnerAuth(): LearnerAuth {
  return useContext(LearnerAuthContext);
}

/** The assessment on the website sends its readers here to sign in. */
export function isAssessmentLogin(search: string): boolean {
  const query = new URLSearchParams(search);
  return query.get("from") === "assessment" && query.get("mode") === "login";
}
