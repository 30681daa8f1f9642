import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, sep } from "node:path";

interface Import {
  readonly from: string;
  readonly to: string;
}

/** Tests may know everything. */
const testing = /\.(test|bench|testing)\.|\/testing\//;
const specifier = /(?:\bfrom|\bimport)\s*\(?\s*"(\.[^"]+)"/g;

export function importsBelow(root: string): Import[] {
  const files = readdirSync(root, { recursive: true, encoding: "utf8" })
    .map((path) => join(root, path).replaceAll(sep, "/"))
    .filter((path) => /\.tsx?$/.test(path) && !testing.test(path));
  return files.flatMap((from) =>
    [...readFileSync(from, "utf8").matchAll(specifier)].map(([, to = ""]) => {
      return { from, to: join(dirname(from), to).replaceAll(sep, "/") };
    }),
  );
}

/**
 * The imports that lead in a circle between folders that stand side by side. Nobody can read or change one of these without
 * the others. Files beside a folder may use it and be used by it: they tie the folder's parts together.
 */
export function findFolderCircles(imports: readonly Import[]): string[] {
  const steps = imports.flatMap(({ from, to }) => {
    const [own, other] = [from.split("/").slice(0, -1), to.split("/").slice(0, -1)];
    const fork = own.findIndex((name, depth) => name !== other[depth]);
    const isBeside = fork >= 0 && fork < other.length;
    const folder = (path: readonly string[]) => path.slice(0, fork + 1).join("/");
    return isBeside ? { own: folder(own), other: folder(other), text: `${from} → ${to}` } : [];
  });
  const reachable = (start: string) => {
    const reached = new Set([start]);
    for (const folder of reached) for (const { own, other } of steps) if (own === folder) reached.add(other);
    return reached;
  };
  const reached = new Map([...new Set(steps.map(({ other }) => other))].map((folder) => [folder, reachable(folder)]));
  return steps.filter(({ own, other }) => reached.get(other)!.has(own)).map(({ text }) => text);
}
