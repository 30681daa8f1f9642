import type { BrowserContext, Route } from "@playwright/test";
import { type Database, learnerMigrations, migrate, openEmbeddedDatabase } from "../server/local/database";
import { demonstrationKey, demonstrationOrigins } from "../server/local/demonstration";
import { gatewayMigrations, type LearnerGateway, openLearnerGateway } from "../server/local/gateway/learnerGateway";
import type { Mail } from "../server/local/service";

/** A learner backend in the test itself, for journeys on which time passes. */
export class LearnerBackend {
  /** How far its clock is ahead of the pages' clocks, in milliseconds. */
  ahead = 0;
  readonly #mails: Mail[] = [];
  #database!: Database;
  #gateway!: LearnerGateway;

  async open(pageOrigin: string): Promise<void> {
    this.#database = await openEmbeddedDatabase();
    await migrate(this.#database, learnerMigrations, gatewayMigrations);
    this.#gateway = await openLearnerGateway({
      database: this.#database,
      address: demonstrationOrigins.learner,
      callbackAddresses: [`${pageOrigin}/account`],
      appOrigins: [pageOrigin],
      publishableKey: demonstrationKey,
      sendMail: (mail) => void this.#mails.push(mail),
      clock: () => Date.now() + this.ahead,
    });
  }

  close(): Promise<void> {
    return this.#database.close();
  }

  /** Lets the pages of a browser profile use this backend instead of their own server's. */
  async connect(context: BrowserContext): Promise<void> {
    await context.route(`${demonstrationOrigins.learner}/**`, (route) => this.#carry(route));
    await context.route("**/local/page.js", (route) => route.fulfill({ contentType: "text/javascript", body: "" }));
  }

  async signUp(email: string, password: string): Promise<void> {
    await this.#ask("signup", { email, password });
    await this.#ask("verify", { type: "email", email, token: this.mailTo(email).code });
  }

  /** The last one. */
  mailTo(address: string): { code: string; link: string } {
    const text = this.#mails.findLast(({ to }) => to === address)?.text ?? "";
    const [code = ""] = /\b\d{8}\b/.exec(text) ?? [];
    const [link = ""] = /https:\S+/.exec(text) ?? [];
    return { code, link };
  }

  async #ask(operation: string, body: object): Promise<void> {
    const headers = { apikey: demonstrationKey, "content-type": "application/json" };
    const url = `${demonstrationOrigins.learner}/auth/v1/${operation}`;
    await this.#gateway.answer(new Request(url, { method: "POST", headers, body: JSON.stringify(body) }));
  }

  async #carry(route: Route): Promise<void> {
    const request = route.request();
    const init = { method: request.method(), headers: request.headers(), body: request.postData() };
    const response = await this.#gateway.answer(new Request(request.url(), init));
    const { status, headers } = response;
    await route.fulfill({ status, headers: Object.fromEntries(headers), body: await response.text() });
  }
}
