import { record, text } from "../../../src/domain/base/schema";
import type { Database } from "../database";
import { signInRefusal } from "./refusal";
import type { SignIn, SignInRequest } from "./signIn/signIn";

const deletionRequest = record({ password: text(), confirmation: text(), expectedUserId: text() });

/** Deletes the signed-in learner with all records, once the password proves that it is really the learner who asks. */
export async function deleteLearnerAccount(
  database: Database,
  signIn: SignIn,
  { body, claims, network }: SignInRequest,
): Promise<Response> {
  const sent = deletionRequest(body);
  if (!claims) throw signInRefusal(401, "no_authorization", "Nobody is signed in.");
  if (sent?.confirmation !== "DELETE" || sent.expectedUserId !== claims.sub)
    throw signInRefusal(400, "validation_failed", "The request doesn't confirm this deletion.");

  const deleted = Response.json({ message: "deleted", userId: claims.sub });
  const [gone] = await database.transaction((query) =>
    query("select user_id from app.deleted_learners where user_id = $1", [claims.sub]),
  );
  // The answer to the first request was lost. Without this one the device could never clean up.
  if (gone) return deleted;

  const user = await signIn.checkPassword(claims.email, sent.password, network);
  if (user.id !== claims.sub) throw signInRefusal(403, "user_not_found", "The address belongs to another account now.");
  await database.transaction(async (query) => {
    await query("select app.delete_learner($1)", [user.id]);
    await query("delete from learner_auth.users where id = $1", [user.id]);
  });
  return deleted;
}
