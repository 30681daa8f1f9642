import { hasChinese } from "./hasChinese";

/**
 * What to tell a learner about a failure: its own sentence, if it has one. Those for learners are Chinese, while code and
 * browsers speak English; only about connections some browsers speak the learner's language.
 */
export function errorText(error: unknown, otherwise: string): string {
  const isForLearners =
    error instanceof Error &&
    !(error instanceof TypeError || error instanceof DOMException) &&
    hasChinese(error.message);
  return isForLearners ? error.message : otherwise;
}
