/** An answer other than success, in the form that client libraries read: an HTTP status and a body with a code. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: { code: string; message: string; [member: string]: unknown },
    readonly headers: Record<string, string> = {},
  ) {
    super(body.message);
  }

  toResponse(): Response {
    return Response.json(this.body, { status: this.status, headers: this.headers });
  }
}

export function restRefusal(status: number, code: string, message: string): Refusal {
  return new Refusal(status, { code, message, details: null, hint: null });
}

/** Sign-in clients of different ages look for the code and the text under different names. */
export function signInRefusal(status: number, code: string, message: string): Refusal {
  return new Refusal(status, { code, error_code: code, message, msg: message });
}

/**
 * What a database error becomes on the wire. Functions choose code and status themselves by raising the SQLSTATE `PGRST`
 * with the body as its message. Details stay here: they may quote other learners' rows.
 */
export function fromDatabaseError(error: unknown, signedIn: boolean): Refusal {
  const { code, message, detail } = error as { code?: unknown; message?: string; detail?: string };
  if (typeof code !== "string" || code.length !== 5 || message === undefined) throw error;
  if (code === "PGRST") {
    const { status, headers } = JSON.parse(detail ?? "{}") as { status: number; headers: Record<string, string> };
    return new Refusal(status, JSON.parse(message) as Refusal["body"], headers);
  }
  return restRefusal(statusOf(code, signedIn), code, message);
}

function statusOf(code: string, signedIn: boolean): number {
  if (code === "42501") return signedIn ? 403 : 401;
  if (code === "23503" || code === "23505") return 409;
  return /^(2|42|P0)/.test(code) ? 400 : 500;
}
