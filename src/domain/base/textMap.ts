import { isPlainRecord } from "./schema";

/**
 * Maps whose keys are free text (question ids, matching labels) are plain JSON objects, so a key may read `__proto__`.
 * Plain reads and assignments would reach the prototype for that one; these two don't.
 */
export function entryOf<T>(map: Readonly<Record<string, T>>, key: string): T | undefined {
  return Object.hasOwn(map, key) ? map[key] : undefined;
}

export function withEntry<T>(map: Readonly<Record<string, T>>, key: string, value: T): Record<string, T> {
  return Object.fromEntries([...Object.entries(map).filter(([name]) => name !== key), [key, value]]);
}

/** The entries that `clean` accepts; the others are left out. Anything that isn't a map counts as an empty one. */
export function cleanEntries<T>(
  map: unknown,
  clean: (value: unknown, key: string) => T | undefined,
): Record<string, T> {
  if (!isPlainRecord(map)) return {};
  return Object.fromEntries(
    Object.entries(map).flatMap(([key, value]) => {
      const cleanValue = clean(value, key);
      return cleanValue === undefined ? [] : [[key, cleanValue]];
    }),
  );
}
