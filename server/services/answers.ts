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
  ) {
    super(code);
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
    if (error instanceof ServiceRefusal) return answer(error.status, { error: { code: error.code } });
    console.error(`${request.method} ${new URL(request.url).pathname} failed:`, error);
    return answer(500, { error: { code: "FAILED" } });
  }
}

const fresh = { "cache-control": "no-store" };
