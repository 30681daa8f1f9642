/*
 * Answers the sign-in requests under `/auth/v1`. SignIn.answer picks a handler by method, path and
 * grant type; the handler checks the body with a schema and does its database work in a
 * transaction. Requests that lead to mail go through sendLetters, which collects the mails during
 * the transaction and sends them after it. A refusal that is thrown inside a transaction undoes
 * its writes, while one that is returned keeps them and is thrown later by answer. Passwords are
 * hashed and compared outside transactions.
 */
import { type Schema, matching, nullable, oneOf, optional, record, text } from "../../../../src/domain/base/schema";
import type { Database, Query } from "../../../database";
import { plainPage } from "../../../plainPage";
import type { Mail, SendMail } from "../../service";
import type { AccessClaims } from "../accessToken";
import { signInRefusal } from "../refusal";
import {
  type User,
  agreeToNewAddress,
  confirmAddress,
  currentUser,
  isTaken,
  newcomer,
  register,
  userReply,
} from "./accounts";
import { type Letter, redeemCode, redeemLink, writeLetter } from "./letters";
import { hashPassword, passwordMatches } from "./secrets";
import { exchangeCode, newExchangeCode, openSession, refreshSession } from "./sessions";
import { countTry, forgiveTry } from "./tries";

export interface SignInOptions {
  database: Database;
  /** Signs access tokens. */
  key: string;
  /**
   * In milliseconds since 1970: the values go into `new Date` and are compared with getTime().
   */
  clock: () => number;
  sendMail: SendMail;
  /** Where the links in mails lead: the address of this gateway as browsers reach it. */
  address: string;
  /** The pages that may receive what an opened link brings. The first one stands in for any other. */
  callbackAddresses: readonly [string, ...string[]];
}

/**
 * The body is unchecked until a handler has parsed it. The claims are undefined when the request
 * came without a valid sign-in, and handlers that need an account leave that check to currentUser.
 */
export interface SignInRequest {
  url: URL;
  method: string;
  body: unknown;
  claims: AccessClaims | undefined;
  /** The caller's network address. */
  network: string;
}

const email: Schema<string> = (value) => {
  const address = typeof value === "string" ? value.trim().toLowerCase() : "";
  // The length first: on a long text the pattern takes minutes. Postgres can't keep every character that JSON can write.
  const isAddress = address.length <= 254 && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(address) && !/\p{Cc}/u.test(address);
  return isAddress ? address : undefined;
};
/** What the page will prove later, if it asks for that. */
const challenge = {
  code_challenge: optional(nullable(matching(/^[\w.~-]{0,200}$/))),
  code_challenge_method: optional(nullable(oneOf("s256", "plain"))),
};

export class SignIn {
  constructor(private readonly options: SignInOptions) {}

  /** Answers `/auth/v1/…`. */
  async answer(request: SignInRequest): Promise<Response> {
    const { url, method } = request;
    const grant = url.searchParams.get("grant_type");
    // A POST to /auth/v1/token?grant_type=password becomes "POST /token password". The grant type
    // is part of the name for any path, so one added to /signup finds no operation.
    const operation = `${method} ${url.pathname.replace("/auth/v1", "")}${grant === null ? "" : ` ${grant}`}`;
    const operate = Object.hasOwn(this.operations, operation) ? this.operations[operation] : undefined;
    if (!operate) throw signInRefusal(404, "validation_failed", "There is no such operation.");
    const reply = await operate(request);
    // Returned rather than thrown where the count of tries must stay.
    if (reply instanceof Error) throw reply;
    // Redirects, pages and empty answers come as a finished Response; any other object is sent as
    // JSON.
    return reply instanceof Response ? reply : Response.json(reply);
  }

  /** For operators. */
  async findUser(id: string): Promise<Response> {
    const [user] = await this.transaction((query) =>
      query<User>("select * from learner_auth.users where id = $1", [id]),
    );
    if (!user) throw signInRefusal(404, "user_not_found", "There is no such user.");
    return Response.json(userReply(user));
  }

  /** For operators. Sessions and learning records go with the user. */
  async deleteUser(id: string): Promise<Response> {
    // Succeeds for an unknown id too, since then no row is deleted.
    await this.transaction((query) => query("delete from learner_auth.users where id = $1", [id]));
    return Response.json({});
  }

