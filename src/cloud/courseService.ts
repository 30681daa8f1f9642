import { settings } from "../platform/settings/builtSettings";
import { askService, type ServiceAnswer, type ServiceRequest } from "./askService";
import { withRequestDiagnostics } from "./requestDiagnostics";

export interface CourseService {
  readonly origin: string;
  readonly key: string;
}

const { courseService: cache, courseServiceKey } = settings;

/** The course backend of this build. Nothing unless both its address and its public key can be used. */
export const courseService: CourseService | undefined =
  cache.project && courseServiceKey ? { origin: cache.project, key: courseServiceKey } : undefined;

const sendNoted = withRequestDiagnostics((...request) => fetch(...request), "cms");

/** Calls a procedure of the course backend, which never learns who asks. */
export function callCourseService(
  { origin, key }: CourseService,
  procedure: string,
  body: object,
  request: Pick<ServiceRequest, "signal" | "deadline" | "largestAnswer" | "send">,
): Promise<ServiceAnswer> {
  // Keys of this form are tokens as well, and some backends look for them there.
  const isToken = key.split(".").length === 3;
  const headers = { apikey: key, ...(isToken && { Authorization: `Bearer ${key}` }) };
  return askService(`${origin}/rest/v1/rpc/${procedure}`, {
    send: sendNoted,
    ...request,
    method: "POST",
    headers,
    body,
  });
}
