import { logReason } from "./logReason";

/** Phones and pages of other origins may ask: what counts is the token, which no browser sends by itself. */
const openToAll = {
  "access-control-allow-origin": "*",
  "access-control-allow-methods": "GET, POST, DELETE",
  "access-control-allow-headers": "authorization, content-type, x-tarnel-lab-generation, x-tarnel-lab-owner",
  "access-control-max-age": "7200",
};

/** A refusal whose code the application has a sentence for. */
export class ServiceRefusal<Code extends string = string> extends Error {
  constructor(
    readonly status: number,
    readonly code: Code,
    /** For the operator, when the service can't do what it should. */
    cause?: unknown,
  ) {
    super(code, { cause });
  }
}

/** Turns what a service gives, or throws, into its answer. */
export async function answerFor(request: Request, work: () => Promise<object | Response>): Promise<Response> {
  if (request.method === "OPTIONS") return new Response(null, { status: 204, headers: openToAll });
  const answer = (status: number, body: object) => Response.json(body, { status, headers: { ...openToAll, ...fresh } });
  try {
    const result = await work();
    if (!(result instanceof Response)) return answer(200, result);
    for (const [name, value] of Object.entries(openToAll)) result.headers.set(name, value);
    return result;
  } catch (error) {
    const { status, code, cause } = error instanceof ServiceRefusal ? error : new ServiceRefusal(500, "FAILED", error);
    if (cause !== undefined) logReason(code, cause);
    return answer(status, { error: { code } });
  }
}

const fresh = { "cache-control": "no-store" };
