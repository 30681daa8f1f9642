import { readJson } from "../domain/base/readJson";
import { isPlainRecord } from "../domain/base/schema";
import { anyOfSignals } from "../platform/anyOfSignals";

export interface ServiceRequest {
  readonly method?: "GET" | "POST" | "PUT" | "DELETE";
  /** Goes out as JSON. */
  readonly body?: object | undefined;
  readonly headers?: Readonly<Record<string, string>> | undefined;
  /** Cookies go nowhere, unless the service wants those of its own origin. */
  readonly credentials?: "same-origin";
  /** Refused otherwise: nobody knows who would get the request. */
  readonly mayBeRedirected?: boolean;
  /** Milliseconds until the whole answer must be there. */
  readonly deadline?: number | undefined;
  /** Milliseconds in which nothing arrives. For large files, which take their time on a slow line. */
  readonly patience?: number;
  /** In bytes. */
  readonly largestAnswer?: number;
  /** The caller's own wish to stop. The request then fails with its reason. */
  readonly signal?: AbortSignal | undefined;
  /** For requests that are noted. */
  readonly send?: typeof fetch;
}

export interface ServiceAnswer {
  readonly ok: boolean;
  readonly status: number;
  /** The media type, without its parameters. */
  readonly type: string;
  readonly bytes: Uint8Array<ArrayBuffer>;
}

type ServiceFault =
  /** Nobody could be reached, or the request would have been redirected. */
  | "network"
  | "timeout"
  /** The status says no. */
  | "refused"
  | "tooLarge"
  /** No JSON. */
  | "unreadable";

/** Why a service has no answer. Its callers have the sentences for learners. */
export class ServiceError extends Error {
  override readonly name = "ServiceError";

  constructor(
    readonly fault: ServiceFault,
    /** Of a refusal, with the code that the service gave for it. */
    readonly status?: number,
    readonly code?: string,
  ) {
    super(`Service: ${[fault, status, code].filter((part) => part !== undefined).join(" ")}`);
  }
}

/** Asks once. The answer is there in whole, whatever its status; anything else is a `ServiceError`. */
export async function askService(address: string | URL, request: ServiceRequest): Promise<ServiceAnswer> {
  const { method = "GET", body, headers, credentials = "omit", deadline, patience, largestAnswer, signal } = request;
  const { send = (...call) => fetch(...call), mayBeRedirected = false } = request;
  signal?.throwIfAborted();
  const over = new AbortController();
  const giveUp = () => over.abort(new DOMException("The service took too long.", "TimeoutError"));
  const timer = deadline === undefined ? undefined : setTimeout(giveUp, deadline);
  let silence: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    clearTimeout(silence);
    if (patience !== undefined) silence = setTimeout(giveUp, patience);
  };
  wait();
  try {
    const response = await send(address, {
      method,
      headers: { ...(body && { "Content-Type": "application/json" }), ...headers },
      body: body ? JSON.stringify(body) : null,
      signal: anyOfSignals(signal, over.signal),
      redirect: mayBeRedirected ? "follow" : "error",
      credentials,
      cache: "no-store",
      referrerPolicy: "no-referrer",
    });
    const [type = ""] = (response.headers.get("Content-Type") ?? "").split(";");
    const bytes = await readBody(response, largestAnswer, wait);
    return { ok: response.ok, status: response.status, type: type.trim().toLowerCase(), bytes };
  } catch (error) {
    signal?.throwIfAborted();
    if (over.signal.aborted) throw new ServiceError("timeout");
    throw error instanceof ServiceError ? error : new ServiceError("network");
  } finally {
    clearTimeout(timer);
    clearTimeout(silence);
    // What is too large goes on arriving otherwise.
    over.abort();
  }
}

/** Asks once, for JSON. A refusal is a `ServiceError`, too. */
export async function askForJson(address: string | URL, request: ServiceRequest): Promise<unknown> {
  const answer = await askService(address, request);
  if (!answer.ok) throw new ServiceError("refused", answer.status, refusalCode(answer));
  return jsonOf(answer);
}

export function jsonOf(answer: ServiceAnswer): unknown {
  const content = jsonIfAny(answer);
  if (content === undefined) throw new ServiceError("unreadable");
  return content;
}

export function jsonIfAny({ bytes }: ServiceAnswer): unknown {
  try {
    return readJson(new TextDecoder("utf-8", { fatal: true }).decode(bytes));
  } catch {
    return undefined;
  }
}

/** Databases put it at the top, services of this house below `error`. */
export function refusalCode(answer: ServiceAnswer): string | undefined {
  const body = jsonIfAny(answer);
  const refusal = isPlainRecord(body) && isPlainRecord(body.error) ? body.error : body;
  return isPlainRecord(refusal) && typeof refusal.code === "string" ? refusal.code : undefined;
}

/** The words of a refusal are worth nothing when there are too many of them. */
async function readBody(response: Response, largest = Number.POSITIVE_INFINITY, heard: () => void) {
  const parts: Uint8Array<ArrayBuffer>[] = [];
  let size = 0;
  const reader = response.body?.getReader();
  for (let part = await reader?.read(); part && !part.done; part = await reader?.read()) {
    heard();
    size += part.value.length;
    if (size > largest && response.ok) throw new ServiceError("tooLarge");
    if (size > largest) return new Uint8Array();
    parts.push(part.value);
  }
  const bytes = new Uint8Array(size);
  let end = 0;
  for (const part of parts) {
    bytes.set(part, end);
    end += part.length;
  }
  return bytes;
}
