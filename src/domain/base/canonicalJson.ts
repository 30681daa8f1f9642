import { isPlainRecord } from "./schema";

/**
 * JSON text with sorted member names, for comparing records by value. Members without a value are left out, as in
 * plain JSON. Practice records count such a member as null instead; their stored digests rely on it.
 */
export function canonicalJson(value: unknown, missing: "dropped" | "null" = "dropped"): string {
  if (Array.isArray(value)) return `[${value.map((item) => canonicalJson(item, missing)).join(",")}]`;
  if (typeof value !== "object" || value === null) return JSON.stringify(value) ?? "null";
  const members = Object.entries(value)
    .filter(([, member]) => missing === "null" || member !== undefined)
    .toSorted(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, member]) => `${JSON.stringify(name)}:${canonicalJson(member, missing)}`);
  return `{${members.join(",")}}`;
}

/**
 * Whether two values have the same canonical JSON, told without writing it: ledgers are compared at every save. Values that
 * nest deep take no more of the stack than flat ones.
 */
export function sameCanonicalJson(first: unknown, second: unknown): boolean {
  const open = [first, second];
  while (open.length > 0) {
    const b = open.pop();
    const a = open.pop();
    if (a === b) continue;
    if (Array.isArray(a) && Array.isArray(b)) {
      if (a.length !== b.length) return false;
      for (let index = 0; index < a.length; index += 1) open.push(a[index], b[index]);
    } else if (isPlainRecord(a) && isPlainRecord(b)) {
      for (const name of Object.keys(a)) {
        const other = Object.hasOwn(b, name) ? b[name] : undefined;
        if (a[name] === undefined || other === undefined) {
          if (a[name] !== other) return false;
        } else open.push(a[name], other);
      }
      for (const name of Object.keys(b)) if (b[name] !== undefined && !Object.hasOwn(a, name)) return false;
    } else if (isObject(a) || isObject(b) || canonicalJson(a) !== canonicalJson(b)) return false;
  }
  return true;
}

function isObject(value: unknown): boolean {
  return typeof value === "object" && value !== null;
}