  /**
   * The keys must have the form that answer builds: method, path without the prefix, and the grant
   * type if there is one. A handler may resolve to an Error, which answer throws once the
   * transaction has been committed.
   */
  private readonly operations: Record<string, (request: SignInRequest) => Promise<object>> = {
    "POST /signup": async ({ url, body }) => {
      const sent = parsed(record({ email, password: text(), ...challenge }), body);
      // Hashing is slow, so it happens before sendLetters opens the transaction and takes the
      // database connection.
      const hash = await this.newPasswordHash(sent.password);
      return this.sendLetters(url, async (query, now, write) => {
        const user = await register(query, sent.email, hash, now);
        // The address has a confirmed account. No letter is written and nothing is stored; the
        // reply describes a made-up user with an empty list of identities.
        if (!user) return { ...userReply(newcomer(sent.email, now)), identities: [] };
        await write({ email: sent.email, purpose: "signup", userId: user.id, challenge: challengeOf(sent) });
        return userReply(user);
      });
    },

    "POST /resend": async ({ url, body }) => {
      const sent = parsed(record({ type: oneOf("signup"), email, ...challenge }), body);
      return this.sendLetters(url, async (query, _, write) => {
        // An unknown or already confirmed address finds no row. The letter is then noted without a
        // user: the pause between mails applies as usual, but nothing is sent and the reply is the
        // same.
        const [user] = await query<User>("select * from learner_auth.users where email = $1 and confirmed_at is null", [
          sent.email,
        ]);
        await write({ email: sent.email, purpose: "signup", userId: user?.id, challenge: challengeOf(sent) });
        return {};
      });
    },

    "POST /recover": async ({ url, body }) => {
      const sent = parsed(record({ email, ...challenge }), body);
      return this.sendLetters(url, async (query, _, write) => {
        // Finds unconfirmed accounts as well. Redeeming the letter confirms such an account and
        // drops its password.
        const [user] = await query<User>("select * from learner_auth.users where email = $1", [sent.email]);
        await write({ email: sent.email, purpose: "recovery", userId: user?.id, challenge: challengeOf(sent) });
        return {};
      });
    },

    "POST /verify": async ({ body }) => {
      const sent = parsed(record({ type: oneOf("email", "signup", "recovery"), email, token: text() }), body);
      // "email" and "signup" both mean the letter from signing up. The code must be redeemed under
      // the purpose it was written for, since letters are stored by address and purpose.
      const purpose = sent.type === "recovery" ? "recovery" : "signup";
      const { clock, key } = this.options;
      return this.transaction(async (query) => {
        const userId = await redeemCode(query, sent.email, purpose, sent.token, clock());
        // Returned, so that the transaction is committed and the wrong try stays counted.
        if (typeof userId !== "string") return userId;
        await confirmAddress(query, userId, purpose, clock());
        return openSession(query, userId, key, clock());
      });
    },

    "GET /verify": async ({ url }) => {
      const target = new URL(this.callbackOf(url));
      const now = this.options.clock();
      // The outcome is "half", "expired", an object with a code, or null when the letter had no
      // challenge. With null the browser is redirected without a code, and the learner has to sign
      // in there.
      const outcome = await this.transaction(async (query) => {
        const letter = await redeemLink(query, url.searchParams.get("token") ?? "", now);
        if (!letter) return "expired";
        if (letter.purpose !== "email_change") await confirmAddress(query, letter.user_id, letter.purpose, now);
        else {
          // letter.email tells which of the two mailboxes the link was opened from. The link is
          // spent either way, and agreed_email remembers the first consent.
          const state = await agreeToNewAddress(query, letter.user_id, letter.email);
          if (state !== "changed") return state;
        }
        return letter.challenge && { code: await newExchangeCode(query, letter.user_id, letter.challenge, now) };
      });
      if (outcome === "half") return pageForOneOfTwo();
      if (outcome === "expired") {
        target.searchParams.set("error", "access_denied");
        target.searchParams.set("error_code", "otp_expired");
        target.searchParams.set("error_description", "The link has expired or was used before.");
      } else if (outcome) target.searchParams.set("code", outcome.code);
      return new Response(null, { status: 303, headers: { location: target.href } });
    },

    "POST /token password": async ({ body, network }) => {
      const sent = parsed(record({ email, password: text() }), body);
      const { clock, key } = this.options;
      const [user] = await this.transaction(async (query) => {
        // This transaction is committed before the password is compared, so a wrong password can't
        // undo what countTry wrote.
        await countTry(query, sent.email, network, clock());
        return query<User & { password_hash: string | null }>("select * from learner_auth.users where email = $1", [
          sent.email,
        ]);
      });
      // Outside the transaction: the embedded database has one connection, and this takes long.
      if (!(await passwordMatches(sent.password, user?.password_hash))) throw wrongPassword();
      // passwordMatches is true only for a stored hash, so the user exists from here on. Without
      // that guarantee the `user!` below would fail.
      return this.transaction(async (query) => {
        // A change of the password may have come in between. It ends the sessions of the old one, this one included.
        const [current] = await query<{ password_hash: string | null }>(
          "select password_hash from learner_auth.users where id = $1 for update",
          [user!.id],
        );
        // The lock holds off another change of the password until the session is stored. Such a
        // change then finds this session and deletes it.
        if (current?.password_hash !== user!.password_hash) return wrongPassword();
        // Comes before the check for a confirmed address, and the refusal there is returned, so a
        // right password has its effect on the tries even if the sign-in is refused.
        await forgiveTry(query, sent.email, network);
        if (!user!.confirmed_at) return signInRefusal(400, "email_not_confirmed", "The address is not confirmed yet.");
        return openSession(query, user!.id, key, clock());
      });
    },

    "POST /token refresh_token": async ({ body }) => {
      const sent = parsed(record({ refresh_token: text() }), body);
      const session = await this.transaction((query) =>
        refreshSession(query, sent.refresh_token, this.options.key, this.options.clock()),
      );
      // Thrown only after the transaction, so that a session which refreshSession ended for a
      // spent token stays deleted.
      if (!session) throw signInRefusal(400, "refresh_token_not_found", "The session has ended.");
      return session;
    },

    "POST /token pkce": async ({ body }) => {
      const sent = parsed(record({ auth_code: text(), code_verifier: text() }), body);
      return this.transaction((query) =>
        exchangeCode(query, sent.auth_code, sent.code_verifier, this.options.key, this.options.clock()),
      );
    },

    "GET /user": async ({ claims }) => userReply(await this.transaction((query) => currentUser(query, claims))),

    "PUT /user": async ({ url, body, claims }) => {
      const sent = parsed(record({ email: optional(email), password: optional(text()), ...challenge }), body);
      const hash = sent.password === undefined ? undefined : await this.newPasswordHash(sent.password);
      // The password and the address change together or not at all. If the address is taken or a
      // letter is refused for coming too soon, the throw also rolls back the new password.
      return this.sendLetters(url, async (query, _, write) => {
        const user = await currentUser(query, claims);
        if (hash !== undefined) {
          await query("update learner_auth.users set password_hash = $2 where id = $1", [user.id, hash]);
          // Whoever knew the old password loses the sessions that it opened.
          await query("delete from learner_auth.sessions where user_id = $1 and id <> $2", [
            user.id,
            claims!.session_id,
          ]);
        }
        // Naming the current address isn't a change. It sends nothing and leaves a pending new
        // address as it is.
        if (sent.email === undefined || sent.email === user.email) return userReply(user);

        if (await isTaken(query, sent.email))
          throw signInRefusal(422, "email_exists", "The address belongs to an account.");
        // A consent belongs to one pair of addresses. Without the reset, one given for an earlier
        // new address would count for this one.
        await query("update learner_auth.users set new_email = $2, agreed_email = null where id = $1", [
          user.id,
          sent.email,
        ]);
        // Both mailboxes get a link of their own, and agreeToNewAddress needs both. Each letter
        // carries the challenge, because whichever link is opened last is the one that yields the
        // code.
        for (const address of [user.email, sent.email])
          await write({ email: address, purpose: "email_change", userId: user.id, challenge: challengeOf(sent) });
        // The row was read before the update, so the new address is added by hand.
        return userReply({ ...user, new_email: sent.email });
      });
    },

    "POST /logout": async ({ url, claims }) => {
      // Without a scope all sessions of the learner end. "local" ends the one making the request
      // and "others" spares just that one. Without claims the user id is null, which equals no
      // row's, so nothing is deleted and the answer is still 204.
      const scope = parsed(oneOf("local", "others", "global"), url.searchParams.get("scope") ?? "global");
      // Succeeds without such a session or learner too: what matters is that none is left.
      await this.transaction((query) =>
        query(
          `delete from learner_auth.sessions where user_id = $1
            and case $3 when 'local' then id = $2 when 'others' then id <> $2 else true end`,
          [claims?.sub ?? null, claims?.session_id ?? null, scope],
        ),
      );
      return new Response(null, { status: 204 });
    },
  };

