import { mkdtemp, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { type Browser, type Page, chromium } from "@playwright/test";
import { afterAll, beforeAll } from "vitest";
import { findChromium } from "../../scripts/chromium.mjs";
import { largeCatalogue } from "../../src/domain/course/largeCatalogue.testing";
import { enterAs } from "../../tests/visitors";
import { measure } from "../../tests/measure";
import { builtApplication } from "./application";
import { demonstrationOrigins, demonstrationSettings } from "./demonstration";
import { startLocalServer } from "./localServer";

const port = 4788;
let folder: string;
let closeServer: () => Promise<void>;
let browser: Browser;
let small: Page;
let large: Page;

beforeAll(async () => {
  Object.assign(process.env, demonstrationSettings);
  folder = await mkdtemp(join(tmpdir(), "strivana-"));
  const openApplication = () => builtApplication(join(folder, "application"));
  closeServer = await startLocalServer({ port, folder, openApplication });
  browser = await chromium.launch({ executablePath: findChromium() });
  small = await openLearner();
  large = await openLearner();
  const cacheKey = `tarnel-course-public-v2:${encodeURIComponent(demonstrationOrigins.courses)}`;
  const catalogue = JSON.stringify(largeCatalogue(demonstrationOrigins.courses));
  await large.evaluate(([key, text]) => localStorage.setItem(key, text), [cacheKey, catalogue] as const);
}, 120_000);

afterAll(async () => {
  await browser.close();
  await closeServer();
  await rm(folder, { recursive: true, force: true });
});

measure(
  { name: "a warm start to a usable learning home, with 250 courses", run: () => openHome(large) },
  { name: "with the published courses", run: () => openHome(small) },
  { atMost: 1.5 },
);

/** A learner who has been here before, and whose courses don't change. */
async function openLearner(): Promise<Page> {
  const context = await browser.newContext({ baseURL: `http://localhost:${port}` });
  await enterAs(context, "learner", true);
  const page = await context.newPage();
  await openHome(page);
  await page.route("**/get_published_course_catalog", (route) => route.abort());
  return page;
}

/** Ends when a press on the path shows where it leads. */
async function openHome(page: Page): Promise<void> {
  await page.goto("/learn");
  await page
    .getByRole("button", { name: /^查看详情/ })
    .first()
    .click();
  await page.getByRole("dialog").waitFor();
}
