// `npm test`: every check there is, and one line at the end that says how it went.
import { spawn } from "node:child_process";
import { existsSync, readFileSync, rmSync } from "node:fs";
import { text } from "node:stream/consumers";
import { installChromium } from "./chromium.mjs";
import { endWithShell } from "./endWithShell.mjs";
import { installPackages } from "./install.mjs";

/** @typedef {[passed: number, failed: number]} Result */

installPackages();
installChromium();

/** @type {Set<import("node:child_process").ChildProcess>} */
const running = new Set();
process.once("SIGTERM", () => {
  for (const child of running) child.kill();
  process.exit(1);
});
endWithShell();

// The journeys' servers find their applications built. Faults of a build are told when they start.
const builds = ["--folder test-results/server", "--folder test-results/server-of-all --all"].map((options) =>
  exitOf(
    spawn("node", ["scripts/run.mjs", "server/local/main.ts", "--build", ...options.split(" ")], { stdio: "ignore" }),
  ),
);

const results = [
  ...(await Promise.all([
    check("types", "tsc"),
    check("lint, import directions", "oxlint"),
    check("format", "oxfmt", "--check"),
    check("dead code", "knip"),
    check("English texts", "node", "scripts/run.mjs", "scripts/texts.ts"),
  ])),
  await runTests("test-results/vitest.json", ({ numPassedTests, numFailedTests }) => [numPassedTests, numFailedTests], [
    "vitest",
    "run",
    "--reporter=default",
    "--reporter=json",
    "--outputFile=test-results/vitest.json",
  ]),
  await Promise.all(builds).then(() =>
    runTests("test-results/journeys.json", ({ stats }) => [stats.expected, stats.unexpected], ["playwright", "test"]),
  ),
];
const sum = results.reduce((total, result) => [total[0] + result[0], total[1] + result[1]]);
console.log(`\n${sum[0]} passed, ${sum[1]} failed`);
process.exit(sum[1] === 0 ? 0 : 1);

/**
 * A check counts as one result, and has nothing to say when that is good.
 * @param {string} name
 * @param {string} command
 * @param {string[]} values
 * @returns {Promise<Result>}
 */
async function check(name, command, ...values) {
  const child = spawn(command, values, { stdio: ["ignore", "pipe", "pipe"], shell: process.platform === "win32" });
  const [output, errors, status] = await Promise.all([text(child.stdout), text(child.stderr), exitOf(child)]);
  console.log(status === 0 ? `✓ ${name}` : `✗ ${name}\n${output}${errors}`);
  return status === 0 ? [1, 0] : [0, 1];
}

/**
 * A run that fails without a failed test (a file doesn't load, the server doesn't start) counts as one failure.
 * @param {string} report
 * @param {(report: any) => Result} count
 * @param {string[]} command
 * @returns {Promise<Result>}
 */
async function runTests(report, count, [command = "", ...values]) {
  rmSync(report, { force: true });
  const status = await exitOf(spawn(command, values, { stdio: "inherit", shell: process.platform === "win32" }));
  const [passed, failed] = existsSync(report) ? count(JSON.parse(readFileSync(report, "utf8"))) : [0, 0];
  return [passed, status === 0 ? failed : Math.max(failed, 1)];
}

/**
 * @param {import("node:child_process").ChildProcess} child
 * @returns {Promise<number | null>}
 */
function exitOf(child) {
  running.add(child);
  child.once("close", () => running.delete(child));
  return new Promise((done, fail) => child.once("error", fail).once("close", done));
}
