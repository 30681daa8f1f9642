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

/** Whether two values have the same canonical JSON, told without writing it: ledgers are compared at every save. */
export function sameCanonicalJson(a: unknown, b: unknown): boolean {
  if (a === b) return true;
  if (Array.isArray(a) && Array.isArray(b))
    return a.length === b.length && a.every((item, index) => sameCanonicalJson(item, b[index]));
  if (isPlainRecord(a) && isPlainRecord(b)) {
    const names = presentNames(a);
    return (
      names.length === presentNames(b).length &&
      names.every((name) => b[name] !== undefined && Object.hasOwn(b, name) && sameCanonicalJson(a[name], b[name]))
    );
  }
  return canonicalJson(a) === canonicalJson(b);
}

function presentNames(record: Readonly<Record<string, unknown>>): string[] {
  return Object.keys(record).filter((name) => record[name] !== undefined);
}
