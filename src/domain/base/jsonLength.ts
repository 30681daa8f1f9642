import { isPlainRecord } from "./schema";

/** Lengths of parts that were measured before. They stay right, since nobody changes a part of a record in place. */
const known = new WeakMap<object, number>();

/**
 * The length of the JSON text that a record or a list has, without writing it: one change leaves nearly all parts as they were.
 * Throws for what has no such text.
 */
export function jsonLength(record: object, depth = 2): number {
  const measured = known.get(record);
  if (measured !== undefined) return measured;
  const length = depth > 0 ? lengthOfMembers(record, depth - 1) : undefined;
  const total = length ?? JSON.stringify(record).length;
  known.set(record, total);
  return total;
}

/** Nothing for objects that write themselves. */
function lengthOfMembers(record: object, depth: number): number | undefined {
  const lengthOf = (value: unknown) =>
    typeof value === "object" && value !== null ? jsonLength(value, depth) : JSON.stringify(value)?.length;
  let length = 2;
  let count = 0;
  if (Array.isArray(record)) {
    for (const entry of record as unknown[]) length += lengthOf(entry) ?? "null".length;
    count = record.length;
  } else if (isPlainRecord(record) && record["toJSON"] === undefined) {
    for (const name of Object.keys(record)) {
      const member = lengthOf(record[name]);
      if (member === undefined) continue;
      length += JSON.stringify(name).length + 1 + member;
      count += 1;
    }
  } else return undefined;
  return length + Math.max(0, count - 1);
}
