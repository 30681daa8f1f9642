import { oneOf, record, text } from "../../domain/base/schema";
import { jsonIfAny } from "../askService";
import { askLearnerService } from "../learner/learnerService";

export type AccountStanding = "deleted" | "present" | "unknown";

const reply = record({ message: oneOf("deleted", "present"), userId: text() });

/** Whether an account is still there. Whoever was signed in to it may ask without a session. */
export const findAccount = (userId: string): Promise<AccountStanding> => askForAccount(userId);

/** With the learner's token and password, the service deletes the account. Otherwise it only tells. */
export async function askForAccount(
  userId: string,
  { token, password = "" }: { token?: string; password?: string } = {},
): Promise<AccountStanding> {
  const body = { password, confirmation: "DELETE", expectedUserId: userId };
  try {
    const answer = await askLearnerService({ path: "functions/v1/delete-learner-account", token, body });
    const found = answer.ok ? reply(jsonIfAny(answer)) : undefined;
    return found?.userId === userId ? found.message : "unknown";
  } catch {
    return "unknown";
  }
}
