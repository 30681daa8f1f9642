import { LiveValue } from "../../platform/liveValue";
import { phone } from "../../platform/phone";
import { resetGuestEntryJourney } from "../../state/questionnaire/guestEntry";
import type { SignInClient } from "../learner/signInClient";
import { SignInError, type SignInSession } from "../learner/signInService";
import { dedupeCodeExchange, listenForAuthDeepLinks } from "./appLinks";
import { emailLinkErrorRoute, invalidLinkRoute } from "./emailLinks";

export interface SessionState {
  readonly session: SignInSession | null;
  /** The learner came by a mail for a forgotten password, and chooses a new one before anything else. */
  readonly recovery: boolean;
  /** False while nobody knows yet who is here. */
  readonly ready: boolean;
  /** Why that isn't known, or why a mail link did nothing for the learner who is here; empty while all is well. */
  readonly error: string;
}

type OpenPage = (path: string) => Promise<void>;
/** What an opened mail link turns into. */
type LinkExchange = Promise<SignInSession | undefined>;

const patience = 15_000;
const nobodyYet: SessionState = { session: null, recovery: false, ready: false, error: "" };

/** Finds out who is using this page, and follows whoever signs in or out, here or in another tab. */
export class SessionKeeper {
  readonly state: LiveValue<SessionState>;
  readonly #client: SignInClient;
  #openPage: OpenPage = async () => {};
  #pageLink: LinkExchange | undefined;
  /** Rises with everything that happens. What began in an earlier turn is out of date. */
  #turn = 0;
  #isRestoring = false;
  /** A learner has signed out, and whoever comes next begins with the questionnaire. */
  #owesQuestionnaire = false;

  /** `pageLink`: the mail link that the page was opened with. */
  constructor(client: SignInClient, pageLink?: LinkExchange) {
    this.#client = client;
    this.#pageLink = pageLink;
    // Mostly the device knows, and the first screen is a page at once.
    const session = pageLink ? undefined : client.knownSession();
    this.state = new LiveValue(session === undefined ? nobodyYet : this.#stateOf(session));
    // Whoever waits for it may come later.
    pageLink?.catch(() => undefined);
  }

  /** Gives the function that ends it. */
  start(openPage: OpenPage): () => void {
    this.#openPage = openPage;
    const endEvents = this.#client.subscribe((session) => this.#follow(session));
    const endLinks = this.#followAppLinks();
    if (!this.#isKnown()) void this.retry();
    return () => {
      this.#turn += 1;
      endEvents();
      endLinks?.();
    };
  }

  /** Another tab may have changed who is here before this page began to listen. */
  #isKnown(): boolean {
    const { ready, session } = this.state.get();
    return ready && session?.access_token === this.#client.storedSession()?.access_token;
  }

  async retry(): Promise<void> {
    await (this.#owesQuestionnaire ? this.#openQuestionnaire() : this.#restore());
  }

  async #restore(
    link = this.#pageLink,
    linkFailure = "学习者会话暂时无法恢复，请检查网络；原有本机资料未删除。",
  ): Promise<void> {
    const isCurrent = this.#begin();
    this.#isRestoring = true;
    const timer = setTimeout(() => {
      if (isCurrent()) this.#fail("学习者会话恢复超时，请检查连接后重试；本机资料保持。");
    }, patience);
    try {
      const address = location.href;
      const path = await this.#pathAfter(link);
      await this.#client.restoredSession();
      if (!isCurrent()) return;
      if (path !== undefined && location.href === address) await this.#openPage(path);
      if (isCurrent()) this.#show(this.#client.storedSession());
    } catch (error) {
      if (isCurrent()) this.#fail(error instanceof SignInError ? linkFailure : messageOf(error));
    } finally {
      clearTimeout(timer);
    }
  }

  /**
   * Where a mail link leads: into learning, or to the page that says why it didn't work. Whoever recovers the password stays, and
   * so does a learner who is here already.
   */
  async #pathAfter(link: LinkExchange | undefined, learner?: SignInSession): Promise<string | undefined> {
    try {
      const session = await link;
      const hasCome = session && session.user.id !== learner?.user.id && !this.#client.isRecovering(session);
      return hasCome ? "/learn" : undefined;
    } catch (error) {
      const path = error instanceof SignInError ? emailLinkErrorRoute(error.code) : undefined;
      if (path === undefined) throw error;
      return path;
    } finally {
      if (this.#pageLink === link) this.#pageLink = undefined;
    }
  }

  #followAppLinks(): (() => void) | undefined {
    const app = phone()?.app;
    const failure = "学习者登录链接无法恢复，请重新发送；本机资料保持。";
    const exchange = dedupeCodeExchange((code) => this.#client.exchangeCode(code));
    return (
      app &&
      listenForAuthDeepLinks(
        app,
        (code) => this.#openLink(exchange(code), failure),
        (isExpired) => (isExpired ? void this.#openPage(invalidLinkRoute) : this.#failLink(failure)),
      )
    );
  }

  /** Somebody who is learning goes on, unless the link is for somebody else. The client tells of the new session. */
  async #openLink(link: LinkExchange, failure: string): Promise<void> {
    const { session: learner, recovery } = this.state.get();
    if (!learner || recovery) {
      await this.#restore(link, failure);
      return;
    }
    this.state.set({ ...this.state.get(), error: "" });
    try {
      const path = await this.#pathAfter(link, learner);
      if (path !== undefined) await this.#openPage(path);
    } catch {
      this.#failLink(failure);
    }
  }

  #failLink(error: string): void {
    const current = this.state.get();
    if (current.session) this.state.set({ ...current, error });
    else this.#fail(error);
  }

  #follow(session: SignInSession | null): void {
    // Restoring ends with a look at who is signed in by then.
    if (this.#isRestoring) return;
    const before = this.state.get();
    if (session || !before.session || before.recovery) this.#show(session);
    else void this.#openQuestionnaire();
  }

  async #openQuestionnaire(): Promise<void> {
    const isCurrent = this.#begin();
    this.#owesQuestionnaire = true;
    try {
      await resetGuestEntryJourney();
      if (!isCurrent()) return;
      await this.#openPage("/onboarding");
      if (isCurrent()) this.#show(null);
    } catch {
      if (isCurrent()) this.#fail("尚未打开问卷，请重试。账号学习记录已保留。");
    }
  }

  /** Nobody is shown until it is known who is here. */
  #begin(): () => boolean {
    this.#turn += 1;
    const turn = this.#turn;
    this.state.set(nobodyYet);
    return () => turn === this.#turn;
  }

  #show(session: SignInSession | null): void {
    this.#end(this.#stateOf(session));
    this.#owesQuestionnaire = false;
  }

  #stateOf(session: SignInSession | null): SessionState {
    return { session, recovery: session !== null && this.#client.isRecovering(session), ready: true, error: "" };
  }

  #fail(error: string): void {
    this.#end({ ...nobodyYet, error });
  }

  #end(state: SessionState): void {
    this.#turn += 1;
    this.#isRestoring = false;
    this.state.set(state);
  }
}

function messageOf(error: unknown): string {
  return (error instanceof Error && error.message) || "会话恢复失败，请重试。";
}
