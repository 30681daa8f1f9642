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