  private transaction<T>(work: (query: Query) => Promise<T>): Promise<T> {
    return this.options.database.transaction(work);
  }

  /** Sends what was written once the records are safe. */
  private async sendLetters(
    url: URL,
    work: (query: Query, now: number, write: (letter: Letter) => Promise<void>) => Promise<object>,
  ): Promise<object> {
    const { address, clock, sendMail } = this.options;
    const callback = encodeURIComponent(this.callbackOf(url));
    // The token is base64url and can stand in the query as it is, but the callback is an address
    // itself and has to be encoded.
    const linkOf = (token: string) => `${address}/auth/v1/verify?token=${token}&redirect_to=${callback}`;
    const mails: Mail[] = [];
    const reply = await this.transaction(async (query) => {
      // Read once, so that all letters of a request share one time.
      const now = clock();
      return work(query, now, async (letter) => void mails.push(...(await writeLetter(query, letter, linkOf, now))));
    });
    // Not reached when the transaction throws, so no mail carries a code or link that the database
    // doesn't know.
    for (const mail of mails) await sendMail(mail);
    return reply;
  }

  /** A code must never reach a foreign page. */
  private callbackOf(url: URL): string {
    const { callbackAddresses } = this.options;
    const wanted = url.searchParams.get("redirect_to");
    // The whole string must be equal: a listed address with an extra path or query is not found,
    // and the first one is used instead of a refusal.
    return callbackAddresses.find((address) => address === wanted) ?? callbackAddresses[0];
  }

