import { isPlainRecord } from "../../../src/domain/base/schema";
import type { LabTaskErrorCode, LabTaskScope } from "../../../src/domain/services/labTask";
import type { Database, Query } from "../../database";
import { digestOf } from "../../digest";
import { ServiceRefusal } from "../answers";

/** A backend under the address and with the public key that the application is built with. */
export interface Backend {
  address: string;
  key: string;
}

/** A refusal that devices have a sentence for. */
export class LabRefusal extends ServiceRefusal<LabTaskErrorCode> {}

/** Lets a learner's requests into their own learning space, and nobody else's. */
export class LearningSpaces {
  /** Whose tokens they are, for a minute: a page asks every second. */
  readonly #known = new Map<string, { userId: string; until: number }>();

  constructor(
    private readonly database: Database,
    private readonly backend: Backend,
    private readonly send: typeof fetch,
  ) {}

  /** The space that a request is for. Whether it is still open shows when it is entered. */
  async scopeOf({ headers }: Request): Promise<LabTaskScope> {
    const userId = await this.#userOf(headers.get("authorization") ?? "");
    if (userId !== headers.get("x-tarnel-lab-owner")) throw new LabRefusal(409, "AUTH_CHANGED");
    const generation = Number(headers.get("x-tarnel-lab-generation") ?? Number.NaN);
    return { projectUrl: this.backend.address, userId, generation, identityKind: "learner" };
  }

  /** One transaction in the space. To write, a request has to be the only one there. */
  async enter<T>(
    { userId, generation }: LabTaskScope,
    mode: "read" | "write",
    work: (query: Query) => Promise<T>,
  ): Promise<T> {
    try {
      return await this.database.transaction(async (query) => {
        await query("select set_config('request.jwt.claims', $1, true)", [JSON.stringify({ sub: userId })]);
        const [space] = await query<{ generation: number; closed: boolean }>(
          `select generation, closed from ${mode === "read" ? "app.look_in()" : "app.enter()"}`,
        );
        if (space!.closed || space!.generation !== generation) throw new LabRefusal(409, "STALE_GENERATION");
        return work(query);
      });
    } catch (error) {
      throw error instanceof LabRefusal ? error : refusalOf(error);
    }
  }

  async #userOf(authorization: string): Promise<string> {
    const token = digestOf(authorization);
    const known = this.#known.get(token);
    if (known && known.until > Date.now()) return known.userId;
    const headers = { authorization, apikey: this.backend.key };
    const answer = await this.send(`${this.backend.address}/auth/v1/user`, {
      headers,
      signal: AbortSignal.timeout(8_000),
    }).catch((error) => {
      throw new LabRefusal(503, "STORAGE_UNAVAILABLE", error);
    });
    if (answer.status >= 500)
      throw new LabRefusal(503, "STORAGE_UNAVAILABLE", `The learner backend answered ${answer.status}.`);
    const user: unknown = answer.ok ? await answer.json() : undefined;
    if (!isPlainRecord(user) || typeof user.id !== "string") throw new LabRefusal(401, "AUTH_REQUIRED");
    for (const [old, { until }] of this.#known) if (until <= Date.now()) this.#known.delete(old);
    this.#known.set(token, { userId: user.id, until: Date.now() + 60_000 });
    return user.id;
  }
}

/** The rules of the learner backend give their reason as JSON. */
function refusalOf(error: unknown): LabRefusal {
  const { code, message = "" } = error as { code?: unknown; message?: string };
  if (code === "PGRST" && message.includes('"42501"')) return new LabRefusal(403, "FORBIDDEN");
  if (code === "PGRST" && message.includes('"54000"')) return new LabRefusal(429, "QUOTA_EXCEEDED");
  return new LabRefusal(503, "STORAGE_UNAVAILABLE", error);
}
