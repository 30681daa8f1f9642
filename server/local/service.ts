/**
 * One thing that the local server offers beside the page: a backend, the mail box, the market data, an optional service.
 * It knows nothing of sockets, so that tests call it directly.
 */
export interface LocalService {
  /** The first part of the paths that it answers, as `/learner/`. */
  path: `/${string}/`;
  /** The `https` origin that the application knows it by. The page turns requests for it into requests below `path`. */
  origin?: string;
  /** Changes with what it publishes. Browsers then forget what they keep of `origin`: they would hold on to what was taken back. */
  edition?: string;
  /**
   * Answers a request whose address holds only what follows `path`: `/learner/rest/v1/rpc/name` arrives as
   * `/rest/v1/rpc/name`. The header `x-forwarded-for` names the caller's network address, whatever the caller sent.
   */
  answer(request: Request): Response | Promise<Response>;
  /** Lets go of what must not be left open when the process ends. */
  close?(): Promise<void>;
}

/** A mail that a backend "sends": the local mail box shows it instead of delivering it. */
export interface Mail {
  to: string;
  subject: string;
  /** Plain text. Addresses in it become links. */
  text: string;
}

export type SendMail = (mail: Mail) => void | Promise<void>;
