import { newRecordId } from "../domain/base/ids";
import { LiveValue } from "../platform/liveValue";

type Area = "auth" | "media" | "sync" | "cms" | "tools" | "ui" | "service";
/** The backend that a request goes to: for courses, for optional tools, for learners. */
type ServiceKind = "cms" | "tools" | "learner";

export interface RequestDiagnosticEvent {
  readonly id: string;
  readonly area: Area;
  readonly outcome: "ok" | "http-error" | "timeout" | "canceled" | "network" | "module-error";
  readonly durationMs: number;
  /** Only with an answer, like the id that the server gave the request. */
  readonly status?: number;
  readonly serverRequestId?: string | null;
}

interface Diagnostics {
  /** Oldest first. */
  readonly events: readonly RequestDiagnosticEvent[];
  /** How many older ones made room. */
  readonly dropped: number;
}

const maxEvents = 100;
const syncProcedure = /learner_learning|learning_event|learner_(preference|data|profile|export)/;
const empty: Diagnostics = { events: [], dropped: 0 };

/** What happened to the last requests, for a learner who asks for help. It stays in memory and belongs to one identity. */
class DiagnosticsRecorder {
  readonly #recorded = new LiveValue(empty);
  #identity: string | undefined;

  readonly snapshot = this.#recorded.get;
  readonly subscribe = this.#recorded.subscribe;

  bind(identity: string): void {
    if (identity !== this.#identity) this.clear();
    this.#identity = identity;
  }

  clear(): void {
    this.#recorded.set(empty);
  }

  /** Takes the event of something that begins now. What another identity began isn't noted any more. */
  begin(): (event: Omit<RequestDiagnosticEvent, "id">) => void {
    const identity = this.#identity;
    return (event) => {
      if (identity !== this.#identity) return;
      const { events, dropped } = this.#recorded.get();
      const excess = events.length < maxEvents ? 0 : 1;
      const latest = [...events.slice(excess), { id: newRecordId(), ...event }];
      this.#recorded.set({ events: latest, dropped: dropped + excess });
    };
  }
}

export const serviceRecorder = new DiagnosticsRecorder();

export function withRequestDiagnostics(send: typeof fetch, kind: ServiceKind): typeof fetch {
  return async (input, init) => {
    const note = serviceRecorder.begin();
    const area = classifyRequestArea(input, kind);
    const start = performance.now();
    const elapsed = () => Math.round(performance.now() - start);
    try {
      const response = await send(input, init);
      const { ok, status, headers } = response;
      const serverRequestId = headers.get("x-tarnel-request-id") ?? headers.get("sb-request-id");
      note({ area, outcome: ok ? "ok" : "http-error", durationMs: elapsed(), status, serverRequestId });
      return response;
    } catch (error) {
      note({ area, outcome: failureOf(error), durationMs: elapsed() });
      throw error;
    }
  };
}

/** Notes that a part of the application couldn't be loaded. */
export function recordModuleError(): void {
  serviceRecorder.begin()({ area: "ui", outcome: "module-error", durationMs: 0 });
}

function classifyRequestArea(input: RequestInfo | URL, kind: ServiceKind): Area {
  if (kind === "tools") return "tools";
  const { pathname } = new URL(input instanceof Request ? input.url : input, location.origin);
  if (pathname.startsWith("/auth/")) return "auth";
  if (pathname.startsWith("/storage/")) return "media";
  if (syncProcedure.test(pathname)) return "sync";
  return kind === "cms" ? "cms" : "service";
}

function failureOf(error: unknown): RequestDiagnosticEvent["outcome"] {
  const name = error instanceof Error ? error.name : undefined;
  if (name === "TimeoutError") return "timeout";
  return name === "AbortError" ? "canceled" : "network";
}
