import { isAssessmentLogin } from "../learnerAuth";
import { emailAddress } from "./emailAddress";

const parameter = "assessment-email";

/** The address that the assessment on the website hands over. Behind the `#` it never reaches a server. */
export function assessmentLoginEmail(search: string, hash: string): string | undefined {
  const handed = new URLSearchParams(hash.replace(/^#/, ""));
  if (!isAssessmentLogin(search) || handed.size !== 1) return undefined;
  return emailAddress(handed.get(parameter));
}
