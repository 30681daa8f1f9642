import react from "@vitejs/plugin-react";
import { playwright } from "@vitest/browser-playwright";
import { defineConfig } from "vitest/config";
import { findChromium } from "./scripts/chromium.mjs";
import { evaluatedData } from "./scripts/evaluatedData.mjs";

/** Tests, or with `--mode bench` measurements, which stand beside them and run one after the other. */
export default defineConfig(({ mode }) => {
  const kind = mode === "bench" ? "bench" : "test";
  return {
    test: {
      // Databases start and random cases run on all cores at once, so a slow machine gets its time.
      testTimeout: 120_000,
      hookTimeout: 120_000,
      expect: { poll: { timeout: 45_000 } },
      fileParallelism: kind === "test",
      reporters: kind === "test" ? ["default"] : ["dot", "./tests/comparisonTable.ts"],
      projects: [
        {
          extends: true,
          test: {
            name: "node",
            // In one process, the embedded Postgres is compiled once for all files.
            pool: "threads",
            include: [`{src,server,scripts}/**/*.${kind}.ts`],
            exclude: [`src/**/*.browser.${kind}.ts`],
          },
        },
        {
          extends: true,
          plugins: [react(), evaluatedData()],
          // A request without a file is answered with the start page, whose modules no test names. Found that late, they
          // would reload the tests that are running.
          optimizeDeps: { include: ["react-dom/client"] },
          test: {
            name: "browser",
            include: [`src/**/*.browser.${kind}.{ts,tsx}`],
            setupFiles: "tests/newDevice.ts",
            sequence: { groupOrder: kind === "test" ? 0 : 1 },
            browser: {
              enabled: true,
              headless: true,
              screenshotFailures: false,
              provider: playwright({ launchOptions: { executablePath: findChromium() } }),
              instances: [{ browser: "chromium" }],
            },
          },
        },
      ],
    },
  };
});
