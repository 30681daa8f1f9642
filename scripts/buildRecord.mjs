import { execFileSync } from "node:child_process";
import { createHash, randomUUID } from "node:crypto";
import { readFileSync, readdirSync, statSync, writeFileSync } from "node:fs";
import { resolve } from "node:path";

/**
 * Gives every build an identity. The application shows it to learners who ask for help; `build-info.json` adds the files that
 * were published.
 * @returns {import("vite").Plugin}
 */
export function buildRecord() {
  let record = {};
  let folder = "";
  return {
    name: "build-record",
    apply: "build",
    config({ root = "." }) {
      record = {
        schemaVersion: 1,
        buildId: randomUUID(),
        ...sourceRevision(root),
        builtAt: new Date().toISOString(),
        base: "/",
        routing: "browser",
        dataSchema: 1,
      };
      return { define: { "import.meta.env.BUILD_RECORD": JSON.stringify(record) } };
    },
    configResolved({ root, build }) {
      folder = resolve(root, build.outDir);
    },
    closeBundle(error) {
      if (error) return;
      const paths = readdirSync(folder, { recursive: true, encoding: "utf8" });
      const files = paths
        .filter((path) => statSync(resolve(folder, path)).isFile())
        .map((path) => {
          const bytes = readFileSync(resolve(folder, path));
          return {
            path: path.replaceAll("\\", "/"),
            bytes: bytes.length,
            sha256: createHash("sha256").update(bytes).digest("hex"),
          };
        });
      writeFileSync(resolve(folder, "build-info.json"), `${JSON.stringify({ ...record, files }, undefined, 2)}\n`);
    },
  };
}

/** @param {string} root */
function sourceRevision(root) {
  // Without the explicit folder, Git would take a repository further up for this one.
  const git = (/** @type {string[]} */ ...command) =>
    execFileSync("git", [`--git-dir=${resolve(root, ".git")}`, `--work-tree=${resolve(root)}`, ...command], {
      encoding: "utf8",
      stdio: "pipe",
    }).trim();
  try {
    return { revision: git("rev-parse", "HEAD"), dirty: git("status", "--porcelain") !== "" };
  } catch {
    return { revision: "unknown", dirty: false };
  }
}
