import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";
import { run } from "./install.mjs";

const names = [
  "chromium-headless-shell",
  "chromium",
  "chromium-browser",
  "google-chrome-stable",
  "google-chrome",
  "chrome",
];

/**
 * The Chromium that tests run in: the one that STRIVANA_CHROMIUM names, else the first on PATH. The headless shell comes
 * first because it starts in half the time.
 */
export function findChromium() {
  return process.env.STRIVANA_CHROMIUM || names.map(findOnPath).find(Boolean);
}

/** Sees to it that there is one: Debian's package where it can be installed, else the test tool's own download. */
export function installChromium() {
  if (findChromium()) return;
  console.log("Installing Chromium for the tests…");
  if (process.getuid?.() === 0 && findOnPath("apt-get")) {
    run("apt-get", "update", "--quiet");
    run("apt-get", "install", "--yes", "--quiet", "--no-install-recommends", "chromium-headless-shell");
  }
  if (!findChromium() && !run("playwright", "install", "--only-shell", "chromium")) {
    console.error("No Chromium for the tests. Install one, or name one in STRIVANA_CHROMIUM.");
    process.exit(1);
  }
}

/** @param {string} name */
function findOnPath(name) {
  const paths = (process.env.PATH ?? "").split(delimiter).map((folder) => join(folder, name));
  return paths.find((path) => {
    try {
      accessSync(path, constants.X_OK);
      return true;
    } catch {
      return false;
    }
  });
}
