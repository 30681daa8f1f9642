/** For work in steps that a learner may stop. */
export function throwWhenCancelled(signal: AbortSignal | undefined, message: string): void {
  if (signal?.aborted) throw new DOMException(message, "AbortError");
}
