import { type Clean, integer, isPlainRecord, optional, record, text } from "../../domain/base/schema";
import { jsonIfAny } from "../askService";
import { askLearnerService, type LearnerRequest } from "./learnerService";

/** What proves to the learner backend who asks. It is stored in the backend's own spelling, so that other clients can read it. */
export type SignInSession = Readonly<Clean<typeof signInSession>>;

const user = record({ id: text(1), email: optional(text()) });
const tokens = { access_token: text(1), refresh_token: text(1), user };
/** `expires_at` counts seconds on this device's clock. */
export const signInSession = record({ ...tokens, expires_at: integer() });
const newSession = record({ ...tokens, expires_in: integer(0) });

/** How the page that asks for a mail gets back what its link brings. */
export interface MailLink {
  /** The page that the link leads to. */
  readonly callback: string;
  /** What the page will have to prove, as a digest. */
  readonly challenge: string;
}

/** Without a status the service wasn't reached. */
export class SignInError extends Error {
  override readonly name = "SignInError";

  constructor(
    readonly status?: number,
    readonly code?: string,
  ) {
    super(`Sign-in refused: ${code ?? status ?? "no answer"}`);
  }
}

/** What can be asked of the backend's sign-in. Nothing here is kept; see `SignInClient`. Every failure is a `SignInError`. */
export const signInService = {
  signIn: (email: string, password: string) => openSession("token?grant_type=password", { email, password }),

  /** Outlasts the 15 seconds that an opening page waits, and not by much: a second try should soon find out about the network. */
  refresh: (refresh_token: string) =>
    openSession("token?grant_type=refresh_token", { refresh_token }, AbortSignal.timeout(20_000)),

  exchangeCode: (auth_code: string, code_verifier: string) =>
    openSession("token?grant_type=pkce", { auth_code, code_verifier }),

  verifyCode: (type: "email" | "recovery", email: string, token: string) =>
    openSession("verify", { type, email, token }),

  /** Gives a session where addresses need no confirmation. `isTaken`: the address has an account already. */
  async signUp(email: string, password: string, link: MailLink) {
    const answer = await ask({ path: "signup", body: { email, password }, link });
    const { identities } = isPlainRecord(answer) ? answer : {};
    return { session: sessionFrom(answer), isTaken: Array.isArray(identities) && identities.length === 0 };
  },

  resendSignUpMail: (email: string, link: MailLink) => ask({ path: "resend", body: { type: "signup", email }, link }),

  sendRecoveryMail: (email: string, link: MailLink) => ask({ path: "recover", body: { email }, link }),

  async changePassword({ access_token }: SignInSession, password: string): Promise<void> {
    try {
      await ask({ path: "user", method: "PUT", body: { password }, token: access_token });
    } catch (error) {
      // It was set before, perhaps by a request whose answer was lost.
      if (!(error instanceof SignInError && error.code === "same_password")) throw error;
    }
  },

  /** Asks both addresses for their consent. Gives the id of the account that the backend means. */
  async changeEmail({ access_token }: SignInSession, email: string, link: MailLink): Promise<string | undefined> {
    return user(await ask({ path: "user", method: "PUT", body: { email }, link, token: access_token }))?.id;
  },

  /** Ends this session only. Succeeds when it has ended already. */
  async signOut({ access_token }: SignInSession): Promise<void> {
    try {
      await ask({ path: "logout?scope=local", token: access_token });
    } catch (error) {
      if (!(error instanceof SignInError && [401, 403, 404].includes(error.status ?? 0))) throw error;
    }
  },
};

/** The service has understood and says no, so asking again changes nothing. */
export function isRefusal({ status = 0 }: SignInError): boolean {
  return status >= 400 && status < 500 && status !== 408 && status !== 429;
}

async function openSession(path: string, body: object, signal?: AbortSignal): Promise<SignInSession> {
  const session = sessionFrom(await ask({ path, body, signal }));
  if (!session) throw new SignInError();
  return session;
}

function sessionFrom(answer: unknown): SignInSession | undefined {
  const opened = newSession(answer);
  if (!opened) return undefined;
  const { expires_in, ...session } = opened;
  return { ...session, expires_at: Math.floor(Date.now() / 1000) + expires_in };
}

async function ask({ path, body, link, ...request }: LearnerRequest & { link?: MailLink }): Promise<unknown> {
  const reply = await askLearnerService({
    ...request,
    path: `auth/v1/${path}${link ? `?redirect_to=${encodeURIComponent(link.callback)}` : ""}`,
    body: { ...body, ...(link && { code_challenge: link.challenge, code_challenge_method: "s256" }) },
  }).catch(() => {
    throw new SignInError();
  });
  const answer = jsonIfAny(reply);
  if (!reply.ok) throw new SignInError(reply.status, codeFrom(answer));
  return answer;
}

/** Services of different ages put it under different names, one of them beside a number. */
function codeFrom(answer: unknown): string | undefined {
  const { error_code, code } = isPlainRecord(answer) ? answer : {};
  return [error_code, code].find((name) => typeof name === "string");
}
