/**
 * Says whether a caller may still ask today. Requests come without a name that could be checked, so each instance counts them by
 * network address.
 */
export function dailyCounter(limit: number): (request: Request) => boolean {
  let day = "";
  let counts = new Map<string, number>();
  return (request) => {
    const today = new Date().toISOString().slice(0, 10);
    if (today !== day) counts = new Map();
    day = today;
    const caller = networkOf(callerOf(request));
    const count = (counts.get(caller) ?? 0) + 1;
    counts.set(caller, count);
    return count <= limit;
  };
}

/** The last address was added by the host itself; those before it are the caller's own word. */
function callerOf(request: Request): string {
  return request.headers.get("x-forwarded-for")?.split(",").at(-1)?.trim() ?? "";
}

/** Whoever has one IPv6 address has 2⁶⁴ of them: the first half is theirs. */
function networkOf(address: string): string {
  if (!address.includes(":") || address.includes(".")) return address;
  const [start = [], end = []] = address.split("::").map((part) => part.split(":").filter(Boolean));
  const zeros = Array.from({ length: 8 - start.length - end.length }, () => "0");
  return [...start, ...zeros, ...end].slice(0, 4).join(":");
}
