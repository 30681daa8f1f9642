import { optional, record, text } from "../../domain/base/schema";
import { anyOfSignals } from "../../platform/anyOfSignals";
import { unlessAborted } from "../../platform/waiting";
import { jsonOf, type ServiceAnswer } from "../askService";
import { LearnerChangedError, learnerClientFor } from "./learnerClient";
import {
  currentLearningGeneration,
  knowsLearningGeneration,
  LearningSpaceClosedError,
  LearningSpaceRenewedError,
} from "./learnerGeneration";
import { askLearnerService, type LearnerRequest } from "./learnerService";
import type { SignInClient } from "./signInClient";

/** How one subject talks to the learner backend. */
export interface LearnerCaller {
  /** Milliseconds until the wait ends. */
  readonly deadline?: number;
  /** Sends the learning space's generation along, so that nothing old reaches a new space. */
  readonly sendsGeneration?: boolean;
  /** The parameter that names the learner, for procedures that check it. */
  readonly ownerParameter?: "p_expected_owner" | "p_expected_user_id";
  readonly failures: LearnerCallFailures;
}

/** A sentence for the learner, or what makes an error that the caller tells apart. */
type Failure = string | ((refusal: { readonly code: string; readonly message: string }) => Error);

/**
 * What goes wrong, by what it means. Whatever has no line of its own is `unconfirmed`: nobody knows whether the request took
 * effect, so it is repeated as it is, with its request id.
 */
export type LearnerCallFailures = { readonly unconfirmed: Failure } & {
  readonly [Kind in LearnerRpcErrorKind]?: Failure;
};

export type LearnerRpcErrorKind = (typeof kinds)[keyof typeof kinds] | "learnerChanged" | "unconfirmed";

const kinds = {
  P2001: "closed",
  P2002: "generation",
  /** A snapshot for an export has expired. */
  P2003: "expired",
  /** Another device or page wrote first. */
  "40001": "conflict",
  /** The session may not do this. */
  "42501": "identity",
  "54000": "limit",
  /** The service has switched it off. */
  "55000": "unavailable",
  "22023": "invalid",
  /** The courses come from another backend than the service expects. */
  TRN01: "source",
  /** The service doesn't know this version of the course yet. */
  "23503": "unregistered",
  /** Something else has to come first: a lesson, the money for an order. */
  "23514": "prerequisite",
} as const;

const refusal = record({ code: text(), message: optional(text()) });

const commonFailures: Partial<LearnerCallFailures> = {
  closed: () => new LearningSpaceClosedError(),
  generation: () => new LearningSpaceRenewedError(),
  learnerChanged: () => new LearnerChangedError(),
};

interface CallOptions {
  /** The caller's own wish to stop. The call then fails with its reason. */
  readonly signal?: AbortSignal | undefined;
  readonly headers?: Readonly<Record<string, string>>;
}

/**
 * Calls a procedure of the learner backend for a learner, once. The answer reaches the caller, who still has to check it, only
 * when the same learner is signed in and in the same learning space before and after.
 */
export function learnerCall(
  caller: LearnerCaller,
  userId: string,
  procedure: string,
  parameters: Readonly<Record<string, unknown>> = {},
  options?: CallOptions,
): Promise<unknown> {
  return exchange(caller, userId, options, (generation) => ({
    path: `rest/v1/rpc/${procedure}`,
    body: {
      ...parameters,
      ...(caller.ownerParameter && { [caller.ownerParameter]: userId }),
      ...(generation !== undefined && { p_generation: generation }),
    },
  }));
}

/** Reads the learner's rows of a table. `query` speaks the backend's language: `{ select: "revision", order: "revision.desc" }`. */
export async function learnerRows(
  caller: LearnerCaller,
  userId: string,
  table: string,
  query: Readonly<Record<string, string>>,
  options?: CallOptions,
): Promise<readonly unknown[]> {
  const search = new URLSearchParams({ ...query, owner_id: `eq.${userId}` });
  const rows = await exchange(caller, userId, options, () => ({ path: `rest/v1/${table}?${search}`, method: "GET" }));
  if (!Array.isArray(rows)) throw failureFor(caller, "unconfirmed");
  return rows;
}

async function exchange(
  caller: LearnerCaller,
  userId: string,
  { signal: wish, headers }: CallOptions = {},
  requestOf: (generation: number | undefined) => LearnerRequest,
): Promise<unknown> {
  wish?.throwIfAborted();
  const deadline = caller.deadline === undefined ? undefined : AbortSignal.timeout(caller.deadline);
  const signal = anyOfSignals(wish, deadline);
  const generation = caller.sendsGeneration ? currentLearningGeneration(userId) : undefined;
  const isPresumed = !knowsLearningGeneration(userId);

  const client = clientFor(caller, userId);
  // A new access token may take a while, and counts as part of the call.
  const session = await unlessAborted(client.currentSession(), signal).catch(() => undefined);
  wish?.throwIfAborted();
  clientFor(caller, userId);
  if (session?.user.id !== userId) throw failureFor(caller, "unconfirmed");

  const request = { ...requestOf(generation), token: session.access_token, headers, signal };
  const reply = await readReply(askLearnerService(request)).catch(() => undefined);
  wish?.throwIfAborted();
  // Where the token opens nothing any more, the account may be gone. The next token tells. A gate on the way says nothing of it.
  if (reply?.status === 401 || refusal(reply?.body)?.code === "42501") client.distrust(session);
  clientFor(caller, userId);
  if (!reply?.isSuccess) {
    const error = refusalFrom(caller, reply?.body);
    // Nothing on this device is older than the space. It just hasn't heard of it yet.
    throw isPresumed && error instanceof LearningSpaceRenewedError ? failureFor(caller, "unconfirmed") : error;
  }
  if (generation !== undefined && generation !== currentLearningGeneration(userId))
    throw new LearningSpaceRenewedError();
  return reply.body;
}

function clientFor(caller: LearnerCaller, userId: string): SignInClient {
  try {
    return learnerClientFor(userId);
  } catch (error) {
    throw error instanceof LearnerChangedError ? failureFor(caller, "learnerChanged") : error;
  }
}

async function readReply(asked: Promise<ServiceAnswer>) {
  const answer = await asked;
  return { isSuccess: answer.ok, status: answer.status, body: jsonOf(answer) };
}

function refusalFrom(caller: LearnerCaller, body: unknown): Error {
  const { code = "", message } = refusal(body) ?? {};
  const kind = Object.hasOwn(kinds, code) ? kinds[code as keyof typeof kinds] : "unconfirmed";
  return failureFor(caller, kind, { code, message });
}

function failureFor({ failures }: LearnerCaller, kind: LearnerRpcErrorKind, { code = "", message = "" } = {}): Error {
  const failure = failures[kind] ?? commonFailures[kind] ?? failures.unconfirmed;
  return typeof failure === "string" ? new Error(failure) : failure({ code, message });
}
