import { settings } from "../../platform/settings/builtSettings";
import { askService, type ServiceAnswer } from "../askService";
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
const send = withRequestDiagnostics((...request) => fetch(...request), "learner");
const usualDeadline = 30_000;

/** Sends a request to the learner backend, once. Only builds with one get here. */
export function askLearnerService({
  path,
  method = "POST",
  body,
  token,
  headers,
  signal,
}: LearnerRequest): Promise<ServiceAnswer> {
  if (!learnerService) throw new Error("学习者服务尚未配置。");
  // The backend counts study days where the learner lives.
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
  return askService(new URL(path, learnerService.address), {
    method,
    headers: {
      apikey: learnerService.key,
      "x-client-info": "tarnel-learner-app",
      ...(token !== undefined && { Authorization: `Bearer ${token}` }),
      ...headers,
      ...(path.startsWith("rest/v1/") && timeZone && { "x-tarnel-course-time-zone": timeZone }),
    },
    body,
    signal,
    deadline: usualDeadline,
    // Hosts may keep a preview behind a password of their own.
    credentials: "same-origin",
    send,
  });
}
