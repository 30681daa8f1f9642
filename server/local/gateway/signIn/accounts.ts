/*
 * Stores and looks up accounts in learner_auth.users and shapes a row into the reply a client
 * gets. A row claims its address firmly only once confirmed_at is set, and a change of address
 * waits in new_email and agreed_email until both mailboxes agreed. The functions run on the
 * caller's query, so their writes and row locks belong to its transaction.
 */
import type { Query } from "../../../database";
import type { AccessClaims } from "../accessToken";
import { signInRefusal } from "../refusal";

export interface User {
  id: string;
  email: string;
  created_at: Date;
  confirmed_at: Date | null;
  new_email: string | null;
}

/**
 * Picks its fields by name, so a password hash that came along with `select *` stays out of the
 * reply.
 */
export function userReply({ id, email, created_at, confirmed_at, new_email }: User): object {
  const identity = {
    id,
    user_id: id,
    identity_id: id,
    provider: "email",
    identity_data: { sub: id, email },
    created_at,
  };
  return {
    id,
    aud: "authenticated",
    role: "authenticated",
    email,
    created_at,
    app_metadata: { provider: "email", providers: ["email"] },
    user_metadata: {},
    identities: [identity],
    ...(confirmed_at && { email_confirmed_at: confirmed_at }),
    ...(new_email && { new_email }),
  };
}

/**
 * Gives the new account, or nothing when the address has a confirmed one. Until then the last sign-up decides the
 * password: an earlier one may have been somebody else's.
 */
export async function register(
  query: Query,
  address: string,
  passwordHash: string,
  now: number,
): Promise<User | undefined> {
  // For a confirmed address the `where` skips the update, `returning` yields no row and user is
  // undefined.
  const [user] = await query<User>(
    `insert into learner_auth.users as known (email, password_hash, created_at) values ($1, $2, $3)
      on conflict (email) do update set password_hash = excluded.password_hash where known.confirmed_at is null
      returning *`,
    [address, passwordHash, new Date(now)],
  );
  return user;
}

export function newcomer(address: string, now: number): User {
  return { id: crypto.randomUUID(), email: address, created_at: new Date(now), confirmed_at: null, new_email: null };
}

/**
 * An access token can outlive its account or session until it expires, so both are looked up again
 * here.
 */
export async function currentUser(query: Query, claims: AccessClaims | undefined): Promise<User> {
  if (!claims) throw signInRefusal(401, "no_authorization", "Nobody is signed in.");
  const [user] = await query<User & { has_session: boolean }>(
    `select *, exists (select from learner_auth.sessions where id = $2 and user_id = users.id) as has_session
      from learner_auth.users where id = $1`,
    [claims.sub, claims.session_id],
  );
  if (!user) throw signInRefusal(403, "user_not_found", "The account has been deleted.");
  if (!user.has_session) throw signInRefusal(403, "session_not_found", "The session has ended.");
  return user;
}

/** A password that was never confirmed may be somebody else's, so recovering the account drops it. */
export async function confirmAddress(
  query: Query,
  userId: string,
  purpose: "signup" | "recovery",
  now: number,
): Promise<void> {
  // The `case` has no else, so 'recovery' sets the password to null. A confirmed account keeps its
  // password, as the `where` passes it over.
  await query(
    `update learner_auth.users set confirmed_at = $2, password_hash = case $3 when 'signup' then password_hash end
      where id = $1 and confirmed_at is null`,
    [userId, new Date(now), purpose],
  );
}

export function isTaken(query: Query, address: string): Promise<boolean> {
  return query("select id from learner_auth.users where email = $1 and confirmed_at is not null", [address]).then(
    (found) => found.length > 0,
  );
}

/** The new address takes effect when the links in both mailboxes were opened, in any order. */
export async function agreeToNewAddress(
  query: Query,
  userId: string,
  address: string,
): Promise<"half" | "changed" | "expired"> {
  // The lock makes two links opened at once take turns. Otherwise both could find agreed_email
  // null and end as "half".
  const [user] = await query<User & { agreed_email: string | null }>(
    "select * from learner_auth.users where id = $1 for update",
    [userId],
  );
  if (!user?.new_email || ![user.email, user.new_email].includes(address) || (await isTaken(query, user.new_email)))
    return "expired";
  // Say the old mailbox agrees first: its address is stored and the answer is "half", also for a
  // second link to it. The link in the new mailbox then finds a different address stored and goes
  // on to the change.
  if (user.agreed_email === null || user.agreed_email === address) {
    await query("update learner_auth.users set agreed_email = $2 where id = $1", [userId, address]);
    return "half";
  }
  // isTaken ruled out a confirmed owner, so this removes an unconfirmed sign-up, whose row would
  // collide with the update below.
  await query("delete from learner_auth.users where email = $1", [user.new_email]);
  await query("update learner_auth.users set email = new_email, new_email = null, agreed_email = null where id = $1", [
    userId,
  ]);
  return "changed";
}
