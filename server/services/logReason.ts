const pause = 3_600_000;
/** Until when each reason needs no other word. */
const told = new Map<string, number>();

/**
 * Tells the operator why something fails. An outage meets every request, and is told once an hour. Only the messages are
 * logged, with the place of the first: the other members of a database error quote what learners have sent.
 */
export function logReason(what: string, error: unknown): void {
  const reason = `${what}: ${messagesOf(error).join(": ")}`;
  if (Date.now() < (told.get(reason) ?? 0)) return;
  if (told.size === 100) told.clear();
  told.set(reason, Date.now() + pause);
  const place = error instanceof Error ? error.stack?.split("\n").find((line) => /^\s+at /.test(line)) : undefined;
  console.error(place ? `${reason}\n${place}` : reason);
}

/** What can't be reached says why in its cause only. */
function messagesOf(error: unknown): string[] {
  if (error instanceof AggregateError && error.message === "") return messagesOf(error.errors[0]);
  if (error instanceof Error) return [error.message, ...messagesOf(error.cause)];
  return typeof error === "string" ? [error] : [];
}
