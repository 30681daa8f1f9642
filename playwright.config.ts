import { defineConfig } from "@playwright/test";
import { findChromium } from "./scripts/chromium.mjs";

const port = 4790;

/** Journeys through the whole application, all on one server with records of its own. */
export default defineConfig({
  testDir: "tests",
  outputDir: "test-results/journeys",
  fullyParallel: true,
  // A busy machine gets its time.
  timeout: 90_000,
  expect: { timeout: 15_000 },
  reporter: [["list"], ["json", { outputFile: "test-results/journeys.json" }]],
  use: {
    baseURL: `http://localhost:${port}`,
    launchOptions: { executablePath: findChromium() },
    viewport: { width: 390, height: 844 },
    trace: "retain-on-failure",
  },
  webServer: {
    command: `node scripts/run.mjs server/local/main.ts --fresh --port ${port} --folder test-results/server`,
    url: `http://localhost:${port}`,
    stdout: "pipe",
    gracefulShutdown: { signal: "SIGTERM", timeout: 5000 },
  },
});
