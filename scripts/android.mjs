// `npm run android`: builds the page, lets the phone kit make its standard project for it, and lays over that what `android/`
// holds.
import { spawnSync } from "node:child_process";
import { cpSync, mkdirSync, readFileSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { installPackages, run } from "./install.mjs";
import { vectorDrawable } from "./vectorDrawable.mjs";

if (Number.parseInt(process.versions.node) < 22) {
  console.error(`The Android app needs Node.js 22 or later; this is ${process.version}.`);
  process.exit(1);
}
installPackages();

const project = JSON.parse(readFileSync("capacitor.config.json", "utf8")).android.path;
rmSync(project, { recursive: true, force: true });
if (!run("vite", "build", "--logLevel", "error")) process.exit(1);
const kit = ["node_modules/@capacitor/cli/bin/capacitor", "add", "android"];
const { status, stdout, stderr } = spawnSync(process.execPath, kit, { encoding: "utf8" });
if (status !== 0) {
  console.error(stdout + stderr);
  process.exit(1);
}

const application = join(project, "app/src/main");
const resources = join(application, "res");
// The kit's own icons and start screens.
for (const name of readdirSync(resources))
  if (/^(drawable|mipmap)/.test(name)) rmSync(join(resources, name), { recursive: true });
cpSync("android", application, { recursive: true });
// The system cuts icons out of the middle two thirds, and start screens out of a circle as wide.
draw("drawable/icon", "k-loom-mark-onink", 108, 40);
draw("drawable/start", "k-loom-mark", 288, 120);
draw("drawable-night/start", "k-loom-mark-onink", 288, 120);
draw("drawable/mark", "k-loom-mark", 24, 24);

// Older phones have no browser that could show the page.
replace("variables.gradle", /(?<=minSdkVersion = )\d+/, "26");
// Phones take an update only when this number is higher.
replace("app/build.gradle", /(?<=versionCode )\d+/, String(Math.floor(Date.now() / 60_000)));
replace("app/build.gradle", /(?<=versionName ")[^"]+/, JSON.parse(readFileSync("package.json", "utf8")).version);

console.log(
  `\nWhere the Android kit is installed, this builds the app:\n\n  (cd ${project} && ./gradlew assembleDebug)\n`,
);

/**
 * @param {string} name
 * @param {string} mark
 * @param {number} size
 * @param {number} markSize
 */
function draw(name, mark, size, markSize) {
  const path = join(resources, `${name}.xml`);
  mkdirSync(join(path, ".."), { recursive: true });
  writeFileSync(path, vectorDrawable(readFileSync(`public/strivane/logos/${mark}.svg`, "utf8"), size, markSize));
}

/**
 * @param {string} file
 * @param {RegExp} old
 * @param {string} text
 */
function replace(file, old, text) {
  const path = join(project, file);
  const content = readFileSync(path, "utf8");
  if (!old.test(content)) throw new Error(`${file} of the phone kit's project has no ${old}`);
  writeFileSync(path, content.replace(old, text));
}
