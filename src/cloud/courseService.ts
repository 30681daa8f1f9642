import { settings } from "../platform/settings/builtSettings";
import { withRequestDiagnostics } from "./requestDiagnostics";

export interface CourseService {
  readonly origin: string;
  readonly key: string;
}

const { courseService: cache, courseServiceKey } = settings;

/** The course backend of this build. Nothing unless both its address and its public key can be used. */
export const courseService: CourseService | undefined =
  cache.project && courseServiceKey ? { origin: cache.project, key: courseServiceKey } : undefined;

const send = withRequestDiagnostics((...request) => fetch(...request), "cms");

/** Calls a procedure of the course backend, which never learns who asks. */
export function callCourseService(
  { origin, key }: CourseService,
  procedure: string,
  body: object,
  signal: AbortSignal,
): Promise<Response> {
  // Keys of this form are tokens as well, and some backends look for them there.
  const isToken = key.split(".").length === 3;
  return send(`${origin}/rest/v1/rpc/${procedure}`, {
    method: "POST",
    headers: { apikey: key, "Content-Type": "application/json", ...(isToken && { Authorization: `Bearer ${key}` }) },
    body: JSON.stringify(body),
    signal,
    redirect: "error",
    credentials: "omit",
    cache: "no-store",
    referrerPolicy: "no-referrer",
  });
}
