import { anyOfSignals } from "../../platform/anyOfSignals";
import { unlessAborted } from "../../platform/waiting";
import { askService, type ServiceAnswer, ServiceError, type ServiceRequest } from "../askService";
import { learnerBackendClient } from "../learner/learnerClient";

type TokenRequest = ServiceRequest & {
  readonly deadline: number;
  /** Whose token it has to be. Without one nothing is sent. */
  readonly userId?: string;
};

/**
 * Asks an optional service in the name of whoever is signed in. A new token may take a while, and counts as part of the request.
 * One that the service refuses is renewed once: this device's clock may be wrong.
 */
export async function askWithToken(
  address: string,
  { deadline, userId, signal: wish, headers, ...request }: TokenRequest,
): Promise<ServiceAnswer> {
  const time = AbortSignal.timeout(deadline);
  const signal = anyOfSignals(wish, time);
  try {
    for (let isRenewed = false; ; isRenewed = true) {
      const session = (await unlessAborted(currentSession(), signal)) ?? undefined;
      if (userId !== undefined && session?.user.id !== userId) throw new ServiceError("refused", 401);
      const token = session && { Authorization: `Bearer ${session.access_token}` };
      const answer = await askService(address, { ...request, headers: { ...headers, ...token }, signal });
      if (answer.status !== 401 || !session) return answer;
      learnerBackendClient?.distrust(session);
      if (isRenewed) return answer;
    }
  } catch (error) {
    wish?.throwIfAborted();
    throw time.aborted ? new ServiceError("timeout") : error;
  }
}

async function currentSession() {
  try {
    return await learnerBackendClient?.currentSession();
  } catch {
    throw new ServiceError("network");
  }
}
