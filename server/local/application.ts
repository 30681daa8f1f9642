import { createHash } from "node:crypto";
import { existsSync, readFileSync, readdirSync, rmSync, statSync, writeFileSync } from "node:fs";
import { readFile } from "node:fs/promises";
import type { IncomingMessage, Server, ServerResponse } from "node:http";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { gzipSync } from "node:zlib";
import sirv from "sirv";
import { build, createServer } from "vite";

/** The application as the browser gets it: its files, and the one page that stands for every address of the application. */
export interface Application {
  serveFile(request: IncomingMessage, response: ServerResponse, otherwise: () => void): void;
  page(path: string): Promise<string>;
  close(): Promise<void>;
}

const project = fileURLToPath(new URL("../../", import.meta.url));

/** The finished application in a folder. It is built when it is missing or older than its sources. */
export async function builtApplication(folder: string): Promise<Application> {
  const record = join(folder, "..", "built-from");
  const sources = sourceFingerprint();
  if (!existsSync(folder) || !existsSync(record) || readFileSync(record, "utf8") !== sources) {
    // The server's own loader has announced a development run, for which React is larger and slower.
    process.env.NODE_ENV = "production";
    rmSync(record, { force: true });
    console.log("Building the application…");
    // A list of a hundred files says nothing to whoever just wants to learn.
    await build({ root: project, envDir: false, logLevel: "error", build: { outDir: folder, emptyOutDir: true } });
    compressTexts(folder);
    writeFileSync(record, sources);
  }
  return finishedApplication(folder);
}

export function finishedApplication(folder: string): Application {
  return {
    serveFile: sirv(folder, {
      extensions: [],
      gzip: true,
      setHeaders(response, path) {
        response.setHeader("cache-control", cachePolicy(path));
      },
    }),
    page: () => readFile(join(folder, "index.html"), "utf8"),
    close: async () => {},
  };
}

/** Puts a packed copy beside each file that gets smaller by it. Over a slow line the application takes a third of the time. */
function compressTexts(folder: string): void {
  for (const file of readdirSync(folder, { recursive: true }) as string[]) {
    const path = join(folder, file);
    if (/\.(?:js|css|json|svg|md)$/.test(file)) writeFileSync(`${path}.gz`, gzipSync(readFileSync(path)));
  }
}

/** Names of built files change with their contents; all others may change under the same name. */
function cachePolicy(path: string): string {
  if (path.startsWith("/built/")) return "max-age=31536000, immutable";
  // Icons and pictures are drawn again and again, and without a connection, too. The start-up script fits every release.
  if (path.startsWith("/strivane/") || path === "/startup.js") return "max-age=3600, stale-while-revalidate=31536000";
  return "no-cache";
}

/** The application from its sources: the page follows every change. */
export async function liveApplication(server: Server): Promise<Application> {
  const vite = await createServer({
    root: project,
    envDir: false,
    appType: "custom",
    // Whoever starts the finished application beside it builds that there.
    server: { middlewareMode: true, hmr: { server }, watch: { ignored: ["**/.local/**"] } },
  });
  return {
    serveFile: vite.middlewares,
    async page(path) {
      // Pages for developers stand beside what they show.
      const page = [join(project, path, "index.html"), join(project, "index.html")].find(existsSync)!;
      return vite.transformIndexHtml(path, await readFile(page, "utf8"));
    },
    close: () => vite.close(),
  };
}

/** Changes with every file and setting that the build reads. */
function sourceFingerprint(): string {
  const hash = createHash("sha256");
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith("VITE_"));
  hash.update(JSON.stringify(settings));
  for (const source of ["src", "public", "scripts", "index.html", "vite.config.ts", "package-lock.json"]) {
    const path = join(project, source);
    const files = statSync(path).isDirectory() ? (readdirSync(path, { recursive: true }) as string[]).toSorted() : [""];
    for (const file of files) {
      const { mtimeMs, size } = statSync(join(path, file));
      hash.update(`${source}/${file} ${mtimeMs} ${size}\n`);
    }
  }
  return hash.digest("hex");
}
