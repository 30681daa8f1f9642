/*
 * Opens sessions, renews them and trades the code from an opened link for one. Each way ends in
 * sessionReply, which stores the hash of a fresh refresh token and signs an access token for the
 * session's user. Refresh tokens form chains through their parent hash, and refreshSession reads
 * from these whether an old token may still be used. Tokens and codes are stored only as hashes,
 * so a lookup hashes what the client sent.
 */
import { createHash } from "node:crypto";
import type { Query } from "../../../database";
import { type AccessClaims, signAccessToken } from "../accessToken";
import { signInRefusal } from "../refusal";
import { type User, userReply } from "./accounts";
import { hashToken, newToken } from "./secrets";

const minute = 60_000;
const accessSeconds = 3600;

/** What a client needs to act for a learner, and to go on doing so. */
export async function openSession(query: Query, userId: string, key: string, now: number): Promise<object> {
  const [session] = await query<{ id: string }>(
    "insert into learner_auth.sessions (user_id, created_at) values ($1, $2) returning id",
    [userId, new Date(now)],
  );
  return sessionReply(query, session!.id, null, key, now);
}

/**
 * Gives a new refresh token for an old one. The old one stays good for ten seconds, for tabs that refresh at once, and as
 * long as no successor was used, for a client that never got the answer. Later it must be stolen, and ends the session.
 */
export async function refreshSession(
  query: Query,
  token: string,
  key: string,
  now: number,
): Promise<object | undefined> {
  const hash = hashToken(token);
  // Say token A was replaced by B at second 0. A is accepted again at second 5, and also at second
  // 60 if B was never used. If B was itself replaced at second 30, A counts as spent at second 60.
  // A token that was never replaced has a null replaced_at, which coalesce turns into false.
  const [found] = await query<{ session_id: string; spent: boolean }>(
    `select session_id, coalesce(token.replaced_at < $2, false) and exists(
        select from learner_auth.refresh_tokens next where next.parent = token.hash and next.replaced_at is not null
      ) as spent
      from learner_auth.refresh_tokens token where hash = $1 for update`,
    [hash, new Date(now - 10_000)],
  );
  if (!found) return undefined;
  // Returns instead of throwing, because a throw would roll back the deletion of the session.
  if (found.spent) {
    await query("delete from learner_auth.sessions where id = $1", [found.session_id]);
    return undefined;
  }
  // The first replaced_at is kept, so using an old token again doesn't prolong its ten seconds.
  await query("update learner_auth.refresh_tokens set replaced_at = coalesce(replaced_at, $2) where hash = $1", [
    hash,
    new Date(now),
  ]);
  await query("delete from learner_auth.refresh_tokens where session_id = $1 and replaced_at < $2", [
    found.session_id,
    new Date(now - 24 * 60 * minute),
  ]);
  return sessionReply(query, found.session_id, hash, key, now);
}

async function sessionReply(
  query: Query,
  sessionId: string,
  parent: string | null,
  key: string,
  now: number,
): Promise<object> {
  const token = newToken();
  await query("insert into learner_auth.refresh_tokens (hash, session_id, parent) values ($1, $2, $3)", [
    hashToken(token),
    sessionId,
    parent,
  ]);
  const [user] = await query<User>(
    "select users.* from learner_auth.users join learner_auth.sessions on user_id = users.id where sessions.id = $1",
    [sessionId],
  );
  // The clock counts milliseconds and the claims count seconds: 1700000000999 gives iat 1700000000
  // and exp 1700003600.
  const issued = Math.floor(now / 1000);
  const claims: AccessClaims = {
    sub: user!.id,
    role: "authenticated",
    aud: "authenticated",
    email: user!.email,
    session_id: sessionId,
    iat: issued,
    exp: issued + accessSeconds,
  };
  return {
    access_token: signAccessToken(claims, key),
    token_type: "bearer",
    expires_in: accessSeconds,
    expires_at: claims.exp,
    refresh_token: token,
    user: userReply(user!),
  };
}

/** What an opened link hands to the page: worth a session for five minutes, once, together with the page's verifier. */
export async function newExchangeCode(query: Query, userId: string, challenge: string, now: number): Promise<string> {
  const code = newToken();
  // Clears rows after an hour, not after the five minutes that exchangeCode allows, so a late page
  // can still be told that its code expired.
  await query("delete from learner_auth.exchange_codes where created_at < $1", [new Date(now - 60 * minute)]);
  await query("insert into learner_auth.exchange_codes values ($1, $2, $3, $4)", [
    hashToken(code),
    userId,
    challenge,
    new Date(now),
  ]);
  return code;
}

export async function exchangeCode(
  query: Query,
  code: string,
  verifier: string,
  key: string,
  now: number,
): Promise<object> {
  // Of two requests with the same code the second waits for this lock, and finds no row once the
  // first has deleted it.
  const [found] = await query<{ user_id: string; challenge: string; created_at: Date }>(
    "select * from learner_auth.exchange_codes where hash = $1 for update",
    [hashToken(code)],
  );
  if (!found) throw signInRefusal(404, "flow_state_not_found", "The link was already used.");
  if (found.created_at.getTime() < now - 5 * minute)
    throw signInRefusal(403, "flow_state_expired", "The link was opened too long ago.");
  // The stored challenge starts with its method, as challengeOf in signIn.ts writes it. For s256
  // the verifier must hash to the rest, for plain it must equal the rest.
  const hashed = createHash("sha256").update(verifier).digest("base64url");
  if (found.challenge !== `s256:${hashed}` && found.challenge !== `plain:${verifier}`)
    throw signInRefusal(403, "bad_code_verifier", "The link was asked for by another page.");
  await query("delete from learner_auth.exchange_codes where hash = $1", [hashToken(code)]);
  return openSession(query, found.user_id, key, now);
}
