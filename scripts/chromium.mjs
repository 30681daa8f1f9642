import { spawnSync } from "node:child_process";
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

/** The font that pages ask for on Linux, and the program that lists fonts. */
const chineseFont = ["fonts-noto-cjk", "fontconfig"];

/**
 * The Chromium that tests run in: the one that STRIVANA_CHROMIUM names, else the first on PATH. The headless shell comes
 * first because it starts in half the time.
 */
export function findChromium() {
  return process.env.STRIVANA_CHROMIUM || names.map(findOnPath).find(Boolean);
}

/**
 * Sees to it that there is one, and a font that has Chinese: Debian's packages where they can be installed, else the test
 * tool's own download.
 */
export function installChromium() {
  const hasFont = hasChineseFont();
  if (findChromium() && hasFont) return;
  if (process.getuid?.() === 0 && findOnPath("apt-get")) {
    console.log("Installing Chromium and a Chinese font for the tests…");
    const packages = [...(findChromium() ? [] : ["chromium-headless-shell"]), ...(hasFont ? [] : chineseFont)];
    run("apt-get", "update", "--quiet");
    run("apt-get", "install", "--yes", "--quiet", "--no-install-recommends", ...packages);
  }
  if (!findChromium() && !run("playwright", "install", "--only-shell", "chromium")) {
    console.error("No Chromium for the tests. Install one, or name one in STRIVANA_CHROMIUM.");
    process.exit(1);
  }
  if (!hasChineseFont()) console.warn("No font here has Chinese: the tests draw boxes instead.");
}

/** Other systems bring one along. */
function hasChineseFont() {
  return process.platform !== "linux" || Boolean(spawnSync("fc-list", [":lang=zh-cn"], { encoding: "utf8" }).stdout);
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
