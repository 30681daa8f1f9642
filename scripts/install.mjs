import { spawnSync } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";

/** Installs the packages of the lock file unless they are all there in their versions. */
export function installPackages() {
  const [major = 0, minor = 0] = process.versions.node.split(".").map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    console.error(`Strivana needs Node.js 20.19 or later; this is ${process.version}.`);
    process.exit(1);
  }
  const wanted = Object.entries(packagesIn("package-lock.json"));
  const installed = packagesIn("node_modules/.package-lock.json");
  // Optional packages may be meant for other machines.
  const missing = wanted.find(
    ([path, { version, optional }]) => path && !optional && (installed[path]?.version !== version || !existsSync(path)),
  );
  if (!missing) return;

  console.log("Installing packages…");
  if (!run("npm", "install", "--no-save", "--include=dev", "--loglevel=error")) process.exit(1);
}

/**
 * @param {string} lockFile
 * @returns {Record<string, { version: string, optional?: boolean }>}
 */
function packagesIn(lockFile) {
  return existsSync(lockFile) ? JSON.parse(readFileSync(lockFile, "utf8")).packages : {};
}

/**
 * Runs a command in the foreground. Tells whether it succeeded.
 * @param {string} command
 * @param {string[]} values
 */
export function run(command, ...values) {
  return spawnSync(command, values, { stdio: "inherit", shell: process.platform === "win32" }).status === 0;
}
