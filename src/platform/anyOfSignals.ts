/** A signal that is aborted with the first of these. */
export function anyOfSignals(...signals: readonly (AbortSignal | undefined)[]): AbortSignal {
  const given = signals.filter((signal) => signal !== undefined);
  // Missing in Safari 17.3 and Firefox 123.
  if ("any" in AbortSignal) return AbortSignal.any(given);
  const joint = new AbortController();
  for (const signal of given) {
    const abort = () => joint.abort(signal.reason);
    if (signal.aborted) abort();
    else signal.addEventListener("abort", abort, { signal: joint.signal });
  }
  return joint.signal;
}
