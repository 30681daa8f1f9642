// `node scripts/prepare.mjs && …`: a fresh clone gets its packages first, with `--browser` also a Chromium to measure in.
import { installChromium } from "./chromium.mjs";
import { installPackages } from "./install.mjs";

installPackages();
if (process.argv.includes("--browser")) installChromium();
