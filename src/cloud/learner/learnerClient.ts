import { settings } from "../../platform/settings/builtSettings";
import { serviceRecorder } from "../requestDiagnostics";
import { SignInClient } from "./signInClient";
import type { SignInSession } from "./signInService";

/** Names the learner backend in storage keys and records. Empty in builds without one. */
export const learnerProjectUrl = settings.learnerService?.address ?? "";

/** Nothing in builds without a learner backend. */
export const learnerBackendClient: SignInClient | undefined = settings.learnerService
  ? new SignInClient(`tarnel-learner-auth-v1:${encodeURIComponent(learnerProjectUrl)}`)
  : undefined;

const noteIdentity = (session: SignInSession | null) =>
  serviceRecorder.bind(`${learnerProjectUrl}:${session?.user.id ?? "guest"}`);
if (learnerBackendClient) noteIdentity(learnerBackendClient.storedSession());
learnerBackendClient?.subscribe(noteIdentity);

/** Another learner is signed in than the one whose records a request is about. */
export class LearnerChangedError extends Error {
  constructor() {
    super("学习者身份已改变，未向其他账号提交资料。");
  }
}

/** Throws unless this learner is signed in. Another tab may have changed that at any moment. */
export function learnerClientFor(userId: string): SignInClient {
  if (!learnerBackendClient) throw new Error("学习者服务尚未配置。");
  if (learnerBackendClient.storedSession()?.user.id !== userId) throw new LearnerChangedError();
  return learnerBackendClient;
}
