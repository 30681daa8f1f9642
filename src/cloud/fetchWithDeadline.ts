/** Like `fetch`, but fails with a `TimeoutError` when the answer, body included, takes too long. */
export function fetchWithDeadline(input: RequestInfo | URL, init: RequestInit = {}, milliseconds = 30_000) {
  const deadline = AbortSignal.timeout(milliseconds);
  const callerSignal = init.signal ?? (input instanceof Request ? input.signal : undefined);
  const signal = callerSignal ? AbortSignal.any([callerSignal, deadline]) : deadline;
  return fetch(input, { ...init, signal });
}
