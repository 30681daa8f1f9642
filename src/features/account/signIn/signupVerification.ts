import { parsedRecord } from "../../../domain/base/parsedRecord";
import { type Clean, finite, record } from "../../../domain/base/schema";
import { learnerProjectUrl } from "../../../cloud/learner/learnerClient";
import { storedText } from "../../../platform/textStore";
import { emailAddress } from "./emailAddress";

/** A sign-up that waits for the code from its mail. */
export type SignupVerification = Readonly<Clean<typeof verification>>;

/** `sentAt`: when the last mail went out; 0 when nobody knows. */
const verification = record({ email: emailAddress, sentAt: finite() });
const week = 7 * 86_400_000;
const prefix = `strivane-signup-verification:${learnerProjectUrl}:`;

/** One place for each plan that a guest takes into an account. */
export function signupVerificationKey(handoffId = "direct"): string {
  return prefix + handoffId;
}

export function readSignupVerification(key: string): SignupVerification | undefined {
  try {
    const stored = verification(parsedRecord(sessionStorage.getItem(key) ?? ""));
    return stored && Date.now() - stored.sentAt < week ? stored : undefined;
  } catch {
    return undefined;
  }
}

export function writeSignupVerification(key: string, next: SignupVerification | undefined): void {
  try {
    if (next) sessionStorage.setItem(key, JSON.stringify(next));
    else sessionStorage.removeItem(key);
    // Other tabs wait before they ask for the next mail, too.
    if (next && next.sentAt > 0) localStorage.setItem(`${key}:sent`, String(next.sentAt));
  } catch {
    // The form goes on with what it knows.
  }
}

/** Somebody has signed in, perhaps in the tab that the mail's link opened, so this one waits for no code any more. */
export function forgetSignupVerifications(): void {
  try {
    for (const key of Object.keys(sessionStorage)) if (key.startsWith(prefix)) sessionStorage.removeItem(key);
  } catch {
    // Then there is nothing.
  }
}

/** When any tab last asked for a mail. */
export function readLastSignupSend(key: string): number {
  const sentAt = Number(storedText(`${key}:sent`));
  return sentAt > 0 && sentAt <= Date.now() ? sentAt : 0;
}
