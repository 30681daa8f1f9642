import { randomBytes, randomUUID } from "node:crypto";
import { parsedRecord } from "../../../src/domain/base/parsedRecord";
import { deleteAccount } from "../../learner/deleteAccount";
import { readBody } from "../../services/readBody";
import type { Database } from "../../database";
import type { SendMail } from "../service";
import { type AccessClaims, readAccessToken } from "./accessToken";
import { Refusal, restRefusal } from "./refusal";
import { openRestLayer, followSettableClock } from "./rest";
import { SignIn } from "./signIn/signIn";
import { Wire } from "./wire";

export interface LearnerGatewayOptions {
  /** With the migrations of the learner backend and of this gateway applied. */
  database: Database;
  /** The address of this gateway as browsers reach it, for the links in mails. */
  address: string;
  /** The pages that may receive what an opened link brings. The first one stands in for any other. */
  callbackAddresses: readonly [string, ...string[]];
  /** Pages of other origins that may use the gateway. */
  appOrigins?: readonly string[];
  /** The public key that clients name the project by. */
  publishableKey: string;
  sendMail: SendMail;
  /** For tests and journeys: another time than the real one, and faults on the way. */
  clock?: () => number;
  wire?: Wire;
}

export interface LearnerGateway {
  answer: (request: Request) => Promise<Response>;
  /** The learner behind a request to a service that is sent the same token. Throws a `Refusal` for a bad one. */
  learnerOf: (request: Request) => AccessClaims | undefined;
}

export const gatewayMigrations = new URL("migrations/", import.meta.url);

const largestBody = 2 ** 20;

/**
 * Sign-in, records and the account's deletion under one address, in the form in which hosted services offer them, so that
 * the application can't tell the difference.
 */
export async function openLearnerGateway(options: LearnerGatewayOptions): Promise<LearnerGateway> {
  const { database, clock, publishableKey, appOrigins = [], wire = new Wire() } = options;
  if (clock) await followSettableClock(database);
  const now = clock ?? Date.now;
  const key = await signingKey(database);
  /** Lets server functions delete users. They run in this process, so it can be new each time. */
  const secretKey = randomBytes(32).toString("base64url");
  const signIn = new SignIn({ ...options, key, clock: now });
  const rest = await openRestLayer(database, clock);

  function learnerOf(request: Request): AccessClaims | undefined {
    const token = /^Bearer (.+)$/i.exec(request.headers.get("authorization") ?? "")?.[1];
    const isLearner = token !== undefined && token !== publishableKey && token !== secretKey;
    return isLearner ? readAccessToken(token, key, now()) : undefined;
  }

  async function handle(request: Request): Promise<Response> {
    const url = new URL(request.url);
    const { method, headers } = request;
    const body = await readBody(request, largestBody);
    if (!body) throw restRefusal(413, "54000", "The request is too large.");
    const text = new TextDecoder().decode(body);
    const fromMail = method === "GET" && url.pathname === "/auth/v1/verify";
    const isOperator = headers.get("apikey") === secretKey;
    if (!fromMail && !isOperator && headers.get("apikey") !== publishableKey)
      throw restRefusal(401, "no_api_key", "The request doesn't name the project by its key.");
    const claims = learnerOf(request);
    if (url.pathname.startsWith("/rest/v1/")) return rest(request, text, claims);

    const network = headers.get("x-forwarded-for") ?? "";
    const call = { url, method, claims, network, body: parsedRecord(text) };
    const [, userId] = /^\/auth\/v1\/admin\/users\/([\da-f-]{36})$/.exec(url.pathname) ?? [];
    if (userId && isOperator) return method === "DELETE" ? signIn.deleteUser(userId) : signIn.findUser(userId);
    if (url.pathname.startsWith("/auth/v1/")) return signIn.answer(call);
    if (method === "POST" && url.pathname === "/functions/v1/delete-learner-account") {
      const project = { address: url.origin, publishableKey, secretKey };
      const sent = new Request(url, { method, headers, body: text });
      return deleteAccount(sent, project, (...asked) => answer(new Request(...asked)));
    }
    throw restRefusal(404, "PGRST125", "There is nothing at this address.");
  }

  async function answer(request: Request): Promise<Response> {
    const id = randomUUID();
    let response: Response;
    try {
      response = request.method === "OPTIONS" ? new Response(null, { status: 204 }) : await handle(request);
    } catch (error) {
      // Without the other members of a database error: they quote rows and values, such as hashes of passwords.
      if (!(error instanceof Refusal)) console.error(`Request ${id} failed:`, (error as Error).stack);
      response = (error instanceof Refusal ? error : restRefusal(500, "XX000", "The server failed.")).toResponse();
    }
    response.headers.set("x-tarnel-request-id", id);
    const origin = request.headers.get("origin");
    if (origin !== null && appOrigins.includes(origin)) allowOrigin(response.headers, origin);
    return response;
  }

  return { learnerOf, answer: (request) => wire.carry(request, answer) };
}

function allowOrigin(headers: Headers, origin: string): void {
  headers.set("vary", "origin");
  headers.set("access-control-allow-origin", origin);
  headers.set("access-control-allow-methods", "GET, POST, PUT");
  headers.set(
    "access-control-allow-headers",
    "accept, accept-profile, apikey, authorization, content-profile, content-type, prefer, x-client-info, x-supabase-api-version, x-tarnel-course-time-zone, x-tarnel-course-version, x-tarnel-device-time",
  );
  headers.set("access-control-expose-headers", "x-tarnel-request-id");
  headers.set("access-control-max-age", "7200");
}

/** Made once and kept with the accounts, so that sessions survive a restart. */
function signingKey(database: Database): Promise<string> {
  return database.transaction(async (query) => {
    await query("insert into learner_auth.signing_key (key) values ($1) on conflict do nothing", [
      randomBytes(32).toString("base64url"),
    ]);
    const [row] = await query<{ key: string }>("select key from learner_auth.signing_key");
    return row!.key;
  });
}
