import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";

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
 * @returns {string | undefined}
 */
export function findChromium() {
  if (process.env.STRIVANA_CHROMIUM) return process.env.STRIVANA_CHROMIUM;
  const folders = (process.env.PATH ?? "").split(delimiter).filter(Boolean);
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isExecutable);
}

/** @param {string} path */
function isExecutable(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