  private async newPasswordHash(password: string): Promise<string> {
    // Applies where a password is set. Eleven characters are refused, twelve pass. Signing in
    // doesn't check the length.
    if (password.length < 12) throw signInRefusal(422, "weak_password", "A password has at least 12 characters.");
    return hashPassword(password);
  }
}

/**
 * Only undefined means refused. Other empty values, such as null where the schema allows it, pass
 * through.
 */
function parsed<T>(schema: Schema<T>, body: unknown): T {
  const clean = schema(body);
  if (clean === undefined) throw signInRefusal(400, "validation_failed", "The request is incomplete or malformed.");
  return clean;
}

/**
 * A challenge "abc" without a method becomes "plain:abc", the form exchangeCode compares with. A
 * missing, null or empty challenge gives null, and the opened link then brings no code.
 */
function challengeOf(sent: { code_challenge?: string | null; code_challenge_method?: string | null }): string | null {
  return sent.code_challenge ? `${sent.code_challenge_method ?? "plain"}:${sent.code_challenge}` : null;
}

/**
 * One refusal for an unknown address, a wrong password and a password changed meanwhile, so the
 * reply doesn't tell them apart. It is made here but not thrown, because one caller throws it and
 * the other returns it.
 */
function wrongPassword(): Error {
  return signInRefusal(400, "invalid_credentials", "The address or the password is wrong.");
}

/**
 * Stands in for the redirect after the first of the two links, when there is no result to hand to
 * the page yet.
 */
function pageForOneOfTwo(): Response {
  return new Response(
    plainPage(
      "还差一步",
      `<h1>还差一步</h1>
      <p>这个邮箱已确认。请再打开另一个邮箱里的邮件，点开其中的链接。</p>
      <p lang="en">This address is confirmed. Now open the link in the mail to your other address.</p>`,
    ),
    { headers: { "content-type": "text/html; charset=utf-8" } },
  );
}
