import { readdirSync, readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { join } from "node:path";
import type { CompatData, Identifier } from "@mdn/browser-compat-data/types";
import { oldestBrowsers } from "./browsers.mjs";

// As a typed import, its 20 MB would keep the compiler busy.
const dataFile = createRequire(import.meta.url).resolve("@mdn/browser-compat-data");
const { api, javascript } = JSON.parse(readFileSync(dataFile, "utf8")) as CompatData;

/** Files and what they call there that `findNewInterfaces` finds. */
export function newInterfacesBelow(root: string): string[] {
  const files = readdirSync(root, { recursive: true, encoding: "utf8" })
    .filter((path) => /\.tsx?$/.test(path) && !/\.(?:test|bench|testing)\./.test(path))
    .map((path) => join(root, path));
  return files.flatMap((file) => findNewInterfaces(readFileSync(file, "utf8")).map((name) => `${file}: ${name}`));
}

/**
 * What a source text uses that one of the oldest browsers lacks: classes and what belongs to them, such as `URL.canParse`. It may
 * do so after a look whether the browser has it. The compiler knows the rest of the language.
 */
export function findNewInterfaces(source: string): string[] {
  const uses = source.matchAll(/(?<=\bnew )[A-Z]\w+(?![\w.])|(?<![.\w])[A-Z]\w+\.\w+/g);
  const names = new Set(Array.from(uses, ([name]) => name));
  return [...names].filter((name) => isNew(name) && !source.includes(`"${name.split(".").at(-1)}" in `));
}

function isNew(name: string): boolean {
  const [owner = "", member] = name.split(".");
  const found = api[owner] ?? javascript.builtins?.[owner];
  return lacksSupport(member === undefined ? found : (found?.[`${member}_static`] ?? found?.[member]));
}

function lacksSupport(entry: Identifier | undefined): boolean {
  const support = entry?.["__compat"]?.support;
  if (!support) return false;
  const { chrome, edge, firefox, safari } = oldestBrowsers;
  return Object.entries({ chrome, edge, firefox, safari, safari_ios: safari }).some(([browser, oldest]) => {
    const releases = [support[browser as keyof typeof support] ?? []].flat();
    const isThere = (since: string | false) => since && since.localeCompare(oldest, "en", { numeric: true }) <= 0;
    return !releases.some((release) => !release.flags && isThere(release.version_added));
  });
}
