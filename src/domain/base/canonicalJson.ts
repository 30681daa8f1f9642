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
    const isSameMember = (name: string) => {
      const member = a[name];
      const other = Object.hasOwn(b, name) ? b[name] : undefined;
      return member === undefined || other === undefined ? member === other : sameCanonicalJson(member, other);
    };
    return (
      Object.keys(a).every(isSameMember) &&
      Object.keys(b).every((name) => b[name] === undefined || Object.hasOwn(a, name))
    );
  }
  return canonicalJson(a) === canonicalJson(b);
}
