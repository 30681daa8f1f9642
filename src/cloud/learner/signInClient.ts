import { parsedRecord } from "../../domain/base/parsedRecord";
import { onChangeElsewhere } from "../../platform/otherTabs";
import { storedText } from "../../platform/textStore";
import {
  isRefusal,
  type MailLink,
  SignInError,
  type SignInSession,
  signInService,
  signInSession,
} from "./signInService";

type LinkPurpose = "signup" | "recovery" | "email";

/** Keeps whoever signs in signed in, in every tab. The tabs read the session from the same place and hear of its changes. */
export class SignInClient {
  readonly #storageKey: string;
  /** Holds the secret behind the link of the last mail. */
  readonly #verifierKey: string;
  /** Names the learner who came by a mail for a forgotten password and hasn't chosen a new one yet. */
  readonly #recoveryKey: string;
  readonly #leftKey: string;
  readonly #listeners = new Set<(session: SignInSession | null) => void>();
  /** The service has ended the last session here, as after a new password. Nobody has signed out. */
  hasEnded = false;
  /** Who signs up here and waits for the mail. The password is nowhere but in this page's memory. */
  #newcomer: { email: string; password: string } | undefined;
  #attempts = 0;
  #renewal: Promise<SignInSession | null> | undefined;

  constructor(storageKey: string) {
    this.#storageKey = storageKey;
    this.#verifierKey = `${storageKey}-code-verifier`;
    this.#recoveryKey = `${storageKey}:recovery-identity`;
    this.#leftKey = `${storageKey}:left`;
    onChangeElsewhere(storageKey, () => this.#tell());
    // A page that the browser kept while it showed another has heard of nothing meanwhile.
    window.addEventListener("pageshow", ({ persisted }) => persisted && this.#tell());
  }

  /** Who is signed in, as this device knows it. The access token may be outdated. */
  storedSession(): SignInSession | null {
    return signInSession(parsedRecord(storedText(this.#storageKey) ?? "")) ?? null;
  }

  /** Somebody who was here, until it is known that their account still exists. Their records are still on this device. */
  leftLearner(): string | null {
    return storedText(this.#leftKey);
  }

  settleLeftLearner(userId: string): void {
    if (this.leftLearner() !== userId) return;
    localStorage.removeItem(this.#leftKey);
    this.#tell();
  }

  /** Who is signed in, or nobody; `undefined` while only the backend can tell. */
  knownSession(): SignInSession | null | undefined {
    const session = this.storedSession();
    return !session || isFresh(session) ? session : undefined;
  }

  isRecovering({ user }: SignInSession): boolean {
    return storedText(this.#recoveryKey) === user.id;
  }

  /** The last mail that was asked for here is one for a forgotten password, and nobody has used it. */
  awaitsRecovery(): boolean {
    return storedText(this.#verifierKey)?.endsWith(`/${"recovery" satisfies LinkPurpose}`) ?? false;
  }

  finishRecovery(): void {
    localStorage.removeItem(this.#recoveryKey);
    this.#tell();
  }

  /**
   * Whose records may be opened on this device. Where the backend can't be asked, that's whoever is signed in here: their
   * access token waits for the next call.
   */
  async restoredSession(): Promise<SignInSession | null> {
    try {
      return await this.#renewedSession();
    } catch (error) {
      if (!(error instanceof SignInError)) throw error;
      return this.storedSession();
    }
  }

  /**
   * The session with an access token that the backend accepts. A phone that wakes up takes a moment to find its network;
   * whoever has none shouldn't wait long to read so.
   */
  async currentSession(): Promise<SignInSession | null> {
    for (let pause = 200; ; pause *= 2) {
      try {
        return await this.#renewedSession();
      } catch (error) {
        const longestPause = navigator.onLine ? 10_000 : 2000;
        if (!(error instanceof SignInError) || isRefusal(error) || pause > longestPause) throw error;
        await new Promise((resolve) => setTimeout(resolve, pause));
      }
    }
  }

  /** Hears of every change, also of those made by other tabs. Gives the function that ends it. */
  subscribe(listener: (session: SignInSession | null) => void): () => void {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  }

  /** The backend has refused the token, whatever this device's clock says about it. */
  distrust({ access_token }: SignInSession): void {
    const stored = this.storedSession();
    if (stored?.access_token === access_token) this.#store({ ...stored, expires_at: 0 });
  }

  signIn(email: string, password: string): Promise<SignInSession | undefined> {
    return this.#open(() => signInService.signIn(email, password));
  }

  verifySignUpCode(email: string, code: string): Promise<SignInSession | undefined> {
    return this.#open(async () => this.#confirmed(await signInService.verifyCode("email", email, code)));
  }

  async signUp(email: string, password: string, callback: string) {
    let isTaken = false;
    const session = await this.#open(async () => {
      const answer = await this.#withLink("signup", callback, (link) => signInService.signUp(email, password, link));
      ({ isTaken } = answer);
      return answer.session;
    });
    this.#newcomer = session || isTaken ? undefined : { email, password };
    return { session, isTaken };
  }

  async resendSignUpMail(email: string, callback: string): Promise<void> {
    await this.#withLink("signup", callback, (link) => signInService.resendSignUpMail(email, link));
  }

  async sendRecoveryMail(email: string, callback: string): Promise<void> {
    await this.#withLink("recovery", callback, (link) => signInService.sendRecoveryMail(email, link));
  }

  async changePassword(password: string): Promise<void> {
    await signInService.changePassword(await this.#signedIn(), password);
  }

  /** Asks the old and the new address for their consent. Gives the id of the account that the backend means. */
  async changeEmail(email: string, callback: string): Promise<string | undefined> {
    const session = await this.#signedIn();
    return this.#withLink("email", callback, (link) => signInService.changeEmail(session, email, link));
  }

  /** Trades what an opened mail link handed to this page for a session. Nothing when the learner did something else meanwhile. */
  async exchangeCode(code: string): Promise<SignInSession | undefined> {
    const secret = storedText(this.#verifierKey) ?? "";
    const [verifier, purpose] = secret.split("/");
    if (!verifier) throw new SignInError(undefined, "pkce_code_verifier_not_found");
    const exchange = async () => {
      const session = await signInService.exchangeCode(code, verifier);
      return purpose === "signup" ? this.#confirmed(session) : session;
    };
    return this.#open(exchange, { secret, isRecovery: purpose === "recovery" });
  }

  async signOut(): Promise<void> {
    this.#attempts += 1;
    const session = await this.#renewedSession().catch((error) => {
      // A page whose key is outdated can't end the session, only leave it.
      if (error instanceof SignInError && isRefusal(error)) return this.storedSession();
      throw error;
    });
    if (!session) return;
    await signInService.signOut(session);
    // Another tab may have signed somebody else in.
    if (this.storedSession()?.user.id === session.user.id) this.#forget();
  }

  /** For a learner whose account is gone, so that the backend has nothing to end. Nobody else is signed out. */
  signOutHere(userId: string): void {
    this.settleLeftLearner(userId);
    // Somebody else may be signing in, or wait for a mail.
    if (this.storedSession()?.user.id !== userId) return;
    this.#attempts += 1;
    localStorage.removeItem(this.#verifierKey);
    this.#forget(null);
  }

  /**
   * Anybody can sign up with a newcomer's address, and one confirmation counts for all: the account may have a stranger's
   * password. The mail is spent, so the learner comes in whatever the service says to this.
   */
  async #confirmed(session: SignInSession): Promise<SignInSession> {
    const newcomer = this.#newcomer;
    this.#newcomer = undefined;
    // The service writes addresses in small letters.
    if (newcomer && newcomer.email.toLowerCase() === session.user.email?.toLowerCase())
      await signInService.changePassword(session, newcomer.password).catch(() => undefined);
    return session;
  }

  async #signedIn(): Promise<SignInSession> {
    const session = await this.currentSession();
    if (!session) throw new SignInError(401);
    return session;
  }

  /** For a mail whose link only this browser can use. The secret behind it takes the place of the last one, whose link then fails. */
  async #withLink<Answer>(
    purpose: LinkPurpose,
    callback: string,
    ask: (link: MailLink) => Promise<Answer>,
  ): Promise<Answer> {
    const verifier = base64Url(crypto.getRandomValues(new Uint8Array(32)));
    const digest = await crypto.subtle.digest("SHA-256", new TextEncoder().encode(verifier));
    const previous = storedText(this.#verifierKey) ?? "";
    keep(this.#verifierKey, `${verifier}/${purpose}`);
    try {
      return await ask({ callback, challenge: base64Url(new Uint8Array(digest)) });
    } catch (error) {
      // The service has refused, so the last mail is still the one that counts.
      if (error instanceof SignInError && error.status !== undefined) localStorage.setItem(this.#verifierKey, previous);
      throw error;
    }
  }

  /** Only the latest attempt to change who is signed in counts. What an earlier one still brings is ended again. */
  async #open(
    ask: () => Promise<SignInSession | undefined>,
    link?: { secret: string; isRecovery: boolean },
  ): Promise<SignInSession | undefined> {
    this.#attempts += 1;
    const attempt = this.#attempts;
    const session = await ask();
    if (!session) return session;
    if (attempt !== this.#attempts) {
      signInService.signOut(session).catch(() => undefined);
      return undefined;
    }
    if (link?.isRecovery) keep(this.#recoveryKey, session.user.id);
    else localStorage.removeItem(this.#recoveryKey);
    // Another mail may have been asked for while this one's link was exchanged.
    if (!link || storedText(this.#verifierKey) === link.secret) localStorage.removeItem(this.#verifierKey);
    this.#store(session);
    this.hasEnded = false;
    this.#tell();
    return session;
  }

  /** Asks the backend once, for all who need it. Asking again is safe. */
  async #renewedSession(): Promise<SignInSession | null> {
    const session = this.storedSession();
    if (!session || isFresh(session)) return session;
    this.#renewal ??= this.#renew(session).finally(() => (this.#renewal = undefined));
    return this.#renewal;
  }

  async #renew({ refresh_token }: SignInSession): Promise<SignInSession | null> {
    const renewed = await signInService.refresh(refresh_token).catch((error) => {
      // The service's word about the token. Other refusals come from a gate on the way, or are about the page's outdated key.
      if (error instanceof SignInError && error.status === 400) return null;
      throw error;
    });
    // Otherwise somebody signed in or out meanwhile, here or in another tab.
    if (this.storedSession()?.refresh_token !== refresh_token) return this.storedSession();
    if (renewed) {
      this.#store(renewed);
      this.#tell();
    } else {
      this.hasEnded = true;
      this.#forget();
    }
    return renewed;
  }

  #store(session: SignInSession): void {
    keep(this.#storageKey, JSON.stringify(session));
  }

  #forget(left = this.storedSession()?.user.id ?? null): void {
    localStorage.removeItem(this.#recoveryKey);
    localStorage.removeItem(this.#storageKey);
    if (left !== null && this.leftLearner() === null) localStorage.setItem(this.#leftKey, left);
    this.#tell();
  }

  #tell(): void {
    const session = this.storedSession();
    for (const listener of this.#listeners) listener(session);
  }
}

/** On a full device nobody can sign in, and has to know why: everybody would blame the network. */
function keep(key: string, text: string): void {
  try {
    localStorage.setItem(key, text);
  } catch (cause) {
    throw new Error("登录状态无法保存，请检查设备存储后重试。", { cause });
  }
}

function isFresh({ expires_at }: SignInSession): boolean {
  return expires_at * 1000 - Date.now() > 60_000;
}

function base64Url(bytes: Uint8Array): string {
  return btoa(String.fromCharCode(...bytes)).replace(/[+/=]/g, (sign) => ({ "+": "-", "/": "_" })[sign] ?? "");
}
