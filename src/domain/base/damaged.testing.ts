import { anything, type Arbitrary, constantFrom, tuple } from "fast-check";

/** Copies of a record in which one member, however deep, holds something else: what a broken store or a hostile file hands in. */
export function damaged(record: object): Arbitrary<unknown> {
  return tuple(constantFrom(...memberPaths(record)), anything()).map(([path, junk]) => {
    const copy = structuredClone({ record });
    const parent = path.slice(0, -1).reduce<any>((value, name) => value[name], copy);
    parent[path.at(-1)!] = junk;
    return copy.record;
  });
}

function memberPaths(record: unknown, path = ["record"]): string[][] {
  if (typeof record !== "object" || record === null) return [path];
  return [path, ...Object.entries(record).flatMap(([name, member]) => memberPaths(member, [...path, name]))];
}
