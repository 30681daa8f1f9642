// `npm test`: every check there is, and one line at the end that says how it went.
import { spawn } from "node:child_process";
import { existsSync, readFileSync, rmSync } from "node:fs";
import { text } from "node:stream/consumers";
import { installChromium } from "./chromium.mjs";
import { endWithShell } from "./endWithShell.mjs";
import { installPackages } from "./install.mjs";

/** @typedef {[passed: number, failed: number, repeated: number]} Result */

// Its address of a module then differs from the one in the tests, and mocks of modules aren't found.
if (/[ %+]|[^\0-\x7F]/.test(process.cwd())) {
  console.error(
    `The test runner can't work in a folder with a blank, %, + or a letter beyond English: ${process.cwd()}`,
  );
  process.exit(1);
}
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
  await runTests(
    "test-results/vitest.json",
    ({ numPassedTests, numFailedTests }) => [numPassedTests, numFailedTests, 0],
    ["vitest", "run", "--reporter=default", "--reporter=json", "--outputFile=test-results/vitest.json"],
  ),
  await Promise.all(builds).then(() =>
    runTests("test-results/journeys.json", countJourneys, ["playwright", "test", "--retries=1"]),
  ),
];
const [passed, failed, hung] = results.reduce((sum, result) => [
  sum[0] + result[0],
  sum[1] + result[1],
  sum[2] + result[2],
]);
console.log(`\n${passed} passed, ${failed} failed${hung ? `, ${hung} repeated because the browser hung` : ""}`);
process.exit(failed === 0 ? 0 : 1);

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
  return status === 0 ? [1, 0, 0] : [0, 1, 0];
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
  const [good, bad, repeated] = existsSync(report) ? count(JSON.parse(readFileSync(report, "utf8"))) : [0, 0, 0];
  return [good, status === 0 ? bad : Math.max(bad, 1), repeated];
}

/**
 * A journey that passes only when it is repeated has failed all the same, unless it was the browser that hung.
 * @param {any} report
 * @returns {Result}
 */
function countJourneys({ stats, suites }) {
  const late = journeysIn(suites).filter(({ status }) => status === "flaky");
  const repeated = late.filter(({ results: [first] }) => first.error?.message.includes("The browser hangs."));
  return [stats.expected + repeated.length, stats.unexpected + late.length - repeated.length, repeated.length];
}

/**
 * @param {any[]} suites
 * @returns {any[]}
 */
function journeysIn(suites) {
  return suites.flatMap((suite) => [
    ...suite.specs.flatMap((/** @type {any} */ { tests }) => tests),
    ...journeysIn(suite.suites ?? []),
  ]);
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
