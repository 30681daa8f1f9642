import { LearningApiError } from "../../domain/sync/learningApiError";
import type { AccountOwner } from "../../state/sideStores/accountRecords";
import { type LearnerCaller, learnerCall } from "./learnerCall";
import { learnerProjectUrl } from "./learnerClient";

const failure = (kind: LearningApiError["kind"]) => () => new LearningApiError(kind);
const caller = {
  deadline: 16_000,
  ownerParameter: "p_expected_user_id",
  failures: {
    learnerChanged: failure("identity"),
    identity: failure("identity"),
    source: failure("source"),
    conflict: failure("conflict"),
    unavailable: failure("unavailable"),
    invalid: failure("invalid"),
    limit: failure("limit"),
    unconfirmed: failure("unconfirmed"),
  },
} satisfies LearnerCaller;

/**
 * Asks about lessons in the cloud, or the simulated funds for them. `parse` checks the answer; one that isn't as agreed
 * confirms nothing.
 */
export async function callLearningRpc<Answer>(
  { project, userId }: AccountOwner,
  procedure: string,
  parameters: Readonly<Record<string, unknown>>,
  parse: (answer: unknown) => Answer,
): Promise<Answer> {
  // A record of another backend than this build's.
  if (project !== learnerProjectUrl) throw new LearningApiError("identity");
  const answer = await learnerCall(caller, userId, procedure, parameters);
  try {
    return parse(answer);
  } catch (error) {
    throw error instanceof LearningApiError ? error : new LearningApiError("unconfirmed");
  }
}
