import { settings } from "../../platform/settings/builtSettings";
import { fetchWithDeadline } from "../fetchWithDeadline";
import { withRequestDiagnostics } from "../requestDiagnostics";

export interface LearnerRequest {
  /** Below the backend's address: `auth/v1/…`, `rest/v1/…` or `functions/v1/…`. */
  readonly path: string;
  readonly method?: "GET" | "POST" | "PUT";
  readonly body?: object;
  /** The access token of whoever asks. */
  readonly token?: string | undefined;
  readonly headers?: Readonly<Record<string, string>> | undefined;
  readonly signal?: AbortSignal | undefined;
}

const { learnerService } = settings;
const send = withRequestDiagnostics(fetchWithDeadline, "learner");

/** Sends a request to the learner backend, once. Only builds with one get here. */
export function askLearnerService({ path, method = "POST", body, token, ...request }: LearnerRequest) {
  if (!learnerService) throw new Error("学习者服务尚未配置。");
  const headers = new Headers({
    apikey: learnerService.key,
    "x-client-info": "tarnel-learner-app",
    ...(token !== undefined && { Authorization: `Bearer ${token}` }),
    ...(body && { "Content-Type": "application/json" }),
    ...request.headers,
  });
  // The backend counts study days where the learner lives.
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
  if (path.startsWith("rest/v1/") && timeZone) headers.set("x-tarnel-course-time-zone", timeZone);
  return send(new URL(path, learnerService.address), {
    method,
    headers,
    body: body ? JSON.stringify(body) : null,
    signal: request.signal ?? null,
  });
}
